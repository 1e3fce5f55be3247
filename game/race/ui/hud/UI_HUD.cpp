/*
 * Puts the values of a race into labels, sliders, animators and the tap effect. Time, progress,
 * title and heat are pushed in by callers, while OnUpdate fetches the speed itself. Heat enters
 * through SetFuelLiquidColor, which keeps it as remainRate for the warning and the text colour,
 * sets the tap effect, and chooses between revolutions and temperature for rpmText. The functions
 * for the finger move the values and set the alpha of the same labels, with isShowInfomation
 * deciding whether they may be seen.
 */
#include "game/race/ui/hud/UI_HUD.h"
#include "engine/animation/Animator.h"
#include "engine/input/Input.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/controls/Slider.h"
#include "engine/interface/text/Label.h"
#include "engine/values/Format.h"
#include "engine/values/Numbers.h"
#include "game/gamedata/ConfigDatas.h"
#include "game/gamedata/GameMath.h"
#include "game/presentation/effects/TapFX_Ver2.h"
#include "game/race/cars/AcceleratorManager.h"
#include "game/race/cars/PlayerCarManager.h"
#include "game/race/driver/LevelGameManager.h"
#include "game/race/ui/curve/UserActionReciever.h"

namespace game {

static constexpr Colour calm{1, 1, 1, 1}, cooling{0, 0.75f, 1, 0.5f}, warning{1, 1, 0, 1}, alarm{1, 0, 0, 1};
// Shares of remainRate: a temperature of 85 gives 0.85 and so a warning, 90 already the alarm.
static constexpr float warningRate = 0.8f, alarmRate = 0.9f;
static constexpr float restingAlpha = 0.5f;                   // without a finger
static constexpr float besideFinger = 300;                    // units to the values, towards the middle of the page
static constexpr float middle = 60;                           // a finger within so many units of it leaves them on their side

static void SetAlpha(const Ref<Label>& label, float alpha) {
    if (label) label->colour(label->colour().WithAlpha(alpha));
}

// Speed and heat stay invisible until one of the finger functions shows them.
void UI_HUD::OnCreated() { ShowInformation(0); }

void UI_HUD::OnUpdate() {
    const auto race = LevelGameManager::instance();
    // While the HUD is off, the speed text and the warning flag keep their last values.
    if (!m_IsShowHUD || !race) return;
    if (speedText) speedText->text(Format("{0:F0}km/h", GameMath::ConvertCarSpeedToKmPH(race->carSpeed())));
    if (backPostEffects) backPostEffects->SetBool("IsWarning", remainRate >= alarmRate);
}

// --- the upper edge -------------------------------------------------------------------------------------------------

void UI_HUD::SetTimePassed(float time) {
    // Rounding to whole hundredths comes first, so that it carries over: 59.999 s becomes 6000 and
    // reads 01'00'00. 83.456 s becomes 8346 and reads 01'23'46.
    const int hundredths = Round(time * 100);
    if (timePassedTextfield)
        timePassedTextfield->text(Format("{0:D2}'{1:D2}'{2:D2}", hundredths / 6000, hundredths / 100 % 60, hundredths % 100));
}

void UI_HUD::SetRaceProgress(float player, float rival) {
    if (raceProgressPlayer) raceProgressPlayer->value(player);
    if (raceProgressRival) raceProgressRival->value(rival);
}

void UI_HUD::SetSongTitle(const std::string& title) {
    if (songTitleTextField) songTitleTextField->text(title);
}

void UI_HUD::DisplayOverheatMark(bool enable) {
    if (enable && overheatAnimator) overheatAnimator->SetTrigger("Show");
}

// --- heat -----------------------------------------------------------------------------------------------------------

void UI_HUD::SetFuelLiquidColor(float remain) {
    // Has to be set before ShowTemperature, which picks its colour by it.
    remainRate = remain / 100;
    // The lower burn-in limit gives 0, the upper 1; from 1 on the tap effect stops.
    SetFuelQuantityColor(InverseLerp(ConfigDatas::playerCarMinEngineBurnInRate, ConfigDatas::playerCarMaxEngineBurnInRate, remain));
    const auto player = PlayerCarManager::instance();
    if (!rpmText || !player) return;
    if (player->accelManager()->isCountDown()) ShowRevolutions();
    else ShowTemperature(remain);
}

void UI_HUD::SetFuelQuantityColor(float tempRate) {
    if (!tapFx) return;
    tapFx->SetColorLevel(tempRate);
    const auto race = LevelGameManager::instance();
    const auto finger = UserActionReciever::instance();
    // A missing race or finger does not stop the effect; only a finger known to be off the screen
    // does.
    if (tempRate >= 1 || (race && race->IsFinised()) || (finger && !finger->isTouching())) tapFx->Stop();
    else tapFx->Play();
}

void UI_HUD::ShowRevolutions() {
    // Neither the player nor rpmText is checked here: SetFuelLiquidColor, the only caller, has
    // done so.
    const AcceleratorManager& pedal = *PlayerCarManager::instance()->accelManager();
    // Both ends of the sweet spot count. Red means here that the revolutions are right, not that
    // the engine is too hot.
    const bool isSweet = pedal.engineRPM() >= float(pedal.sweetSpotLow) && pedal.engineRPM() <= float(pedal.sweetSpotHigh);
    rpmText->text(Format("{0:F1}%", pedal.normalizedCarSpeed() * 100));
    rpmText->colour((isSweet ? alarm : calm).WithAlpha(rpmText->colour().a));
}

void UI_HUD::ShowTemperature(float temperature) {
    rpmText->text(Format("{0:F1}%", temperature));
    const float alpha = rpmText->colour().a;
    // The higher limit is asked first, since 0.95 would pass the test for the warning too.
    if (remainRate >= alarmRate) rpmText->colour(alarm.WithAlpha(alpha));
    else if (remainRate >= warningRate) rpmText->colour(warning.WithAlpha(alpha));
    else if (temperature > 0 && PlayerCarManager::instance()->accelManager()->IsCoolingDown()) rpmText->colour(cooling);
    else rpmText->colour(calm.WithAlpha(alpha));
}

// --- speed and heat beside the finger -------------------------------------------------------------------------------

void UI_HUD::ShowInformation(float alpha) {
    SetAlpha(rpmText, alpha);
    SetAlpha(speedText, alpha);
}

void UI_HUD::MoveInformationView(Vector2 position) {
    // Stands before the checks, so the values become visible even if they cannot be moved.
    ShowInformation(isShowInfomation ? 1 : 0);
    if (!informationView) return;
    const auto parent = informationView->parentArea();
    const Ref<Camera> camera = UICamera ? UICamera : informationView->canvas()->camera();
    const auto place = parent->ScreenToLocal(position, camera);
    // A pixel that has no place in the parent area leaves the view where it was.
    if (!place) return;
    informationView->object().position({*place, informationView->object().position().z});
    // A finger at x = 100 puts the values at -300, one at -100 puts them at 300. Between -60 and
    // 60 the last side stays, so they do not jump to and fro around the middle.
    if (informationSide && std::abs(place->x) > middle) informationSide->position({place->x > 0 ? -besideFinger : besideFinger, 0, 0});
}

void UI_HUD::WithholdInformationView() { ShowInformation(isShowInfomation ? restingAlpha : 0); }
void UI_HUD::HideInformationView() { ShowInformation(0); }

// The flag is set first because the functions called below read it. If a pointer is already down,
// the values go to it at once instead of waiting for its next move.
void UI_HUD::SetEnableInfomationView(bool isEnabled) {
    isShowInfomation = isEnabled;
    if (!isEnabled) HideInformationView();
    else if (Input().pointerHeld()) MoveInformationView(Input().pointer());
    else WithholdInformationView();
}

Ref<SceneObject> UI_HUD::RpmTextTransform() const { return rpmText ? &rpmText->object() : nullptr; }

void UI_HUD::fields(Fields& f) {
    Component::fields(f);
    f("timePassedTextfield", timePassedTextfield)("raceProgressPlayer", raceProgressPlayer)("raceProgressRival", raceProgressRival);
    f("songTitleTextField", songTitleTextField)("UICamera", UICamera)("informationView", informationView);
    f("informationSide", informationSide)("rpmText", rpmText)("speedText", speedText)("tapFx", tapFx);
    f("overheatAnimator", overheatAnimator)("backPostEffects", backPostEffects);
}

} // namespace game
