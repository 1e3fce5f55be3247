#pragma once
#include "engine/core/Signal.h"
#include "engine/interface/controls/Slider.h"

namespace engine {

enum class ScrollMovement : uint8_t { Free, Elastic, Clamped };
constexpr std::array<std::string_view, 3> EnumWords(ScrollMovement) { return {"free", "elastic", "clamped"}; }

/// Moves its content behind its viewport, by fingers and by code. A press stops the movement; content that code moves loses its
/// speed and stays where it was put, unless that is outside the limits.
class ScrollView : public Component, public TouchHandler {
public:
    static constexpr int order = 10000;

    Ref<Area> content, viewport;                              // without a viewport the own rectangle counts
    bool horizontal = false, vertical = true;
    ScrollMovement movement = ScrollMovement::Elastic;
    float elasticity = 0.1f;                                  // seconds it takes to come back; 0: at once
    Ref<ScrollBar> horizontalBar, verticalBar;
    Signal<Vector2> onMoved;                                  // with the new `position`

    /// 0 left and bottom, 1 right and top; 0 and 1 when the content is smaller than the view.
    Vector2 position() const;
    void position(Vector2 position);
    void StopMoving();
    /// By itself, and too fast for anybody to aim at what is in it.
    bool runs() const;
    /// By the mouse's wheel; a list that only runs sideways follows it too.
    void Turn(Vector2 steps);
    /// Moves the content as little as needed to bring all of the area into view.
    void Reveal(const Area& area);

    bool takesPresses() const override { return true; }
    bool takesDrags() const override { return true; }
    bool reacts() const override;
    void OnDragBegin(const TouchEvent& event) override;
    void OnDrag(const TouchEvent& event) override;
    void OnDragEnd(const TouchEvent& event) override;

    void OnCreated() override;
    void OnDisabled() override;
    void OnLateUpdate() override;
    void fields(Fields& f) override;

private:
    const Area& view() const;
    /// The content's rectangle seen from the view.
    Rect ContentRect() const;
    /// How far the content must move to lie within its limits.
    Vector2 Outside() const;
    void Shift(Vector2 way);
    /// Takes over the finger's speed.
    void FollowFinger();
    void ShowBars();

    bool m_Dragged = false, m_ShowingBars = false;
    int m_Finger = 0;
    Vector2 m_DragStart{0}, m_ContentStart{0};
    Vector2 m_Speed{0}, m_Spring{0};                          // units a second
    Vector2 m_LastPlace{0}, m_LastPosition{-1};
};

} // namespace engine
