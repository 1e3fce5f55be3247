/*
 * Plays the three gacha cutscenes in a game world and checks what they show, when they end and
 * that they give back what they borrow. Begin() starts one with an item for each rarity, Answer()
 * gets past the phone, and taps or SkipCutscene() lead to the end, where the ended callback raises
 * the count in ends. Surroundings() puts the borrowed state into one string to compare before and
 * after.
 */
#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/text/Label.h"
#include "engine/picture/cameras/SceneLook.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/presentation/Classes.h"
#include "game/presentation/cutscenes/AgentGachaCutscene.h"
#include "game/presentation/cutscenes/CutsceneManager.h"
#include "game/presentation/cutscenes/PartsGachaCutscenes.h"
#include "game/presentation/cutscenes/PhoneCutscene.h"
#include "game/race/course/Classes.h"
#include "game/sound/SoundManager.h"
#include "game/ui/base/MenuGUIBehaviour.h"
#include "tests/world/GameWorld.h"
#include <gtest/gtest.h>

namespace {

/// Among the tests of the race, since the road on which these films play is one of its courses.
class GachaCutsceneTest : public testing::Test, protected GameWorld {
protected:
    GachaCutsceneTest()
        : GameWorld({.addClasses = [] {
              AddPresentationClasses();
              AddCourseClasses();
          }}) {
        player.Wait(1);                                       // until the game's own objects are there
        // These values are part of what Surroundings() reports, so a cutscene that leaves its own
        // fog or light behind changes the string.
        TheLook().fogDensity = 0.013f;
        TheLook().ambientSky = Colour::White;
    }

    template <class Table> static auto RowOf(const Table& table, int rarity) {
        // The table must hold a row of this rarity; the first one found is taken.
        return *std::find_if(table.begin(), table.end(), [rarity](const auto& row) { return row->rarity() == rarity; });
    }
    // Names other than the first two are played as an exterior cutscene. The rarities are captured
    // by value, so the list is still there whenever the callback fills itemStateList.
    void Begin(const std::string& name, const std::vector<int>& rarities) {
        if (name == "AgentCutscene")
            CutsceneManager::PlayCutscene<AgentGachaCutscene>(name, {}, ended, [rarities](const Ref<AgentGachaCutscene>& cutscene) {
                for (const int rarity : rarities) cutscene->itemStateList.push_back({.agentName = "誰か", .agentRarity = rarity});
            });
        else if (name == "PartsCutscene")
            CutsceneManager::PlayCutscene<PerformanceGachaCutscene>(name, {}, ended,
                                                                    [rarities](const Ref<PerformanceGachaCutscene>& cutscene) {
                for (const int rarity : rarities) cutscene->itemStateList.push_back({RowOf(MasterDataManager::performances(), rarity)});
            });
        else
            CutsceneManager::PlayCutscene<ExteriorGachaCutscene>(name, {}, ended, [rarities](const Ref<ExteriorGachaCutscene>& cutscene) {
                for (const int rarity : rarities) cutscene->itemStateList.push_back({RowOf(MasterDataManager::exteriors(), rarity)});
            });
    }
    /// The phone rings for a moment before it can be answered.
    void Answer() {
        player.WaitFor([] { return bool(Find<PhoneCutscene>()); }, 10, "the phone");
        player.Wait(1.7);
        player.Tap("Phone/Push");
    }
    /// What a cutscene borrows.
    std::string Surroundings() const {
        const Look& look = TheLook();
        std::string canvases;
        // Canvases are listed by path and not just counted, so one left behind is named when the
        // comparison fails.
        for (const auto& canvas : FindAll<Canvas>()) canvases += " " + canvas->object().path();
        return "fog " + std::to_string(look.fogDensity) + " light " + std::to_string(look.ambientSky.g) +
               (look.reflection ? " mirrored" : "") + " time " + std::to_string(Time().scale()) + " blocks " +
               std::to_string(MenuGUIBehaviour::raycastOffCount()) + " cameras " + std::to_string(FindAll<Camera>().size()) + " canvases" +
               canvases;
    }

    int ends = 0;
    std::function<void()> ended = [this] { ++ends; };
};

} // namespace

TEST_F(GachaCutsceneTest, SkippedAtAnyMomentTheyLeaveAllAsItWas) {
    const std::string before = Surroundings();
    // The fixed seed repeats the same moments and rarities in each run, and the trace below names
    // the one that failed.
    Random dice(11);
    for (const std::string name : {"AgentCutscene", "PartsCutscene", "ExteriorGachaCutscene"})
        for (int i = 0; i < 20; ++i) {
            // The frame lengths take turns: i = 0 takes 1/60, 1 takes 1/30, 2 takes 0.09, and 3
            // starts again.
            const float moment = dice.Range(0.f, 9.f), frame = std::array{1 / 60.f, 1 / 30.f, 0.09f}[size_t(i) % 3];
            SCOPED_TRACE(name + " after " + std::to_string(moment) + " s, frames of " + std::to_string(frame));
            ends = 0;
            Begin(name, {dice.Range(1, 6), dice.Range(1, 6)});
            for (float t = 0; t < moment; t += frame) {
                engine.Frame(frame);
                const auto phone = Find<PhoneCutscene>();
                // The call is answered once a third of the time has passed, so with a moment of 6
                // s up to 4 s remain for what follows the phone. If there is no phone yet, the
                // frame just passes, and the skip may come before any answer.
                if (const auto answer = phone ? phone->object().GetBelow<Button>() : nullptr; answer && t > moment / 3)
                    answer->onClick.Raise();
            }
            CutsceneManager::SkipCutscene();
            player.WaitFor([] { return !CutsceneManager::isRunning(); }, 10);
            // More time passes before the comparison, so that something late, such as a second
            // call of ended, would still be noticed.
            player.Wait(1.5);
            ASSERT_EQ(Surroundings(), before);
            ASSERT_EQ(ends, 1);
            ASSERT_FALSE(SoundManager::IsPlayingAnySE());
        }
}

TEST_F(GachaCutsceneTest, EachThingIsShownWithItsStarsAndWaitsForTheTouch) {
    const std::vector<int> rarities{3, 1, 5};
    Begin("PartsCutscene", rarities);
    Answer();
    // Looked up anew at each use, so no reference to an earlier poster is kept from one thing to
    // the next.
    const auto poster = [] { return FindObject("Poster"); };
    const auto shownStars = [&] {
        int count = 0;
        for (const auto& star : poster()->Child("Torn/Band/Stars")->children()) count += star->isActive() && star->Get<Canvas>()->enabled();
        return count;
    };
    for (size_t i = 0; i < rarities.size(); ++i) {
        SCOPED_TRACE(i);
        player.WaitFor([&] { return shownStars() == rarities[i]; }, 12, "the stars");
        // The wait above ends as soon as the count is reached. A star too many, such as a fourth
        // for rarity 3, would show up in this time.
        player.Wait(1.5);
        EXPECT_EQ(shownStars(), rarities[i]);
        EXPECT_EQ(poster()->Child("Torn/Field/NameBar/PartsName")->Get<Label>()->text(),
                  RowOf(MasterDataManager::performances(), rarities[i])->name());
        EXPECT_EQ(ends, 0);
        // The last thing is left by the overlay's button instead of the poster's, and that tap
        // brings the end.
        player.Tap(i + 1 < rarities.size() ? "Poster/Next" : "CutsceneOverrayCanvas/Next");
        player.Wait(0.6);
    }
    player.WaitFor([&] { return ends == 1; }, 3, "the end");
}

TEST_F(GachaCutsceneTest, WhoHurriesSeesTheStarsAtOnce) {
    Begin("ExteriorGachaCutscene", {2, 4});
    Answer();
    player.Wait(1.2);                                         // the truck is still on its way
    player.Tap("Poster/Next");
    player.Wait(0.7);
    EXPECT_TRUE(FindObject("Poster")->Child("Torn")->isActive());
    // ChildAt(1) is the second star, the last one that rarity 2 needs.
    EXPECT_TRUE(FindObject("Poster")->Child("Torn/Band/Stars")->ChildAt(1)->Get<Canvas>()->enabled());
    player.Tap("Poster/Next");                                // on to the next thing
    player.Wait(2.2);
    EXPECT_FALSE(FindObject("Poster")->Child("Torn")->isActive());
    CutsceneManager::SkipCutscene();
    player.WaitFor([&] { return ends == 1; }, 3, "the end");
}

TEST_F(GachaCutsceneTest, WithoutATemplateWhatFollowsComesAtOnce) {
    CutsceneManager::PlayCutscene("NoSuchCutscene", {}, ended);
    // No frame runs in between, so ended must have been called within PlayCutscene() itself.
    EXPECT_EQ(ends, 1);
    EXPECT_FALSE(CutsceneManager::isRunning());
    EXPECT_EQ(TakeLog().size(), 1u);
}
