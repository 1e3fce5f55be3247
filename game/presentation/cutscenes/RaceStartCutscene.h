#pragma once
#include "game/presentation/cutscenes/CutsceneControllerBase.h"
#include "game/presentation/cutscenes/CutsceneParts.h"

namespace engine {
class ReflectionProbe;
}

namespace game {

/// Both cars before the countdown. It ends when its clip says so or the player skips it; either way the cars are given back as
/// they were, once.
class RaceStartCutscene : public AutoCloseCutsceneControllerBase {
public:
    /// A race car's stay in the cutscene.
    struct CarLocal {
        Ref<AnimationCarController> animationCarController;
        Ref<CarEffectPosititioning> carEffectReposition;
        Ref<CarEffectController> carEffectController;
        Ref<SceneObject> root;
        Ref<SoundSource> engineAudio;
        bool onNightLight = false;                            // animated

        void Apply(const Ref<CarManager>& car);
        void Revert(const Ref<CarManager>& car);
        void Light(const Ref<CarManager>& car) const;
        void fields(Fields& f);

    private:
        bool m_IsApplied = false, m_HadLight = false, m_WasRace = false;
        Ref<AnimationCarController> m_CachedAnimationCarController;
        Vector3 m_Position{0}, m_Scale{1};
        Quaternion m_Rotation = NoRotation;
        Ref<SceneObject> m_Parent;
    };

    static constexpr int order = 5000;                        // after all that sets the volumes

    // --- filled by the race
    Ref<CarManager> playerCar, rivalCar;
    Vector3 cutsceneRootPosition{0}, cutsceneRootDirection{0, 0, 1};
    Ref<SoundClip> playerEngineAudioClip, rivalEngineAudioClip;
    std::function<void()> screenFixedAction;
    std::function<void(float)> wakeLamps;                     // street lamps burn up to so many units from the eye

    CutsceneControllerSetting GetCutsceneSetting() const override { return {.tapToNextButtonEnabled = false}; }
    FrameTask CutsceneInitialize() override;
    FrameTask CutsceneMain() override;
    void CutsceneEnd() override;
    void OnLateUpdate() override;
    void OnDestroyed() override { m_Look.Restore(); }

    // --- called by the clip
    void SetActiveCanvasObject(float textureQuality);
    void EndRenderingImageEffect();
    void PlayAfterFire();                                     // flames of the player's car
    void operations(Operations& o) override;
    void fields(Fields& f) override;

private:
    std::vector<Ref<SceneObject>> _cutsceneRoot;
    Ref<Animator> _animator;
    Vector3 repositonedRotationOffset{0, 180, 0};             // degrees
    Ref<Camera> _renderTextureSourceCamera;
    Ref<RenderTextureImage> _renderTextureImage;
    CarLocal _player, _rival;
    Ref<ReflectionProbe> _reflectionProbe;
    std::vector<Ref<SoundSource>> _audios;
    float _seVolumeController = 1;                            // below 1: the sounds fade, frame by frame
    float _lampReach = 10000;
    bool m_IsEndCalled = false, m_IsPlaying = false;
    LookKeeper m_Look;
};

} // namespace game
