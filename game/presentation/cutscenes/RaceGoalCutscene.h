#pragma once
#include "game/presentation/cutscenes/RaceStartCutscene.h"

namespace game {

/// The player's car crosses the line and has won. The last picture stays behind the result.
class RaceGoalCutscene : public AutoCloseCutsceneControllerBase {
public:
    // --- filled by the race
    Ref<CarManager> playerCar;
    Ref<Camera> disableCamera;                                // the race's own
    Vector3 cutsceneRootPosition{0}, cutsceneRootDirection{0, 0, 1};         // of the finish mark
    std::function<float(float)> roadHeight;                   // in the world, so far behind that mark
    Ref<Canvas> winLoseCanvas;
    Ref<SoundClip> engineAudioClip;
    std::function<void()> startShowWinText, startShowResultWindow, screenFixedAction;

    /// Where the car stands and drives, looking along z.
    Ref<SceneObject> playerCarPlace() const;

    CutsceneControllerSetting GetCutsceneSetting() const override;
    FrameTask CutsceneInitialize() override;
    FrameTask CutsceneMain() override;
    void CutsceneEnd() override;
    void OnLateUpdate() override;
    void OnDestroyed() override;

    // --- called by the clip
    void SetActiveCanvasObject();
    void ShowWinText();
    void ShowWindow();
    void EndRenderingImageEffect();
    void operations(Operations& o) override;
    void fields(Fields& f) override;

private:
    FrameTask StopRendering();
    void StandOnRoad(SceneObject& place);

    std::vector<Ref<SceneObject>> _cutsceneRoot;
    Ref<Animator> _animator;
    Vector3 repositonedRotationOffset{0, 180, 0};             // degrees
    Ref<SceneObject> _playerCarInstanceRoot;
    Ref<AnimationCarController> _animationCarController;
    Ref<Camera> _blurControllerBlursHaveCamera, _renderTextureSourceCamera, _renderTextureCamera;
    Ref<RenderTextureImage> _renderTextureImage;
    Ref<CarEffectPosititioning> _carEffectReposition;
    Ref<CarEffectController> _carEffectController;
    Ref<SoundSource> _engineAudio;
    float _maxBlurLevel = 16;
    float _blurController = 0;                                // 0..1
    RaceStartCutscene::CarLocal m_Car;
    std::vector<Ref<GaussianBlur>> m_BlurControllerBlurs;
    bool m_IsFinishedRendering = false;
    Ref<Camera> m_ResultCamera;                               // and where it stood before
    float m_ResultDepth = 0;
};

} // namespace game
