#include "engine/data/JsonText.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/status/ExteriorCustomState.h"
#include "tests/bench/Table.h"
#include "tests/world/GameWorld.h"

template <class State, class Rows> static void OwnAll(ListStateBase<State>& list, const Rows& rows) {
    for (const auto& row : rows) list.AddOrIgnore(std::make_shared<State>(row->id()));
}

/// A player of many years: everything there is, every place for a look filled, and a present box that nobody opens.
static void OwnEverything(ServerSaveData& save) {
    OwnAll(save.agentState, MasterDataManager::agents());
    OwnAll(save.pictureBookState, MasterDataManager::agents());
    OwnAll(save.performanceState, MasterDataManager::performances());
    OwnAll(save.performanceHistory, MasterDataManager::performances());
    OwnAll(save.exteriorState, MasterDataManager::exteriors());
    OwnAll(save.exchangeItemState, MasterDataManager::exchangeReward());
    OwnAll(save.bgmState, MasterDataManager::bgms());
    OwnAll(save.carState, MasterDataManager::cars());
    save.carState.AddExteriorCustomState(5);
    for (const auto& car : save.carState)
        for (const auto& look : car->customizeState) look->SetRandomExterior(car->id());
    for (int i = 0; i < 50; ++i) save.pvAiHistoryState.Add(std::make_shared<PvAiHistoryState>());
    for (int i = 0; ToJson(save).size() < 500'000; ++i) save.presentState.Add(std::make_shared<PresentState>(std::to_string(i)));
}

void MeasureSave() {
    const GameWorld game;
    OwnEverything(game.save());
    game.holder().ForceSave();
    const std::string text = ToJson(game.save());

    Row("Asking for a save of 500 kB when nothing changed", 2, TimeOf([&] { game.holder().ForceSave(); }) * 1000, "ms");
    int cash = 0;
    const auto change = [&] {
        game.save().playerState.Cash(++cash);
        game.holder().ForceSave();
    };
    Row("The same after a change", 2, TimeOf(change) * 1000, "ms");
    const auto load = [&] {
        ServerSaveData save;
        FromJson(text, save);
        save.DeSerializedReflesh();
    };
    Row("Reading it at the start", 50, TimeOf(load) * 1000, "ms");
    Row("Finding one of the agents", 0.2, TimeOf([&] { (void)game.save().agentState["AGE_00000023"]; }) * 1e6, "us");
}
