#pragma once
#include "engine/core/Signal.h"
#include "engine/interface/canvas/Graphic.h"
#include "engine/interface/controls/TouchHandler.h"
#include "engine/picture/things/Sprite.h"

namespace engine {

enum class Direction : uint8_t { Left, Right, Up, Down };
constexpr std::array<std::string_view, 4> EnumWords(Direction) { return {"left", "right", "up", "down"}; }

enum class ControlState : uint8_t { Normal, Pressed, Disabled };

/// How a control shows its state. Animation: by the triggers `Normal`, `Pressed` and `Disabled` of its animator.
enum class StateLook : uint8_t { None, Colour, Sprite, Animation };
constexpr std::array<std::string_view, 4> EnumWords(StateLook) { return {"none", "colour", "sprite", "animation"}; }

/// Base of all controls. One reacts only while it is enabled, active, interactable and below no canvas group that says
/// otherwise; every event follows once the value is in place.
class Selectable : public Component, public TouchHandler {
public:
    StateLook look = StateLook::None;
    Ref<Graphic> target;                                      // what changes; none: the graphic of the own object
    Colour normalColour{1, 1, 1, 1}, pressedColour{0.8f, 0.8f, 0.8f, 1}, disabledColour{0.5f, 0.5f, 0.5f, 1};
    Ref<Sprite> pressedSprite, disabledSprite;
    Ref<Area> face;                                           // what stands on it: sinks while pressed
    float sink = 0;                                           // by so many units
    Colour disabledFace{0, 0, 0, 0};                          // of the face's graphic while disabled; clear: it keeps its own
    std::array<Ref<Selectable>, 4> neighbours;                // for arrow keys, by `Direction`

    bool interactable() const { return m_Interactable; }
    void interactable(bool on);
    ControlState state() const { return m_State; }

    bool reacts() const override;
    void OnPress(const TouchEvent& event) override;
    void OnRelease(const TouchEvent& event) override;
    /// True when the control itself uses the key.
    virtual bool OnArrow(Direction) { return false; }
    virtual void OnSelected() {}
    virtual void OnDeselected() {}

    void OnEnabled() override;
    void OnDisabled() override;
    void OnAnimationApplied() override { ShowState(); }
    void fields(Fields& f) override;

private:
    void ShowState();
    void Sink(bool down);
    void ColourFace(bool disabled);

    bool m_Interactable = true;
    std::optional<Colour> m_OwnFace;                          // while the other one is shown
    bool m_Pressed = false, m_Sunk = false;
    ControlState m_State = ControlState::Normal;
    bool m_Shown = false;
};

} // namespace engine
