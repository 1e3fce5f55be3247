#include "game/sound/AutoAttachAudioMixer.h"
#include "game/sound/SoundManager.h"

namespace game {

void AutoAttachAudioMixer::OnStart() { SoundManager::Route(*Get<SoundSource>(), SoundManager::se3DMixerGroup); }

} // namespace game
