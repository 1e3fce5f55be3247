/*
 * Puts both race cars on a stage for the scene before the countdown and gives them back
 * afterwards. CutsceneInitialize lends each car to its CarLocal, CutsceneMain starts the clip and
 * the engines, and OnLateUpdate passes the animated values on to cars, lamps and sounds in each
 * frame while m_IsPlaying is set. The cars return through EndRenderingImageEffect, which the clip
 * may call early and CutsceneEnd calls anyway.
 */
#include "game/presentation/cutscenes/RaceStartCutscene.h"
#include "engine/animation/Animator.h"
#include "engine/picture/cameras/Camera.h"
#include "engine/picture/cameras/ReflectionProbe.h"
#include "engine/sound/SoundSource.h"
#include "game/car/body/AnimationCarController.h"
#include "game/car/body/CarEffectController.h"
#include "game/car/body/CarEffectPosititioning.h"
#include "game/car/body/CarManager.h"
#include "game/car/surfaces/RaceMesh.h"
#include "game/ui/widgets/images/RenderTextureImage.h"

namespace game {

// Keeps what it is about to change, then hangs the car under the root. It must not run twice
// without a Revert between, or the cutscene's own controller and pose would be kept as the ones to
// go back to. Without a car nothing is marked as applied, so Light and Revert do nothing either.
void RaceStartCutscene::CarLocal::Apply(const Ref<CarManager>& car) {
    if (!car) return;
    m_CachedAnimationCarController = car->AnimCarController;
    car->AnimCarController = animationCarController;
    if (carEffectController) {
        carEffectController->carManager(car);
        carEffectController->SetSkidSmokeColor(car->tireSmokeColor);
    }
    // The pose and the parent have to be read before SetParent and ResetPose overwrite them.
    SceneObject& object = car->object();
    m_Position = object.position();
    m_Rotation = object.rotation();
    m_Scale = object.scale();
    m_Parent = object.parent();
    object.SetParent(root, Keep::Local);
    object.ResetPose();
    if (carEffectReposition) carEffectReposition->SetPosition(car);
    m_HadLight = car->OnNight;
    if (const auto detail = object.Get<CarDetail>()) {
        m_WasRace = detail->isRace();
        detail->isRace(false);                                // seen from very near
    }
    m_IsApplied = true;
}

// Clears the mark before it looks at the car, so a second call changes nothing.
void RaceStartCutscene::CarLocal::Revert(const Ref<CarManager>& car) {
    if (!std::exchange(m_IsApplied, false) || !car) return;
    car->AnimCarController = m_CachedAnimationCarController;
    car->OnNight = m_HadLight;
    SceneObject& object = car->object();
    if (const auto detail = object.Get<CarDetail>()) detail->isRace(m_WasRace);
    // The parent goes back first, because the pose was read while the car still hung there.
    object.SetParent(m_Parent, Keep::Local);
    object.position(m_Position);
    object.rotation(m_Rotation);
    object.scale(m_Scale);
}

// Runs in each frame, as the clip may switch the light at any time. After Revert the mark is gone,
// and the car keeps the light it was given back.
void RaceStartCutscene::CarLocal::Light(const Ref<CarManager>& car) const {
    if (m_IsApplied && car) car->OnNight = onNightLight;
}

void RaceStartCutscene::CarLocal::fields(Fields& f) {
    f("animationCarController", animationCarController)("carEffectReposition", carEffectReposition);
    f("carEffectController", carEffectController)("root", root)("engineAudio", engineAudio)("onNightLight", onNightLight);
}

FrameTask RaceStartCutscene::CutsceneInitialize() {
    m_Look.Keep();
    if (_player.engineAudio) _player.engineAudio->clip = playerEngineAudioClip;
    if (_rival.engineAudio) _rival.engineAudio->clip = rivalEngineAudioClip;
    PlaceStaging(_cutsceneRoot, cutsceneRootPosition, cutsceneRootDirection, repositonedRotationOffset);
    _player.Apply(playerCar);
    _rival.Apply(rivalCar);
    // Both cars already stand on their roots when the probe is refreshed.
    co_await EndOfFrame();
    if (_reflectionProbe) _reflectionProbe->Refresh();
}

FrameTask RaceStartCutscene::CutsceneMain() {
    _animator->SetTrigger("StartCutscene");
    _animator->SetFloat("CutsceneTimeScale", 1);
    m_IsPlaying = true;
    for (const CarLocal* car : {&_player, &_rival})
        if (car->engineAudio) car->engineAudio->Play();
    // Does not finish by itself: the end has to come from outside, through CutsceneEnd.
    for (;;) co_await NextFrame();
}

void RaceStartCutscene::OnLateUpdate() {
    if (!m_IsPlaying) return;
    _player.Light(playerCar);
    _rival.Light(rivalCar);
    if (wakeLamps) wakeLamps(_lampReach);
    // Scales whatever the volume is at this moment. Where nothing sets it anew, the factor adds
    // up: at 0.9, a volume of 1 becomes 0.9, then 0.81.
    for (const auto& audio : _audios)
        if (audio) audio->volume *= _seVolumeController;
}

void RaceStartCutscene::CutsceneEnd() {
    AutoCloseCutsceneControllerBase::CutsceneEnd();
    EndRenderingImageEffect();
    m_Look.Restore();
    m_IsPlaying = false;
    // Lifts the limit on distance that OnLateUpdate has set from _lampReach.
    if (wakeLamps) wakeLamps(std::numeric_limits<float>::infinity());
}

// A factor on the present quality, not a new value: 0.5 given twice leaves a quarter.
void RaceStartCutscene::SetActiveCanvasObject(float textureQuality) {
    if (_renderTextureImage) _renderTextureImage->textureQuality(_renderTextureImage->textureQuality() * textureQuality);
}

void RaceStartCutscene::EndRenderingImageEffect() {
    // The flag stays set, so the clip's call and the one from CutsceneEnd together hand the cars
    // back once.
    if (std::exchange(m_IsEndCalled, true)) return;
    if (_renderTextureSourceCamera) _renderTextureSourceCamera->enabled(false);
    if (screenFixedAction) screenFixedAction();
    _player.Revert(playerCar);
    _rival.Revert(rivalCar);
}

void RaceStartCutscene::PlayAfterFire() {
    if (_player.carEffectController) _player.carEffectController->PlayOneShotExhaustFire();
}

void RaceStartCutscene::operations(Operations& o) {
    AutoCloseCutsceneControllerBase::operations(o);
    o("SetActiveCanvasObject", [this](float quality) { SetActiveCanvasObject(quality); });
    o("EndRenderingImageEffect", [this] { EndRenderingImageEffect(); })("PlayAfterFire", [this] { PlayAfterFire(); });
}

void RaceStartCutscene::fields(Fields& f) {
    AutoCloseCutsceneControllerBase::fields(f);
    f("_cutsceneRoot", _cutsceneRoot)("_animator", _animator)("repositonedRotationOffset", repositonedRotationOffset);
    f("_renderTextureSourceCamera", _renderTextureSourceCamera)("_renderTextureImage", _renderTextureImage);
    f("_player", _player)("_rival", _rival)("_reflectionProbe", _reflectionProbe);
    f("_audios", _audios)("_seVolumeController", _seVolumeController)("_lampReach", _lampReach);
}

} // namespace game
