/*
 * Shows the navigator's messages phase by phase and moves the tutorial on. A phase looks up its
 * pages by message id, waits for the dialog and then, where the step is complete, sets the next
 * state, which the screens react to. Phases told during the race hold a guard that stops time and
 * mutes the cars until the dialog has closed. Gifts go into the save in force, which is the
 * borrowed one during the tutorial.
 */
#include "game/gamedata/ConfigDatas.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/menus/tutorial/TutorialManager.h"
#include "game/menus/tutorial/TutorialMasterManager.h"
#include "game/sound/SoundManager.h"
#include "game/ui/dialogs/DialogPreset.h"
#include "game/ui/dialogs/MenuGUIInputTypeDialog.h"
#include "game/ui/screens/MenuGUICommons.h"

// What the navigator tells in each phase.

namespace game {

static constexpr const char* giftedVinyl = "PRT_COMMON_VY_00000022";

namespace {

/// The game stands still as long as it lives, and its cars are silent: their engines would hold one note.
class StandStill {
public:
    // The member initialiser has read the former time scale before this body sets it to zero.
    StandStill() {
        Time().scale(0);
        SoundManager::se3DVolume(0);
    }
    ~StandStill() {
        Time().scale(m_Before);
        // The sound manager may be gone by the time the guard ends. The volume returns to 1, not
        // to an earlier value.
        if (SoundManager::instance()) SoundManager::se3DVolume(1);
    }
    // A copy would restore time and sound a second time, possibly while another message is still
    // open.
    StandStill(const StandStill&) = delete;

private:
    const float m_Before = Time().scale();
};

} // namespace

// Texts and voices come from the same pages in the same order, so entry 2 of one belongs to entry
// 2 of the other.
FrameTask TutorialManager::Tell(const char* messageId) {
    const auto pages = TutorialMasterManager::GetMasterStoresOnParent(messageId);
    return DialogPreset::ShowNaviDialog(TutorialMasterManager::ToText(pages), TutorialMasterManager::ToVoiceId(pages));
}

// --- garage and home ------------------------------------------------------------------------------------------------

FrameTask TutorialManager::firstPhase() {
    co_await Tell("messageID_000_1");
    state(TutorialState::GaragePhase);
}

/// Asks for the name too, if the navigator has something to say to it.
FrameTask TutorialManager::garagePhase() {
    co_await Tell("messageID_001_1");
    if (TutorialMasterManager::GetMasterStoresOnParent("messageID_002_1").empty()) co_return;
    co_await Finished(MenuGUIInputTypeDialog::LoadDialog(status()->savedata->playerState.name()));
    // The text is put together only now, after the name dialog, so a name changed there appears in
    // it.
    co_await Tell("messageID_002_1");
}

FrameTask TutorialManager::rideChangeCar() { return Tell("messageID_101"); }

FrameTask TutorialManager::canStartPhase(bool isCustomizeField) {
    co_await Tell(isCustomizeField ? "messageID_401" : "messageID_410_1");
    if (isCustomizeField) co_return;
    state(TutorialState::AllClearPhase);
    // Has to come last: it ends the borrowed save, and this object goes with it.
    EndTutorial();
}

// --- the race -------------------------------------------------------------------------------------------------------

FrameTask TutorialManager::raceStandby(int shownumber) {
    switch (shownumber) {
    case 0: return Tell("messageID_102");
    case 5: return Tell("messageID_103");
    case 1: return Tell("messageID_104");
    case 2: return Tell("messageID_105");
    case 4: return Tell("messageID_106");
    // An empty task: no dialog for other numbers.
    default: return {};
    }
}

FrameTask TutorialManager::playRacePhase() {
    // The guard lives in the coroutine's frame until the dialog has closed. Returning Tell's task
    // directly, as phases without a guard do, would end it at once.
    const StandStill still;
    co_await Tell("messageID_107");
}

FrameTask TutorialManager::firstCuveAttack() {
    // The flag is set before the wait, so a second call while the dialog is open returns too.
    if (std::exchange(firstCuveClear, true)) co_return;
    {
        // The inner block ends the guard before the time scale is set below. If the race ran at
        // 0.3, the guard restores 0.3 and the line after it makes that 1; in the opposite order
        // 0.3 would remain.
        const StandStill still;
        co_await Tell("messageID_108");
    }
    Time().scale(1);
}

FrameTask TutorialManager::agentSkillActive() {
    if (std::exchange(firstSkillActiveClear, true)) co_return;
    // Here the former time scale is simply restored: a race slowed to 0.5 goes on at 0.5.
    const StandStill still;
    co_await Tell("messageID_109");
}

FrameTask TutorialManager::resultDescription() {
    const StandStill still;
    co_await Tell("messageID_201");
}

FrameTask TutorialManager::automaticSynthetic() {
    const StandStill still;
    co_await Tell("messageID_202");
    state(TutorialState::AgentGachaPhase);
}

FrameTask TutorialManager::RaceEndBackHome() { return Tell("messageID_203"); }

// --- lotteries and crew ---------------------------------------------------------------------------------------------

FrameTask TutorialManager::agentGachaPhase() {
    co_await Tell("messageID_204");
    auto& neon = status()->savedata->playerState.freeBillingCurrency;
    // Adds one agent draw and one performance draw to what is there. With costs of 300 and 200, a
    // balance of 50 becomes 550.
    neon(neon() + ConfigDatas::agentBillingCurrencyGachaCost + ConfigDatas::performanceBillingCurrencyGachaCost);
    // The frame shows the balance and may not exist; it is refreshed after the change so that it
    // shows the new sum.
    if (const auto frame = MenuGUICommons::current()) frame->RefleshUIStatus();
}

FrameTask TutorialManager::agentOrganization(int shownumber) {
    switch (shownumber) {
    case 0: co_return co_await Tell("messageID_205");
    case 100: co_return co_await Tell("messageID_206");
    // Only this step moves the tutorial on; the two before it leave the state alone.
    case 1000: co_await Tell("messageID_207"); state(TutorialState::PerformanceGachaPhase);
    }
}

FrameTask TutorialManager::performanceGachaPhase() { return Tell("messageID_208"); }

// --- parts and looks ------------------------------------------------------------------------------------------------

FrameTask TutorialManager::equipParts(int shownumber) {
    switch (shownumber) {
    case 0: co_return co_await Tell("messageID_300");
    case 100: co_return co_await Tell("messageID_301");
    // This case and 1003 leave the switch by break to reach the state change below; the others
    // return before it. So 1000 tells messageID_305 and then sets PresentExteriorPhase.
    case 1000: co_await Tell("messageID_305"); break;
    case 1003: co_await Tell("messageID_306"); break;
    case 10000: co_return co_await Tell("messageID_308");
    default: co_return;
    }
    state(TutorialState::PresentExteriorPhase);
}

FrameTask TutorialManager::giftForRookerSticker() {
    co_await Tell("messageID_307");
    // Given before the state changes, so that whoever reacts to EquipExterior finds the vinyl in
    // the save.
    status()->savedata->exteriorState.AddOrIgnore(std::make_shared<ExteriorPartsState>(giftedVinyl));
    state(TutorialState::EquipExterior);
}

FrameTask TutorialManager::exteriorGachaSupplementDescription() {
    co_await Tell("messageID_400");
    state(TutorialState::CanStartPhase);
}

} // namespace game
