/*
 * Shows the results of a draw as icons that open details on a long press. The template holds the
 * common flow, and three subclasses supply the lottery's name, the icon and the detail view
 * through virtual methods. resultItems is emptied on a fresh visit, must be filled before
 * Initialize lays it out, and is kept while the player looks at details and comes back. Icons and
 * items are matched by index.
 */
#include "game/menus/gacha/MenuGUI_GachaResultBase.h"
#include "engine/interface/controls/Gesture.h"
#include "engine/interface/text/Label.h"
#include "engine/values/Format.h"
#include "game/gamedata/master/AgentMasters.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/status/AgentStates.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/PartsStates.h"
#include "game/menus/agent/MenuGUI_Menu_Agent_Detail.h"
#include "game/menus/tutorial/TutorialManager.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/dialogs/DetailDialogs.h"
#include "game/ui/screens/MenuGUIBackButton.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "game/ui/widgets/viewers/ComponentSkinner.h"
#include "game/ui/widgets/viewers/ComponentsPackage.h"
#include "game/ui/widgets/viewers/IconViewers.h"
#include "game/words/GachaWords.h"
#include "game/words/ScreenWords.h"

namespace game {

template <class T> std::string MenuGUI_GachaResultBase<T>::screenTitle() const {
    return Format(ScreenWord.ScreenTitles.gacha_result.text(), resultTitleName());
}

template <class T> std::string MenuGUI_GachaResultBase<T>::screenDescription() const {
    return Format(ScreenWord.ScreenDescriptions.gacha_result.text(), resultTitleName());
}

/// Back from the details, the player finds the same.
template <class T> void MenuGUI_GachaResultBase<T>::OnPreInitialize(bool, bool isTriggerBackButton) {
    // Without this, a screen that is used again would still hold the items of an earlier draw.
    if (!isTriggerBackButton) resultItems.clear();
}

template <class T> FrameTask MenuGUI_GachaResultBase<T>::Initialize(bool isStart, bool) {
    // Walks the places, not the results: places past the last result are switched off, and results
    // past the last place would not appear.
    for (size_t i = 0; i < m_Icons.size(); ++i) {
        const ComponentsPackage& icon = *m_Icons[i];
        // Attached only at the start, else one press would open the details several times. Places
        // that are empty now get a handler too, as a later draw may fill them; it keeps the index
        // and looks up the item when pressed.
        if (isStart)
            icon.GetQuickLongTap("Long")->onBegan.Add(this, [this, i] {
                PresetAudio::PlayButtonSE();
                ShowDescription(int(i));
            });
        icon.object().SetActive(i < resultItems.size());
        // Set on every visit, because a place keeps its scale: after a single result at 2.02, a
        // draw of ten must bring the first icon back to 1.
        icon.object().scale(Vector3(resultItems.size() == 1 ? 2.02f : 1));       // one alone is as wide as two
        if (i >= resultItems.size()) continue;
        const auto& [item, wasKnown] = resultItems[i];
        const auto row = item->GetMaster();
        SetIconView(item, icon);
        // An item without a master row gets an empty name, which also removes the name left by an
        // earlier result.
        icon.GetText("Name")->text(row ? row->name() : "");
        icon.GetComponentSkinner("New")->SetSkins(wasKnown ? 0 : 1);
    }
    co_return;
}

template <class T> FrameTask MenuGUI_GachaResultBase<T>::CallBackTutorialSettings() {
    // The state moves on before the wait, because the lottery screen reads it when the player
    // returns and continues with AgentOrganizationStart or EquipPartsStart. In any other state
    // nothing is pointed at.
    const TutorialState state = TutorialManager::state();
    if (state == TutorialState::AgentGachaPhase) TutorialManager::state(TutorialState::AgentOrganizationStart);
    else if (state == TutorialState::PerformanceGachaPhase) TutorialManager::state(TutorialState::EquipPartsStart);
    else co_return;
    co_await TutorialManager::PointAt(GetBackButton()->button(), m_ResultRoot);
}

template <class T> void MenuGUI_GachaResultBase<T>::OnClickBackButton() {
    // Emptied already on leaving, so that this screen does not hold on to the drawn states until
    // its next visit.
    resultItems.clear();
    MenuGUIContentBase::OnClickBackButton();
}

template <class T> void MenuGUI_GachaResultBase<T>::fields(Fields& f) {
    MenuGUIContentBase::fields(f);
    f("m_ResultRoot", m_ResultRoot)("m_Icons", m_Icons);
}

// The bodies of the template are in this source, so other sources can link only to the item types
// instantiated here. A result screen for a further type needs its own line.
template class MenuGUI_GachaResultBase<AgentState>;
template class MenuGUI_GachaResultBase<ExteriorPartsState>;
template class MenuGUI_GachaResultBase<PerformancePartsState>;

// --- agents ---------------------------------------------------------------------------------------------------------

const std::string& MenuGUI_Menu_Gacha_Result_Agent::resultTitleName() const { return GachaWord.MenuGUI_Menu_Gacha.gachaAgent; }

void MenuGUI_Menu_Gacha_Result_Agent::SetIconView(const std::shared_ptr<AgentState>& item, const ComponentsPackage& package) {
    package.GetViewerRelay<CharacterIconViewer>("Icon")->SetView(item->GetMaster(), IconViewerBase::ViewState::Rarity);
}

void MenuGUI_Menu_Gacha_Result_Agent::ShowDescription(int num) {
    // Throws for a number past the results. The callback holds its own shared pointer, so the
    // agent stays alive even if resultItems is emptied before the callback runs.
    const auto agent = resultItems.at(size_t(num)).first;
    menuGuiRoot()->LoadScreenContent<MenuGUI_Menu_Agent_Detail>(
        "Menu_Agent_Detail", [agent](MenuGUI_Menu_Agent_Detail& detail, bool) { detail.SetAgent(agent, true, true); });
}

// --- exterior parts -------------------------------------------------------------------------------------------------

const std::string& MenuGUI_Menu_Gacha_Result_Exterior::resultTitleName() const { return GachaWord.MenuGUI_Menu_Gacha.gachaExterior; }

/// What was there already became points; so did each further one of the same kind.
static int PointsOf(const CurrentDatas::Drawn<ExteriorPartsState>& results) {
    // The marks alone are not enough, since copies of a new part are all marked as new. A new part
    // worth 50 points and drawn three times has false three times, but only its first insert
    // succeeds: the other two count, and the sum is 100. Had the player owned it before, all three
    // would count, for 150.
    std::set<std::string> seen;
    int points = 0;
    for (const auto& [parts, wasKnown] : results)
        if (const bool isFurther = !seen.insert(parts->id()).second; wasKnown || isFurther) points += parts->GetMaster()->exchangePoint();
    return points;
}

std::string MenuGUI_Menu_Gacha_Result_Exterior::screenDescription() const {
    const auto& words = ScreenWord.ScreenDescriptions;
    // Counted anew from the results only to be shown; the points themselves were added during the
    // draw. Both places must keep the same rule, or the text would differ from what the player
    // received.
    const int points = PointsOf(resultItems);
    return points > 0 ? Format(words.gacha_result_exteriorPoints.text(), points) : words.gacha_result_exterior.text();
}

void MenuGUI_Menu_Gacha_Result_Exterior::SetIconView(const std::shared_ptr<ExteriorPartsState>& item, const ComponentsPackage& package) {
    package.GetViewerRelay<ExteriorIconViewer>("Icon")->SetView(item->GetMaster(), IconViewerBase::ViewState::Rarity);
}

void MenuGUI_Menu_Gacha_Result_Exterior::ShowDescription(int num) {
    // Unlike the agent's details this is a dialog and not a screen of its own, so the results stay
    // loaded beneath it. Start does not hold up the press handler.
    Start(MenuGUIExteriorDetailDialog::ShowDetailDialog(resultItems.at(size_t(num)).first, true));
}

// --- tuning parts ---------------------------------------------------------------------------------------------------

const std::string& MenuGUI_Menu_Gacha_Result_Performance::resultTitleName() const { return GachaWord.MenuGUI_Menu_Gacha.gachaPerformance; }

void MenuGUI_Menu_Gacha_Result_Performance::SetIconView(const std::shared_ptr<PerformancePartsState>& item,
                                                        const ComponentsPackage& package) {
    package.GetViewerRelay<PartsIconViewer>("Icon")->SetView(item->GetMaster(), IconViewerBase::ViewState::Rarity);
}

void MenuGUI_Menu_Gacha_Result_Performance::ShowDescription(int num) {
    Start(MenuGUIPerformanceDetailDialog::ShowDetailDialog(resultItems.at(size_t(num)).first, true));
}

} // namespace game
