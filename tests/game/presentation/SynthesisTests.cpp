/*
 * Plays the synthesis cutscenes and checks how many material cards appear, that they close by
 * themselves, and that a skip at any moment ends them once. CountMaterials() plays one to its end
 * and looks for cards on the way; the skip test plays them with nothing filled in and compares the
 * number of canvases with the one from before.
 */
#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/canvas/Image.h"
#include "engine/values/Random.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/presentation/cutscenes/SyntheticCutscenes.h"
#include "tests/game/presentation/Play.h"

namespace {

class SynthesisTest : public CutsceneTest {
protected:
    /// The cards that come down in a whole cutscene.
    template <class Cutscene> int CountMaterials(const std::string& name, std::function<void(Cutscene&)> fill) {
        bool isEnded = false;
        CutsceneManager::PlayCutscene<Cutscene>(name, {}, [&] { isEnded = true; },
                                                [fill](const Ref<Cutscene>& cutscene) { fill(*cutscene); });
        int most = 0;
        // The condition does the counting: each time WaitFor asks it, it counts the places from 1
        // to 8 that hold a card. The maximum is kept because cards may be gone again by the end,
        // when a single count would miss them.
        player.WaitFor([&] {
            int seen = 0;
            for (int place = 1; place <= 8; ++place) seen += bool(player.Find("Materials/" + std::to_string(place) + "/Card"));
            most = std::max(most, seen);
            return isEnded;
        }, 8, "the end");
        // Leaves nothing running, so the next call in the same test does not replace a cutscene
        // that is still closing.
        player.WaitFor([] { return !CutsceneManager::isRunning(); }, 2);
        return most;
    }
};

} // namespace

TEST_F(SynthesisTest, EachMaterialComesAndItClosesByItself) {
    // One card, some, and all eight places that CountMaterials() looks at.
    for (const size_t count : {1, 5, 8}) {
        EXPECT_EQ(CountMaterials<AgentSyntheticCutscene>("AgentSyntheticCutscene",
                                                         [count](AgentSyntheticCutscene& cutscene) {
            cutscene.basedItem = {AttributeType::Green};
            cutscene.materialItems.assign(count, {AttributeType::Red});
        }),
                  int(count));
    }
    // Here the cards follow from the two flags, one for each, and not from a list.
    EXPECT_EQ(CountMaterials<PartsSyntheticCutscene>("PartsSyntheticCutscene",
                                                     [](PartsSyntheticCutscene& cutscene) {
        cutscene.basedItem = {4};
        cutscene.materialType = SyntheticMaterialType::PowerUpItem;
        cutscene.materialPowerUpItemSEnabled = cutscene.materialPowerUpItemLEnabled = true;
    }),
              2);
}

TEST_F(SynthesisTest, SkippedAtAnyMomentItEndsOnce) {
    player.Wait(1);                                           // until the game's own objects are there
    // Taken once before all rounds, so a canvas left behind by any of them shows in the
    // comparison.
    const size_t canvases = FindAll<Canvas>().size();
    Random dice(5);
    for (const std::string name : {"AgentSyntheticCutscene", "PartsSyntheticCutscene"})
        for (int i = 0; i < 20; ++i) {
            const float moment = dice.Range(0.f, 4.5f), frame = std::array{1 / 60.f, 1 / 30.f, 0.09f}[size_t(i) % 3];
            SCOPED_TRACE(name + " after " + std::to_string(moment) + " s, frames of " + std::to_string(frame));
            // The callback holds a reference to this local, and the wait of 1.5 s below leaves
            // time for a second call to be counted.
            int ends = 0;
            CutsceneManager::PlayCutscene(name, {}, [&ends] { ++ends; });
            for (float t = 0; t < moment; t += frame) engine.Frame(frame);
            CutsceneManager::SkipCutscene();                  // it may have come to its end by itself
            player.Wait(1.5);
            ASSERT_EQ(ends, 1);
            ASSERT_EQ(FindAll<Canvas>().size(), canvases);
        }
}
