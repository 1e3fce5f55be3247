/*
 * Shows the ready-made dialogs, presses their buttons through the simulated player and compares
 * what the callbacks received with how many dialogs are still open. A preset returns a task, which
 * the test hands to Start; Settle then lets the movement end before a button is pressed or a size
 * is read. The callbacks write into locals by reference, so these must outlive the dialog.
 */
#include "engine/animation/Animator.h"
#include "engine/interface/text/Label.h"
#include "game/flow/ExternalInterrupt.h"
#include "game/ui/dialogs/DialogPreset.h"
#include "tests/game/ui/dialogs/DialogTest.h"

// The ready-made questions and messages, answered by touch.

namespace {

using Answer = std::function<void(int)>;
using Mode = MenuGUIDialogBasic::ButtonMode;

// Lets yes/no callbacks share one table with those that give an index: false becomes 0 and true
// becomes 1. The answer is captured by copy, since the parameter is only a reference.
std::function<void(bool)> AsNumber(const Answer& answer) {
    return [answer](bool yes) { answer(yes); };
}

} // namespace

TEST_F(DialogTest, AnswersAreThoseOfThePressedButton) {
    struct Case {
        std::function<FrameTask(Answer)> show;
        const char* button;
        int answer;
    };
    const auto yesNo = [](Answer answer) { return DialogPreset::ShowYesNoDialog("?", AsNumber(answer)); };
    const auto okCancel = [](Answer answer) { return DialogPreset::ShowOKCancelDialog("?", AsNumber(answer)); };
    const auto pay = [](Answer answer) { return DialogPreset::ShowUseBillingCurrencyYesNoDialog("?", 1500, false, AsNumber(answer)); };
    const auto three = [](Answer answer) {
        return DialogPreset::ShowExternalAssignButtonsDialog("?", {{"a"}, {"b"}, {"c", Mode::Positive}}, answer);
    };
    const auto column = [](Answer answer) { return DialogPreset::ShowVerticalLayoutButtonDialog("?", {{"a"}, {"b"}}, answer); };
    // Buttons answer with their position counted from zero, so Button2 gives 1, or true in a
    // yes/no question. Close has no position and gives -2.
    const std::vector<Case> cases{
        {yesNo, "Dialog_Basic/Button1", 0},    {yesNo, "Dialog_Basic/Button2", 1},          {okCancel, "Dialog_Basic/Button1", 0},
        {okCancel, "Dialog_Basic/Button2", 1}, {pay, "Dialog_UseItem/Button1", 0},          {pay, "Dialog_UseItem/Button2", 1},
        {three, "Dialog_Basic/Button3", 2},    {column, "Dialog_VerticalBasic/Button2", 1}, {column, "Dialog_VerticalBasic/Close", -2},
    };
    for (const Case& tried : cases) {
        std::vector<int> answers;
        Start(tried.show([&](int answer) { answers.push_back(answer); }));
        Settle();
        // The second tap must not count: answers would then hold {1, 1} instead of {1}.
        player.DoubleTap(tried.button);
        Settle();
        EXPECT_EQ(answers, std::vector{tried.answer}) << tried.button;
        EXPECT_EQ(openCount(), 0u);
    }
}

TEST_F(DialogTest, AnotherTaskMayDecideWhenItCloses) {
    bool isTold = false, mayClose = false;
    Start(DialogPreset::ShowOKDialog("wait", [&] { isTold = true; }, [&](std::shared_ptr<DialogProgressBasic> progress) {
        // Both values are passed as parameters, not captured: a coroutine keeps its parameters in
        // its own frame, while captures would die with this temporary lambda at its first
        // suspension.
        return [](std::shared_ptr<DialogProgressBasic> progress, bool& mayClose) -> FrameTask {
            co_await Until([&] { return mayClose && progress->isChangedResult(); });
        }(progress, mayClose);
    }));
    Settle();
    player.Tap("Dialog_Basic/Button1").Wait(1);
    EXPECT_EQ(openCount(), 1u);
    mayClose = true;
    player.WaitFor([&] { return isTold; }, 2);
    EXPECT_EQ(openCount(), 0u);
}

TEST_F(DialogTest, ClosedFromOutsideNobodyHasAnswered) {
    bool isAnswered = false, isRead = false;
    Start(DialogPreset::ShowYesNoDialog("?", [&](bool) { isAnswered = true; }));
    Start(DialogPreset::ShowLongMessageDialog("text", "title", [&] { isRead = true; }));
    Settle();
    Start(MenuGUIDialogParameter::OnCloseAllDialog());
    Settle();
    player.Frames(5);
    // A question closed from outside stays unanswered, but a message still reports that it is
    // over.
    EXPECT_FALSE(isAnswered);
    EXPECT_TRUE(isRead);
}

static FrameTask FailingRequest(int& steps) {
    ++steps;
    // Waiting a frame first makes the failure arrive while the dialog is already up.
    co_await NextFrame();
    throw std::runtime_error("the server is gone");
}

TEST_F(DialogTest, TheCommunicationDialogGoesWithItsTask) {
    Destroy(Find<ExternalInterrupt>());                       // which would tell the player of the failure
    int steps = 0, told = 0;
    Start(DialogPreset::ShowCommunicationDialog({}, [&] { ++told; }));
    player.Frames(2);
    EXPECT_EQ(openCount(), 1u) << "it is shown even for a task that is over at once";
    Settle();
    MuteLog(true);
    Start(DialogPreset::ShowCommunicationDialog(FailingRequest(steps), [&] { ++told; }));
    Settle();
    player.Frames(2);
    MuteLog(false);
    EXPECT_EQ(steps, 1);
    // One call for the empty task and one for the failed one, so a failure also ends the wait.
    EXPECT_EQ(told, 2);
    EXPECT_EQ(openCount(), 0u);
}

TEST_F(DialogTest, TheSheetGrowsWithItsMessage) {
    // Closes its dialog again before returning, so that Find meets only one at the next
    // measurement.
    const auto heightFor = [&](const std::string& message) {
        const auto progress = MenuGUIDialogBasic::LoadDialog([&](MenuGUIDialogBasic& dialog) { dialog.text(message); });
        Settle();
        const float height = Find<MenuGUIDialogBasic>()->object().Child("Sheet")->Get<Area>()->height();
        progress->CloseDialog();
        Settle();
        return height;
    };
    const float least = heightFor("short");
    EXPECT_EQ(heightFor("two\nlines"), least);
    EXPECT_GT(heightFor("1\n2\n3\n4\n5\n6\n7\n8\n9"), least);
    std::string unbroken;
    // Without a space or line break, only wrapping between characters can make the text taller.
    for (int i = 0; i < 200; ++i) unbroken += "長";
    EXPECT_GT(heightFor(unbroken), least + 100) << "also without line breaks of its own";
}
