#include "game/ui/lists/MenuGUI_OwnedListBase.h"
#include "game/gamedata/master/AgentMasters.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/status/AgentStates.h"
#include "game/gamedata/status/PartsStates.h"
#include "game/ui/lists/MenuGUIIconListItem.h"
#include "game/ui/widgets/scrolling/InfiniteScroll.h"
#include "game/words/CommonWords.h"

namespace game {

namespace {

/// What the orders look at.
class OwnedSorting : public ISorting {
public:
    template <class State, class Master>
    OwnedSorting(int index, const State& state, const Master& master)
        : m_Index(index), m_Id(master.id()), m_Name(master.name()), m_Rarity(master.rarity()), m_IntValue{state.level()} {
        if constexpr (requires { master.attribute(); }) m_IntValue.push_back(int(master.attribute()));
        const DriveParameters now = state.GetDriveParameters(true);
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

} // namespace

template <class State> auto MenuGUI_OwnedListBase<State>::orders() -> const std::vector<Order>& {
    using namespace SortingUtility;
    using enum IconViewerBase::ViewState;
    static const std::vector<Order> all = [] {
        const auto& titles = CommonWord.SortingMenu;
        std::vector<Order> orders{
            {titles.obtainSort, CompareIndex, 0, Rarity},
            {titles.attributeSort, CompareIntValue, AttributeIndex, Rarity},
            {titles.nameSort, CompareName, 0, Name},
            {titles.realitySort, CompareRarity, 0, Rarity},
            {titles.levelSort, CompareIntValue, LevelIndex, Level},
            {titles.accelerationSort, CompareFloatValue, AccelerationIndex, Acceleration},
            {titles.topSpeedSort, CompareFloatValue, TopSpeedIndex, TopSpeed},
            {titles.gripSort, CompareFloatValue, GripIndex, Grip},
            {titles.recoverySort, CompareFloatValue, RecoveryIndex, Recovery},
        };
        if (!std::is_same_v<State, AgentState>) orders.erase(orders.begin() + 1);      // parts have no attribute
        return orders;
    }();
    return all;
}

template <class State> void MenuGUI_OwnedListBase<State>::RegisterSortingPatterns() {
    for (const Order& order : orders())
        sortingPatterns().push_back({order.title, [this, &order] { SortingUtility::Sort(dataTable(), order.comparison, order.value); }});
}

template <class State> void MenuGUI_OwnedListBase<State>::JustBeforeReloadAndSort(bool, bool) {
    m_IgnoreItems.clear();
    RegisterIgnoreItems();
}

template <class State> void MenuGUI_OwnedListBase<State>::ReloadDataTable() {
    for (int i = 0; i < owned().Length(); ++i) {
        const auto master = owned()[i]->GetMaster();
        if (!master || std::ranges::find(m_IgnoreItems, i) != m_IgnoreItems.end()) continue;
        dataTable().push_back(std::make_shared<OwnedSorting>(i, *owned()[i], *master));
    }
}

template <class State> void MenuGUI_OwnedListBase<State>::ApplyIcon(MenuGUIListItem& item) {
    using ListItem = std::conditional_t<std::is_same_v<State, AgentState>, MenuGUIAgentListItem, MenuGUIPerformanceListItem>;
    const Item state = ItemOfIcon(item.index);
    dynamic_cast<ListItem&>(item).iconField().SetView(state, orders()[size_t(currentSortMode())].viewState);
}

/// More icons are filled than can be seen.
template <class State> void MenuGUI_OwnedListBase<State>::LateUpdateAfter() {
    MenuGUI_IconListBase::LateUpdateAfter();
    if (!isScreenControlPossible()) return;
    const auto [first, end] = itemController()->InView();
    for (int num = first; num < end; ++num) m_ViewedDataIds.insert(dataTable().at(size_t(num))->id());
}

template <class State> void MenuGUI_OwnedListBase<State>::OnHideStarted() { ApplyViewedDataIds(); }

template <class State> void MenuGUI_OwnedListBase<State>::ApplyViewedDataIds() {
    for (const std::string& id : std::exchange(m_ViewedDataIds, {}))
        if (const Item state = owned()[id]) state->isNew(false);
}

template class MenuGUI_OwnedListBase<AgentState>;
template class MenuGUI_OwnedListBase<PerformancePartsState>;

} // namespace game
