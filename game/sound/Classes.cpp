#include "game/sound/Classes.h"
#include "game/sound/AnimationSEPlayer.h"
#include "game/sound/AudioListenerRelay.h"
#include "game/sound/AudioReverbZoneController.h"
#include "game/sound/AutoAttachAudioMixer.h"
#include "game/sound/SELoader.h"
#include "game/sound/SoundManager.h"

namespace game {

void AddSoundClasses() {
    Classes& classes = NamedClasses();
    classes.Add<AnimationSEPlayer>();
    classes.Add<AudioListenerRelay>();
    classes.Add<AudioReverbZoneController>();
    classes.Add<AutoAttachAudioMixer>();
    classes.Add<SELoader>();
    classes.Add<SoundManager>();
}

} // namespace game
