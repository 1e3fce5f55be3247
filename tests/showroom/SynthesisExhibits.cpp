#include "engine/run/Pilot.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/master/AgentMasters.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/presentation/cutscenes/CutsceneManager.h"
#include "game/presentation/cutscenes/SyntheticCutscenes.h"
#include "tests/showroom/Showroom.h"

using namespace game;

static Ref<Sprite> Load(Assets<Sprite>& pictures, const std::string& id) {
    const auto picture = pictures->GetDataAsync(id);
    Pilot(Engine::Running()).WaitFor([&] { return !picture->keepWaiting(); }, 20, id);
    return picture->asset();
}

static void TrainAgent(int materials) {
    const auto& agents = MasterDataManager::agents();
    const auto based = agents["AGE_00000001"];
    const AgentSyntheticData data{based->attribute(), Load(AssetListManager::agentOverrallImage, based->overrallImageId())};
    std::vector<AgentSyntheticData> cards;
    for (int i = 1; i <= materials; ++i)
        cards.push_back({agents[i]->attribute(), Load(AssetListManager::agentThumbnail, agents[i]->thumbnailId())});
    CutsceneManager::PlayCutscene<AgentSyntheticCutscene>("AgentSyntheticCutscene", {}, {},
                                                          [=](const Ref<AgentSyntheticCutscene>& cutscene) {
        cutscene->basedItem = data;
        cutscene->materialItems = cards;
        cutscene->materialType = materials > 0 ? SyntheticMaterialType::CannibalsItem : SyntheticMaterialType::PowerUpItem;
        cutscene->materialPowerUpItemSEnabled = cutscene->materialPowerUpItemMEnabled = cutscene->materialPowerUpItemLEnabled = true;
    });
}

static void TuneParts() {
    const auto& parts = MasterDataManager::performances();
    const auto dataOf = [](const PerformancePartsMaster& row, Assets<Sprite>& pictures) {
        return PartsSyntheticData{row.rarity(), Load(pictures, row.thumbnailId())};
    };
    const PartsSyntheticData based = dataOf(*parts["PRT_COMMON_TR_00000009"], AssetListManager::partsImage);
    std::vector<PartsSyntheticData> cards;
    for (int i = 0; i < 4; ++i) cards.push_back(dataOf(*parts[i * 5 + 3], AssetListManager::performanceThumbnail));
    CutsceneManager::PlayCutscene<PartsSyntheticCutscene>("PartsSyntheticCutscene", {}, {},
                                                          [=](const Ref<PartsSyntheticCutscene>& cutscene) {
        cutscene->basedItem = based;
        cutscene->materialItems = cards;
    });
}

void AddSynthesisExhibits(std::vector<Showroom::Exhibit>& exhibits) {
    exhibits.push_back({"film-synthesis-agent", [] { TrainAgent(8); }, 5});
    exhibits.push_back({"film-synthesis-cans", [] { TrainAgent(0); }, 4});
    exhibits.push_back({"film-synthesis-parts", [] { TuneParts(); }, 4.5});
}
