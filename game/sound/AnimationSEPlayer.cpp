#include "game/sound/AnimationSEPlayer.h"
#include "game/sound/SoundManager.h"

namespace game {

void AnimationSEPlayer::OnEnabled() { SoundManager::PlaySE(m_SeId, m_StopSameClip, m_IsLoop); }
void AnimationSEPlayer::OnDisabled() { SoundManager::StopSE(m_SeId); }

void AnimationSEPlayer::fields(Fields& f) {
    Component::fields(f);
    f("m_SeId", m_SeId)("m_IsLoop", m_IsLoop)("m_StopSameClip", m_StopSameClip);
}

} // namespace game
