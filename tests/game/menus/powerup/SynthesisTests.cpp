/*
 * Powers up agents and parts through the screens and, in the last tests, through Synthesis
 * directly. Own lays out a fixed stock; ChooseBase, ChooseMaterials and PowerUp then lead from the
 * hub to the result dialog. The choice lives in the shared CurrentDatas that chosen() returns, and
 * a Synthesis made without arguments reads it from there, so the choice has to be set before one
 * is constructed. The tests check what may be used up, what it costs, where growth stops and what
 * is left after a kill.
 */
#include "game/gamedata/GameMath.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/master/AgentMasters.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/menus/powerup/Synthesis.h"
#include "game/presentation/cutscenes/CutsceneManager.h"
#include "game/ui/dialogs/SynthesisResultDialogs.h"
#include "tests/game/menus/home/HomeTest.h"

namespace {

CurrentDatas& chosen() { return *MainManagements::GetCurrentDatas(); }

/// A player with the first agents and parts of the master data, of which some must stay.
class SynthesisTest : public HomeTest {
protected:
    SynthesisTest() { Own(); }

    /// Newest first, so the last one owned has the first icon.
    static void Own() {
        save().agentState.Clear();
        save().performanceState.Clear();
        // The index is the order of adding, and the icons run the other way: with all eight shown,
        // icon 7 is agent(0) and icon 0 is agent(7).
        for (int i = 0; i < 8; ++i) {
            save().agentState.Add(std::make_shared<AgentState>(MasterDataManager::agents()[i]->id()));
            save().performanceState.Add(std::make_shared<PerformancePartsState>(MasterDataManager::performances()[i]->id()));
        }
        // Agents 0 to 2 become the ones that must stay: 0 is in every deck, 1 only in the last
        // place of one deck, 2 is locked. That leaves 3 to 7 as material. The decks refer to them
        // by id, so the agents have to be added first.
        for (const auto& deck : save().agentDeckState) deck->currentAgentId = {agent(0)->id(), "", ""};
        save().agentDeckState[3]->currentAgentId[2] = agent(1)->id();
        agent(2)->isLock(true);
        // The same for parts: 0 is the engine of every pattern, 1 the turbo of the last pattern
        // only, 2 is locked.
        for (const auto& pattern : car().performanceCustomStates) pattern->engine(part(0)->id());
        car().performanceCustomStates.back()->turbo(part(1)->id());
        part(2)->isLock(true);
        save().playerState.Cash(1000);
    }
    static std::shared_ptr<AgentState> agent(int index) { return save().agentState[index]; }
    static std::shared_ptr<PerformancePartsState> part(int index) { return save().performanceState[index]; }
    static CarState& car() { return *save().carState[0]; }

    /// From the hub to where the power-up of that icon's thing is put together.
    void ChooseBase(const std::string& list, int number) {
        world->Open("Menu_PowerUp");
        player().Tap(list == agents ? "Menu_PowerUp/MenuList/Rows/0" : "Menu_PowerUp/MenuList/Rows/1");
        world->Arrive(list);
        player().Tap(icon(number)).Wait(1).Tap("Ok");
        world->Arrive(list + "_SourceView");
    }
    // The icons are positions in the material list, which leaves out what must stay, so they match
    // those of the base list only for the newest ones.
    void ChooseMaterials(const std::string& list, const std::vector<int>& icons) {
        player().Tap("OthersPage");
        world->Arrive(list + "_MaterialSelect");
        for (const int number : icons) player().Tap(icon(number));
        player().Tap(shownKey() + "/Decide");
        world->Arrive(list + "_SourceView");
    }
    // Stops one wait after the confirmation, while the film still runs; the kill test needs that
    // moment.
    void BeginPowerUp() { player().Tap(shownKey() + "/Start").Wait(1).Tap("Dialog_Basic/Button2").Wait(1); }
    /// Through the film, up to the sheet that shows what came of it.
    void PowerUp() {
        BeginPowerUp();
        player().WaitFor([] { return bool(Find<MenuGUISyntheticResultDialogBase>()); }, 60, "the result").Wait(1);
    }

    static constexpr const char* agents = "Menu_Agent_Synthetic";
    static constexpr const char* parts = "Menu_Performance_Synthetic";
};

} // namespace

TEST_F(SynthesisTest, AgentsGrowByOthers) {
    ChooseBase(agents, 7);                                    // the first of the deck
    EXPECT_FALSE(isInteractable("Menu_Agent_Synthetic_SourceView/Start"));
    player().Tap("OthersPage");
    world->Arrive("Menu_Agent_Synthetic_MaterialSelect");
    // Five agents are offered, 3 to 7, so the icons end at 4.
    EXPECT_TRUE(player().Find(icon(4)));
    EXPECT_FALSE(player().Find(icon(5))) << "the base, members of any deck and locked agents are not offered";
    player().Tap("BackPlace/Back");
    world->Arrive("Menu_Agent_Synthetic_SourceView");
    ChooseMaterials(agents, {1, 0});
    // The ids are kept in the order of tapping: icon 1 is agent(6), icon 0 is agent(7).
    EXPECT_EQ(chosen().currentSelectingMaterials, (std::vector{agent(6)->id(), agent(7)->id()}));

    // Worked out from the same choice before anything is committed, so the result can be held
    // against it afterwards.
    const Synthesis<AgentState> foreseen;
    const std::string level = world->TextOf("Base/Level");
    EXPECT_EQ(level.substr(0, level.find("  ")).substr(0, 1), "1");
    // The label has the present level and then the gain. From level 1 to level 4, for example, it
    // would contain "(+3)".
    EXPECT_NE(level.find("(+" + std::to_string(foreseen.after->level() - 1) + ")"), std::string::npos) << level;
    // The ids are copied now, because agent(6) and agent(7) can't be looked up by index once six
    // agents are left.
    const std::vector gone{agent(6)->id(), agent(7)->id()};
    PowerUp();
    EXPECT_EQ(agent(0)->level(), foreseen.after->level());
    EXPECT_EQ(agent(0)->exp(), foreseen.after->exp());
    EXPECT_EQ(agent(0)->skillLevel, foreseen.after->skillLevel);
    // Each material costs 10.
    EXPECT_EQ(save().playerState.Cash(), 1000 - 2 * 10);
    for (const std::string& id : gone) EXPECT_FALSE(save().agentState.ContainsId(id));
    EXPECT_EQ(save().agentState.Length(), 6);
    player().Tap("Dialog_AgentSyntheticResult/Close").Wait(1);
    EXPECT_FALSE(isInteractable("Menu_Agent_Synthetic_SourceView/Start")) << "all is used up";

    player().Press(Key::Escape);                              // the way back ends at the hub, however often one went round
    world->Arrive(agents);
    player().Press(Key::Escape);
    world->Arrive("Menu_PowerUp");
    ExpectSound("a power-up");
}

TEST_F(SynthesisTest, PartsGrowByItemsUntilTheHighestLevel) {
    save().itemState.powerUpItemL(999);
    save().itemState.powerUpItemM(2);
    save().itemState.powerUpItemS(1);
    save().playerState.Cash(29);
    ChooseBase(parts, 7);                                     // fitted
    player().Tap("OthersPage");
    world->Arrive("Menu_Performance_Synthetic_MaterialSelect");
    EXPECT_TRUE(player().Find(icon(4)));
    EXPECT_FALSE(player().Find(icon(5))) << "the base, locked parts and those fitted in any pattern of any car are not offered";
    player().Press(Key::Escape);
    world->Arrive("Menu_Performance_Synthetic_SourceView");

    player().Tap("Tabs/Items").Tap("Small/Increase").Tap("Small/Increase").Tap("Middle/Increase").Tap("Large/Increase");
    // One can of each size counts. The second tap on the small one adds nothing, as only one is
    // owned.
    EXPECT_EQ(world->TextOf("Cost/Exp"), "31,000") << "there is only one small can";
    player().Tap(shownKey() + "/Start").Wait(1).Tap("Dialog_Basic/Button1").Wait(1);
    // Three cans at 10 each against a cash of 29: the start is refused and the part stays as it
    // was.
    EXPECT_EQ(part(0)->level(), 1) << "it costs 30";
    save().playerState.Cash(43 * 10);                         // just enough
    // The refused choice is still there, so 40 more large cans make 41, and 43 cans with the
    // middle and the small one. At 10 each that is the 430 in cash.
    for (int i = 0; i < 40; ++i) player().Tap("Large/Increase");
    PowerUp();
    EXPECT_TRUE(part(0)->isMaxLevel());
    // Experience beyond the highest level is not kept.
    EXPECT_EQ(part(0)->exp(), 0);
    EXPECT_EQ(save().itemState.powerUpItemL(), 999 - 41);
    EXPECT_EQ(save().itemState.powerUpItemM(), 1);
    EXPECT_EQ(save().itemState.powerUpItemS(), 0);
    EXPECT_EQ(save().playerState.Cash(), 0);
    player().Tap("Dialog_PerformanceSyntheticResult/Close");
    world->Arrive(parts);                                     // there is nothing more to do for it
    // A part at its highest level is no longer offered as a base, so seven icons are left, 0 to 6.
    EXPECT_FALSE(player().Find(icon(7)));
}

TEST_F(SynthesisTest, AHeldButtonStopsWhereMoreWouldBeWasted) {
    save().itemState.powerUpItemS(999);
    ChooseBase(parts, 7);
    player().Tap("Tabs/Items").Hold("Small/Increase", 15);
    // The division drops the remainder, so one can is added to cover it: a need of 12,500 would
    // give 12 + 1 = 13.
    const int enough = GameMath::GetLevelToLevelNeedExp(1, part(0)->GetMaster()->maxLevel()) / 1000 + 1;
    const int held = chosen().currentSelectingItemS;
    EXPECT_EQ(held, enough);
    player().Tap("Small/Increase").Hold("Small/Reduce", 1);
    // The limit works upwards only. After another tap on the increase, holding the other button
    // still gets below the highest count.
    EXPECT_LT(chosen().currentSelectingItemS, held) << "the way down is free";
}

TEST_F(SynthesisTest, SomethingIsMissingAsLongAsTheLevelIs) {
    save().itemState.powerUpItemS(1);
    part(0)->level(10);                                       // takes more than the 1,000 of the can
    ChooseBase(parts, 7);
    player().Tap("Tabs/Items").Tap("Small/Increase");
    // A gain would add "(+1)" to the level. The can isn't enough for that, so the plain number
    // stands and the need must not read 0.
    EXPECT_EQ(world->TextOf("Base/Level"), "10");
    EXPECT_EQ(world->TextOf("Base/Need"), "次のレベルまで 1");
}

TEST_F(SynthesisTest, AKillLeavesAllOrNothing) {
    for (const bool isPaused : {false, true}) {
        // The stock is laid out again, because the first pass has already been through a choice
        // and a kill.
        Own();
        ChooseBase(agents, 7);
        ChooseMaterials(agents, {0, 1, 2});
        BeginPowerUp();
        EXPECT_TRUE(CutsceneManager::isRunning());
        // The power-up is in the save data while the film still runs, so saving here keeps it
        // whole: three agents gone, 30 paid and the level raised. Without the save all three are
        // as before.
        if (isPaused) GameWorld::holder().OnPause(true);      // saves
        Kill();
        EXPECT_EQ(save().agentState.Length(), isPaused ? 5 : 8);
        EXPECT_EQ(save().playerState.Cash(), isPaused ? 970 : 1000);
        EXPECT_EQ(agent(0)->level() > 1, isPaused);
    }
}

TEST_F(SynthesisTest, NobodyLeavesWhileItHappens) {
    ChooseBase(agents, 4);
    ChooseMaterials(agents, {0});
    // BeginPowerUp would wait once more after the confirmation, and the first frames are the ones
    // to be tested.
    player().Tap(shownKey() + "/Start").Wait(1).Tap("Dialog_Basic/Button2");
    const auto isOver = [] { return bool(Find<MenuGUISyntheticResultDialogBase>()); };
    // Ends as soon as the result is open, so that Escape is pressed only on the way there and not
    // on the result itself.
    for (int frame = 0; frame < 60 && !isOver(); ++frame) {
        player().Press(Key::Escape);
        EXPECT_FALSE(player().CanTap("BackPlace/Back")) << "frame " << frame;
        ASSERT_EQ(shownKey(), "Menu_Agent_Synthetic_SourceView") << "frame " << frame;
    }
    player().WaitFor(isOver, 60, "the result");
}

TEST_F(SynthesisTest, TheChoiceLastsOnlyOnTheWay) {
    ChooseBase(agents, 7);
    ChooseMaterials(agents, {0, 1});
    player().Tap("Base/Other");
    world->Arrive(agents);
    // Eight agents less the two chosen as material leave six icons, 0 to 5.
    EXPECT_TRUE(player().Find(icon(5)));
    EXPECT_FALSE(player().Find(icon(6))) << "what is used up can't be the base";
    player().Press(Key::Escape);
    world->Arrive("Menu_Agent_Synthetic_SourceView");
    // Going to look for another base and back keeps the materials; leaving for the shop drops
    // them.
    EXPECT_EQ(chosen().currentSelectingMaterials.size(), 2u);
    player().Tap("Tabs/Shop");
    world->Arrive("Menu_Shop");
    EXPECT_EQ(chosen().currentSelectingMaterials.size(), 0u);
}

TEST_F(SynthesisTest, NothingIsTakenThatMustStay) {
    chosen().currentSelectingSynthesizeTarget = agent(3)->id();
    for (int i = 0; i < 5; ++i) chosen().currentSelectingMaterials.push_back(agent(i)->id());
    chosen().currentSelectingMaterials.push_back("AGE_99999999");
    // Of the six ids only agent(4) passes: 0 and 1 are in decks, 2 is locked, 3 is the base itself
    // and the last id belongs to nobody.
    EXPECT_EQ(Synthesis<AgentState>().materials, std::vector{agent(4)});

    const std::string based = agent(3)->id();
    save().agentState.RemoveAt(0);                            // all others move up
    // The base is found by its id, so it stays the same agent although its index went from 3 to 2.
    EXPECT_EQ(Synthesis<AgentState>().based->id(), based);
    save().agentState.RemoveAt(based);
    root().LoadScreenContent("Menu_Agent_Synthetic_SourceView");
    world->Arrive(agents);                                    // there is nobody to power up
    player().Press(Key::Escape);
    world->Arrive("Menu_MenuList");
    ExpectSound("a base that is gone");
}

TEST_F(SynthesisTest, TheBookRemembersWhoReachedTheTop) {
    save().pictureBookState.AddOrIgnore(std::make_shared<PictureBookState>(agent(0)->id(), true));
    chosen().currentSelectingSynthesizeTarget = agent(0)->id();
    // Makes the choice count as items, not as other agents.
    chosen().isSelectingCannibals = false;
    save().itemState.powerUpItemL(999);
    // One large can doesn't reach the highest level, 999 do. Only the second commit may unlock the
    // description.
    for (const int items : {1, 999}) {
        chosen().currentSelectingItemL = items;
        Synthesis<AgentState>().Commit();
        EXPECT_EQ(save().pictureBookState[agent(0)->id()]->isUnlockDescription(), items == 999);
    }
}
