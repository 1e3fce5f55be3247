#include "game/foundation/sound/AutoAttachAudioMixer.h"
#include "game/foundation/sound/SoundManager.h"

namespace game {

void AutoAttachAudioMixer::OnStart() { SoundManager::Route(*Get<SoundSource>(), SoundManager::se3DMixerGroup); }

} // namespace game
