#pragma once
#include "game/foundation/Game.h"

namespace engine {
class Area;
}

namespace game {

/// Shifts its rectangle into another one: balloons and tips that stand near the edge of the page. If it is too large, its left
/// and lower edges are seen.
class FitPositionInViewport : public Component {
public:
    static constexpr int order = 10003;                       // after all that moves it
    const Ref<Area>& viewport() const { return m_Viewport; }
    void viewport(const Ref<Area>& viewport) { m_Viewport = viewport; }
    /// It goes back to where it stood as soon as there is room again.
    bool isFixedStartPosition() const { return m_IsFixedStartPosition; }
    void isFixedStartPosition(bool fixed);

    void OnStart() override { KeepStart(); }
    void OnParentChanged() override { KeepStart(); }
    void OnLateUpdate() override;
    void fields(Fields& f) override;

private:
    void KeepStart();

    Ref<Area> m_Viewport;                                     // none: the parent's
    bool m_IsFixedStartPosition = false;
    Vector3 startPosition{0};
};

} // namespace game
