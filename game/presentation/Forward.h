#pragma once
#include "game/car/Forward.h"
#include "game/foundation/Game.h"

namespace engine {
class Animator;
class Camera;
class Canvas;
class ImageEffect;
class ParticleDrawer;
class SoundClip;
class SoundSource;
}

namespace game {

// cutscenes
class AgentGachaCutscene;
class AgentSyntheticCutscene;
class CutsceneControllerBase;
class CutsceneManager;
class CutsceneOverrayController;
class ExteriorGachaCutscene;
class HeavyTruckController;
class PartsSyntheticCutscene;
class PerformanceGachaCutscene;
class PhoneCutscene;
class RaceGoalCutscene;
class RaceLoseCutscene;
class RaceStartCutscene;

// cameras
class AnimationCameraController;
class Camera360;
class CameraCinematicsTrigger;
class CameraFollowingManualy;
class CameraFollowingTarget;
class CameraLayerController;
class CameraShaker;
class CameraShakerReceiver;
class CinematicsManager;
class DriftCinematicsTrigger;
class NaturalCamera;

// effects
class CarSpeedEffectController;
class CoolMotionBlur;
class CoolMotionBlurController;
class GaussianBlur;
class ParticleColorChanger;
class SlowMotionEffectController;
class TimeScaleParticleSystem;

// what stands in rooms below
class CarEffectPosititioning;
class RenderTextureImage;

} // namespace game
