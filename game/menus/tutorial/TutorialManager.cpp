/*
 * Runs the tutorial on a borrowed copy of a save and undoes its side effects afterwards. Loading
 * swaps the copy in, reads the texts, sets difficulty, draw filter and race callbacks, and then
 * opens the menu. The end of the sandbox calls the clean-up through a listener, which also
 * destroys this object. The phase lives in the save in force, where screens read it to decide what
 * to show. The PointAt methods put one control in the light and wait until a condition holds.
 */
#include "game/menus/tutorial/TutorialManager.h"
#include "engine/core/Scenes.h"
#include "engine/interface/canvas/Area.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/controls/Toggle.h"
#include "game/flow/ScreenTransition.h"
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/OtherMasters.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/menus/gacha/GachaLogic.h"
#include "game/menus/tutorial/TutorialMasterManager.h"
#include "game/race/driver/RaceTutorial.h"
#include "game/ui/screens/MenuGUIContentBase.h"
#include "game/ui/screens/MenuGUIHighlight.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "game/ui/widgets/placing/FitCameraSizeRectTransform.h"

namespace game {

// --- the borrowed save ----------------------------------------------------------------------------------------------

bool TutorialManager::isTutorial() { return StatusDataBase::isTutorial(); }

TutorialState TutorialManager::state() {
    return isTutorial() ? StatusDataBase::current()->playerState.tutorialState() : TutorialState::OnFinishedTutorial;
}

// Needs a save in force; unlike the getter, it doesn't check for one.
void TutorialManager::state(TutorialState state) { StatusDataBase::current()->playerState.tutorialState(state); }

void TutorialManager::OnCreated() {
    // The load routine below changes the scene while it is running, so its object must outlive the
    // old scene.
    KeepAcrossScenes(&object());
    GameUIBehaviour::OnCreated();
    // Registered before the routine starts, so an end of the sandbox finds the clean-up in place
    // however far loading has come.
    status()->onSandboxEnded.Add(this, [this] { CleanUp(); });
    Start(TutorialLoadRoutine());
}

/// The borrowed save comes first: whatever fails afterwards, its end tidies up.
FrameTask TutorialManager::TutorialLoadRoutine() {
    // A copy, because playing changes the state and the master data must stay as it is.
    const auto borrowed = Clone(*MasterDataManager::tutorialUser()->userState());
    borrowed->DeSerializedReflesh();
    // Read before the sandbox begins, while the save data is still the player's own.
    borrowed->playerState.name(status()->savedata->playerState.name());
    status()->beginSandbox(borrowed);
    TutorialMasterManager::LoadFromLocalMaster();
    SetUp();
    MenuGUIRoot::SetLoadFirstScreenKey(MenuGUIRoot::FirstScreenKey::Home);
    co_await Finished(Scenes().Load("Menu"));
    // Holds back isLoadCompleted() until the menu scene has loaded.
    isLoadCompletedInternal = true;
    ScreenTransition::ForceReFindGameBehaviours();            // the menu's own are waited for too
}

void TutorialManager::SetUp() {
    // Keeps the former difficulty for CleanUp. Running this twice in a row would lose it, as the
    // second run would keep Easy.
    m_FormerDifficulty = std::exchange(currentData()->currentStageDifficulty, Difficulty::Easy);
    // True for parts whose id doesn't contain the engine header.
    GachaLogic::gachaDropExtension() = [](const std::string& part) { return part.find(ConfigDatas::ID::Header::engine) == part.npos; };
    // The callbacks capture this object, so CleanUp has to remove them before it destroys it.
    RaceTutorial::current() = {
        .playRacePhase = [this] { return playRacePhase(); },
        .firstCuveAttack = [this] { return firstCuveAttack(); },
        .agentSkillActive = [this] { return agentSkillActive(); },
        .resultDescription = [this] { return resultDescription(); },
        .automaticSynthetic = [this] { return automaticSynthetic(); },
    };
}

void TutorialManager::CleanUp() {
    currentData()->currentStageDifficulty = m_FormerDifficulty;
    RaceTutorial::current() = {};
    GachaLogic::gachaDropExtension() = {};
    TutorialMasterManager::ClearStores();
    Destroy(&object());
}

void TutorialManager::EndTutorial() {
    currentData()->isShowedInfomations = true;                // the player's own car is what comes next
    const Ref<StatusDataBase> holder = status();              // this object goes with the borrowed save
    // Triggers CleanUp, which gives this object up. From here on only locals and statics are used,
    // and the save data read below is the player's own again.
    holder->endSandbox();
    using FirstScreen = MenuGUIRoot::FirstScreenKey;
    MenuGUIRoot::SetLoadFirstScreenKey(holder->savedata->playerState.hasRaced() ? FirstScreen::MenuList : FirstScreen::Home);
    ScreenTransition::LoadScene("Menu");
}

// --- the light ------------------------------------------------------------------------------------------------------

/// The car stays in sight where the screen has a frame for it.
static Ref<Area> CarInSight() {
    const auto screen = MenuGUIContentBase::current();
    const auto frame = screen ? screen->object().GetBelow<FitCameraSizeRectTransform>() : nullptr;
    return frame ? Ref<Area>(&AreaOf(frame->object())) : nullptr;
}

// The place is what lies in the light, the mark the control meant within it. They differ only when
// a button is shown with its surroundings.
static FrameTask Light(const Ref<SceneObject>& place, std::function<bool()> isOver, const Ref<SceneObject>& mark) {
    return MenuGUIHighlight::ShowHighlight(Ref<Area>(&AreaOf(*place)), std::move(isOver), {},
                                           {.mark = Ref<Area>(&AreaOf(*mark)), .inSight = CarInSight()});
}

FrameTask TutorialManager::PointAt(Ref<Button> button, Ref<SceneObject> around) {
    // Shared by the listener and the condition, so the flag lives as long as either of them.
    const auto isPressed = std::make_shared<bool>(false);
    const ListenerToken token = button->onClick.Add([isPressed] { *isPressed = true; });
    const Ref<SceneObject> target = &button->object();
    // Ends on a press, or when the button is gone; otherwise a screen that closes would leave the
    // light waiting forever.
    co_await Light(around ? around : target, [isPressed, button] { return *isPressed || !button; }, target);
    // The button may have been destroyed during the wait, and its listeners with it.
    if (button) button->onClick.Remove(token);
}

FrameTask TutorialManager::PointAt(Ref<Toggle> toggle) {
    // Asks for the toggle's state instead of listening for a change, so one that is on already
    // ends the light at the first check.
    return PointAt(&toggle->object(), [toggle] { return !toggle || toggle->isOn(); });
}

FrameTask TutorialManager::PointAt(Ref<SceneObject> place, std::function<bool()> isOver) { return Light(place, std::move(isOver), place); }

} // namespace game
