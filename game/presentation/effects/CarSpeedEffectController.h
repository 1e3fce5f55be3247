#pragma once
#include "engine/values/Colour.h"
#include "game/presentation/Forward.h"

namespace game {

class WindAudioPlayer;

/// Turns a race car's speed into blur, streaks, a trembling camera and wind. All links may be left out.
class CarSpeedEffectController : public Component {
public:
    bool onBlurLine() const { return m_OnBlurLine; }
    void onBlurLine(bool isOn);
    bool onMotionBlur() const { return m_OnMotionBlur; }
    void onMotionBlur(bool isOn);

    /// Of all cars at once.
    static void SetEffectEnabled(bool isEnabled);
    /// How far the camera is bound to the car: 1 hears the wind rush past, 0 stands free beside the road.
    static float& fixableCamera();

    void OnCreated() override;
    void OnStart() override;
    void OnLateUpdate() override;
    void fields(Fields& f) override;

private:
    void ApplyBlurLines();
    void ShowBlurLines(float level);
    void PlayWind(float kmPH, float level);

    Ref<CoolMotionBlurController> coolMotionBlurController;
    Ref<CameraShakerReceiver> cameraShakerReceiver;
    Ref<WindAudioPlayer> windAudioPlayer;                     // for a camera bound to the car
    Ref<SoundSource> windAudioNoFixCameraPlayer;              // for a free one
    std::vector<Ref<ParticleDrawer>> _blurLines;
    bool m_OnBlurLine = true, m_OnMotionBlur = true;
    float _effectStartSpeed = 80, _effectEndSpeed = 150;      // km/h
    float _maxEffectLevelForMotionBlur = 1, _maxEffectLevelForCameraShake = 1;
    float _windCarSpeedMultiply = 1;

    Ref<IAbstractCarManager> m_Car;
    Colour m_BlurLineColor;
    float m_CurrentLevel = 0;
    bool m_IsInitialized = false, m_EffectEnabled = true;
};

} // namespace game
