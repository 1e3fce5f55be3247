#pragma once
#include "engine/core/Engine.h"
#include "engine/input/Input.h"
#include "engine/interface/canvas/Graphic.h"
#include "engine/interface/controls/TouchHandler.h"

namespace engine {

class EventSystem;
class Gesture;
class Selectable;

/// Turns touches into presses, drags and clicks.
class TouchService : public Service {
public:
    void OnPhase(Phase phase) override;
    /// Who leaves for another window while the finger is down has tapped nothing.
    void OnPause(bool paused) override {
        if (paused) EndAll();
    }
    void OnRestart() override { m_Presses.clear(); }

    /// What a finger there would touch.
    Ref<Graphic> Hit(Vector2 pixel) const;
    /// Ends every press, or those on one component: release and end of drag are delivered, a click never.
    void EndAll();
    void End(const Component& handler);
    /// Those whose canvas, raycaster or control has been switched off.
    void EndLost();
    /// The finger's press has become something else and shall not click.
    void ForbidClick(int finger);

    /// The control that arrow keys and typed letters reach.
    Ref<Selectable> selected() const { return m_Selected; }
    void Select(const Ref<Selectable>& control);

private:
    struct Press {
        TouchEvent event;
        Ref<Graphic> hit;                                     // a control may hide it while it is pressed
        Ref<Canvas> canvas;
        Ref<Component> pressed, dragged;
        bool ended = false;                                   // the finger is still down but reaches nobody any more
        bool clicks = true;
    };
    void Begin(const Touch& touch);
    bool BeginsLate(const Press& press, const Touch& touch) const;
    void Move(Press& press, const Touch& touch);
    void Finish(Press& press);
    void EndPress(Press& press);
    bool StillReaches(const Press& press) const;
    void TurnWheel() const;
    void MoveSelection();

    std::vector<Press> m_Presses;
    Ref<Selectable> m_Selected;
};

/// The touch side of the interface: event system, controls, gestures.
void AddTouchServices(Engine& engine);

} // namespace engine
