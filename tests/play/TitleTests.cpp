/*
 * Tries the support menu, the change of a password and the login from the title screen. The
 * fixture starts a new game for each test and brings it to the title; Choose opens the support
 * menu and waits until it has gone, Write fills a line of the dialog on top. The tests set the
 * account's state directly in the save and then read the dialogs' answers.
 */
#include "engine/device/Device.h"
#include "engine/files/Files.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/controls/InputField.h"
#include "engine/interface/controls/Toggle.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/net/boot/MenuGUILoginTypeDialog.h"
#include "game/ui/dialogs/MenuGUIAccountTypeDialog.h"
#include "game/ui/dialogs/MenuGUIDialogParameter.h"
#include "game/ui/dialogs/MenuGUILongMessageDialog.h"
#include "game/ui/dialogs/MenuGUIVerticalBasicDialog.h"
#include "game/ui/dialogs/MenuGUIYesNoInputTypeDialog.h"
#include "tests/play/GameRun.h"
#include <gtest/gtest.h>

/// A player on the title, on a device that has the content and no save data.
class TitleTest : public testing::Test {
protected:
    TitleTest() {
        game = std::make_unique<GameRun>(device);
        game->ReachTitle();
    }

    static PlayerState& player() { return StatusDataBase::current()->playerState; }

    /// Opens the support menu and chooses one of its entries, of which there are so many.
    void Choose(int entry, int count) {
        game->player.Tap("Title/Support");
        game->Arrive<MenuGUIVerticalBasicDialog>();
        // Buttons are numbered from 1 without a gap, entries from 0: entry 2 is Button3. Counting
        // up to the first missing one gives the length of the menu.
        int shown = 0;
        while (game->player.Find("Dialog_VerticalBasic/Button" + std::to_string(shown + 1))) ++shown;
        EXPECT_EQ(shown, count);
        game->player.Tap("Dialog_VerticalBasic/Button" + std::to_string(entry + 1));
        // The menu has to be gone before the caller looks for what the entry has opened.
        game->player.WaitFor([] { return !Find<MenuGUIVerticalBasicDialog>(); });
        game->player.Frames(2);
        game->Settle();
    }
    void Write(const std::string& line, const std::string& text) { game->player.Find(line)->GetBelow<InputField>()->text(text); }

    const std::filesystem::path& device = GameRun::DeviceWithContent();
    std::unique_ptr<GameRun> game;
};

TEST_F(TitleTest, OneTapLeadsInHoweverOftenItComes) {
    const auto toggle = game->player.Find("Title/GoMenu")->Get<Toggle>();
    // Each change of the toggle stands for one tap. Five in a row, without a frame in between, may
    // open only one dialog.
    for (int i = 0; i < 5; ++i) toggle->isOn(!toggle->isOn());
    game->Arrive<MenuGUILongMessageDialog>();
    EXPECT_EQ(MenuGUIDialogParameter::current().size(), 1);
}

TEST_F(TitleTest, SupportHelpsAndKnowsTheAccount) {
    Choose(0, 1);
    ASSERT_EQ(ThisDevice().openedPages().size(), 1);
    EXPECT_TRUE(ThisDevice().openedPages()[0].ends_with("/contact/"));

    // With an active login the menu grows from one entry to five, so the same index now means
    // something else: entry 0 opened a page before and asks for input below.
    player().loginActive(true);
    Choose(2, 5);
    EXPECT_FALSE(MenuGUIDialogParameter::isOpen());           // restoring does nothing
    Choose(4, 5);
    EXPECT_EQ(ThisDevice().openedPages().size(), 2);
    Choose(0, 5);
    EXPECT_TRUE(Find<MenuGUIYesNoInputTypeDialog>());
    game->player.Tap("Dialog_InputYesNoType/Cancel");
    game->player.WaitFor([] { return !MenuGUIDialogParameter::isOpen(); });
    game->Settle();
    Choose(3, 5);
    // The first button of the question must leave the login as it is; only the second one, further
    // down, logs out.
    game->Answer("ログアウト", 1);
    EXPECT_TRUE(player().loginActive());
    Choose(3, 5);
    game->Answer("ログアウト", 2);
    EXPECT_FALSE(player().loginActive());
}

TEST_F(TitleTest, APasswordChangesOnlyForWhomKnowsIt) {
    player().loginActive(true);
    player().loginPassword("old-secret");
    Choose(1, 5);
    struct Case {
        const char *now, *next, *again, *answer;
    };
    // The order of the checks shows here. The first case has a wrong password as well, but is told
    // about the length, as "7 chars" is one short of eight; in the second the new ones differ only
    // in a capital letter. The dialog stays open through the refusals, so the loop fills the same
    // lines again.
    const Case cases[] = {
        {"wrong", "7 chars", "7 chars", "8文字以上"},
        {"old-secret", "new-secret", "new-Secret", "2つのパスワード"},
        {"wrong", "new-secret", "new-secret", "いまのパスワード"},
        {"old-secret", "new-secret", "new-secret", "変えました"},
    };
    for (const Case& c : cases) {
        // Runs before each attempt and so also proves that the refusal before it changed nothing.
        EXPECT_EQ(player().loginPassword(), "old-secret");
        Write("Dialog_AccountType/Line1", c.now);
        Write("Dialog_AccountType/Line2", c.next);
        Write("Dialog_AccountType/Line3", c.again);
        game->player.Tap("Dialog_AccountType/Register");
        game->Answer(c.answer);
        game->Settle();
    }
    EXPECT_EQ(player().loginPassword(), "new-secret");

    // Quitting gives the game its last chance to write. After that no file on the device may hold
    // the new password in plain text.
    game->engine.Quit();
    game->player.Frames(2);
    for (const auto& entry : std::filesystem::recursive_directory_iterator(device))
        if (entry.is_regular_file()) EXPECT_EQ(Files::Read(entry.path()).find("new-secret"), std::string::npos) << entry.path();
}

TEST_F(TitleTest, LoggingInComparesAndClaimsNothing) {
    MenuGUILoginTypeDialog::LoadDialog();
    game->Arrive<MenuGUILoginTypeDialog>();
    game->player.Tap("Dialog_LoginType/Login");
    game->Answer("この端末のアカウント");                         // there is none, and nothing was written
    game->Settle();
    Write("Dialog_LoginType/Line1", "someone@example.org");
    game->player.Tap("Dialog_LoginType/Login");
    game->Answer("ちがいます");
    game->Settle();
    game->player.Tap("Dialog_LoginType/Forgotten");
    game->Arrive<MenuGUIYesNoInputTypeDialog>();
    // Nothing follows the @, so this is refused. The later "A@b" passes with a capital letter and
    // no dot, and the answer then admits that nothing was sent.
    Write("Dialog_InputYesNoType/Line", "a@");
    game->player.Tap("Dialog_InputYesNoType/Register");
    game->Answer("正しくありません");
    game->Settle();
    Write("Dialog_InputYesNoType/Line", "A@b");
    game->player.Tap("Dialog_InputYesNoType/Register");
    game->Answer("送っていません");
}
