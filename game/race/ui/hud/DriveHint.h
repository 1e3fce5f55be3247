#pragma once
#include "engine/core/Component.h"

namespace engine {
class CanvasGroup;
class Label;
}

namespace game {

class Word;

/// Tells a player who does nothing what to do: before the start, on the road, and in a curve.
class DriveHint : public Component {
public:
    void OnUpdate() override;
    void fields(Fields& f) override;

private:
    Ref<CanvasGroup> m_Group;
    Ref<Label> m_Text;
    const Word* m_Missing = nullptr;                          // what the player does not do
    float m_Waited = 0;                                       // real seconds since
};

} // namespace game
