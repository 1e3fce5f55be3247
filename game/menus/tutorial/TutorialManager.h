#pragma once
#include "game/gamedata/Assortement.h"
#include "game/gamedata/GameBehaviour.h"
#include "game/gamedata/status/TutorialState.h"

namespace engine {
class Button;
class Toggle;
}

namespace game {

/// The guided first minutes, played on a borrowed save: the navigator speaks, and one control at a time lies in the light.
///
/// It doesn't drive the walk. Each screen that is part of it overrides `CallBackTutorialSettings`, looks at the state and lets the
/// manager tell and point:
///
///     FrameTask MenuGUI_Menu_Gacha::CallBackTutorialSettings() {
///         if (TutorialManager::state() != TutorialState::PerformanceGachaPhase) co_return;
///         co_await TutorialManager::instance()->performanceGachaPhase();
///         co_await TutorialManager::PointAt(m_Tabs[size_t(GachaType::Parts)]);
///         co_await TutorialManager::PointAt(m_Buttons[0].m_Button);
///     }
class TutorialManager : public SingletonGameUIBehaviour<TutorialManager> {
public:
    /// False while there is no save data.
    static bool isTutorial();
    /// Of the save in force; finished while there is none.
    static TutorialState state();
    static void state(TutorialState state);

    // --- the light --------------------------------------------------------------------------------------------------
    /// Nothing else can be touched until the player has pressed it, which does what it always does. `around`: lies in the light
    /// with it. A car in a frame of its own stays in sight.
    static FrameTask PointAt(Ref<Button> button, Ref<SceneObject> around = {});
    /// Until it is on.
    static FrameTask PointAt(Ref<Toggle> toggle);
    static FrameTask PointAt(Ref<SceneObject> place, std::function<bool()> isOver = HighLightCloseThrow);
    /// Never: the light stays until the screen is left.
    static bool HighLightCloseThrow() { return false; }

    // --- what the navigator tells, and what follows from it -----------------------------------------------------------
    FrameTask firstPhase();
    FrameTask garagePhase();
    FrameTask rideChangeCar();
    /// 0: home, 5: the modes, 1: the areas, 2: the helpers, 4: the line-up.
    FrameTask raceStandby(int shownumber);
    // In the race, which stands still meanwhile.
    FrameTask playRacePhase();
    // Both speak at the first call only.
    FrameTask firstCuveAttack();
    FrameTask agentSkillActive();
    FrameTask resultDescription();
    FrameTask automaticSynthetic();
    FrameTask RaceEndBackHome();
    /// Gives what the draws of the tutorial cost.
    FrameTask agentGachaPhase();
    /// 0: the way to the line-up, 100: the seat, 1000: done. Nothing for any other number.
    FrameTask agentOrganization(int shownumber);
    FrameTask performanceGachaPhase();
    /// 0: the way to the garage, 100: the next car, 1000: the new engine, 1003: fitted, 10000: on to the looks. Nothing for any other.
    FrameTask equipParts(int shownumber);
    /// Gives a vinyl.
    FrameTask giftForRookerSticker();
    FrameTask exteriorGachaSupplementDescription();
    /// True: in the garage. False: at home, where the tutorial ends.
    FrameTask canStartPhase(bool isCustomizeField);

    /// The player's own save is back in force, and the menu opens: at home for those who have never raced, else in the menu list.
    void EndTutorial();

    void OnCreated() override;
    bool isLoadCompleted() const override { return isLoadCompletedInternal && GameUIBehaviour::isLoadCompleted(); }

private:
    FrameTask Tell(const char* messageId);
    FrameTask TutorialLoadRoutine();
    void SetUp();
    /// Everything that the tutorial has changed outside its save is as before, however it ended.
    void CleanUp();

    Difficulty m_FormerDifficulty = Difficulty::Easy;
    bool firstCuveClear = false, firstSkillActiveClear = false;       // told once
    bool isLoadCompletedInternal = false;
};

} // namespace game
