/*
 * Stands between the race driver and the race display: it hides the race picture during the start
 * cutscene, feeds clock and energy to the display on each update, passes on pause requests, and
 * leads back to the menu or into a restart. The driver reaches the display and the curve game
 * through hudView and curveView. Initialize prepares the lose cutscene and the finish mark, which
 * the end of the race uses later.
 */
#include "game/race/ui/LevelUIManager.h"
#include "engine/animation/Animator.h"
#include "engine/input/Input.h"
#include "engine/interface/canvas/Canvas.h"
#include "game/car/body/CarEffectControllerInRace.h"
#include "game/flow/ScreenTransition.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/presentation/cameras/CameraFollowing.h"
#include "game/presentation/cutscenes/CutsceneManager.h"
#include "game/presentation/cutscenes/RaceStartCutscene.h"
#include "game/race/cars/PlayerCarManager.h"
#include "game/race/cars/RivalCarManager.h"
#include "game/race/course/CourseScenery.h"
#include "game/race/course/PlayerRoute.h"
#include "game/race/driver/LevelGameManager.h"
#include "game/race/driver/RaceTutorial.h"
#include "game/race/driver/TotalJudgmentManager.h"
#include "game/race/ui/curve/UI_DriftAction.h"
#include "game/race/ui/hud/MenuGUI_Race_PauseMenu.h"
#include "game/race/ui/hud/UI_HUD.h"
#include "game/race/ui/marks/UIElement_HitZone.h"
#include "game/race/ui/result/UI_RaceEnd.h"
#include "game/sound/SoundManager.h"
#include "game/ui/base/MenuGUIBehaviour.h"
#include "game/ui/base/MenuGUIUtility.h"
#include "game/ui/dialogs/MenuGUIDialogParameter.h"
#include "game/ui/screens/MenuGUIRoot.h"

namespace game {

void LevelUIManager::OnCreated() {
    SingletonGameUIBehaviour::OnCreated();
    // The camera of all menus: the goal cutscene lifts it above its last picture, and with it the dialogs that follow.
    for (const auto& canvas : {mainCanvas, winLoseResultCanvas})
        if (canvas) canvas->camera(MenuGUIUtility::FindOrCreateUICamera());
}

void LevelUIManager::OnStart() {
    SingletonGameUIBehaviour::OnStart();
    if (mainCamera) mainCamera->object().SetActive(false);    // until the race begins, other things cover it
}

// Without a linked display the base class supplies the view, so the caller gets a reference either
// way. The same holds for curveView.
IRaceHUD& LevelUIManager::hudView() { return HUD ? *HUD : IRaceUI::hudView(); }
ICurveView& LevelUIManager::curveView() { return driftAction ? *driftAction : IRaceUI::curveView(); }

// --- before the race ------------------------------------------------------------------------------------------------

FrameTask LevelUIManager::Initialize() {
    if (!HUD || !UIRaceEnd) Log(LogKind::Message, "Missing links in UI");
    // Loaded ahead and kept for PlayLoss, which goes straight to the result if this is null.
    loseCuntsceneInstance = CutsceneManager::LoadCutscene("RaceLoseCutscene", true, false);
    co_await NextFrame();
    PlaceFinishMark();
}

void LevelUIManager::PlaceFinishMark() {
    const auto route = PlayerRoute::instance();
    const auto race = LevelGameManager::instance();
    // If the mark, the route or the race is missing, the mark stays as the scene has it.
    if (!finishMark || !route || !race) return;
    // The mark stands where the route reaches the race length. PlayGoal later takes its position
    // and direction as the root of the goal cutscene, so moving it moves that scene too.
    finishMark->worldPosition(route->FinishPositionFromLength(race->racelength));
    finishMark->forward(route->GoalDirection());
    finishMark->SetActive(true);
}

void LevelUIManager::SetActiveRacePicture(bool isActive) {
    if (mainCanvas) mainCanvas->object().SetActive(isActive);
    if (mainCamera) mainCamera->object().SetActive(isActive);
}

FrameTask LevelUIManager::PlayStartCutscene() {
    // Shared by this routine and the callback, so the flag stays valid whichever of the two goes
    // first.
    const auto isOver = std::make_shared<bool>(false);
    const Ref<LevelUIManager> self = this;
    SetActiveRacePicture(false);                              // at once: the cutscene fades in from black
    CutsceneManager::PlayCutscene<RaceStartCutscene>("RaceStartCutscene", nullptr, [self, isOver] {
        // The manager may be gone by the time the cutscene ends, hence the check; the flag is set
        // regardless, so that the wait below can finish.
        if (self) self->SetActiveRacePicture(true);
        *isOver = true;
    }, [](const Ref<RaceStartCutscene>& cutscene) {
        // Without a cutscene object there is nothing to fill in.
        if (!cutscene) return;
        const auto player = PlayerCarManager::instance();
        const auto rival = RivalCarManager::instance();
        cutscene->playerCar = player->carSetting();
        cutscene->rivalCar = rival->carSetting();
        cutscene->playerEngineAudioClip = player->engineAudioClip();
        cutscene->rivalEngineAudioClip = rival->engineAudioClip();
        cutscene->cutsceneRootPosition = Vector3(0);
        cutscene->cutsceneRootDirection = Forward;
        cutscene->screenFixedAction = [] { CutsceneManager::SkipCutscene(); };
        // Looks the scenery up on each call, so it reaches the course that is present then, or
        // does nothing if there is none.
        cutscene->wakeLamps = [](float reach) {
            if (const auto scenery = CourseScenery::instance()) scenery->lampReach = reach;
        };
    });
    co_await Until([isOver] { return *isOver; });
}

FrameTask LevelUIManager::CallBackTutorialSettings(int showNumber) {
    // Waits until the tutorial has told its part. Any other number finishes without telling
    // anything.
    if (showNumber == 100) co_await RaceTutorial::Tell(&RaceTutorial::firstCuveAttack);
    if (showNumber == 10) co_await RaceTutorial::Tell(&RaceTutorial::resultDescription);
}

// --- while it lasts -------------------------------------------------------------------------------------------------

/// The back key pauses wherever the pause button could.
bool LevelUIManager::hearsBackKey() const {
    // Raycasts are switched off by count, so touch is back only when the count has returned to 0;
    // an open dialog blocks the key as well.
    const bool isTouchable = MenuGUIBehaviour::raycastOffCount() == 0 && !MenuGUIDialogParameter::isOpen();
    return mainCanvas && mainCanvas->isShown() && isTouchable && !StatusDataBase::isTutorial();
}

void LevelUIManager::OnUpdate() {
    const auto race = LevelGameManager::instance();
    // Stands before the check below, so the key still pauses while the display is not being
    // updated.
    if (race && Input().keyUp(Key::Escape) && hearsBackKey()) race->OnPauseEvent();
    if (!m_IsUpdateHUD || !race || !HUD) return;
    HUD->SetTimePassed(race->raceTime());
    HUD->SetEnergyBar(race->energy());
}

void LevelUIManager::ShowPauseMenu(std::function<void(bool isSurrender)> result) {
    Start(MenuGUI_Race_PauseMenu::ShowPauseMenu(std::move(result)));
}

void LevelUIManager::ShowPerfText(ActionPerformance perf) {
    // These three grades count as a hit; whatever else comes in is shown as a miss.
    const bool isHit = perf == ActionPerformance::Good || perf == ActionPerformance::Great || perf == ActionPerformance::Perfect;
    if (judgeAnimator) judgeAnimator->SetTrigger(isHit ? "ShowCool" : "ShowMiss");
    if (!judgeQteAnimator) return;
    // The flag is set before the trigger, so it already holds this grade when the trigger is
    // raised.
    judgeQteAnimator->SetBool("IsSuccess", isHit);
    judgeQteAnimator->SetTrigger("OnHit");
}

FrameTask LevelUIManager::SetRatingView(FlickEvaluation rate) {
    constexpr float boostSeconds = 1.2f;
    if (totalJudgeManager) totalJudgeManager->SetRatingView(rate);
    const auto player = PlayerCarManager::instance();
    // The boost effect needs a boosting rate, a player's car and its effect controller; the rating
    // above is shown without any of them.
    if (Assortement::IsBoosting(rate) && player && player->carEffectController()) player->carEffectController()->OneShotBoost(boostSeconds);
    // Nothing is awaited here; this statement makes the function a coroutine, as its return type
    // asks.
    co_return;
}

void LevelUIManager::UIEvent_ConnerAttackAgentImageSlide() {
    if (agentBackground) agentBackground->SetBool("IsShow", false);
}

void LevelUIManager::UIEvent_ConnerBreakAgentImageSlide() {
    if (agentBackground) agentBackground->SetBool("IsShow", true);
}

void LevelUIManager::SetComboView(bool comboOn) {
    if (const auto zone = UIElement_HitZone::instance()) zone->SetComboView(comboOn);
}

// --- the way out ----------------------------------------------------------------------------------------------------

void LevelUIManager::UIEvent_ExitRace() {
    // Without the main managements the whole exit is skipped, music included, and the race scene
    // stays.
    if (!MainManagements::isFindMainManagements()) return;
    // Set before the scene is loaded, so the menu finds it when it picks its first screen.
    MenuGUIRoot::SetLoadFirstScreenKey(MenuGUIRoot::FirstScreenKey::Stage);
    ScreenTransition::LoadScene("Menu");
    SoundManager::StopBGM(1);
}

void LevelUIManager::UIEvent_RaceRetire() {
    // Comes before the exit because the race time and rank are read from the race manager, which
    // belongs to the running race. It also uses up the one saving of this race, so a finish that
    // follows cannot save again.
    SetRaceResult(false, true);
    UIEvent_ExitRace();
}

void LevelUIManager::UIEvent_RestartRace() {
    // No result is applied on this way, unlike on retiring.
    if (const auto race = LevelGameManager::instance()) race->RestartRace();
}

void LevelUIManager::operations(Operations& o) {
    SingletonGameUIBehaviour::operations(o);
    // The race is looked up when the operation runs, not when it is registered, so nothing is held
    // here that could outlive it.
    o("Pause", [] {
        if (const auto race = LevelGameManager::instance()) race->OnPauseEvent();
    })("UIEvent_RaceRetire", [this] { UIEvent_RaceRetire(); })("UIEvent_RestartRace", [this] { UIEvent_RestartRace(); });
    o("UIEvent_ConnerAttackAgentImageSlide", [this] { UIEvent_ConnerAttackAgentImageSlide(); });
}

void LevelUIManager::fields(Fields& f) {
    SingletonGameUIBehaviour::fields(f);
    // Only links set by the scene are listed. The loaded lose cutscene and the flags arise at run
    // time and are left out.
    f("HUD", HUD)("driftAction", driftAction)("UIRaceEnd", UIRaceEnd)("agentBackground", agentBackground)("mainCanvas", mainCanvas);
    f("mainCamera", mainCamera)("finishMark", finishMark)("judgeAnimator", judgeAnimator)("judgeQteAnimator", judgeQteAnimator);
    f("totalJudgeManager", totalJudgeManager)("winLoseResultCanvas", winLoseResultCanvas)("usedAudioSources", usedAudioSources);
}

} // namespace game
