/*
 * Turns the car's speed into one level each frame and hands it to the motion blur, the camera
 * shake, the streaks and the wind. The switch for the effects and the binding of the camera are
 * shared by all cars, while the level and the options for streaks and blur belong to each car.
 * OnStart has to find the car first; without one the late update does nothing.
 */
#include "game/presentation/effects/CarSpeedEffectController.h"
#include "engine/core/Clock.h"
#include "engine/picture/drawers/ParticleDrawer.h"
#include "engine/sound/SoundSource.h"
#include "engine/values/Numbers.h"
#include "game/car/body/IAbstractCarManager.h"
#include "game/car/garage/WindAudioPlayer.h"
#include "game/presentation/cameras/CameraShaker.h"
#include "game/presentation/effects/CoolMotionBlurController.h"
#include "game/presentation/effects/TimeScaleParticleSystem.h"

namespace game {

static PerRun<bool> globalEffectEnabled{true};
static PerRun<float> fixableCameraLevel{1.f};

void CarSpeedEffectController::SetEffectEnabled(bool isEnabled) { *globalEffectEnabled = isEnabled; }
float& CarSpeedEffectController::fixableCamera() { return *fixableCameraLevel; }

// The values are shared, so each newly created car sets them back for the others too.
void CarSpeedEffectController::OnCreated() {
    SetEffectEnabled(true);
    fixableCamera() = 1;
}

void CarSpeedEffectController::OnStart() {
    m_Car = Get<IAbstractCarManager>();
    if (!_blurLines.empty() && _blurLines.front()) m_BlurLineColor = _blurLines.front()->startColour;
    ApplyBlurLines();
    m_IsInitialized = true;
}

void CarSpeedEffectController::onBlurLine(bool isOn) {
    // Before OnStart the wish is only stored: the streaks' own colour has not been read yet, and
    // applying now would overwrite it with the default one.
    if (std::exchange(m_OnBlurLine, isOn) != isOn && m_IsInitialized) ApplyBlurLines();
}

void CarSpeedEffectController::onMotionBlur(bool isOn) {
    m_OnMotionBlur = isOn;
    if (coolMotionBlurController) coolMotionBlurController->blurEnabled(isOn);
}

void CarSpeedEffectController::ApplyBlurLines() {
    for (const auto& line : _blurLines)
        if (const auto steps = line ? line->Get<TimeScaleParticleSystem>() : nullptr) steps->enabled(m_OnBlurLine);
    // Level 0 deactivates the streaks here, since the late update no longer touches them once the
    // option is off.
    ShowBlurLines(m_OnBlurLine ? m_CurrentLevel : 0);
}

void CarSpeedEffectController::ShowBlurLines(float level) {
    m_BlurLineColor.a = level;
    for (const auto& line : _blurLines) {
        if (!line) continue;
        // The streaks slow down only half as much as the game: at a time scale of 0.5 they get
        // 0.75, at 1 they get 1.
        if (const auto steps = line->Get<TimeScaleParticleSystem>()) steps->multiplyTimeScale(LerpFree(0.5f, 1, Time().scale()));
        line->object().SetActive(level > 0);
        line->startColour = m_BlurLineColor;
    }
}

void CarSpeedEffectController::OnLateUpdate() {
    if (!m_Car) return;
    // The static setter reaches no instance, so each car compares its own copy and passes a change
    // on once. Blur and shake follow this switch; streaks and wind do not look at it.
    if (m_EffectEnabled != *globalEffectEnabled) {
        m_EffectEnabled = *globalEffectEnabled;
        if (coolMotionBlurController) coolMotionBlurController->blurEnabled(m_OnMotionBlur && m_EffectEnabled);
        if (cameraShakerReceiver) cameraShakerReceiver->enabledSpeedValue(m_EffectEnabled);
    }
    const float kmPH = m_Car->GetCarSpeedKMH();
    // With the default limits of 80 and 150, a speed of 115 km/h gives (115 - 80) / (150 - 80) =
    // 0.5.
    m_CurrentLevel = InverseLerp(_effectStartSpeed, _effectEndSpeed, kmPH);
    if (coolMotionBlurController && m_OnMotionBlur) coolMotionBlurController->value(_maxEffectLevelForMotionBlur * m_CurrentLevel);
    if (cameraShakerReceiver) cameraShakerReceiver->speedValue(_maxEffectLevelForCameraShake * m_CurrentLevel);
    PlayWind(kmPH, m_CurrentLevel);
    if (m_OnBlurLine) ShowBlurLines(m_CurrentLevel);
}

// Fades between two sounds by the camera's binding. At a level of 0.5 and a binding of 0.25 the
// bound player gets volume 0.25 and the free one 0.5 * 0.75 = 0.375. Only the free one is scaled
// by the level; the bound one is told the speed instead.
void CarSpeedEffectController::PlayWind(float kmPH, float level) {
    if (windAudioPlayer && windAudioPlayer->enabled()) {
        windAudioPlayer->speed(kmPH * _windCarSpeedMultiply);
        windAudioPlayer->volume(fixableCamera());
    }
    if (windAudioNoFixCameraPlayer && windAudioNoFixCameraPlayer->enabled())
        windAudioNoFixCameraPlayer->volume = level * (1 - fixableCamera());
}

void CarSpeedEffectController::fields(Fields& f) {
    Component::fields(f);
    f("coolMotionBlurController", coolMotionBlurController)("cameraShakerReceiver", cameraShakerReceiver);
    f("windAudioPlayer", windAudioPlayer)("windAudioNoFixCameraPlayer", windAudioNoFixCameraPlayer)("_blurLines", _blurLines);
    f("m_OnBlurLine", m_OnBlurLine)("m_OnMotionBlur", m_OnMotionBlur);
    f("_effectStartSpeed", _effectStartSpeed)("_effectEndSpeed", _effectEndSpeed)("_windCarSpeedMultiply", _windCarSpeedMultiply);
    f("_maxEffectLevelForMotionBlur", _maxEffectLevelForMotionBlur)("_maxEffectLevelForCameraShake", _maxEffectLevelForCameraShake);
}

} // namespace game
