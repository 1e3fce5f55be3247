/*
 * Runs the two lists of a power-up: the one where the base is picked and the one where its
 * materials are ticked. They work on a choice shared through `currentData()`, which holds ids,
 * while the lists themselves work with indices into `owned()`. A tap in the first list asks,
 * stores the target and opens the source view. The second list writes its materials back when the
 * player decides, and then goes back. The base list starts the choice afresh on entry, except when
 * the player has come forward from the source view to change the base.
 */
#include "game/menus/powerup/SynthesisLists.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/menus/powerup/Synthesis.h"
#include "game/ui/base/MenuGUIUtility.h"
#include "game/ui/dialogs/DetailDialogs.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "game/words/AgentWords.h"

namespace game {

// --- what can be powered up -----------------------------------------------------------------------------------------

/// The hub that opened the list last.
static PerRun<std::string> preScreenKey{std::string("Menu_PowerUp")};

// Tells a change of base from a fresh start by the screen before this one. For an object named
// "Menu_Agent_Synthetic", coming forward from "Menu_Agent_Synthetic_SourceView" keeps the
// materials; coming back, or from elsewhere, clears them.
template <class ListBase> FrameTask SynthesisBaseList<ListBase>::Initialize(bool isStart, bool isTriggerBackButton) {
    const std::string before = this->menuGuiRoot()->GetHistoryScreenKey(1);
    m_IsBack = isTriggerBackButton;
    const bool isChangingBase = !m_IsBack && before == this->object().name + "_SourceView";
    if (!isChangingBase) {
        this->currentData()->ResetSelectingItems();
        // Set after the reset, so that the reset cannot undo it.
        this->currentData()->isSelectingCannibals = true;
        // The power-up's own screens begin with this object's name and are passed over. Otherwise
        // the way back to the hub would lead into the power-up again.
        if (!m_IsBack && !before.starts_with(this->object().name)) *preScreenKey = before;
    }
    return ListBase::Initialize(isStart, isTriggerBackButton);
}

template <class ListBase> FrameTask SynthesisBaseList<ListBase>::OnMoveScreenTriggeredCommon(std::string) {
    this->currentData()->ResetSelectingItems();
    co_return;
}

/// The way behind may lead through the power-up once more, so whoever came back goes straight to the hub.
template <class ListBase> void SynthesisBaseList<ListBase>::OnClickBackButton() {
    if (!m_IsBack) return ListBase::OnClickBackButton();
    this->onClickedBackButton(true);
    this->menuGuiRoot()->LoadScreenContent(*preScreenKey);
}

// Leaves out what is already chosen as material, so that nothing becomes base and material at
// once. This matters when the base is being changed, as otherwise `Initialize` has emptied the
// materials. An item that is chosen and also at its highest level is entered twice.
template <class ListBase> void SynthesisBaseList<ListBase>::RegisterIgnoreItems() {
    ListBase::RegisterIgnoreItems();
    for (const std::string& id : this->currentData()->currentSelectingMaterials) this->ignoreItems().push_back(this->owned().IdOfIndex(id));
    for (int i = 0; i < this->owned().Length(); ++i)
        if (this->owned()[i]->isMaxLevel()) this->ignoreItems().push_back(i);
}

template <class ListBase> void SynthesisBaseList<ListBase>::ApplyIcon(MenuGUIListItem& item) {
    ListBase::ApplyIcon(item);
    item.componentPackage().GetComponentSkinner("Organizing")->SetSkins(isInUse(this->ItemOfIcon(item.index)) ? 1 : 0);
}

// While a question is open, further taps are dropped without a sound.
template <class ListBase> void SynthesisBaseList<ListBase>::OnClickIcon(int num) {
    if (m_Asking.running()) return;
    PresetAudio::PlayPositiveSE();
    m_Asking = this->Start(AskAndGoOn(this->ItemOfIcon(num)));
}

// Holds the item by value, because the list may change while the dialog is open. Without a yes
// `isDecided` stays false, and the choice remains as it was.
template <class ListBase> FrameTask SynthesisBaseList<ListBase>::AskAndGoOn(Item item) {
    bool isDecided = false;
    co_await Ask(item, Into(isDecided));
    if (!isDecided) co_return;
    // Stored before the next screen is loaded, since the screens that follow work from it.
    this->currentData()->currentSelectingSynthesizeTarget = item->id();
    this->menuGuiRoot()->LoadScreenContent(this->object().name + "_SourceView");
}

// Replaces the list outright, whereas the performance list below adds to what its base class asks
// for.
void MenuGUI_Menu_Agent_Synthetic::RegisterPreloadScreenContents(std::vector<std::string>& preloadScreenContents) {
    preloadScreenContents = {"Dialog_AgentSelect", "Menu_Agent_Synthetic_SourceView", "Menu_Agent_Synthetic_MaterialSelect"};
}

FrameTask MenuGUI_Menu_Agent_Synthetic::Ask(Item item, std::function<void(bool)> answer) {
    return MenuGUIAgentSelectDialog::ShowSyntheticDialog(std::move(item), std::move(answer));
}

// Looks at the deck selected now; agents who are in other decks do not count as in use.
bool MenuGUI_Menu_Agent_Synthetic::isInUse(const Item& item) const {
    const auto& deck = status()->savedata->agentDeckState.currentSelectDeck()->currentAgentId;
    return std::ranges::find(deck, item->id()) != deck.end();
}

void MenuGUI_Menu_Performance_Syntetic::RegisterPreloadScreenContents(std::vector<std::string>& preloadScreenContents) {
    MenuGUI_PerformanceListBase::RegisterPreloadScreenContents(preloadScreenContents);
    preloadScreenContents.insert(preloadScreenContents.end(), {"Dialog_PerformanceSynthetic", "Menu_Performance_Synthetic_SourceView",
                                                               "Menu_Performance_Synthetic_MaterialSelect"});
}

FrameTask MenuGUI_Menu_Performance_Syntetic::Ask(Item item, std::function<void(bool)> answer) {
    return MenuGUIPerformanceSyntheticDialog::ShowSyntheticDialog(std::move(item), std::move(answer));
}

// False without a car or without a fitted set. Parts are compared as items here, not by id as the
// agents are.
bool MenuGUI_Menu_Performance_Syntetic::isInUse(const Item& item) const {
    const auto car = status()->savedata->carState.currentSelectRideCar();
    const auto fitted = car ? car->currentSelectPerformanceCustomState() : nullptr;
    return fitted && std::ranges::count(fitted->AllStateToArray(), item) > 0;
}

// --- what is used up ------------------------------------------------------------------------------------------------

template <class ListBase> FrameTask SynthesisMaterialList<ListBase>::OnMoveScreenTriggeredCommon(std::string) {
    this->currentData()->ResetSelectingItems();
    co_return;
}

// Turns the stored ids back into indices, so that the ticks are there again when the list is
// reopened. An id that is not found gives -1 and is dropped: 4, -1, 7 becomes 4, 7.
template <class ListBase> std::vector<int> SynthesisMaterialList<ListBase>::initialSelectingItems() const {
    std::vector<int> chosen;
    for (const std::string& id : this->currentData()->currentSelectingMaterials) chosen.push_back(this->owned().IdOfIndex(id));
    std::erase(chosen, -1);
    return chosen;
}

// Takes the base out of the list, so that it cannot be used up for itself.
template <class ListBase> void SynthesisMaterialList<ListBase>::RegisterIgnoreItems() {
    MenuGUI_SelectBase<ListBase>::RegisterIgnoreItems();
    this->ignoreItems().push_back(this->owned().IdOfIndex(this->currentData()->currentSelectingSynthesizeTarget));
}

// Reckons with what is ticked at this moment, not with the stored materials, so experience and
// cost follow the ticks before anything is decided. The stored choice stays untouched.
template <class ListBase> void SynthesisMaterialList<ListBase>::RefleshInterface() {
    const auto& words = AgentWord.Synthetic_MaterialSelectCommon;
    typename Synthesis<typename ListBase::State>::Items chosen;
    for (const int index : this->selectingItems()) chosen.push_back(this->owned()[index]);
    const Synthesis<typename ListBase::State> synthesis(std::move(chosen));
    m_GetExp->text(Format(words.syntheticGetExp.text(), synthesis.exp));
    m_NeedCache->text(MenuGUIUtility::GetWarningFormat(words.syntheticRequiedCache.text(), !synthesis.isAffordable(), {synthesis.cost}));
}

// The new choice replaces the old one instead of adding to it. It is written before going back, so
// that the screen behind finds it complete.
template <class ListBase> void SynthesisMaterialList<ListBase>::OnClickDecideButton(const std::vector<int>& selectingItems) {
    auto& materials = this->currentData()->currentSelectingMaterials;
    materials.clear();
    for (const int index : selectingItems) materials.push_back(this->owned()[index]->id());
    this->OnClickBackButton();
}

template <class ListBase> void SynthesisMaterialList<ListBase>::fields(Fields& f) {
    MenuGUI_SelectBase<ListBase>::fields(f);
    f("m_GetExp", m_GetExp)("m_NeedCache", m_NeedCache);
}

// The template bodies stand in this source file, so other files can link against them only through
// these lines. Another list base needs its own pair here.
template class SynthesisBaseList<MenuGUI_AgentListBase>;
template class SynthesisBaseList<MenuGUI_PerformanceListBase>;
template class SynthesisMaterialList<MenuGUI_AgentListBase>;
template class SynthesisMaterialList<MenuGUI_PerformanceListBase>;

} // namespace game
