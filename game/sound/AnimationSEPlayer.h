#pragma once
#include "game/foundation/Game.h"

namespace game {

/// Sounds when its object is shown, and falls silent when it is hidden, with all that plays the same effect.
class AnimationSEPlayer : public Component {
public:
    void OnEnabled() override;
    void OnDisabled() override;
    void fields(Fields& f) override;

private:
    std::string m_SeId;
    bool m_IsLoop = false;
    bool m_StopSameClip = true;
};

} // namespace game
