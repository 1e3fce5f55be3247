#pragma once
#include "game/presentation/Forward.h"
#include "game/race/driver/RaceViews.h"

namespace engine {
class Area;
class Label;
class Slider;
}

namespace game {

class TapFX_Ver2;

/// The instruments: clock, progress of both cars, the song, and speed and heat beside the finger that drives.
class UI_HUD : public Component, public IRaceHUD {
public:
    /// Seconds.
    void SetTimePassed(float time);
    void SetRaceProgress(float player, float rival) override;
    void SetSongTitle(const std::string& title) override;
    void DisplayOverheatMark(bool enable) override;
    /// Speed and warning are shown.
    void isShowHUD(bool isShow) override { m_IsShowHUD = isShow; }

    // --- heat -------------------------------------------------------------------------------------------------------
    void SetFuelLiquidColor(float remain) override;
    /// 0..1
    void SetFuelQuantityColor(float tempRate);

    // --- speed and heat beside the finger ----------------------------------------------------------------------------
    /// Moves them to that pixel.
    void MoveInformationView(Vector2 position);
    /// The finger has gone: they stay where they are, half transparent.
    void WithholdInformationView();
    void HideInformationView() override;
    void SetEnableInfomationView(bool isEnabled) override;

    // What this display does not show.
    void SetEnergyBar(float) {}
    void SetRemainDistanceView(float) {}

    Ref<SceneObject> RpmTextTransform() const;

    void OnCreated() override;
    void OnUpdate() override;
    void fields(Fields& f) override;

private:
    void ShowInformation(float alpha);
    void ShowRevolutions();
    void ShowTemperature(float temperature);

    Ref<Label> timePassedTextfield, songTitleTextField;
    Ref<Slider> raceProgressPlayer, raceProgressRival;
    Ref<Camera> UICamera;                                     // none: the canvas's own
    Ref<Area> informationView;                                // where the finger is
    Ref<SceneObject> informationSide;                         // below it: the values
    Ref<Label> rpmText, speedText;
    Ref<TapFX_Ver2> tapFx;
    Ref<Animator> overheatAnimator, backPostEffects;
    float remainRate = 0;                                     // engine temperature, 0..1
    bool isShowInfomation = true;
    bool m_IsShowHUD = false;
};

} // namespace game
