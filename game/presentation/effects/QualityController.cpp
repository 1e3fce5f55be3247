/*
 * Carries the player's graphics options into the running scene. Whenever a controller is enabled
 * it writes them to the objects it is linked to: sounds, ambient occlusion, camera, car and curve
 * effects, and lastly the road stage. Screen resolution and the shared ambient occlusion switch
 * are applied by the first controller of a run only, and can be applied again through the static
 * methods. What must outlast a single controller is held in one shared state. Effects that an
 * option forbids are given a component that switches them off every frame.
 */
#include "game/presentation/effects/QualityController.h"
#include "engine/device/Device.h"
#include "engine/picture/cameras/Camera.h"
#include "engine/picture/cameras/ImageEffects.h"
#include "engine/picture/Pictures.h"
#include "engine/sound/SoundSource.h"
#include "game/car/assembler/SetParts.h"
#include "game/car/body/CarEffectController.h"
#include "game/car/effects/CarLightSSAO.h"
#include "game/car/garage/WindAudioPlayer.h"
#include "game/foundation/ScreenSettings.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/status/OptionState.h"
#include "game/presentation/effects/CarSpeedEffectController.h"
#include "game/presentation/effects/Cubemaps.h"
#include "game/ui/widgets/images/RenderTextureImage.h"

namespace game {

namespace {

// Shared by all controllers of a run, so that a later one neither repeats the first setup nor
// takes an already shortened view for the full one.
struct QualityState {
    bool isInit = false;                                      // resolution and ambient occlusion have been applied
    float defaultRaceCameraFarClippngPlane = 0;               // 0: no race camera was seen yet
};
PerRun<QualityState> qualityState;

// Gives the value handed to the screen settings. Any step without a case of its own ends at 1.
float ResolutionOf(QualityHML4x4 quality) {
    switch (quality) {
    case QualityHML4x4::Low: return 0;
    case QualityHML4x4::LowToMiddleCertian: return 0.45f;
    case QualityHML4x4::Middle: return 0.75f;
    case QualityHML4x4::MiddleToHighCertian: return 0.999f;   // the best that is not the screen's own
    default: return 1;
    }
}

// Counts on the numeric order of the enum: steps 1 to 4 give 0.625, 0.75, 0.875 and 1, and any
// other value gives 0.5.
float TextureQualityOf(QualityHML4x4 quality) {
    const int step = int(quality);
    return step >= 1 && step <= 4 ? 0.5f + 0.125f * float(step) : 0.5f;
}

} // namespace

void QualityController::UpdateResolution() { ScreenSettings::resolution(ResolutionOf(OptionState::totalResolution())); }

// The shared switch is set before the car updates, so an update that reads it finds the new value.
// Without a car only the switch changes.
void QualityController::UpdateOnSSAO() {
    CarLightSSAO::OnSSAO(OptionState::onSSAO());
    if (const auto car = MainManagements::GetSetParts()) car->UpdateSSAO();
}

// Levels are chosen by their place in this list, counted from 0: without a graphics card four
// cores get 4, "smooth", and two cores get 3, "middle". An entry put in before these shifts that
// choice. With a graphics card no level is picked here.
void QualityController::GetInitialQuality() {
    Quality().levels({
        {.name = "least", .shadowSize = 0, .effects = false, .mirrors = false, .resolution = 0.6f},
        {.name = "low", .shadowSize = 0, .effects = false, .mirrors = false, .resolution = 0.8f},
        {.name = "plain", .shadowSize = 0, .effects = false},
        {.name = "middle", .shadowDistance = 25},
        {.name = "smooth", .smoothEdges = true, .shadowDistance = 25},
        {.name = "high", .samples = 4, .shadowSize = 2048},
    });
    // Without a graphics card the cores draw; two of them are too slow with smooth edges.
    if (ThePictures().isSoftware()) Quality().level(ThisDevice().cores() > 2 ? 4 : 3);
}

// Can be called on every enabling, because an effect that already has its disabler gets no second
// one. An empty link is ignored.
void QualityController::AddImageEffectDisabler(const Ref<ImageEffect>& effect) {
    if (!effect) return;
    // One object may carry several effects, so a disabler counts only if it is linked to this very
    // effect.
    for (const auto& disabler : effect->object().GetAll<ImageEffectDisabler>())
        if (disabler->imageEffect == effect) return;
    effect->object().Add<ImageEffectDisabler>()->imageEffect = effect;
}

// Repeated every frame, since switching the effect off once would last only until something else
// enabled it again.
void QualityController::ImageEffectDisabler::OnLateUpdate() {
    if (imageEffect) imageEffect->enabled(false);
}
void QualityController::ImageEffectDisabler::fields(Fields& f) {
    Component::fields(f);
    f("imageEffect", imageEffect);
}

// Only reads the flag, which OnStart sets. Every controller created before the first start
// therefore applies ambient occlusion.
void QualityController::OnCreated() {
    if (!qualityState->isInit) UpdateOnSSAO();
}
void QualityController::OnStart() {
    // The exchange returns the former value, so only the first start in a run sets the resolution.
    if (!std::exchange(qualityState->isInit, true)) UpdateResolution();
}

// Options changed in the meantime reach the linked objects here, at the next enabling.
void QualityController::OnEnabled() {
    if (m_WindAudioPlayer) m_WindAudioPlayer->enabled(OptionState::onEnableWindAudio);
    if (m_NoFixCameraWindAudioPlayer) m_NoFixCameraWindAudioPlayer->enabled(OptionState::onEnableWindAudio);
    // The option alone is not enough: the effect stays off where it is not supported.
    if (m_SSAO) m_SSAO->enabled(OptionState::onSSAO() && m_SSAO->isSupported());
    ApplyToCamera();
    ApplyToEffects();
    if (!m_RoadStage) return;
    // Surroundings are six pictures: without a graphics card there is time for them only before the start.
    const QualityHML reflections = ThePictures().isSoftware() ? QualityHML::Low : OptionState::carReflectionRefleshRate();
    // Without a graphics card the player's option is not read, and the choice is always
    // OneRendering.
    m_RoadStage->cubemapQuality(reflections == QualityHML::High     ? CubemapQuality::Realtime
                                : reflections == QualityHML::Middle ? CubemapQuality::CameraChangedRendering
                                                                    : CubemapQuality::OneRendering);
}

void QualityController::ApplyToCamera() const {
    // Belongs to the pictures as a whole, so it is set even when no camera is linked.
    ThePictures().smoothEdges = OptionState::onAntiAliasing();
    // Each camera mode has its own option; car-based is what remains when the mode is neither race
    // nor car view.
    const float sharpness = TextureQualityOf(m_CameraRenderMode == CameraRenderMode::Race      ? OptionState::raceCameraResolution()
                                             : m_CameraRenderMode == CameraRenderMode::CarView ? OptionState::carViewerCameraResolution()
                                                                                               : OptionState::carCameraResolution());
    if (m_CarCamera) m_CarCamera->sharpness = sharpness;
    if (m_CarCamera && m_CameraRenderMode == CameraRenderMode::Race) {
        float& known = qualityState->defaultRaceCameraFarClippngPlane;
        // The first race camera's distance becomes the base for the rest of the run. Reckoning
        // from it keeps repeated enabling from shrinking the view: a base of 1000 at Middle gives
        // 750 each time, not 750 and then 562.5.
        if (known == 0) known = m_CarCamera->far;
        const QualitySML sight = OptionState::raceCameraClippingPlane();
        m_CarCamera->far = known * (sight == QualitySML::Long ? 1 : sight == QualitySML::Middle ? 0.75f : 0.5f);
    }
    if (!m_CameraRenderTexture) return;
    m_CameraRenderTexture->textureQuality(sharpness);
    m_CameraRenderTexture->antiAliasing(OptionState::onAntiAliasing() ? -1 : 1);
}

void QualityController::ApplyToEffects() const {
    for (const auto& car : m_CarRealityEffects)
        if (car) car->onSkidSmoke = car->onSkidTireMark = car->onSparkFire = OptionState::onRealityEffects();
    const QualityHML speed = OptionState::raceScreenEffect();
    for (const auto& car : m_RaceSpeedEffect) {
        if (!car) continue;
        car->onMotionBlur(speed == QualityHML::High);
        // High shows blur and lines, Middle the lines alone, Low neither.
        car->onBlurLine(speed == QualityHML::High || speed == QualityHML::Middle);
    }
    const QualityHML curve = OptionState::flickActionScreenEffect();
    // High keeps both curve effects at full strength, Middle halves the blur and drops the grey.
    // At Low the strength doesn't matter, as both effects get a disabler below.
    if (m_FlickBlur) m_FlickBlur->strength = curve == QualityHML::Middle ? 0.5f : 1;
    if (curve == QualityHML::Middle || curve == QualityHML::Low) AddImageEffectDisabler(m_FlickGrayscale);
    if (curve == QualityHML::Low) AddImageEffectDisabler(m_FlickBlur);
}

void QualityController::fields(Fields& f) {
    Component::fields(f);
    f("m_WindAudioPlayer", m_WindAudioPlayer)("m_NoFixCameraWindAudioPlayer", m_NoFixCameraWindAudioPlayer)("m_SSAO", m_SSAO);
    f("m_CameraRenderMode", m_CameraRenderMode)("m_CameraRenderTexture", m_CameraRenderTexture)("m_CarCamera", m_CarCamera);
    f("m_CarRealityEffects", m_CarRealityEffects)("m_FlickBlur", m_FlickBlur)("m_FlickGrayscale", m_FlickGrayscale);
    f("m_RaceSpeedEffect", m_RaceSpeedEffect)("m_RoadStage", m_RoadStage);
}

} // namespace game
