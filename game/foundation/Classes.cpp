#include "game/foundation/Classes.h"
#include "game/foundation/ExternalInterrupt.h"
#include "game/foundation/MainManagements.h"
#include "game/foundation/ScreenTransition.h"
#include "game/foundation/behaviours/ApplicationConstDatas.h"
#include "game/foundation/behaviours/Rotate.h"
#include "game/foundation/behaviours/Scaler.h"
#include "game/foundation/path/FollowPath.h"
#include "game/foundation/path/TargetWalker.h"
#include "game/foundation/sound/AnimationSEPlayer.h"
#include "game/foundation/sound/AudioListenerRelay.h"
#include "game/foundation/sound/AudioReverbZoneController.h"
#include "game/foundation/sound/AutoAttachAudioMixer.h"
#include "game/foundation/sound/SELoader.h"
#include "game/foundation/sound/SoundManager.h"

namespace game {

void AddFoundationClasses() {
    Classes& classes = NamedClasses();
    classes.Add<ApplicationConstDatas>();
    classes.Add<ExternalInterrupt>();
    classes.Add<MainManagements>();
    classes.Add<ScreenTransition>();

    classes.Add<FollowPath>();
    classes.Add<FollowUpTarget>();
    classes.Add<NodeBehaviour>();
    classes.Add<Rotate>();
    classes.Add<RotationFixer>();
    classes.Add<Scaler>();
    classes.Add<TargetWalker>();

    classes.Add<AnimationSEPlayer>();
    classes.Add<AudioListenerRelay>();
    classes.Add<AudioReverbZoneController>();
    classes.Add<AutoAttachAudioMixer>();
    classes.Add<SELoader>();
    classes.Add<SoundManager>();
}

} // namespace game
