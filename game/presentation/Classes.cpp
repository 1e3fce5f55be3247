#include "game/presentation/Classes.h"
#include "game/presentation/cameras/Camera360.h"
#include "game/presentation/cameras/CameraFollowing.h"
#include "game/presentation/cameras/CameraFollowingTarget.h"
#include "game/presentation/cameras/CameraLayerController.h"
#include "game/presentation/cameras/CameraShaker.h"
#include "game/presentation/cameras/ChaseAim.h"
#include "game/presentation/cameras/CinematicsManager.h"
#include "game/presentation/cameras/CinematicsTriggers.h"
#include "game/presentation/cameras/NaturalCamera.h"
#include "game/presentation/cutscenes/AgentGachaCutscene.h"
#include "game/presentation/cutscenes/CutsceneOverrayController.h"
#include "game/presentation/cutscenes/CutsceneParts.h"
#include "game/presentation/cutscenes/PartsGachaCutscenes.h"
#include "game/presentation/cutscenes/PhoneCutscene.h"
#include "game/presentation/cutscenes/RaceGoalCutscene.h"
#include "game/presentation/cutscenes/RaceLoseCutscene.h"
#include "game/presentation/cutscenes/RaceStartCutscene.h"
#include "game/presentation/cutscenes/SyntheticCutscenes.h"
#include "game/presentation/effects/AutoQualityChooser.h"
#include "game/presentation/effects/CarSpeedEffectController.h"
#include "game/presentation/effects/CoolMotionBlurController.h"
#include "game/presentation/effects/Cubemaps.h"
#include "game/presentation/effects/ImageFilters.h"
#include "game/presentation/effects/MovingLamps.h"
#include "game/presentation/effects/NoiseBright.h"
#include "game/presentation/effects/ParticleColorChanger.h"
#include "game/presentation/effects/QualityController.h"
#include "game/presentation/effects/RenderFader.h"
#include "game/presentation/effects/SkyBoxRotation.h"
#include "game/presentation/effects/TapFX_Ver2.h"
#include "game/presentation/effects/TimeScaleController.h"
#include "game/presentation/effects/TimeScaleParticleSystem.h"

namespace game {

static void AddCutsceneClasses(Classes& classes) {
    classes.Add<AgentGachaCutscene>();
    classes.Add<AgentSyntheticCutscene>();
    classes.Add<CutsceneCamera>();
    classes.Add<CutsceneCanvasRoot>();
    classes.Add<CutsceneOverrayController>();
    classes.Add<ExteriorGachaCutscene>();
    classes.Add<HeavyTruckController>();
    classes.Add<PartsSyntheticCutscene>();
    classes.Add<PerformanceGachaCutscene>();
    classes.Add<PhoneCutscene>();
    classes.Add<RaceGoalCutscene>();
    classes.Add<RaceLoseCutscene>();
    classes.Add<RaceStartCutscene>();
}

static void AddCameraClasses(Classes& classes) {
    classes.Add<AnimationCameraController>();
    classes.Add<Camera360>();
    classes.Add<CameraFieldOfViewController>();
    classes.Add<CameraFollowing>();
    classes.Add<CameraFollowingManualy>();
    classes.Add<CameraFollowingTarget>();
    classes.Add<CameraLayerController>();
    classes.Add<CameraShaker>();
    classes.Add<CameraShakerReceiver>();
    classes.Add<CameraShakerStaticSetting>();
    classes.Add<CameraCinematicsTrigger>();
    classes.Add<ChaseAim>();
    classes.Add<CinematicsEndTrigger>();
    classes.Add<CinematicsManager>();
    classes.Add<DirectionCameraViewObject>();
    classes.Add<DriftCinematicsEndTrigger>();
    classes.Add<DriftCinematicsTrigger>();
    classes.Add<NaturalCamera>();
}

static void AddEffectClasses(Classes& classes) {
    classes.Add<AutoQualityChooser>();
    classes.Add<CarSpeedEffectController>();
    classes.Add<CoolMotionBlur>();
    classes.Add<CoolMotionBlurController>();
    classes.Add<CubePoint>();
    classes.Add<CubeSwapper>();
    classes.Add<GaussianBlur>();
    classes.Add<KeepRedEffect>();
    classes.Add<LampChain>();
    classes.Add<NoiseBright>();
    classes.Add<ParticleColorChanger>();
    classes.Add<QualityController>();
    classes.Add<RealtimeBakedCubemap>();
    classes.Add<RenderFader>();
    classes.Add<RoadGlow>();
    classes.Add<SkyBoxRotation>();
    classes.Add<SlowMotionEffectController>();
    classes.Add<TapFX_Ver2>();
    classes.Add<TimeScaleController>();
    classes.Add<TimeScaleParticleSystem>();
}

void AddPresentationClasses() {
    AddCutsceneClasses(NamedClasses());
    AddCameraClasses(NamedClasses());
    AddEffectClasses(NamedClasses());
}

} // namespace game
