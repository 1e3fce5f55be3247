#pragma once
#include "engine/interface/canvas/Area.h"
#include "engine/interface/controls/Toggle.h"
#include "game/foundation/Game.h"

namespace game {

/// Lies on the chosen one of its siblings and slides over when another is chosen. Where that touches the edge of the row, it
/// reaches beyond, so that only inner ends lean.
class SlidingMark : public Component {
public:
    void OnLateUpdate() override;
    void fields(Fields& f) override;

private:
    /// Left and right end on the tab, in the parent's units from its left edge.
    Vector2 EndsOn(const Area& tab) const;

    Ref<ToggleGroup> group;
    Vector2 overhang{0, 0};                                   // beyond the tab's left and right end
    float seconds = 0.14f;

    Ref<Toggle> m_Chosen;
    Vector2 m_From{0};
    float m_Passed = 0;
    bool m_Rests = false;
};

} // namespace game
