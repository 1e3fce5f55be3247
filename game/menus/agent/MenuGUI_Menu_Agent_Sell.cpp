#include "game/menus/agent/MenuGUI_Menu_Agent_Sell.h"
#include "game/gamedata/master/AgentMasters.h"
#include "game/gamedata/ParameterTotals.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/ui/dialogs/DialogPreset.h"
#include "game/ui/screens/MenuGUICommons.h"
#include "game/ui/widgets/viewers/GUIDataRelayUtility.h"
#include "game/words/AgentWords.h"

namespace game {

int MenuGUI_Menu_Agent_Sell::maxSelectingCount() const { return ConfigDatas::maxSellAgentCount; }

MenuGUI_Menu_Agent_Sell::Agents MenuGUI_Menu_Agent_Sell::SelectingAgents() const {
    Agents agents;
    for (const int index : selectingItems()) agents.push_back(owned()[index]);
    return agents;
}

void MenuGUI_Menu_Agent_Sell::RefleshInterface() {
    m_TotalCache->text(Format(AgentWord.MenuGUI_Menu_Agent_Sell.sellTotalCache.text(), GameMath::GetSellCache(SelectingAgents())));
}

void MenuGUI_Menu_Agent_Sell::OnClickDecideButton(const std::vector<int>&) {
    if (!m_Selling.running()) m_Selling = Start(SellLogic(SelectingAgents()));
}

FrameTask MenuGUI_Menu_Agent_Sell::SellLogic(Agents agents) {
    std::vector<Ref<AgentMaster>> rows;
    for (const auto& agent : agents) rows.push_back(agent->GetMaster());
    bool isWanted = false;
    co_await DialogPreset::ShowYesNoDialog(
        AgentWord.MenuGUI_Menu_Agent_Sell.sellToDoConfirmDialogMessage.text() + GUIDataRelayUtility::GetRarityWarning(rows),
        Into(isWanted));
    if (!isWanted) co_return;
    PresetAudio::PlayCashSE();
    ClearSelectingItems();
    Sell(agents);
    menuGuiCommon()->RefleshUIStatus();
    OnStartSortingReload(currentSortMode(), true);
}

void MenuGUI_Menu_Agent_Sell::Sell(const Agents& agents) {
    PlayerState& player = StatusDataBase::current()->playerState;
    const int total = GameMath::GetSellCache(agents);
    player.Cash.Add(total);
    player.totalGettedCash.Add(total);
    for (const auto& agent : agents) owned().RemoveAt(agent->id());
}

void MenuGUI_Menu_Agent_Sell::fields(Fields& f) {
    MenuGUI_AgentSelectBase::fields(f);
    f("m_TotalCache", m_TotalCache);
}

} // namespace game
