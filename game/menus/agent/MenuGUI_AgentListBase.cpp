#include "game/menus/agent/MenuGUI_AgentListBase.h"
#include "game/gamedata/master/AgentMasters.h"
#include "game/gamedata/status/OptionState.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/menus/agent/MenuGUI_Menu_Agent_Detail.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/lists/MenuGUIIconListItem.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "game/ui/widgets/viewers/IconViewers.h"
#include "game/words/CommonWords.h"

namespace game {

namespace {

enum IntValue { AttributeIndex, LevelIndex };
enum FloatValue { AccelerationIndex, TopSpeedIndex, GripIndex, RecoveryIndex };

/// What the orders look at.
class AgentSorting : public ISorting {
public:
    AgentSorting(int index, const AgentState& agent, const AgentMaster& master)
        : m_Index(index),
          m_Id(master.id()),
          m_Name(master.name()),
          m_Rarity(master.rarity()),
          m_IntValue{int(master.attribute()), agent.level()} {
        const DriveParameters now = agent.GetDriveParameters(true);
        m_FloatValue = {now.acceleration, now.topSpeed, now.grip, now.recovery};
    }
    int index() const override { return m_Index; }
    const std::string& id() const override { return m_Id; }
    const std::string& name() const override { return m_Name; }
    int rarity() const override { return m_Rarity; }
    const std::vector<int>& intValue() const override { return m_IntValue; }
    const std::vector<float>& floatValue() const override { return m_FloatValue; }

private:
    int m_Index;
    std::string m_Id, m_Name;
    int m_Rarity;
    std::vector<int> m_IntValue;
    std::vector<float> m_FloatValue;
};

/// An order of the agents, and what their icons show meanwhile.
struct AgentOrder {
    const Word& title;
    SortingUtility::Comparison comparison;
    int value;
    IconViewerBase::ViewState viewState;
};

constexpr const auto& titles = CommonWord.SortingMenu;
using enum IconViewerBase::ViewState;
constexpr AgentOrder orders[] = {
    {titles.obtainSort, SortingUtility::CompareIndex, 0, Rarity},
    {titles.attributeSort, SortingUtility::CompareIntValue, AttributeIndex, Rarity},
    {titles.nameSort, SortingUtility::CompareName, 0, Name},
    {titles.realitySort, SortingUtility::CompareRarity, 0, Rarity},
    {titles.levelSort, SortingUtility::CompareIntValue, LevelIndex, Level},
    {titles.accelerationSort, SortingUtility::CompareFloatValue, AccelerationIndex, Acceleration},
    {titles.topSpeedSort, SortingUtility::CompareFloatValue, TopSpeedIndex, TopSpeed},
    {titles.gripSort, SortingUtility::CompareFloatValue, GripIndex, Grip},
    {titles.recoverySort, SortingUtility::CompareFloatValue, RecoveryIndex, Recovery},
};

} // namespace

// --- orders ---------------------------------------------------------------------------------------------------------

int MenuGUI_AgentListBase::startSortMode() const { return OptionState::agentListBaseSortMode(); }
void MenuGUI_AgentListBase::startSortMode(int mode) { OptionState::agentListBaseSortMode(mode); }
bool MenuGUI_AgentListBase::startIsInverseOrder() const { return OptionState::agentListBaseInverseOrder(); }
void MenuGUI_AgentListBase::startIsInverseOrder(bool isInverse) { OptionState::agentListBaseInverseOrder(isInverse); }

void MenuGUI_AgentListBase::RegisterSortingPatterns() {
    for (const AgentOrder& order : orders)
        sortingPatterns().push_back({order.title, [this, &order] { SortingUtility::Sort(dataTable(), order.comparison, order.value); }});
}

// --- entries --------------------------------------------------------------------------------------------------------

void MenuGUI_AgentListBase::JustBeforeReloadAndSort(bool, bool) {
    m_IgnoreItems.clear();
    RegisterIgnoreItems();
}

void MenuGUI_AgentListBase::ReloadDataTable() {
    const AgentListState& agents = status()->savedata->agentState;
    for (int i = 0; i < agents.Length(); ++i) {
        const auto master = agents[i]->GetMaster();
        if (!master || std::ranges::find(m_IgnoreItems, i) != m_IgnoreItems.end()) continue;
        dataTable().push_back(std::make_shared<AgentSorting>(i, *agents[i], *master));
    }
}

std::shared_ptr<AgentState> MenuGUI_AgentListBase::AgentOfIcon(int num) { return status()->savedata->agentState[IndexOfIcon(num)]; }

void MenuGUI_AgentListBase::ApplyIcon(MenuGUIListItem& item) {
    const auto agent = AgentOfIcon(item.index);
    dynamic_cast<MenuGUIAgentListItem&>(item).iconField().SetView(agent, orders[currentSortMode()].viewState);
    if (agent && std::ranges::find(m_ViewedDataIds, agent->id()) == m_ViewedDataIds.end()) m_ViewedDataIds.push_back(agent->id());
}

void MenuGUI_AgentListBase::OnHideStarted() {
    MenuGUI_IconListBase::OnHideStarted();
    for (const std::string& id : std::exchange(m_ViewedDataIds, {}))
        if (const auto agent = status()->savedata->agentState[id]) agent->isNew(false);
}

// --- taps -----------------------------------------------------------------------------------------------------------

void MenuGUI_AgentListBase::OnClickIcon(int) { PresetAudio::PlayPositiveSE(); }
void MenuGUI_AgentListBase::OnLongClickIcon(int num) { ShowDetail(num, true); }

void MenuGUI_AgentListBase::ShowDetail(int num, bool isLockChangeEnabled) {
    PresetAudio::PlayPositiveSE();
    menuGuiRoot()->LoadScreenContent<MenuGUI_Menu_Agent_Detail>(
        "Menu_Agent_Detail", [agent = AgentOfIcon(num), isLockChangeEnabled](MenuGUI_Menu_Agent_Detail& detail, bool) {
        detail.SetAgent(agent, true, isLockChangeEnabled);
    });
}

} // namespace game
