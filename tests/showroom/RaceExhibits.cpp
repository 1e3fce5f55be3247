#include "engine/animation/Animator.h"
#include "engine/assets/Resources.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/text/Label.h"
#include "engine/picture/things/Sprite.h"
#include "game/foundation/BehaviourCoroutine.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/status/AgentStates.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/OptionState.h"
#include "game/race/cars/RPMMeter.h"
#include "game/race/Classes.h"
#include "game/race/driver/LevelGameManager.h"
#include "game/race/skills/UI_Agent.h"
#include "game/race/ui/curve/DriftActionAccelerator.h"
#include "game/race/ui/curve/UI_DriftAction.h"
#include "game/race/ui/hud/MenuGUI_Race_PauseMenu.h"
#include "game/race/ui/hud/UI_HUD.h"
#include "game/race/ui/LevelUIManager.h"
#include "game/race/ui/result/MenuGUI_ClearResult_Basic.h"
#include "game/race/ui/result/MenuGUI_ClearResult_RegularBattle.h"
#include "game/ui/base/MenuGUIUtility.h"
#include "tests/showroom/Showroom.h"

using namespace game;

using Add = std::function<void(std::string name, std::function<void()> open)>;

static void RunInRace(FrameTask task) { BehaviourCoroutine::Invoke(std::move(task)); }

static std::shared_ptr<AgentState> Agent(const char* id) { return std::make_shared<AgentState>(id); }
static Agents Deck() { return {Agent("AGE_00000002"), Agent("AGE_00000009"), Agent("AGE_00000015"), Agent("AGE_00000001")}; }
static Ref<Sprite> RewardPicture(const char* path) { return PackagedResources().Get<Sprite>(path); }

// --- on the road ----------------------------------------------------------------------------------------------------

/// A dark road in place of the wall.
static void OpenNight() {
    Destroy(FindObject("Wall(Clone)"));
    Instantiate(PackagedResources().Get<Canvas>("exhibits/Night"))->camera(MenuGUIUtility::FindOrCreateUICamera());
}

static Ref<LevelUIManager> OpenRaceUI() {
    OpenNight();
    return Instantiate(PackagedResources().Get<LevelUIManager>("race/RaceUI"));
}

/// One that stands still.
static void BeginRace() {
    MainManagements::GetCurrentDatas()->currentStageData = "STG_B_00000001_01";
    OptionState::SetPrePlayedBgmId("BGM_SS_00000007", PlayListCategory::Race);
    const auto race = NewObject("Race")->Add<LevelGameManager>();
    race->enabled(false);
    race->currentDeck = Deck();
}

static void Write(SceneObject& root, const char* path, const char* text) { root.Child(path)->Get<Label>()->text(text); }

static void ShowHud(bool isHot, const char* song) {
    const auto ui = OpenRaceUI();
    ui->HUD->SetTimePassed(isHot ? 599.99f : 42.18f);
    ui->HUD->SetRaceProgress(isHot ? 0.98f : 0.61f, isHot ? 0.4f : 0.66f);
    ui->HUD->SetSongTitle(song);
    RunInRace([](Ref<LevelUIManager> ui, bool isHot) -> FrameTask {
        const auto agents = ui->object().GetBelow<UI_Agent>();
        const Agents deck = Deck();
        co_await agents->Initialize(deck);
        agents->StartFlushIcon(1);
        std::vector<SkillUseResult> skills{{deck[0], "立ち上がり一閃"}, {deck[2], "スリップの読み手"}};
        if (isHot) skills.insert(skills.end(), {{deck[3], "先頭を行く者だけの長い名"}, {deck[1], "声"}});
        agents->ShowSkillWindow(skills);
        SceneObject& hud = ui->HUD->object();
        ui->HUD->MoveInformationView({isHot ? 500 : 360, 120});
        Write(hud, "Finger/Side/Values/Speed", isHot ? "287km/h" : "168km/h");
        Write(hud, "Finger/Side/Values/Heat", isHot ? "100.0%" : "46.0%");
        hud.Child("Finger/Side/Values/Heat")->Get<Label>()->colour(isHot ? Colour(1, 0, 0, 1) : Colour::White);
        hud.Child("Finger/Glow")->Get<Animator>()->SetTrigger("Show");
        hud.Child("Warning")->Get<Animator>()->SetBool("IsWarning", isHot);
        if (isHot) ui->HUD->DisplayOverheatMark(true);
    }(ui, isHot));
}

static void ShowCurve(ActionPerformance performance) {
    using enum RequiredActionType;
    const auto ui = OpenRaceUI();
    ui->HUD->SetTimePassed(42.18f);
    ui->driftAction->ShowPointMeter();
    ui->driftAction->SetActionNotes({SwipeRight, SwipeLeft, SwipeUp, SwipeRight, SwipeDown});
    ui->driftAction->SetPointMeterValue(performance == ActionPerformance::Perfect ? 0.8f : 0.3f);
    RunInRace([](Ref<LevelUIManager> ui, ActionPerformance performance) -> FrameTask {
        co_await RealSeconds(0.85);
        ui->driftAction->OnFlickResult(performance, SwipeRight);
    }(ui, performance));
}

static void ShowCount(int count, float revs, RocketStartType start) {
    const auto ui = OpenRaceUI();
    ui->HUD->SetTimePassed(0);
    const auto meter = ui->object().GetBelow<RPMMeter>();
    const auto revsMeter = ui->object().Child("MainCanvas/Revs");
    revsMeter->Get<Animator>()->SetBool("IsShow", true);
    revsMeter->Get<RPMMeter>()->SetPerfectZone(0.65f, 0.78f);
    revsMeter->Get<RPMMeter>()->value(revs);
    RunInRace([](Ref<LevelUIManager> ui, int count, RocketStartType start) -> FrameTask {
        co_await RealSeconds(0.6);
        const auto display = ui->object().GetBelow<DriftActionAccelerator>();
        if (count > 0) display->SetCount(count);
        else display->SetCount(0, start);
    }(ui, count, start));
}

static void AddRoad(const Add& add) {
    add("hud", [] { ShowHud(false, "真夜中フェリー"); });
    add("hud-hot", [] { ShowHud(true, "下り坂は裏切らない"); });
    add("curve", [] { ShowCurve(ActionPerformance::Perfect); });
    add("curve-good", [] { ShowCurve(ActionPerformance::Good); });
    add("curve-miss", [] { ShowCurve(ActionPerformance::Miss); });
    add("grade", [] {
        const auto ui = OpenRaceUI();
        RunInRace([](Ref<LevelUIManager> ui) -> FrameTask {
            co_await RealSeconds(0.7);
            ui->driftAction->EndOfFlickGameView(FlickEvaluation::Amazing);
        }(ui));
    });
    add("count", [] { ShowCount(2, 0.67f, {}); });
    add("count-rocket", [] { ShowCount(0, 0.7f, RocketStartType::Perfect); });
    add("count-super", [] { ShowCount(0, 0.77f, RocketStartType::SuperPerfect); });
    add("count-over", [] { ShowCount(0, 1, RocketStartType::Over); });
    add("pause", [] {
        OpenNight();
        BeginRace();
        RunInRace(MenuGUI_Race_PauseMenu::ShowPauseMenu({}));
    });
}

// --- behind the goal ------------------------------------------------------------------------------------------------

static void ShowCourse(bool isFailed, const char* name, int numbers, int rewards) {
    OpenNight();
    MenuGUI_ClearResult_Basic::LoadDialog([&](MenuGUI_ClearResult_Basic& dialog) {
        dialog.Get<Animator>()->speed = 8;                    // all phases within the second that an exhibit has
        dialog.isFailed = isFailed;
        dialog.courseName = name;
        dialog.trophy = isFailed ? TrophyType::None : TrophyType::Gold;
        dialog.clearRecordTime = 67.45f;
        dialog.rivalTime = 64.5f;
        dialog.bestRecordTime = isFailed ? 60.88f : 67.45f;
        dialog.flickLevel = isFailed ? "B" : "S";
        dialog.isNewRecord = dialog.isUpdateBestRecord = !isFailed;
        dialog.playerLevel = isFailed ? 0 : 42;
        dialog.playerExp = isFailed ? 0 : 300;
        dialog.gettedExp = numbers / 3;
        dialog.gettedCache = numbers;
        const std::pair<const char*, SwapSourceType> things[] = {{"items/ticket", SwapSourceType::CharacterIcon_Empty},
                                                                 {"items/neon", SwapSourceType::CharacterIcon_Empty},
                                                                 {"items/ticket-5", SwapSourceType::PartsIcon_Rarity5}};
        std::vector<Ref<Sprite>> icons;
        std::vector<SwapSourceType> frames;
        std::vector<int> counts;
        for (int i = 0; i < rewards; ++i) {
            icons.push_back(RewardPicture(things[size_t(i) % 3].first));
            frames.push_back(things[size_t(i) % 3].second);
            counts.push_back(i % 3 == 1 ? 9999 : i);
        }
        dialog.SetIcons(icons);
        dialog.SetFrames(frames);
        dialog.SetNumbers(counts);
    });
}

static void ShowBattle(bool isWin, int points) {
    OpenNight();
    MenuGUI_ClearResult_RegularBattle::LoadDialog([&](MenuGUI_ClearResult_RegularBattle& dialog) {
        dialog.Get<Animator>()->speed = 8;
        dialog.isPlayerWin = isWin;
        dialog.courseName = "朧坂ヒルクライム";
        dialog.playerName = isWin ? "宵峠のレーサー夜" : "ミオ";
        dialog.enemyName = "名も無きレーサー";
        dialog.playerLevel = isWin ? 300 : 1;
        dialog.enemyLevel = 128;
        dialog.playerComprehensivePower = isWin ? 123456 : 620;
        dialog.enemyComprehensivePower = 9800;
        dialog.playerMainAgent = Agent("AGE_00000001");
        dialog.enemyMainAgent = Agent("AGE_00000009");
        dialog.winningStrikeCount = isWin ? 12 : 0;
        dialog.afterBattlePoint = points;
        dialog.beforeTotalBattlePoint = 1200;
        dialog.afterTotalBattlePoint = 1200 + points;
    });
}

void AddRaceExhibits(std::vector<Showroom::Exhibit>& exhibits) {
    AddRaceClasses();
    const Add add = [&](std::string name, std::function<void()> open) { exhibits.push_back({"race-" + name, std::move(open)}); };
    AddRoad(add);
    add("result", [] { ShowCourse(false, "朧坂ヒルクライム", 3200, 5); });
    add("result-long", [] { ShowCourse(false, "灯台岬ロングストレートの夜", 9999999, 9); });
    add("result-bare", [] { ShowCourse(false, "峠", 3, 0); });
    add("result-loss", [] { ShowCourse(true, "ナイトアタック 前哨戦", 0, 0); });
    add("battle", [] { ShowBattle(true, 1240); });
    add("battle-loss", [] { ShowBattle(false, 0); });
}
