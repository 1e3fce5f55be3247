#include "game/menus/powerup/Synthesis.h"
#include "game/gamedata/ConfigDatas.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/ParameterTotals.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/OwnedItems.h"
#include "game/gamedata/status/StatusDataBase.h"

namespace game {

/// What must stay is left out, also if it was locked or put to use after it had been chosen.
template <class State> static std::vector<std::shared_ptr<State>> ChosenMaterials() {
    const std::vector<int> kept = KeptItems<State>();
    std::vector<std::shared_ptr<State>> materials;
    for (const std::string& id : MainManagements::GetCurrentDatas()->currentSelectingMaterials) {
        const int index = OwnedItems<State>().IdOfIndex(id);
        if (index >= 0 && std::ranges::find(kept, index) == kept.end()) materials.push_back(OwnedItems<State>()[index]);
    }
    return materials;
}

template <class State> Synthesis<State>::Synthesis() {
    const CurrentDatas& chosen = *MainManagements::GetCurrentDatas();
    const ItemState& items = StatusDataBase::current()->itemState;
    if (chosen.isSelectingCannibals) materials = ChosenMaterials<State>();
    else {
        itemS = std::min(chosen.currentSelectingItemS, items.powerUpItemS());
        itemM = std::min(chosen.currentSelectingItemM, items.powerUpItemM());
        itemL = std::min(chosen.currentSelectingItemL, items.powerUpItemL());
    }
    Foresee();
}

template <class State> Synthesis<State>::Synthesis(Items materials) : materials(std::move(materials)) { Foresee(); }

template <class State> void Synthesis<State>::Foresee() {
    based = OwnedItems<State>()[MainManagements::GetCurrentDatas()->currentSelectingSynthesizeTarget];
    if (!based) return;
    std::erase(materials, based);
    exp = GameMath::GetGetExp(materials) + itemS * ConfigDatas::GetPowerUpItemExp(PowerUpItemType::Small) +
          itemM * ConfigDatas::GetPowerUpItemExp(PowerUpItemType::Middle) + itemL * ConfigDatas::GetPowerUpItemExp(PowerUpItemType::Large);
    cost = GameMath::GetSyntheticCache(*based, int(materials.size()) + itemS + itemM + itemL);

    after = Clone(*based);
    std::conditional_t<std::is_same_v<State, AgentState>, AgentUpgrader, PerformanceUpgrader> upgrader;
    upgrader.SetBase(after);
    if (materials.empty()) upgrader.SetExp(exp);
    else upgrader.SetExp(materials);
    upgrader.OnUpgrade();
}

template <class State> bool Synthesis<State>::isAffordable() const { return StatusDataBase::current()->playerState.Cash() >= cost; }

template <class State> void Synthesis<State>::Commit() const {
    ServerSaveData& save = *StatusDataBase::current();
    save.playerState.Cash.Add(-cost);
    save.itemState.powerUpItemS.Add(-itemS);
    save.itemState.powerUpItemM.Add(-itemM);
    save.itemState.powerUpItemL.Add(-itemL);
    for (const Item& material : materials) OwnedItems<State>().RemoveAt(material->id());
    *based = *after;
    if constexpr (std::is_same_v<State, AgentState>)          // the book remembers it when the agent has gone
        if (const auto page = save.pictureBookState[based->id()]; page && based->isMaxLevel()) page->isUnlockDescription(true);
    MainManagements::GetCurrentDatas()->ResetSelectingItems();
}

template class Synthesis<AgentState>;
template class Synthesis<PerformancePartsState>;

} // namespace game
