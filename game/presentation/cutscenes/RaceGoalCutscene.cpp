/*
 * Stages the player's car at the finish and freezes the last picture for the result.
 * CutsceneInitialize places the set, hands the car to m_Car and lifts the result camera;
 * CutsceneMain starts the clip and then idles. From there the clip leads, by moving
 * _blurController and by calling operations that pass on to the race's callbacks. StopRendering
 * sets m_IsFinishedRendering, after which OnLateUpdate does nothing more. The car is given back in
 * CutsceneEnd, the camera depth only in OnDestroyed.
 */
#include "game/presentation/cutscenes/RaceGoalCutscene.h"
#include "engine/animation/Animator.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/sound/SoundSource.h"
#include "game/car/body/AnimationCarController.h"
#include "game/car/body/CarEffectController.h"
#include "game/car/body/CarEffectPosititioning.h"
#include "game/car/body/CarManager.h"
#include "game/car/wheels/WheelManager.h"
#include "game/presentation/cutscenes/CutsceneParts.h"
#include "game/presentation/effects/ImageFilters.h"
#include "game/sound/SoundManager.h"
#include "game/ui/widgets/images/RenderTextureImage.h"

namespace game {

CutsceneControllerSetting RaceGoalCutscene::GetCutsceneSetting() const {
    return {.skipButtonEnabled = false, .tapToNextButtonEnabled = false, .fadeBackgroundColor = Colour::White};
}

FrameTask RaceGoalCutscene::CutsceneInitialize() {
    if (_engineAudio) _engineAudio->clip = engineAudioClip;
    PlaceStaging(_cutsceneRoot, cutsceneRootPosition, cutsceneRootDirection, repositonedRotationOffset);
    if (disableCamera) disableCamera->object().SetActive(false);
    // m_Car needs all its parts before Apply, and CutsceneEnd undoes that with Revert.
    m_Car.animationCarController = _animationCarController;
    m_Car.carEffectReposition = _carEffectReposition;
    m_Car.carEffectController = _carEffectController;
    m_Car.root = _playerCarInstanceRoot;
    m_Car.Apply(playerCar);
    if (const auto wheels = playerCar ? playerCar->WheelManager : nullptr; wheels && _carEffectController)
        _carEffectController->SetTireMarkSize(wheels->GetWheelWidth(false), wheels->GetWheelWidth(true));
    if (_blurControllerBlursHaveCamera) m_BlurControllerBlurs = _blurControllerBlursHaveCamera->object().GetAll<GaussianBlur>();
    if (winLoseCanvas) m_ResultCamera = winLoseCanvas->camera();
    if (m_ResultCamera && _renderTextureCamera) {
        // The old depth is noted before it is raised to one above the render texture's camera:
        // with that one at 5, the result's goes to 6.
        m_ResultDepth = m_ResultCamera->depth;
        m_ResultCamera->depth = _renderTextureCamera->depth + 1;
    }
    co_return;
}

Ref<SceneObject> RaceGoalCutscene::playerCarPlace() const { return _playerCarInstanceRoot ? _playerCarInstanceRoot->parent() : nullptr; }

/// In a race it stays until the scene is left. Elsewhere all is as it was before.
void RaceGoalCutscene::CutsceneEnd() {
    m_Car.Revert(playerCar);
    if (disableCamera) disableCamera->object().SetActive(true);
}

/// All menus share that camera.
void RaceGoalCutscene::OnDestroyed() {
    if (m_ResultCamera) m_ResultCamera->depth = m_ResultDepth;
}

FrameTask RaceGoalCutscene::CutsceneMain() {
    _animator->SetTrigger("StartCutscene");
    _animator->SetFloat("CutsceneTimeScale", 1);
    SoundManager::PlaySE("Race_GoalBeforeImpact");
    if (_engineAudio) _engineAudio->Play();
    // Does not end by itself; the clip's calls and the owner of the cutscene decide what follows.
    for (;;) co_await NextFrame();
}

void RaceGoalCutscene::OnLateUpdate() {
    if (m_IsFinishedRendering) return;
    // With a playerCar set, _playerCarInstanceRoot and its parent must exist, as the place is
    // dereferenced here.
    if (playerCar) StandOnRoad(*playerCarPlace());
    for (const auto& blur : m_BlurControllerBlurs) {
        if (!blur) continue;
        // At 0 the blur is switched off and not merely given size 0. A _blurController of 0.5
        // gives a size of 0.5 * 16 = 8 with the default level.
        blur->enabled(_blurController != 0);
        blur->size = _blurController * _maxBlurLevel;
    }
}

/// Roads climb, also behind a goal, and not evenly.
void RaceGoalCutscene::StandOnRoad(SceneObject& place) {
    const Vector3 at = place.worldPosition();
    // roadHeight is asked with the place's own z, the way driven from the mark, but the answer is
    // a height in the world. Without roadHeight the place keeps its height, and the car still
    // follows it.
    if (roadHeight) place.worldPosition({at.x, roadHeight(place.position().z), at.z});
    playerCar->worldYPosition(place.worldPosition().y);
}

void RaceGoalCutscene::SetActiveCanvasObject() {
    // Halves what is there, so a second call would leave a quarter.
    if (_renderTextureImage) _renderTextureImage->textureQuality(_renderTextureImage->textureQuality() * 0.5f);
}

void RaceGoalCutscene::ShowWinText() {
    if (startShowWinText) startShowWinText();
}
void RaceGoalCutscene::ShowWindow() {
    if (startShowResultWindow) startShowResultWindow();
}
// An operation cannot wait, so the waiting is done in a task.
void RaceGoalCutscene::EndRenderingImageEffect() { Start(StopRendering()); }

FrameTask RaceGoalCutscene::StopRendering() {
    // Lets the current frame be drawn to its end, so the picture that stays is a whole one.
    co_await EndOfFrame();
    // Without this, OnLateUpdate would switch the blurs on again in the next frame.
    m_IsFinishedRendering = true;
    if (_renderTextureSourceCamera) _renderTextureSourceCamera->enabled(false);
    for (const auto& blur : m_BlurControllerBlurs)
        if (blur) blur->enabled(false);
    // Told last, when camera and blurs are already off.
    if (screenFixedAction) screenFixedAction();
}

void RaceGoalCutscene::operations(Operations& o) {
    AutoCloseCutsceneControllerBase::operations(o);
    o("SetActiveCanvasObject", [this] { SetActiveCanvasObject(); })("ShowWinText", [this] { ShowWinText(); });
    o("ShowWindow", [this] { ShowWindow(); })("EndRenderingImageEffect", [this] { EndRenderingImageEffect(); });
}

void RaceGoalCutscene::fields(Fields& f) {
    AutoCloseCutsceneControllerBase::fields(f);
    f("_cutsceneRoot", _cutsceneRoot)("_animator", _animator)("repositonedRotationOffset", repositonedRotationOffset);
    f("_playerCarInstanceRoot", _playerCarInstanceRoot)("_animationCarController", _animationCarController);
    f("_blurControllerBlursHaveCamera", _blurControllerBlursHaveCamera)("_renderTextureSourceCamera", _renderTextureSourceCamera);
    f("_renderTextureCamera", _renderTextureCamera)("_renderTextureImage", _renderTextureImage);
    f("_carEffectReposition", _carEffectReposition)("_carEffectController", _carEffectController)("_engineAudio", _engineAudio);
    f("_maxBlurLevel", _maxBlurLevel)("_blurController", _blurController);
}

} // namespace game
