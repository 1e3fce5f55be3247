/*
 * Takes a finished race to its result screen: the result goes into the save data, a goal or lose
 * cutscene runs, and the result window opens. UIEvent_RaceFinished starts this and hands each
 * cutscene callbacks for its begin, its filling, its end and the moments between. Flags keep the
 * finish, the saving and the window to one time each, since more than one path leads to them.
 * Saving comes before the cutscene, so UIRaceEnd already has the outcome when the window opens.
 */
#include "engine/animation/Animator.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/picture/cameras/Camera.h"
#include "engine/picture/cameras/ImageEffects.h"
#include "game/car/garage/WindAudioPlayer.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/presentation/cameras/CameraFollowing.h"
#include "game/presentation/cutscenes/CutsceneManager.h"
#include "game/presentation/cutscenes/RaceGoalCutscene.h"
#include "game/presentation/cutscenes/RaceLoseCutscene.h"
#include "game/presentation/effects/TimeScaleController.h"
#include "game/race/cars/PlayerCarManager.h"
#include "game/race/cars/RivalCarManager.h"
#include "game/race/course/CourseScenery.h"
#include "game/race/course/PlayerRoute.h"
#include "game/race/driver/LevelGameManager.h"
#include "game/race/driver/Load_Stage.h"
#include "game/race/ui/hud/UI_HUD.h"
#include "game/race/ui/LevelUIManager.h"
#include "game/race/ui/result/UI_RaceEnd.h"
#include "game/sound/SoundManager.h"

// The end of a race: its result in the save data, then the last pictures, then the screens behind them.

namespace game {

void LevelUIManager::SetRaceResult(bool isWin, bool isRetire) {
    // The flag is set before the status is checked, so a first call without a status also uses up
    // the one chance.
    if (std::exchange(m_IsResultApplied, true) || !status()) return;
    const auto race = LevelGameManager::instance();
    // Without a race manager the result counts with a time of 0 and rank E.
    const FinishedRace finished{isWin, isRetire, race ? race->raceTime() : 0, race ? race->resultFlickRank() : FlickRank::E};
    RaceOutcome outcome = ApplyRace(finished, *status()->savedata, *currentData());
    status()->ForceSave();
    // Handed over after saving; moved, since it is not needed here any more.
    if (UIRaceEnd) UIRaceEnd->outcome = std::move(outcome);
}

void LevelUIManager::UIEvent_RaceFinished(bool isWin) {
    if (std::exchange(One_Run_Flg, true)) return;
    if (HUD) HUD->isShowHUD(false);
    // Saved before the last pictures begin, so leaving during them does not lose the race.
    SetRaceResult(isWin, false);
    SoundManager::StopBGM(1);
    if (isWin) PlayGoal();
    else PlayLoss();
}

static void SetSlowMotionEffect(bool isOn) {
    const auto player = PlayerCarManager::instance();
    // Does nothing if the car is missing or carries no such controller.
    if (const auto effect = player ? player->Get<SlowMotionEffectController>() : nullptr) effect->enabled(isOn);
}

/// The last picture stands: nothing behind it needs to be drawn any more.
void LevelUIManager::EndRacePicture() {
    if (const auto stage = Load_Stage::instance()) {
        stage->SetActiveStageObject(false);
        stage->StopRendering();
    }
    // The lose cutscene runs at scale 1 and other effects may have changed it, so the normal scale
    // is restored once the picture stands.
    LevelGameManager::SetTimeScale(LevelGameManager::normalTimeScale());
}

void LevelUIManager::ShowResult(bool isWin) {
    const auto race = LevelGameManager::instance();
    // Both the window callback and the end callback of a cutscene come here. The first one opens
    // the window, and the second finds the flag set.
    if (!std::exchange(m_IsResultShown, true) && UIRaceEnd) UIRaceEnd->ShowUI(race ? race->raceTime() : 0, isWin);
}

void LevelUIManager::PlayGoal() {
    const Ref<LevelUIManager> self = this;
    const auto begin = [self] {
        // The goal cutscene brings its own picture, so the race canvas and camera go off at once.
        // The loss keeps them on for longer.
        self->SetActiveRacePicture(false);
        if (const auto rival = RivalCarManager::instance()) rival->instancedCarRoot()->SetActive(false); // it would stop before the camera
        PlayerCarManager::instance()->SetCarSpeed(0);
        SetSlowMotionEffect(false);
    };
    const auto fill = [self](const Ref<RaceGoalCutscene>& cutscene) {
        if (!cutscene) return;
        const auto player = PlayerCarManager::instance();
        cutscene->playerCar = player->carSetting();
        cutscene->engineAudioClip = player->engineAudioClip();
        if (self->mainCamera) cutscene->disableCamera = self->mainCamera->manualyCamera();
        // Without a finish mark the cutscene keeps its own root position and direction.
        if (self->finishMark) {
            cutscene->cutsceneRootPosition = self->finishMark->worldPosition();
            cutscene->cutsceneRootDirection = self->finishMark->forward();
        }
        // Called later by the cutscene, so route and race length are captured by value. The
        // argument counts from the finish: with a race length of 1000 and 20 beyond it, the height
        // is taken at 1020. Without a route the road is level at 0.
        cutscene->roadHeight = [route = PlayerRoute::instance(), goal = LevelGameManager::instance()->racelength](float beyond) {
            return route ? route->GetLookAheadPoint(goal + beyond).y : 0;
        };
        if (const auto scenery = CourseScenery::instance()) scenery->Follow(0, cutscene->playerCarPlace());
        cutscene->winLoseCanvas = self->winLoseResultCanvas;
        cutscene->startShowWinText = [self] { self->UIRaceEnd->SetRaceResult(true); };
        // Runs while the cutscene is still on, before its window is asked for, so the stage is no
        // longer drawn behind the last picture.
        cutscene->screenFixedAction = [self] { self->EndRacePicture(); };
        cutscene->startShowResultWindow = [self] { self->ShowResult(true); };
    };
    // It never ends by itself; if it could not be shown, the result comes without it.
    const auto end = [self] {
        if (self) self->ShowResult(true);
    };
    CutsceneManager::PlayCutscene<RaceGoalCutscene>("RaceGoalCutscene", begin, end, fill);
}

void LevelUIManager::PlayLoss() {
    // With no cutscene loaded by Initialize, the result window opens directly.
    if (!loseCuntsceneInstance) return ShowResult(false);
    const Ref<LevelUIManager> self = this;
    const auto begin = [] {
        SetSlowMotionEffect(false);
        // Slow motion may still be on at a loss; the cutscene is to run at plain speed.
        LevelGameManager::SetTimeScale(1);
        // Started on the rival, so the blinking belongs to its object and not to this manager.
        if (const auto rival = RivalCarManager::instance()) rival->Start(rival->BlinkLamps());
    };
    const auto fill = [self](const Ref<RaceLoseCutscene>& cutscene) {
        if (!cutscene) return;
        cutscene->playerCar = PlayerCarManager::instance()->carSetting();
        // The loss is filmed with the race camera itself, so the cutscene gets its animator, image
        // effects and wind sound. If there is none, these stay unset.
        if (const auto camera = self->mainCamera ? self->mainCamera->manualyCamera() : nullptr) {
            cutscene->targetCamera = camera;
            cutscene->cameraAnimator = camera->Get<Animator>();
            cutscene->imageEffects = camera->object().GetAll<ImageEffect>();
            cutscene->windAudioPlayer = self->mainCamera->GetBelow<WindAudioPlayer>();
        }
        cutscene->winLoseCanvas = self->winLoseResultCanvas;
        cutscene->volumeControlVirtualAudioSources = self->usedAudioSources;
        cutscene->startShowLoseText = [self] { self->UIRaceEnd->SetRaceResult(false); };
        // Canvas and camera go off at separate moments here: the canvas first leaves the race
        // picture visible, and the camera follows once the last picture is fixed.
        cutscene->activeCanvasAction = [self] {
            if (self->mainCanvas) self->mainCanvas->object().SetActive(false);
        };
        cutscene->screenFixedAction = [self] {
            if (self->mainCamera) self->mainCamera->object().SetActive(false);
            PlayerCarManager::instance()->SetCarSpeed(0);
            self->EndRacePicture();
        };
        cutscene->startShowResultWindow = [self] { self->ShowResult(false); };
    };
    const auto end = [self] {
        if (self) self->ShowResult(false);
    };
    // Plays the instance loaded before the race rather than looking one up by name, as the goal
    // does.
    CutsceneManager::PlayCutscene<RaceLoseCutscene>(loseCuntsceneInstance, begin, end, fill);
}

} // namespace game
