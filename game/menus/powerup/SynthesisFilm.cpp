/*
 * Plays the scene in which agents or parts are used up for a base. Both overloads first request
 * the pictures and line up the cast, with the base at the front, then pass it to `Play`. That
 * waits until the pictures have come and fills in the cutscene. The front place is what marks the
 * base, so the order of the cast must be kept up to the end.
 */
#include "game/menus/powerup/SynthesisFilm.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/master/AgentMasters.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/menus/customize/MenuCutscene.h"
#include "game/presentation/cutscenes/SyntheticCutscenes.h"
#include "game/ui/base/InputBlock.h"

namespace game {

static constexpr double longestWaitForLarge = 0.5;            // seconds

/// One who appears in it, with a picture that may still be on its way.
template <class Data> struct Actor {
    // Has no image at first; `LoadPictures` adds it once `picture` has finished.
    Data data;
    std::shared_ptr<AssetRequiest<Sprite>> picture;
};

// The requests are under way before this begins, so waiting for them in turn takes about as long
// as the slowest. Input stays blocked until the last has come.
template <class Data> static FrameTask LoadPictures(std::vector<Actor<Data>>& cast) {
    const InputBlock block;
    for (Actor<Data>& actor : cast) {
        co_await Finished(actor.picture);
        actor.data.image = actor.picture->asset();
    }
}

/// The base comes first.
template <class Cutscene, class State, class Data>
static FrameTask Play(std::string name, Synthesis<State> done, std::vector<Actor<Data>> cast) {
    // The pictures must be in before the next step, because the lambda there copies the cast as it
    // stands.
    co_await LoadPictures(cast);
    co_await PlayMenuCutscene<Cutscene>(name, [done, cast](const Ref<Cutscene>& cutscene) {
        cutscene->basedItem = cast.front().data;
        for (size_t i = 1; i < cast.size(); ++i) cutscene->materialItems.push_back(cast[i].data);
        // One material is enough to decide the type. With two materials and three small items it
        // is `CannibalsItem`, and the flag for S is set as well.
        cutscene->materialType = done.materials.empty() ? SyntheticMaterialType::PowerUpItem : SyntheticMaterialType::CannibalsItem;
        cutscene->materialPowerUpItemSEnabled = done.itemS > 0;
        cutscene->materialPowerUpItemMEnabled = done.itemM > 0;
        cutscene->materialPowerUpItemLEnabled = done.itemL > 0;
    });
}

FrameTask PlaySynthesisFilm(Synthesis<AgentState> done) {
    std::vector<Actor<AgentSyntheticData>> cast;
    const auto based = done.based->GetMaster();
    cast.push_back({{based->attribute()}, AssetListManager::agentOverrallImage->GetDataAsync(based->overrallImageId())});
    for (const auto& agent : done.materials) {
        const auto master = agent->GetMaster();
        cast.push_back({{master->attribute()}, AssetListManager::agentThumbnail->GetDataAsync(master->thumbnailId())});
    }
    co_await Play<AgentSyntheticCutscene>("AgentSyntheticCutscene", std::move(done), std::move(cast));
    AssetListManager::agentOverrallImage->ClearCache();
}

FrameTask PlaySynthesisFilm(Synthesis<PerformancePartsState> done) {
    std::vector<Actor<PartsSyntheticData>> cast;
    const auto add = [&cast](const PerformancePartsMaster& master) {
        cast.push_back({{master.rarity()}, AssetListManager::performanceThumbnail->GetDataAsync(master.thumbnailId())});
    };
    add(*done.based->GetMaster());
    for (const auto& part : done.materials) add(*part->GetMaster());
    // Has to be asked for here, since `done` is moved away further down.
    const auto large = AssetListManager::partsImage->GetDataAsync(done.based->GetMaster()->thumbnailId());
    {
        const InputBlock block;
        const double end = RealNow() + longestWaitForLarge;
        // Goes on when the picture has come or the time is up, whichever is first, so a slow one
        // delays the film by about half a second at most.
        co_await Until([&] { return !large->keepWaiting() || RealNow() >= end; });
    }
    // Must happen before `Play`, which takes its picture from whatever request the actor holds by
    // then.
    if (large->asset()) cast.front().picture = large;         // else the list's, which is coarse here
    co_await Play<PartsSyntheticCutscene>("PartsSyntheticCutscene", std::move(done), std::move(cast));
    AssetListManager::partsImage->ClearCache();
}

} // namespace game
