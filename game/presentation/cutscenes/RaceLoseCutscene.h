#pragma once
#include "game/presentation/cutscenes/CutsceneControllerBase.h"

namespace engine {
class GreyEffect;
class RenderTexture;
class ReverbZone;
class TextureImage;
}

namespace game {

class WindAudioPlayer;

/// The race's own picture loses its colours, its sharpness and its sound. It is loaded before the race, so that nothing lies
/// between the line and the loss.
class RaceLoseCutscene : public AutoCloseCutsceneControllerBase {
public:
    // --- filled by the race
    Ref<CarManager> playerCar;
    Ref<Camera> targetCamera;                                 // the race's own
    Ref<Animator> cameraAnimator;
    std::vector<Ref<ImageEffect>> imageEffects;               // of that camera
    Ref<Canvas> winLoseCanvas;
    Ref<WindAudioPlayer> windAudioPlayer;
    std::vector<Ref<SoundSource>> volumeControlVirtualAudioSources;
    std::function<void()> startShowLoseText, screenFixedAction, activeCanvasAction, startShowResultWindow;

    CutsceneControllerSetting GetCutsceneSetting() const override;
    FrameTask CutsceneInitialize() override;
    FrameTask CutsceneMain() override;
    void OnLateUpdate() override;
    void OnDestroyed() override;

    // --- called by the clip
    void ShowLoseText();
    void ShowWindow();
    void ShowTapToNext() {}                                   // the result leads on by itself
    void EndImageEffectRendering();
    void operations(Operations& o) override;
    void fields(Fields& f) override;

private:
    void TakeImageEffects();
    void ApplyLevels();
    void SetVolumes(float level);
    FrameTask WaitRendering();

    Ref<Animator> _animator;
    Ref<SceneObject> _renderTextureCanvasObject;
    Ref<TextureImage> _renderTextureRawImage;
    Ref<Canvas> _renderTextureCanvas;
    Ref<GreyEffect> _effectBaseGrayScale;                     // the clip moves its strength
    std::vector<Ref<SceneObject>> _targetCameraParentObjects;
    std::vector<Ref<ReverbZone>> _reverbZones;
    std::vector<float> _gaussianBlurSize{0, 0};               // of each layer of blur
    int _minReverb = -10000, _maxReverb = 20000;
    float _gaussianBlurLevel = 0, _reverbLevel = 0, _volumeLevel = 1;       // 0..1

    std::vector<float> m_Volumes;                             // of the sources, as they were
    float m_WindPlayerVolume = 0;
    std::vector<Ref<GaussianBlur>> m_GaussianBlurInstanced;
    Ref<GreyEffect> m_GrayScaleInstanced;
    Ref<RenderTexture> m_RenderTexture;
    bool m_IsGaussianBlurApply = false;
};

} // namespace game
