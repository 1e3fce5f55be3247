/*
 * Plays through the present box screen and compares it with the save data. Each test empties the
 * box, fills it with Give, opens Menu_Present, taps a row or ReceiveAll and ends the dialogs with
 * Answer. Then the number still waiting is held against what the player owns, so a present lost or
 * handed out twice shows as a wrong sum.
 */
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/RewardUtility.h"
#include "game/ui/dialogs/MenuGUIDialogParameter.h"
#include "tests/game/menus/home/HomeTest.h"

class PresentTest : public HomeTest {
protected:
    void Give(int count, RewardType type = RewardType::PowerUpItemS, const std::string& id = {}) {
        // Makes count presents of one piece each, not one present of count pieces, so the items
        // received and waiting() change by the same number.
        for (int i = 0; i < count; ++i) RewardUtility::AddRewardToPresetBox({type, id, 1}, RewardDescriptionType::PvAiReward);
    }
    void Answer(const std::string& button) {
        player().Tap(button);
        // Waits until no dialog is open at all, so it suits only the last answer of a chain.
        player().WaitFor([] { return !MenuGUIDialogParameter::isOpen(); }, 5, "the dialog's end");
        world->Settle();
    }
    int waiting() const { return save().presentState.Length(); }
};

TEST_F(PresentTest, APageIsReceivedAtATime) {
    save().presentState.Clear();
    save().itemState.powerUpItemS(0);
    Give(25);
    world->Open("Menu_Present");
    // A page holds ten: 25 presents make pages of 10, 10 and 5.
    EXPECT_EQ(world->TextOf("Foot/Page"), "1/3");
    player().Tap("Foot/Next").Tap("Foot/Next");
    EXPECT_EQ(world->TextOf("Foot/Page"), "3/3");
    world->Open("Menu_MenuList_Help");
    Give(10);                                                 // meanwhile
    player().Tap("BackPlace/Back");
    world->Arrive("Menu_Present");
    // The page is kept on the way back, while its total follows the box: 35 presents need four
    // pages.
    EXPECT_EQ(world->TextOf("Foot/Page"), "3/4");
    while (waiting() > 25) save().presentState.RemoveAt(waiting() - 1);
    // Leaving and coming back makes the list anew from the 25 that are left, so page three has
    // five rows again.
    world->Open("Menu_MenuList_Help");
    player().Tap("BackPlace/Back");
    world->Arrive("Menu_Present");

    player().Tap("ReceiveAll");
    Answer("Dialog_ReceiptAllPresent/No");
    EXPECT_EQ(waiting(), 25);
    player().Tap("ReceiveAll");
    Answer("Dialog_ReceiptAllPresent/Yes");
    // ReceiveAll takes the shown page only: five of 25, which leaves 20. Page three is then gone,
    // and the last one left is shown instead.
    EXPECT_EQ(waiting(), 20);
    EXPECT_EQ(save().itemState.powerUpItemS(), 5);
    EXPECT_EQ(world->TextOf("Foot/Page"), "2/2");

    player().DoubleTap("List/Rows/3");
    Answer("Dialog_Basic/Button1");                           // no
    EXPECT_EQ(waiting(), 20);
    player().Tap("List/Rows/3");
    Answer("Dialog_Basic/Button2");
    EXPECT_EQ(waiting(), 19);
    // After the single present 19 are left, nine on page two and ten on page one, so two rounds
    // empty the box.
    for (int page = 0; page < 2; ++page) {
        player().Tap("ReceiveAll");
        Answer("Dialog_ReceiptAllPresent/Yes");
    }
    EXPECT_EQ(waiting(), 0);
    EXPECT_EQ(save().itemState.powerUpItemS(), 25);
    EXPECT_TRUE(player().Find("Nothing"));
    EXPECT_FALSE(player().Find("Foot/Page"));
}

TEST_F(PresentTest, NoPresentIsGivenTwiceOrLost) {
    save().presentState.Clear();
    save().itemState.powerUpItemS(0);
    Give(2);
    Give(1, RewardType::Agent, "AG_GONE");                    // the content no longer has it
    world->Open("Menu_Present");
    player().Tap("ReceiveAll");
    save().presentState.RemoveAt(0);                          // received elsewhere, while the question is open
    Answer("Dialog_ReceiptAllPresent/Yes");
    // Yes counts what is in the box by then: one of the two power-ups was removed, so one arrives,
    // and the agent without master data stays waiting.
    EXPECT_EQ(save().itemState.powerUpItemS(), 1);
    EXPECT_EQ(waiting(), 1);
}

TEST_F(PresentTest, NewAgentsWaitUntilThereIsRoom) {
    save().presentState.Clear();
    const auto& agents = MasterDataManager::agents();
    const std::string known = agents[0]->id(), unknown = agents[agents.Length() - 1]->id();
    for (int i = 0; i < 5; ++i) save().agentState.AddOrIgnore(std::make_shared<AgentState>(agents[i]->id()));
    save().agentState.RemoveAt(unknown);
    // At least five agents against a limit of one: the box is overfull, not merely full.
    save().playerState.MaxAgentBox(1);
    Give(1, RewardType::Agent, unknown);
    Give(1, RewardType::Agent, known);
    world->Open("Menu_Present");
    player().Tap("List/Rows/0").Wait(1);
    EXPECT_FALSE(player().Find("Dialog_Basic/Button2")) << "it only says that there is no room";
    Answer("Dialog_Basic/Button1");
    EXPECT_EQ(waiting(), 2);
    // The second present is an agent already owned. It takes no new place, so it can be received
    // all the same.
    player().Tap("List/Rows/1");
    Answer("Dialog_Basic/Button2");
    EXPECT_EQ(waiting(), 1);
    EXPECT_FALSE(save().agentState.ContainsId(unknown));
    save().playerState.MaxAgentBox(save().agentState.Length());
    player().Tap("List/Rows/0");
    Answer("Dialog_Basic/Button2");
    EXPECT_TRUE(save().agentState.ContainsId(unknown)) << "a box that is just full still takes one";
}

TEST_F(PresentTest, WhatThePlayerCannotHoldWaits) {
    save().presentState.Clear();
    save().itemState.powerUpItemS(997);
    Give(4);
    world->Open("Menu_Present");
    // Another dialog follows Yes, so this is a plain tap: Answer would wait for the end of all
    // dialogs.
    player().Tap("ReceiveAll").Tap("Dialog_ReceiptAllPresent/Yes").Wait(1);
    Answer("Dialog_Basic/Button1");
    EXPECT_EQ(save().itemState.powerUpItemS(), 999);
    // 997 and two more reach 999, so the other two of the four stay in the box.
    EXPECT_EQ(waiting(), 2);
    ExpectSound("a full store");
}
