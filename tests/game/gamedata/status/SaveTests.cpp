/*
 * Checks that a save survives being written, read, cut off, damaged and read from older texts. The
 * save is changed through its own field descriptions, turned into JSON, stored under a key of the
 * preferences and loaded by a game started anew; comparing whole texts then shows any value that
 * was lost. ForceSave(), a pause and quitting lead to the store, but only once the save was loaded
 * and the tutorial is over. Other tests hold the stored field names and their order, the repairs
 * made while loading, and what a new day or month changes.
 */
#include "engine/core/Log.h"
#include "engine/data/JsonText.h"
#include "engine/device/Device.h"
#include "engine/files/PreferenceStore.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/StageMasters.h"
#include "game/gamedata/ParameterTotals.h"
#include "game/gamedata/status/ExteriorCustomState.h"
#include "game/gamedata/status/PartsStates.h"
#include "tests/game/gamedata/status/StatusTest.h"
#include <csignal>
#include <random>
#include <sys/wait.h>
#include <unistd.h>

namespace {

/// Gives every stored number, text and list of a save another value, but for what must fit together: identifiers, dates and
/// the tutorial.
class LiveOn final : public Fields {
public:
    // The same seed gives the same values to a save of the same shape. The test that kills the
    // game depends on this to find out whether a loaded save belongs to one single state.
    explicit LiveOn(int seed) : m_Random(unsigned(seed)) {}
    // Counts records and lists as well as the plain values inside them.
    int changes = 0;

private:
    static bool MustFit(std::string_view name) {
        // These are found anywhere in a name, so "Id" also covers m_LoginId. A field that matches
        // is left out together with all it contains.
        for (const char* word : {"Id", "_id", "Date", "TutorialState", "m_CurrentDeckIndex", "m_LoginPassword", "m_CurrentAgent"})
            if (name.find(word) != name.npos) return true;
        return false;
    }
    void Visit(std::string_view name, FieldValue value, FormerNames) override {
        if (!MustFit(name)) Change(value);
    }
    // Elements of a list come here directly, as they have no name to check. The fields of a record
    // go back through Visit(), so names inside a list entry are still respected.
    void Change(FieldValue value) {
        const int number = int(m_Random() % 100);
        ++changes;
        switch (value.type->kind) {
        case FieldKind::Bool: value.as<bool>() = number % 2; break;
        // Keeps to the first two values, 0 and 1.
        case FieldKind::Enum: value.SetWhole(number % 2); break;
        case FieldKind::Int:
        case FieldKind::UInt: value.SetWhole(number); break;
        // Sevenths rarely have a short decimal form, so a text that rounds them too far would
        // show.
        case FieldKind::Float: value.SetNumber(float(number) / 7); break;
        // Has letters outside ASCII and the two characters that JSON must escape, the quote and
        // the backslash.
        case FieldKind::Text: value.as<std::string>() = "峠\"\\" + std::to_string(number); break;
        case FieldKind::Record: value.type->record(value.address, *this); break;
        case FieldKind::List:
            // Changes what is there but not how many there are; LiveADay() adds the entries.
            for (size_t i = 0; i < value.type->count(value.address); ++i) Change(value.type->element(value.address, i));
            break;
        default: break;
        }
    }
    std::mt19937 m_Random;
};

/// Brings entries into every list, and then another value everywhere.
void LiveADay(ServerSaveData& save, int day) {
    const auto name = [&](const char* start) { return start + std::to_string(day); };
    // Agents 1 and 2 may be in the save already, which would make Add() throw. On day 3 this
    // brings back the agent that the test gave away.
    save.agentState.AddOrIgnore(std::make_shared<AgentState>(name("AGE_0000000")));
    save.presentState.Add(std::make_shared<PresentState>(name("")));
    save.exchangeItemState.Add(std::make_shared<ExchangedItemState>(name("EXR_")));
    save.eventState.rewards.Add(std::make_shared<PointRewardState>(name("POR_")));
    save.pvAIState.rankingRewards.Add(std::make_shared<RankingRewardState>(name("RAR_")));
    save.pvAiHistoryState.Add(std::make_shared<PvAiHistoryState>());
    // Comes after the new entries so that they get other values too.
    LiveOn life(day);
    save.fields(life);
    // Fails if the visitor no longer reaches most of the save, in which case the comparisons of
    // texts would prove little.
    EXPECT_GT(life.changes, 3000);
}

std::string TextOf(ServerSaveData& save) { return ToJson(save); }
std::string StoredText() { return Preferences().GetText(StatusDataBase::saveDataKey); }

} // namespace

TEST_F(StatusTest, EveryValueOutlivesTheRun) {
    std::string before;
    save().agentState.RemoveAt("AGE_00000003");               // what the player gave away stays away
    save().performanceState.RemoveAt("PRT_COMMON_EN_00000001");
    // Each day starts from the save that the day before loaded, so a small loss would not be
    // hidden by a new beginning.
    for (int day = 1; day <= 3; ++day) {
        LiveADay(save(), day);
        // Set after LiveADay(), which would overwrite it with its own values.
        save().playerState.name("夜霧の涼");
        save().carState.currentRideCarId("CAR_00000002");
        save().carState["CAR_00000002"]->currentSelectExteriorCustomState()->body_Paint_Color = {12, 34, 56};
        before = TextOf(save());
        game->holder().ForceSave();

        Restart();
        game->holder().LoadSavedatas();
        EXPECT_EQ(TextOf(save()), before);
        EXPECT_EQ(save().playerState.name(), "夜霧の涼");
        EXPECT_EQ(save().carState.currentSelectRideCar()->currentSelectExteriorCustomState()->body_Paint_Color, Colour8(12, 34, 56));
        // Only a text that was damaged or older leaves its former version behind; a plain round
        // must not.
        EXPECT_FALSE(Preferences().Has(StatusDataBase::formerDataKey));
    }
}

TEST_F(StatusTest, ANewPlayerHasWhatTheFirstRaceNeeds) {
    EXPECT_EQ(save().playerState.Cash(), 50000);
    EXPECT_EQ(save().playerState.totalBillingCurrency(), 6000);
    EXPECT_EQ(save().garageState.currentSelectGarage()->id(), "GRG_00000002");
    EXPECT_EQ(save().agentDeckState.Length(), 5);
    // Compares pointers: the deck leads to the very agent in the list, so a change to one is seen
    // in both.
    EXPECT_EQ(save().agentDeckState[4]->GetAgentFromDeckIndex(2), save().agentState["AGE_00000003"]);
    EXPECT_TRUE(save().pictureBookState["AGE_00000001"]->isUnlock());
    EXPECT_EQ(save().carState.Length(), 5);
    EXPECT_EQ(save().carState.currentSelectRideCar()->id(), "CAR_00000004");
    EXPECT_EQ(save().carState.currentSelectRideCar()->currentSelectExteriorCustomState()->vinyls, "PRT_COMMON_VY_00000022");
    // A pattern made without arguments names the parts a car starts with, and a player who did not
    // own one would get an empty pointer here.
    for (const auto& part : PerformanceCustomState().AllStateToArray())
        EXPECT_TRUE(part && save().performanceHistory.ContainsId(part->id()));
    EXPECT_EQ(save().bgmState.GetPlayEnabledBgmId(PlayListCategory::Menu).size(), 4u);

    // The first stage of the road is open, the others are to be won.
    EXPECT_TRUE(save().stageState["STG_B_00000001_01"]->isNewAllDifficulty());
    EXPECT_FALSE(save().stageState["STG_B_00000001_02"]->isNew());
    EXPECT_FALSE(save().stageState["STG_B_00000002_01"]->isNew());
}

TEST_F(StatusTest, ABorrowedSaveNeverTouchesThePlayersOwn) {
    game->holder().ForceSave();
    const auto own = game->holder().savedata;
    const std::string stored = StoredText();
    int ends = 0;
    game->holder().onSandboxEnded.Add([&] { ++ends; });
    // The first sandbox is not ended before the second begins. A finished tutorial normally allows
    // saving, so the second round shows that the sandbox alone prevents it.
    for (const bool looksFinished : {false, true}) {
        game->holder().beginSandbox(std::make_shared<ServerSaveData>());
        save().playerState.SetTutorialClear(looksFinished);
        save().playerState.Cash(123);
        game->holder().ForceSave();
        // A pause is the other way to the store, and it must leave the player's text alone too.
        game->engine.Pause(true);
        game->engine.Frame(0.1);
        game->engine.Pause(false);
        EXPECT_EQ(StoredText(), stored);
    }
    game->holder().endSandbox();
    // Has nothing left to end, so neither the event nor the exchange of the save happens again.
    game->holder().endSandbox();
    EXPECT_EQ(game->holder().savedata, own) << "the second one was begun within the first";
    EXPECT_EQ(ends, 1);
    own->playerState.Cash(5);
    // With the sandbox gone, the player's own save reaches the store again.
    game->holder().ForceSave();
    EXPECT_EQ(StoredText(), TextOf(*own));
}

TEST_F(StatusTest, SavesOnlyWhatShallBeSaved) {
    // The game now runs with a holder that has not loaded yet. Storing at this point would replace
    // the player's data with an empty beginning.
    Restart();
    game->holder().ForceSave();
    EXPECT_EQ(StoredText(), "") << "before it was loaded";
    game->holder().LoadSavedatas();
    game->holder().ForceSave();
    EXPECT_EQ(StoredText(), "") << "during the tutorial";

    save().playerState.SetTutorialClear(true);
    // Resuming does not store; the pause further down does.
    game->engine.Pause(false);
    game->engine.Frame(0.1);
    EXPECT_EQ(StoredText(), "");
    game->engine.Pause(true);
    game->engine.Frame(0.1);
    EXPECT_EQ(StoredText(), TextOf(save()));

    save().playerState.Cash(7);
    // The stored text has another amount, so a second load would undo the 7.
    game->holder().LoadSavedatas();
    EXPECT_EQ(save().playerState.Cash(), 7) << "loads once";
    game->engine.Quit();
    game->engine.Frame(0.1);
    EXPECT_EQ(StoredText(), TextOf(save()));

    game->holder().ClearSavedatas();
    // What was cleared must not be written back from memory.
    game->holder().ForceSave();
    EXPECT_EQ(StoredText(), "");
}

// Whoever pauses the game finds it as it was. A phone that dies during play leaves some save after that, never half of one.
TEST(SaveTest, IsWholeWheneverTheGameIsKilled) {
    // Set before fork(), so child and parent have the same fixed time.
    DateTime::Clock([] { return DateTime(2024, 7, 1); });     // a new day changes a save
    // Outlives all six rounds, so each game continues from what the killed one left.
    const TemporaryFolder device;
    std::mt19937 random(5);
    int known = 0;
    for (int kill = 0; kill < 6; ++kill) {
        int told[2];
        ASSERT_EQ(pipe(told), 0);
        // The child plays in an endless loop and ends only by the signal, so it never gets back
        // into the test framework.
        const pid_t child = fork();
        if (child == 0) {
            GameWorld game({.device = device.path});
            for (int state = known + 1;; ++state) {
                LiveOn life(state);
                game.save().fields(life);
                // Marks the save with the number of its state. It has to follow the visitor, which
                // gives this field a value of its own.
                game.save().playerState.totalWinCount(state);
                game.holder().ForceSave();
                if (state % 4 == 0) game.engine.Pause(true);
                game.engine.Frame(0);
                // Told only after the pause and its frame, so a number in the pipe means that this
                // state must be found after the kill.
                if (state % 4 == 0) (void)!write(told[1], &state, sizeof state);
            }
        }
        // The parent must not hold the writing end, or the reads after the child's death would
        // wait forever instead of meeting the end of the pipe.
        close(told[1]);
        int saved = known;
        // Waits until one state was surely stored, so every round has something to find.
        ASSERT_EQ(read(told[0], &saved, sizeof saved), ssize_t(sizeof saved));
        // Up to 40 milliseconds, so that the signal falls at different places of the loop, also in
        // the middle of writing.
        usleep(random() % 40'000);
        ::kill(child, SIGKILL);
        waitpid(child, nullptr, 0);
        // The child is gone, so this empties the pipe, and saved ends up as the last state it
        // told.
        while (read(told[0], &saved, sizeof saved) > 0) {}
        close(told[0]);

        GameWorld game({.device = device.path, .loadsSave = false});
        game.holder().LoadSavedatas();
        known = game.save().playerState.totalWinCount();
        EXPECT_GE(known, saved);
        // If 8 was told last, the child may have stored up to state 12 and died before telling it.
        // It cannot have reached 13 without telling 12.
        EXPECT_LE(known, saved + 4);
        const std::string whole = TextOf(game.save());
        // Repeats the changes of the state the save claims to be. A save mixed from two states
        // would get other values for some fields, and the texts would differ.
        LiveOn life(known);
        game.save().fields(life);
        game.save().playerState.totalWinCount(known);
        EXPECT_EQ(TextOf(game.save()), whole);
    }
    // Gives the clock back, as it is shared with the tests that follow.
    DateTime::Clock({});
}

TEST_F(StatusTest, DamagedTextsKeepWhatCanBeRead) {
    save().playerState.name("夜霧の涼");
    save().agentState["AGE_00000002"]->level(9);
    const std::string good = TextOf(save());
    // Replaces the stored text behind the back of the running game and then starts a new one. The
    // reference belongs to that game and must not be used after the next call.
    const auto loadedFrom = [&](const std::string& text) -> ServerSaveData& {
        Preferences().SetText(StatusDataBase::saveDataKey, text);
        Preferences().Flush();
        Restart();
        game->holder().LoadSavedatas();
        return save();
    };

    MuteLog(true);
    std::mt19937 random(3);
    // Two cuts are aimed inside the parts and inside the first stage; the others are spread over
    // twelfths of the text and at random places.
    std::vector<size_t> cuts{good.find("m_PerformanceState") + 100, good.find("STG_B_00000001_01") + 40};
    for (size_t i = 0; i < 12; ++i) cuts.insert(cuts.end(), {good.size() * i / 12, random() % good.size()});
    for (size_t i = 0; i < cuts.size(); ++i) {
        const size_t cut = cuts[i];
        std::string text = good.substr(0, cut);
        // Every third text also has bytes that JSON does not allow. The cut at 0 is among them, so
        // one text consists of nothing else.
        if (i % 3 == 2) text += "\xff\x01 and more";
        ServerSaveData& loaded = loadedFrom(text);
        if (text.empty()) continue;
        // Whatever was lost, the player can go on.
        EXPECT_TRUE(loaded.carState.currentSelectRideCar()->currentSelectExteriorCustomState());
        // What every screen relies on has to exist: a car with a pattern, a deck with an agent, an
        // open first stage and a full set of parts.
        EXPECT_TRUE(loaded.agentDeckState.currentSelectDeck());
        EXPECT_TRUE(loaded.agentDeckState.currentSelectDeck()->GetAgentFromDeckIndex(2)) << cut;
        EXPECT_TRUE(loaded.stageState["STG_B_00000001_01"]->isClearOrNewStage()) << cut;
        for (const auto& part : PerformanceCustomState().AllStateToArray()) EXPECT_TRUE(part) << cut;
        // The name is the second field of the first part, so a later cut cannot reach it.
        if (cut > 200) EXPECT_EQ(loaded.playerState.name(), "夜霧の涼") << cut;
        // Agents are stored before the cars, so a cut behind that name leaves all of them whole.
        if (cut > good.find("m_CarState")) EXPECT_EQ(loaded.agentState["AGE_00000002"]->level(), 9) << cut;
    }

    // What the damaged text held stays beside the next save.
    const std::string damaged = good.substr(0, good.size() / 2);
    // ForceSave() stores nothing during the tutorial, so it must be over for the next check to see
    // a save.
    loadedFrom(damaged).playerState.SetTutorialClear(true);
    game->holder().ForceSave();
    // Holds the damaged text as it was, while the usual key has the repaired save.
    EXPECT_EQ(Preferences().GetText(StatusDataBase::formerDataKey), damaged);
    EXPECT_EQ(StoredText(), TextOf(save()));

    // Unlike the cut texts, these are proper JSON with the wrong kind of value, an empty list
    // where one entry is needed, an index out of range, a date that is none, or a number beyond
    // the range of a double.
    for (const char* nonsense :
         {"[]", "7", "{\"playerState\":[]}", "{\"m_AgentState\":{\"_stateList\":[null,5,{\"_id\":\"AGE_00000001\"}]}}",
          "{\"m_CarState\":{\"_stateList\":[{\"_id\":\"CAR_00000001\",\"m_ExteriorCustomStates\":[]}]}}",
          "{\"m_AgentDeckState\":{\"_stateList\":[null],\"m_CurrentDeckIndex\":9}}",
          "{\"playerState\":{\"m_LastAppRunDate\":\"yesterday\"}}", "{\"dailyState\":{\"_playCount\":2e308}}"}) {
        ServerSaveData& loaded = loadedFrom(nonsense);
        EXPECT_TRUE(loaded.agentDeckState.currentSelectDeck()) << nonsense;
        EXPECT_TRUE(loaded.carState.currentSelectRideCar()) << nonsense;
        EXPECT_GT(loaded.stageState.Length(), 0) << nonsense;
        for (const auto& car : loaded.carState) EXPECT_TRUE(car->currentSelectExteriorCustomState()) << nonsense;
        loaded.UpdateLastAppRun();
        EXPECT_EQ(loaded.playerState.lastAppRunDate(), now);
    }

    // The amount of cash cannot be read, but the name before it still has to arrive.
    const ServerSaveData& tooLarge = loadedFrom(R"({"playerState":{"m_Name":"涼","m_Cash":2e308,"m_Exp":7}})");
    EXPECT_EQ(tooLarge.playerState.name(), "涼");
    MuteLog(false);
}

TEST_F(StatusTest, NoNumberOfATextOverflows) {
    std::string text = TextOf(save());
    for (const char* counter :
         {"m_Exp", "m_TotalLoginDays", "m_ContinuousLoginDays", "m_Stamina", "m_StaminaRecoveryTicket", "m_PowerUpItemS", "_plusValue"}) {
        // The 3 stands for two quotes and the colon. Searching with both quotes keeps m_Stamina
        // from matching m_StaminaRecoveryTicket. Only the first place with that name is changed,
        // up to the next comma or brace.
        const size_t place = text.find("\"" + std::string(counter) + "\":") + std::strlen(counter) + 3;
        text.replace(place, text.find_first_of(",}", place) - place, "2147483647");
    }
    Preferences().SetText(StatusDataBase::saveDataKey, text);
    Preferences().Flush();
    Restart();
    // A new day adds to the login counters, which stand at the largest int, so a plain addition
    // would overflow.
    now = now + Duration::Days(1);
    game->holder().LoadSavedatas();
    EXPECT_GT(save().playerState.totalLoginDays(), 1'000'000);
    save().playerState.AddExp(1000);
    EXPECT_TRUE(save().playerState.isMaxLevel());
    // Two of the item counts were set to the largest int; adding them up carelessly could hide
    // that there are items.
    EXPECT_FALSE(save().itemState.IsEmpty());
    const auto agent = save().agentState[0];
    EXPECT_GT(GameMath::GetSellCache({agent}), agent->plusValue()) << "else a sale would cost money";
}

TEST_F(StatusTest, OlderTextsAreUnderstood) {
    // Uses former names beside present ones: id and _id both name an agent, and
    // selfSynthesizedTimes and _selfSynthesizedCount both end up as the plus value. The chosen
    // pattern is 1, counted from 0, so the hood is "B".
    const char* older =
        R"({"playerState":{"name":"涼","cash":5,"billingCurrency":6,"level":7,"loginPassword":"secret","tutorialState":99,"gone":1},
        "m_AgentState":{"_stateList":[{"id":"AGE_00000001","exp":30,"selfSynthesizedTimes":2},{"_id":"AGE_00000002","_selfSynthesizedCount":3}]},
        "m_CarState":{"_stateList":[{"id":"CAR_00000001","currentCustomizeState":1,"customizeState":[{"hood":"A"},{"hood":"B"}]}]}})";
    Preferences().SetText(StatusDataBase::saveDataKey, older);
    Preferences().Flush();
    Restart();
    game->holder().LoadSavedatas();

    const PlayerState& player = save().playerState;
    EXPECT_EQ(player.name(), "涼");
    EXPECT_EQ(player.Cash(), 5);
    EXPECT_EQ(player.freeBillingCurrency(), 6);
    EXPECT_EQ(player.level(), 7);
    EXPECT_EQ(player.MaxAgentBox(), 30) << "not in the text";
    EXPECT_EQ(save().agentState[0]->exp(), 30);
    EXPECT_EQ(save().agentState[0]->plusValue(), 2);
    EXPECT_EQ(save().agentState["AGE_00000002"]->plusValue(), 3);
    EXPECT_EQ(save().carState[0]->currentSelectExteriorCustomState()->hood, "B");

    // The password moves to the device's own keeping.
    EXPECT_EQ(player.loginPassword(), "secret");
    game->holder().ForceSave();
    EXPECT_EQ(StoredText().find("secret"), std::string::npos);
    const std::string former = Preferences().GetText(StatusDataBase::formerDataKey);
    // The older text is kept with only the password emptied. Its unknown field and its odd
    // tutorial value remain as they were.
    EXPECT_NE(former.find(R"("loginPassword":"","tutorialState":99,"gone":1)"), std::string::npos) << former;
    Restart();
    // Nothing was loaded after this restart, so the password comes from its own place and not from
    // the save.
    EXPECT_EQ(save().playerState.loginPassword(), "secret");
}

// Goal times are measured anew when cars drive otherwise, and designers add courses.
TEST_F(StatusTest, NewContentClosesNoCourse) {
    // Goes through save() at each call, because Restart() replaces the save between the uses
    // below.
    const auto stage = [](const std::string& id) { return save().stageState[id]; };
    // With 9999 the stage earns no trophy any more. It has to stay open for a new try, while the
    // stage after it is closed until then.
    stage("STG_B_00000001_02")->SetBestTime(Difficulty::Easy, 9999);          // was good enough once
    // The last stage of the second area is cleared, so loading has to add the missing first stage
    // of the third one and open it.
    stage(MasterDataManager::stageParents()["STG_B_00000002"]->stageIds().back())->SetBestTime(Difficulty::Easy, 1);
    stage("STG_D_00000001_01")->SetBestTime(Difficulty::Easy, 9999);
    save().stageState.RemoveAt("STG_B_00000003_01");          // was not there yet
    game->holder().ForceSave();
    Restart();
    game->holder().LoadSavedatas();
    EXPECT_TRUE(stage("STG_B_00000001_02")->isNew());
    EXPECT_FALSE(stage("STG_B_00000001_03")->isNew()) << "still to be won";
    EXPECT_TRUE(stage("STG_B_00000003_01") && stage("STG_B_00000003_01")->isNew()) << "the next area";
    EXPECT_FALSE(stage("STG_D_00000001_01")->isNew()) << "always open";
}

// The names and their order are what every player's stored data has.
TEST_F(StatusTest, SavesKeepTheirFieldsAndOrder) {
    ServerSaveData empty;
    AgentState agent("AGE_00000001");
    PerformanceCustomState pattern;
    PresentState present("5");
    PvAiHistoryState battle;
    StagesState stage("STG_B_00000001_01", true, 1);
    PictureBookState page("AGE_00000001");
    BgmState music("BGM_SS_00000001");
    PointRewardListState rewards;
    rewards.Add(std::make_shared<PointRewardState>("POR_1"));

    // Used twice: for an agent alone and inside the battle, which stores its opponent's agent in
    // the same form.
    const std::string agentText =
        R"({"_id":"AGE_00000001","_level":1,"_exp":0,"_plusValue":0,"_skillLevel":[1,1],"_isLock":false,"m_IsNew":true})";
    const std::string day = R"("2026/01/30 21:00:00")";
    EXPECT_EQ(ToJson(agent), agentText);
    EXPECT_EQ(
        ToJson(empty.playerState),
        R"({"m_Id":"","m_Name":"","m_LoginActive":false,"m_Cash":0,"m_FreeBillingCurrency":0,"m_CompensationBillingCurrency":0,)"
        R"("m_Stamina":15,"m_Exp":0,"m_MaxAgentBox":30,"m_MaxExteriorPattern":0,"m_MaxExteriorPatten":2,"m_TutorialState":0,"m_Level":1,)"
        R"("m_LoginId":"","m_LoginPassword":"","m_ContinuousLoginDays":1,"m_TotalLoginDays":1,"m_TotalGettedCash":0,"m_TotalGettedExp":0,)"
        R"("m_GettedTrophies":0,"m_TotalWinCount":0,"m_TotalLoseCount":0,"m_AdRewardGetCount":0,)"
        R"("m_LastGetAdRewardDate":"2026/01/30 00:00:00","m_LastRecoverStaminaDate":)" +
            day + R"(,"m_LastAppRunDate":)" + day + "}");
    EXPECT_EQ(
        ToJson(pattern),
        R"({"m_Engine":"PRT_COMMON_EN_00000001","m_Airfilter":"PRT_COMMON_AF_00000001","m_Turbo":"PRT_COMMON_TR_00000001",)"
        R"("m_Transmission":"PRT_COMMON_TM_00000001","m_Suspension":"PRT_COMMON_SP_00000001","m_Customtire":"PRT_COMMON_CT_00000001"})");
    EXPECT_EQ(ToJson(present), R"({"m_Id":"5","m_Reward":{"_rewardType":0,"_rewardId":"","_rewardNumber":0},"m_ReceiptDate":)" + day +
                                   R"(,"m_DeadlineDate":"0001/01/01 00:00:00","m_DescriptionType":0,"m_DescriptionExtend":""})");
    EXPECT_EQ(ToJson(battle),
              R"({"m_UserName":"","m_UserLevel":1,"m_ComprehensivePower":0,"m_MainAgent":)" + agentText + R"(,"m_IsWin":false})");
    // Built for one difficulty, so the list has one entry.
    EXPECT_EQ(ToJson(stage), R"({"_id":"STG_B_00000001_01","m_LevelOfDifficulty":[{"m_IsNew":true,"m_BestTime":0}]})");
    EXPECT_EQ(ToJson(page), R"({"_id":"AGE_00000001","m_IsNew":true,"_isUnlock":false,"_isUnlockDescription":false})");
    EXPECT_EQ(ToJson(music), R"({"_id":"BGM_SS_00000001","m_PlayCategory":2})");
    EXPECT_EQ(ToJson(rewards),
              R"({"_stateList":[{"_id":"POR_1","m_IsGot":false,"m_AcquisitionsCount":0}],"m_Point":0,"m_CurrentRewardId":""})");
    EXPECT_EQ(
        ToJson(empty.pvAIState),
        R"({"m_WinCount":0,"m_LoseCount":0,"m_WinningStreak":0,"m_ChallengingPlayCount":0,"m_MaxChallengingPlayCount":0,"m_LastRecoveryDate":)" +
            day +
            R"(,"m_RankingRewards":{"_stateList":[],"m_Rank":0},"m_PointRewards":{"_stateList":[],"m_Point":0,"m_CurrentRewardId":""}})");
    EXPECT_EQ(ToJson(empty.itemState),
              R"({"m_StaminaRecoveryTicket":0,"m_PowerUpItemS":0,"m_PowerUpItemM":0,"m_PowerUpItemL":0,)"
              R"("m_AgentGachaTickets":{"m_Normal":0,"m_Rarity4Confirm":0,"m_Rarity5Confirm":0},)"
              R"("m_PerformanceGachaTickets":{"m_Normal":0,"m_Rarity4Confirm":0,"m_Rarity5Confirm":0},)"
              R"("m_ExteriorGachaTickets":{"m_Normal":0,"m_Rarity4Confirm":0,"m_Rarity5Confirm":0},)"
              R"("m_LimitedGachaTickets":{"m_Normal":0,"m_Rarity4Confirm":0,"m_Rarity5Confirm":0},"m_ExchangePoints":0})");

    std::string names;
    // Order matters beyond looks: when a text is cut, the parts at its end are lost first.
    for (const NamedField& part : FieldsOf(FieldValue::Of(empty))) names += std::string(part.name) + " ";
    EXPECT_EQ(names,
              "playerState m_AgentDeckState m_AgentState m_CarState m_PerformanceState m_ExteriorState m_StageState pvAIState "
              "m_PvAiHistoryState dailyState m_PictureBookState m_PerformanceHistory m_EventState itemState m_PresentState "
              "m_ExchangeItemState m_BgmState m_GarageState ");
}

TEST_F(StatusTest, NewDaysAndMonths) {
    struct Start {
        DateTime last, now;
        int continuousDays, totalDays, dailyRaces, exchanged;
    };
    // Days are counted by the calendar: two minutes across midnight are a new day, nearly 24 hours
    // within one are not. After a gap of several days the run of days goes to 0, but the total
    // grows by one only. Exchanges return with a new month, so the 27 days inside February leave
    // them at 3.
    const Start starts[] = {
        {{2026, 1, 30, 0, 1}, {2026, 1, 30, 23, 59}, 4, 9, 2, 3},
        {{2026, 1, 29, 23, 59}, {2026, 1, 30, 0, 1}, 5, 10, 0, 3},
        {{2026, 1, 27}, {2026, 1, 30}, 0, 10, 0, 3},
        {{2026, 1, 31, 22}, {2026, 2, 1, 8}, 5, 10, 0, 0},
        {{2026, 2, 1}, {2026, 2, 28}, 0, 10, 0, 3},
        {{2025, 12, 31}, {2026, 1, 1}, 5, 10, 0, 0},
        {{2026, 2, 1, 1}, {2026, 1, 31, 18}, 4, 9, 2, 3},     // in a country further west, or the clock was set right
    };
    // The pointer leads to the entry in the list, so setting it below changes the save itself.
    const auto exchanged = save().exchangeItemState.Add(std::make_shared<ExchangedItemState>("EXR_00000001"));
    for (const Start& start : starts) {
        SCOPED_TRACE(start.now.Text());
        now = start.now;
        // Every row starts from the same counters, 4, 9, 2 and 3, since the update before has
        // changed them.
        save().playerState.lastAppRunDate(start.last);
        save().playerState.continuousLoginDays(4);
        save().playerState.totalLoginDays(9);
        save().dailyState.playCount(2);
        exchanged->exchangedCount(3);
        save().UpdateLastAppRun();
        EXPECT_EQ(save().playerState.continuousLoginDays(), start.continuousDays);
        EXPECT_EQ(save().playerState.totalLoginDays(), start.totalDays);
        EXPECT_EQ(save().dailyState.playCount(), start.dailyRaces);
        EXPECT_EQ(exchanged->exchangedCount(), start.exchanged);
        EXPECT_EQ(save().playerState.lastAppRunDate(), start.now);
    }
}
