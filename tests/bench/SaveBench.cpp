#include "engine/data/JsonText.h"
#include "engine/files/PreferenceStore.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/status/ExteriorCustomState.h"
#include "tests/engine/files/TemporaryFolder.h"
#include "tests/game/status/GameRun.h"
#include <benchmark/benchmark.h>

namespace {

template <class State, class Rows> void OwnAll(ListStateBase<State>& list, const Rows& rows) {
    for (const auto& row : rows) list.AddOrIgnore(std::make_shared<State>(row->id()));
}

/// A player of many years: everything there is, all rooms for looks, a full battle history and present box.
class FullSave {
public:
    FullSave() : game(device.path) {
        game.Load();
        ServerSaveData& save = game.save();
        OwnAll(save.agentState, MasterDataManager::agents());
        OwnAll(save.pictureBookState, MasterDataManager::agents());
        OwnAll(save.performanceState, MasterDataManager::performances());
        OwnAll(save.performanceHistory, MasterDataManager::performances());
        OwnAll(save.exteriorState, MasterDataManager::exteriors());
        OwnAll(save.exchangeItemState, MasterDataManager::exchangeReward());
        OwnAll(save.carState, MasterDataManager::cars());
        save.carState.AddExteriorCustomState(5);
        for (const auto& car : save.carState)
            for (const auto& look : car->customizeState) look->SetRandomExterior(car->id());
        for (int i = 0; i < 50; ++i) save.pvAiHistoryState.Add(std::make_shared<PvAiHistoryState>());
        for (int i = 0; i < 300; ++i) save.presentState.Add(std::make_shared<PresentState>(std::to_string(i)));
        game.holder().ForceSave();
    }
    TemporaryFolder device;
    GameRun game;
};

void Size(benchmark::State& state, const std::string& text) {
    state.counters["kB"] = double(text.size()) / 1000;
}

void SaveUnchanged(benchmark::State& state) {
    FullSave full;
    for (auto _ : state) full.game.holder().ForceSave();
    Size(state, ToJson(full.game.save()));
}
BENCHMARK(SaveUnchanged)->Unit(benchmark::kMillisecond);

void SaveChanged(benchmark::State& state) {
    FullSave full;
    int cash = 0;
    for (auto _ : state) {
        full.game.save().playerState.Cash(++cash);
        full.game.holder().ForceSave();
    }
}
BENCHMARK(SaveChanged)->Unit(benchmark::kMillisecond);

void WriteText(benchmark::State& state) {
    FullSave full;
    for (auto _ : state) benchmark::DoNotOptimize(ToJson(full.game.save()));
}
BENCHMARK(WriteText)->Unit(benchmark::kMillisecond);

void ReadText(benchmark::State& state) {
    FullSave full;
    const std::string text = ToJson(full.game.save());
    for (auto _ : state) {
        ServerSaveData save;
        FromJson(text, save);
        save.DeSerializedReflesh();
    }
}
BENCHMARK(ReadText)->Unit(benchmark::kMillisecond);

void FindAgentById(benchmark::State& state) {
    FullSave full;
    for (auto _ : state) benchmark::DoNotOptimize(full.game.save().agentState["AGE_00000023"]);
}
BENCHMARK(FindAgentById);

} // namespace
