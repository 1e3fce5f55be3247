/*
 * Draws a debug menu over the race, anew in each frame, and handles its buttons in the same calls.
 * Page 0 is only the button that opens it; the others finish the race, tune the car and show
 * current values. Page and time scale change together through Next: the first two pages stop the
 * game, the values page lets it run, and closing sets normal speed. The tuning page also lists the
 * deck, whose texts are made once at the start.
 */
#include "game/race/ui/hud/DebugModeManager.h"
#include "engine/core/Clock.h"
#include "engine/device/Display.h"
#include "engine/run/Tools.h"
#include "engine/values/Format.h"
#include "game/gamedata/GameMath.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/status/AgentStates.h"
#include "game/race/cars/AcceleratorManager.h"
#include "game/race/cars/PlayerCarManager.h"
#include "game/race/driver/LevelGameManager.h"

namespace game {

// Both functions below work on this one value; it begins as true.
static PerRun<bool> recordable(true);
bool DebugState::isRecordable() { return *recordable; }
void DebugState::isRecordable(bool on) { *recordable = on; }

// --- what all pages are made of -------------------------------------------------------------------------------------

/// The pages are drawn for a screen 1080 pixels wide.
static float Scale() { return TheDisplay().size().x / 1080; }
// The height takes the factor of the width too, so shapes keep their proportions: on a screen 540
// wide, a button of 480 by 120 becomes 240 by 60. On a wide, low screen the lower rows may lie
// outside.
static Rect OnScreen(Rect place) { return {place.x * Scale(), place.y * Scale(), place.width * Scale(), place.height * Scale()}; }

static bool MenuButton(float x, float y, const std::string& text) { return Tools().Button(OnScreen({x, y, 480, 120}), text); }
static void MenuText(float x, float y, const std::string& text, float size = 40) {
    Tools().Text(OnScreen({x, y, 480, 60}), text, size * Scale());
}
static float KilometresAnHour(float speed) { return GameMath::ConvertCarSpeedToKmPH(speed); }

void DebugModeManager::OnStart() {
    const auto race = LevelGameManager::instance();
    // Without the main managements or a race the list stays empty, and the tuning page shows no
    // agents.
    if (!MainManagements::isFindMainManagements() || !race) return;
    for (const auto& agent : race->currentDeck) {
        const auto row = agent ? agent->GetMaster() : nullptr;
        if (!row) {
            agentParamaters.emplace_back();                   // it keeps its place
            continue;
        }
        const DriveParameters now = agent->GetDriveParameters(false);
        // A snapshot from the start of the race: what changes an agent later does not show here.
        agentParamaters.push_back(Format("{0} : Lv.->{1}\n : Accel->{2:F2} MaxSpeed->{3:F2} Grip->{4:F2} Recover->{5:F2}", agent->id(),
                                         agent->level(), now.acceleration, now.topSpeed, now.grip, now.recovery));
    }
}

void DebugModeManager::Close() { Next(0, 1); }

// The scale is set outright, not restored: a slow motion that ran when the menu opened is gone
// after closing.
void DebugModeManager::Next(int nextPage, float timeScale) {
    page = nextPage;
    Time().scale(timeScale);
}

void DebugModeManager::OnUpdate() {
    // The pages use both instances without asking again, so this test must stay ahead of them.
    if (!Tools().on() || !PlayerCarManager::instance() || !LevelGameManager::instance()) return;
    if (page == 0) {
        if (MenuButton(20, 40, "Menu")) Next(1, 0);
        // The menu button and CLOSE lie in the same place; leaving here keeps them from being
        // drawn together.
        return;
    }
    // Drawn before the contents so that it lies behind them. The first page has no backdrop.
    if (page > 1) Tools().Box(OnScreen(page == 2 ? Rect{10, 10, 750, 1100} : Rect{10, 10, 1100, 800}));
    // A button in a page may change the page number, but the new page is drawn only in the next
    // frame.
    if (page == 1) ShowRacePage();
    else if (page == 2) ShowTuningPage();
    else ShowValuesPage();
    if (MenuButton(20, 40, "CLOSE")) Close();
}

// --- the pages ------------------------------------------------------------------------------------------------------

void DebugModeManager::ShowRacePage() {
    PlayerCarManager& car = *PlayerCarManager::instance();
    if (MenuButton(20, 200, "FINISH LOSE")) LevelGameManager::instance()->DoRaceFinished(false);
    if (MenuButton(20, 360, "FINISH WIN")) LevelGameManager::instance()->DoRaceFinished(true);
    // The caption tells the present state; a press turns it over.
    if (MenuButton(20, 520, car.isDeltaMove ? "NOW : DELTA" : "NOW : NOT_DELTA")) car.isDeltaMove = !car.isDeltaMove;
    if (MenuButton(550, 40, "つぎへ")) Next(2, 0);
}

void DebugModeManager::ShowTuningPage() {
    PlayerCarManager& car = *PlayerCarManager::instance();
    // The value is the car's own field, so a press tunes the running race, and closing the menu
    // does not bring the old value back.
    const auto step = [](float y, const char* text, float& value, float by) {
        if (MenuButton(20, y, text)) value += by;
    };
    step(200, "焼き付き UP", car.heatUp, 0.005f);
    // The rate is in percent per second, so 100 divided by it gives the seconds for the whole
    // range: 0.5 gives 200 s.
    MenuText(100, 340, Format("{0:F3}%/s   0->100%: {1}s", car.heatUp, 100 / car.heatUp));
    step(420, "焼き付き DOWN", car.heatUp, -0.005f);
    step(580, "回復 UP", car.cooling, 0.005f);
    MenuText(100, 720, Format("{0:F3}%/s  100->0%: {1}", car.cooling, 100 / car.cooling));
    step(800, "回復 DOWN", car.cooling, -0.005f);
    step(860, "減速 +10", car.speedDecay, 10);
    MenuText(100, 1000, Format("{0:F3}({1}km/hs)", car.speedDecay, KilometresAnHour(car.speedDecay)));
    step(1080, "減速 -10", car.speedDecay, -10);
    const float base = car.BaseCarSpeed();
    MenuText(20, 1240, Format("加速度基礎 : {0:F3}({1} _ {2}km/hs)", base, KilometresAnHour(base), car.BaseCarSpeedKPH()));
    // The texts have two lines, hence the smaller letters; the third agent stands at 1400 + 160 =
    // 1560.
    for (size_t i = 0; i < agentParamaters.size(); ++i) MenuText(20, 1400 + 80 * float(i), agentParamaters[i], 28);
    // Time runs again from here, so the next page shows values as they change.
    if (MenuButton(550, 40, "つぎへ")) Next(3, 1);
}

void DebugModeManager::ShowValuesPage() {
    // Picked by the number behind the race's enum values, so the order here has to follow those
    // enums.
    static constexpr std::array divisions{"Start", "FirstStage", "MiddleStage", "LaterStage"}, situations{"Draw", "Win", "Lose", ""};
    const PlayerCarManager& car = *PlayerCarManager::instance();
    const AcceleratorManager& pedal = *car.accelManager();
    const LevelGameManager& race = *LevelGameManager::instance();
    // This rate is a fraction: 0.05 shows as 5.000%. The extra rates in the next two rows are
    // printed as they come.
    MenuText(100, 200, Format("最高速度：{0} km/h ({1:F3}%UP)", KilometresAnHour(car.MaxCarSpeed()), car.ExtraMaxSpeedRate() * 100));
    MenuText(100, 300, Format("焼き付き：{0:F3}%/s   0->100%: {1}s  追加：{2}%UP", car.heatUp, 100 / car.heatUp, car.ExtraHeatUpRate()));
    MenuText(100, 400, Format("回復：{0:F3}%/s  100->0%: {1}   追加：{2}%UP", car.cooling, 100 / car.cooling, pedal.coolDownBonusRate));
    MenuText(100, 500,
             Format("減速：{0:F3}({1:F3}km/hs)  軽減：{2:F2}+{3}%DOWN", car.speedDecay, KilometresAnHour(car.speedDecay),
                    pedal.gradualDownRate, pedal.gradualSpeedDownBonusOnReleaseAccel));
    // The skill's part is a fraction to be added, while accelDown is a factor that remains: 0.9
    // shows as 10% down.
    MenuText(100, 600,
             Format("加速度 : {0:F3} Bonus: {1} Skill: {2:F3}%UP\n  Reward: {3:F3}%UP Down:{4:F3}%", car.CurrentAcceleration(),
                    pedal.acceleBonusRate, pedal.skillAccelUpRate * 100, race.RewardAccelUp(), (1 - pedal.accelDown) * 100));
    MenuText(
        100, 720,
        Format("AREA DIVITION : {0} IS WIN ? : {1}", divisions[size_t(race.currentDivision)], situations[size_t(race.currentSituation)]));
    // Any speed but 0 stops, and the next press gives 1: from 0.3 it goes to 0 and then to normal
    // speed, not back to 0.3.
    if (MenuButton(550, 40, "START<->STOP")) Time().scale(Time().scale() != 0 ? 0 : 1);
}

} // namespace game
