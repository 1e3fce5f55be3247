#pragma once
#include "game/presentation/Forward.h"

namespace engine {
class GreyEffect;
class OcclusionEffect;
class TiltShiftEffect;
}

namespace game {

class ReflectingStage;
class WindAudioPlayer;

enum class CameraRenderMode { CarBased, CarView, Race };
constexpr std::array<std::string_view, 3> EnumWords(CameraRenderMode) { return {"car-based", "car-view", "race"}; }

/// Applies the player's graphics options to the scene it stands in, each time it is enabled. All links may be left out.
class QualityController : public Component {
public:
    // The first in a run applies these by itself, later the settings screen.
    static void UpdateResolution();
    static void UpdateOnSSAO();
    /// Once, when the program starts: the levels between which the game chooses, the least missed first to go.
    static void GetInitialQuality();
    static void AddImageEffectDisabler(const Ref<ImageEffect>& effect);

    /// Keeps an effect off, whoever switches it on.
    class ImageEffectDisabler : public Component {
    public:
        static constexpr int order = 600;
        Ref<ImageEffect> imageEffect;
        void OnLateUpdate() override;
        void fields(Fields& f) override;
    };

    void OnCreated() override;
    void OnStart() override;
    void OnEnabled() override;
    void fields(Fields& f) override;

private:
    void ApplyToCamera() const;
    void ApplyToEffects() const;

    Ref<WindAudioPlayer> m_WindAudioPlayer;
    Ref<SoundSource> m_NoFixCameraWindAudioPlayer;
    Ref<OcclusionEffect> m_SSAO;
    CameraRenderMode m_CameraRenderMode = CameraRenderMode::CarBased;
    Ref<RenderTextureImage> m_CameraRenderTexture;
    Ref<Camera> m_CarCamera;
    std::vector<Ref<CarEffectController>> m_CarRealityEffects;
    Ref<TiltShiftEffect> m_FlickBlur;
    Ref<GreyEffect> m_FlickGrayscale;
    std::vector<Ref<CarSpeedEffectController>> m_RaceSpeedEffect;
    Ref<ReflectingStage> m_RoadStage;
};

} // namespace game
