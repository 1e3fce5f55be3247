/*
 * Follows dialogs through the stack in MenuGUIDialogParameter::current(), from opening to closing,
 * including failures and changes of scene. LoadDialog returns a progress object, through which a
 * test reads the state and asks for the closing. CloseDialog only begins that closing, so the
 * tests run frames or settle before they count what is left. In the helpers below, index 0 is the
 * lowest open dialog.
 */
#include "engine/animation/Animator.h"
#include "engine/core/Clock.h"
#include "engine/files/Files.h"
#include "engine/files/Folders.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/canvas/CanvasGroup.h"
#include "engine/values/Text.h"
#include "game/ui/dialogs/DialogShade.h"
#include "tests/game/ui/dialogs/DialogTest.h"

// How dialogs of any kind come, lie above each other and go.

namespace {

/// Kept when it is closed, as the pause menu of the race is.
class KeptDialog : public MenuGUIDialogBase<DialogProgressBasic> {
public:
    using MenuGUIDialogBase::LoadDialog;
    // The name has to match the template Kept.xml, which the test must write and register before
    // the first call.
    static std::shared_ptr<DialogProgressBasic> Open() { return LoadDialog<KeptDialog>("Kept"); }

protected:
    // With true, a closed dialog stays in the scene as an inactive object, and the next LoadDialog
    // takes it up again.
    bool isCachingPossible() const override { return true; }
};

std::shared_ptr<DialogProgressBasic> Open(const std::string& text = "text") {
    return MenuGUIDialogBasic::LoadDialog([&](MenuGUIDialogBasic& dialog) {
        dialog.text(text);
        dialog.SetButtonSetting({{"OK"}});
    });
}

Ref<SceneObject> Dialog(size_t index) { return MenuGUIDialogParameter::current().at(index)->sceneObject(); }
bool HasDark(size_t index) { return Dialog(index)->Child("Dark")->isActive(); }
/// Of all that lies over the screens, 0..1 each.
float DarkInSight() {
    // Adds the shades that belong to no dialog to the active Dark of each open one, so a handover
    // can be checked as one number: 0.4 in a shade and 0.6 in a dialog make 1, while two full ones
    // would make 2 and a gap less than 1.
    float sum = 0;
    for (const auto& shade : FindAll<DialogShade>()) sum += shade->Get<CanvasGroup>()->alpha;
    for (size_t i = 0; i < MenuGUIDialogParameter::current().size(); ++i)
        if (HasDark(i)) sum += Dialog(i)->Child("Dark")->Get<CanvasGroup>()->alpha;
    return sum;
}
int OrderOf(size_t index) { return Dialog(index)->Get<Canvas>()->sortingOrder(); }

} // namespace

TEST_F(DialogTest, OneComesTellsAndGoes) {
    int told = 0;
    // The second callback is told both of a press and of the closing, which is why told reaches 2
    // with a single tap.
    const auto progress = MenuGUIDialogBasic::LoadDialog([](MenuGUIDialogBasic& dialog) { dialog.SetButtonSetting({{"OK"}}); },
                                                         [&](DialogProgressBasic&) { ++told; });
    EXPECT_TRUE(progress->isShowStart);
    EXPECT_FALSE(progress->isShowCompletd);
    player.Wait(0.1);
    EXPECT_FALSE(isTouchable()) << "it is still moving";
    Settle();
    EXPECT_TRUE(progress->isShowCompletd);

    player.Tap("Dialog_Basic/Button1");
    EXPECT_EQ(progress->dialogResult, 0);
    EXPECT_EQ(told, 1);
    EXPECT_TRUE(progress->keepWaiting()) << "a press does not close it";

    progress->CloseDialog();
    // Closing twice must count once: told goes from 1 to 2, not to 3.
    progress->CloseDialog();
    EXPECT_EQ(told, 2);
    player.Frames(1);
    EXPECT_TRUE(progress->isCloseStart);
    EXPECT_FALSE(isTouchable());
    Settle();
    EXPECT_FALSE(progress->keepWaiting());
    EXPECT_EQ(openCount(), 0u);
    EXPECT_FALSE(Find<MenuGUIDialogBasic>());
}

TEST_F(DialogTest, TheyLieAboveEachOther) {
    const auto first = Open(), second = Open();
    Settle();
    // Sorting orders begin at 10 and rise by one for each dialog above. Only the topmost keeps its
    // Dark active, so the darkness does not add up.
    EXPECT_EQ(OrderOf(0), 10);
    EXPECT_EQ(OrderOf(1), 11);
    EXPECT_EQ(Dialog(1)->siblingIndex(), Dialog(0)->siblingIndex() + 1);
    EXPECT_FALSE(HasDark(0));
    EXPECT_TRUE(HasDark(1));

    first->CloseDialog();                                     // not the top one
    Settle();
    ASSERT_EQ(openCount(), 1u);
    EXPECT_TRUE(second->keepWaiting());
    // The one left over may still hold order 11. A new order taken from the number of open dialogs
    // alone, 10 + 1, could tie with it, so the test asks for a greater one.
    Open();
    Settle();
    EXPECT_GT(OrderOf(1), OrderOf(0));
    second->CloseDialog();
    Settle();
    // The lower of the two has closed, so index 0 now means the newer dialog, which must still
    // have its Dark.
    EXPECT_TRUE(HasDark(0));
}

TEST_F(DialogTest, ItStaysDarkFromOneToTheNext) {
    const auto first = Open();
    Settle();
    first->CloseDialog();
    // Checked in each frame, because a flicker between two dialogs may last for one frame only.
    for (; first->keepWaiting(); player.Frames(1)) EXPECT_EQ(DarkInSight(), 1);
    player.Frames(2);                                         // until whoever asked goes on
    EXPECT_EQ(DarkInSight(), 1);
    const auto second = Open();
    for (; !second->isShowCompletd; player.Frames(1)) EXPECT_EQ(DarkInSight(), 1);

    second->CloseDialog();
    Settle();
    // No dialog follows this time, so the remaining shade gets time to fade out and remove itself.
    player.Wait(0.3);
    EXPECT_EQ(DarkInSight(), 0);
    EXPECT_FALSE(Find<DialogShade>());
}

TEST_F(DialogTest, ClosingAllTakesThoseThatOpenMeanwhile) {
    bool isOver = false;
    const auto closeAll = [](bool& isOver) -> FrameTask {
        co_await MenuGUIDialogParameter::OnCloseAllDialog();
        isOver = true;
    };
    Start(closeAll(isOver));
    EXPECT_TRUE(isOver) << "with none open it ends at once";

    isOver = false;
    Open();
    // The callback may run more than once, at a press and at the closing. exchange returns the old
    // value, so only the first run sees false and opens another dialog.
    MenuGUIDialogBasic::LoadDialog({}, [opened = false](DialogProgressBasic&) mutable {
        if (!std::exchange(opened, true)) Open("because the other one closed");
    });
    Settle();
    Start(closeAll(isOver));
    player.Frames(2);
    // This one opens two frames after the closing began, so a list of dialogs taken at the start
    // would miss it.
    Open("lost network");
    EXPECT_FALSE(isOver);
    player.WaitFor([&] { return isOver; }, 3);
    EXPECT_EQ(openCount(), 0u);
    Settle();
}

TEST_F(DialogTest, AKeptOneComesBackButNotFromAnotherScene) {
    // The class has to be known by name before a template that uses it as a tag is loaded.
    NamedClasses().Add<KeptDialog>();
    Files::Write(
        PersistentFolder() / "templates/dialogs/Kept.xml",
        R"(<use template="dialogs/Frame" name="Kept"> <KeptDialog _background="@./Dark" _dialogRootCanvasGroup="@./Sheet"/> </use>)");
    PackagedResources().AddFolder(PersistentFolder());
    const auto open = [&] {
        const auto progress = KeptDialog::Open();
        Settle();
        return progress;
    };
    const auto first = open();
    const Ref<KeptDialog> instance = Find<KeptDialog>();
    // Any value other than the default will do: it shows below that reopening resets the result of
    // the kept instance.
    first->dialogResult = 3;
    first->CloseDialog();
    Settle();
    EXPECT_TRUE(instance);
    EXPECT_FALSE(instance->object().isActive());

    const auto second = open();
    EXPECT_EQ(Find<KeptDialog>(), instance);
    EXPECT_EQ(second->dialogResult, DialogProgressBasic::dialogResultDefault);
    second->CloseDialog();
    Settle();

    ChangeScene();
    // The kept instance was destroyed with its scene and its Ref reads as false, so the third
    // opening has to build a new one instead of reviving it.
    EXPECT_FALSE(instance);
    const auto third = open();
    ASSERT_TRUE(third);
    EXPECT_TRUE(third->isShowCompletd);
}

TEST_F(DialogTest, WhatGoesWithItsSceneIsClosed) {
    const auto shown = Open();
    Settle();
    // Not settled on purpose: one dialog is fully shown and the other still on its way when the
    // scene goes.
    const auto coming = Open();
    ChangeScene();
    EXPECT_FALSE(shown->keepWaiting());
    EXPECT_FALSE(coming->keepWaiting());
    EXPECT_EQ(openCount(), 0u);
    Settle();
    Open();
    Settle();
    EXPECT_TRUE(HasDark(0));
}

TEST_F(DialogTest, TouchesComeBackWithoutATemplate) {
    MuteLog(true);
    EXPECT_FALSE(MenuGUIDialogBasic::LoadDialog("Dialog_Unknown", {}));
    MuteLog(false);
    // A failed load must also give back the touches, or the whole screen would stay blocked.
    EXPECT_TRUE(isTouchable());
}

TEST_F(DialogTest, OneThatCannotBeFilledLeavesNothingBehind) {
    Open();
    Settle();
    // The exception reaches the caller, but the half-made dialog must be gone, and the one below
    // must have its Dark back.
    EXPECT_THROW(MenuGUIDialogBasic::LoadDialog([](MenuGUIDialogBasic&) { throw std::runtime_error("its row is gone"); }),
                 std::runtime_error);
    EXPECT_TRUE(isTouchable());
    EXPECT_EQ(openCount(), 1u);
    EXPECT_EQ(FindAll<MenuGUIDialogBasic>().size(), 1u);
    EXPECT_TRUE(HasDark(0));
}

TEST_F(DialogTest, TheyMoveWhileTheGameIsPaused) {
    // At scale 0 scaled time stands still, so an animation that used it would never finish.
    Time().scale(0);
    const auto progress = Open();
    Settle();
    EXPECT_TRUE(progress->isShowCompletd);
    progress->CloseDialog();
    Settle();
    EXPECT_FALSE(progress->keepWaiting());
}

TEST_F(DialogTest, TheBackKeyLeavesThemAlone) {
    const auto progress = Open();
    player.Press(Key::Escape);
    Settle();
    player.Press(Key::Escape).Press(Key::Escape).Wait(0.5);
    EXPECT_TRUE(progress->keepWaiting());
    EXPECT_TRUE(isTouchable());
}
