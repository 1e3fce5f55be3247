#pragma once
#include "game/gamedata/GameBehaviour.h"
#include "game/presentation/Forward.h"
#include "game/race/driver/RaceViews.h"
#include "game/race/ui/Forward.h"

namespace game {

/// Everything around a race: the start cutscene, the display while it lasts, how it ends, its result in the save data, and the way out.
/// Its object stays active; what a cutscene hides lies below the main canvas.
class LevelUIManager : public SingletonGameUIBehaviour<LevelUIManager>, public IRaceUI {
public:
    // Set by the scene, since they belong to different templates.
    Ref<UI_HUD> HUD;
    Ref<UI_DriftAction> driftAction;
    Ref<UI_RaceEnd> UIRaceEnd;
    Ref<Animator> agentBackground;
    Ref<Canvas> mainCanvas;
    Ref<CameraFollowingManualy> mainCamera;
    Ref<SceneObject> finishMark;
    Ref<Animator> judgeAnimator;                              // the grade of a swipe
    Ref<Animator> judgeQteAnimator;                           // how the car answers it
    Ref<TotalJudgmentManager> totalJudgeManager;
    Ref<Canvas> winLoseResultCanvas;
    std::vector<Ref<SoundSource>> usedAudioSources;           // grow silent after a loss
    bool isInAction = false;                                  // an action mark is being answered

    // --- for the race driver ----------------------------------------------------------------------------------------
    IRaceHUD& hudView() override;
    ICurveView& curveView() override;
    FrameTask Initialize() override;
    FrameTask PlayStartCutscene() override;
    /// 100: the first curve, 10: the goal.
    FrameTask CallBackTutorialSettings(int showNumber) override;
    /// Clock and energy follow the race.
    void isUpdateHUD(bool isUpdate) override { m_IsUpdateHUD = isUpdate; }
    void ShowPauseMenu(std::function<void(bool isSurrender)> result) override;

    /// Counts once in a race.
    void UIEvent_RaceFinished(bool isWin) override;
    /// Applies the race to the save data and saves it, once in a race.
    void SetRaceResult(bool isWin, bool isRetire) override;
    void UIEvent_ExitRace() override;
    void UIEvent_RaceRetire();
    void UIEvent_RestartRace();

    // --- for the curve game -----------------------------------------------------------------------------------------
    void ShowPerfText(ActionPerformance perf);
    FrameTask SetRatingView(FlickEvaluation rate);
    void UIEvent_ConnerAttackAgentImageSlide();
    void UIEvent_ConnerBreakAgentImageSlide();
    void SetComboView(bool comboOn);

    void OnCreated() override;
    void OnStart() override;
    void OnUpdate() override;
    void operations(Operations& o) override;
    void fields(Fields& f) override;

private:
    bool hearsBackKey() const;
    void SetActiveRacePicture(bool isActive);
    void PlaceFinishMark();
    void PlayGoal();
    void PlayLoss();
    void EndRacePicture();
    void ShowResult(bool isWin);

    Ref<CutsceneControllerBase> loseCuntsceneInstance;
    bool One_Run_Flg = false;                                 // the end of the race has been handled
    bool m_IsResultApplied = false, m_IsResultShown = false;
    bool m_IsUpdateHUD = false;
};

} // namespace game
