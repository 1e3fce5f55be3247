#include "engine/core/Clock.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/controls/InputField.h"
#include "engine/interface/controls/Toggle.h"
#include "engine/interface/text/Fonts.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/status/PartsStates.h"
#include "game/ui/dialogs/DetailDialogs.h"
#include "game/ui/dialogs/DialogPreset.h"
#include "game/ui/dialogs/ExchangeDialogs.h"
#include "game/ui/dialogs/MenuGUIAccountTypeDialog.h"
#include "game/ui/dialogs/MenuGUIInputTypeDialog.h"
#include "game/ui/dialogs/MenuGUILevelUpDialog.h"
#include "game/ui/dialogs/MenuGUINaviMessageDialog.h"
#include "game/ui/dialogs/MenuGUIPresentDialog.h"
#include "game/ui/dialogs/MenuGUISwitchSelectDialog.h"
#include "game/ui/dialogs/TypedText.h"
#include "game/words/BootWords.h"
#include "tests/game/ui/dialogs/DialogTest.h"

// Dialogs with something of their own to do.

TEST_F(DialogTest, TheNavigatorTypesPageAfterPage) {
    Time().scale(0);                                          // the tutorial pauses the race
    int told = 0;
    Start(DialogPreset::ShowNaviDialog(std::vector<std::string>{"ab<color=#ff0000>cd</color>ef", "second"}, {}, [&] { ++told; }));
    Settle();
    const auto text = Find<TypedText>();
    EXPECT_EQ(text->length(), 6) << "tags are not typed";
    player.WaitFor([&] { return text->shown() == 3; }, 1);
    player.WaitFor([&] { return !player.Find("Dialog_Navi/Rest"); }, 2, "the end of the page");
    EXPECT_EQ(text->shown(), 6);

    player.Tap("Dialog_Navi/Next").Frames(3);
    EXPECT_LT(text->shown(), 6);
    player.Tap("Dialog_Navi/Rest");
    EXPECT_EQ(text->shown(), 6) << "a press shows the rest";
    EXPECT_EQ(openCount(), 1u);
    player.DoubleTap("Dialog_Navi/Next");
    Settle();
    EXPECT_EQ(told, 1);

    Start(DialogPreset::ShowNaviDialog(std::vector<std::string>{}, {}, [&] { ++told; }));
    Settle();
    player.WaitFor([&] { return !player.Find("Dialog_Navi/Rest"); }, 2).Tap("Dialog_Navi/Next");
    Settle();
    EXPECT_EQ(told, 2) << "without a page it can be closed";
}

TEST_F(DialogTest, ANameIsNeeded) {
    MenuGUIInputTypeDialog::LoadDialog("");
    Settle();
    const auto decide = player.Find("Dialog_InputType/Decide")->Get<Button>();
    EXPECT_FALSE(decide->interactable());
    player.Tap("Dialog_InputType/Name").Type("ハヤテ");
    EXPECT_TRUE(decide->interactable());
    for (const char* none : {" 　", ""}) {
        Find<InputField>()->text(none);
        EXPECT_FALSE(decide->interactable());
    }
    for (const char32_t letter : {U'ω', U'Д'})                // of faces that are names, too
        EXPECT_TRUE(TheFonts().FaceFor(letter, TheFonts().Find("M PLUS 1", 700)).Has(letter));
    player.Tap("Dialog_InputType/Name").Type("レイ").Tap("Dialog_InputType/Decide");
    Settle();
    EXPECT_EQ(save().playerState.name(), "レイ");
    EXPECT_EQ(openCount(), 0u);
}

TEST_F(DialogTest, TheAccountFormTellsWhatIsWrong) {
    const auto& words = BootWord.MenuGUI_Support;
    struct Case {
        bool isLoggedIn;
        std::array<const char*, 3> lines;
        std::string message;
    };
    const std::vector<Case> cases{
        {false, {"", "", ""}, words.mailAddressFormatError},
        {false, {"a@", "12345678", "12345678"}, words.mailAddressFormatError},
        {false, {"@b", "12345678", "12345678"}, words.mailAddressFormatError},
        {false, {"A@B", "short", "other"}, words.passwordMismatchError},
        {false, {"a@b", "short", "short"}, words.passwordOverInputError},
        {false, {"a@b", "12345678", "12345678"}, words.createAcountMailAddressAuthenticationMessage.text() + "\n\na@b"},
        {true, {"wrong", "short", "other"}, words.passwordOverInputError},
        {true, {"wrong", "12345678", "87654321"}, words.passwordMismatchError},
        {true, {"wrong", "12345678", "12345678"}, words.passwordNowMismatchError},
        {true, {"present1", "12345678", "12345678"}, words.passwordUpdate},
    };
    PlayerState& state = save().playerState;
    state.loginPassword("present1");
    for (const Case& tried : cases) {
        state.loginActive(tried.isLoggedIn);
        const auto progress = MenuGUIAccountTypeDialog::LoadDialog();
        Settle();
        const auto fields = FindAll<InputField>();
        for (size_t i = 0; i < 3; ++i) fields[i]->text(tried.lines[i]);
        player.Tap("Dialog_AccountType/Register");
        Settle();
        EXPECT_EQ(Find<MenuGUIDialogBasic>()->text(), tried.message);
        player.Tap("Dialog_Basic/Button1");
        Settle();
        EXPECT_TRUE(progress->keepWaiting()) << "the form stays open";
        player.Tap("Dialog_AccountType/Cancel");
        Settle();
    }
    EXPECT_EQ(state.loginPassword(), "12345678");
}

TEST_F(DialogTest, SwitchesAndSelectorCountAtOnce) {
    const auto progress = MenuGUISwitchSelectDialog::LoadDialog([](MenuGUISwitchSelectDialog& dialog) {
        dialog.SetSwitchToggleSettings({{"engine", "Engine", true}, {"turbo", "Turbo"}});
        dialog.SetSelectorToggleSettings({{0, "Name"}, {1, "Level"}, {2, "Grip"}});
        EXPECT_TRUE(dialog.dialogProgress().switchStatus.empty());               // of this opening
    });
    Settle();
    EXPECT_EQ(progress->selectorStatus, 0);
    const auto toggles = FindAll<Toggle>();
    ASSERT_EQ(toggles.size(), 5u);
    std::string lit;
    for (const auto& toggle : toggles)
        if (toggle->isOn()) lit += toggle->GetBelow<Label>()->text() + " ";
    EXPECT_EQ(lit, "Engine Name ");
    const auto press = [&](const char* title) {
        for (const auto& toggle : toggles)
            if (toggle->GetBelow<Label>()->text() == title) toggle->OnClick({});
    };
    press("Engine");
    press("Turbo");
    press("Turbo");
    press("Level");
    EXPECT_EQ(progress->selectorStatus, 1);
    press("Grip");
    press("Grip");
    EXPECT_EQ(progress->switchStatus, (std::map<std::string, bool>{{"engine", false}, {"turbo", false}}));
    EXPECT_EQ(progress->selectorStatus, 2);
}

TEST_F(DialogTest, OnlyWhatCanBePaidIsExchanged) {
    const auto progress = MenuGUIExchangeSpecifyDialog::LoadDialog([](MenuGUIExchangeSpecifyDialog& dialog) {
        dialog.hasExchangePoint = 13'500;
        dialog.requiredExchangePoint = 300;
        dialog.maxRewardCount = 46;
    });
    Settle();
    const auto exchange = player.Find("Dialog_ExchangeSpecify/Exchange")->Get<Button>();
    player.Hold("Dialog_ExchangeSpecify/Increase", 4);
    EXPECT_EQ(progress->specifyCount, 45);
    EXPECT_TRUE(exchange->interactable()) << "exactly enough";
    player.Tap("Dialog_ExchangeSpecify/Increase").Tap("Dialog_ExchangeSpecify/Increase");
    EXPECT_EQ(progress->specifyCount, 46);
    EXPECT_FALSE(exchange->interactable());
    player.Tap("Dialog_ExchangeSpecify/Reduce").Tap("Dialog_ExchangeSpecify/Exchange");
    Settle();
    EXPECT_EQ(progress->specifyCount, 45);
    EXPECT_EQ(progress->dialogResult, MenuGUIExchangeDialogBase::exchange);
}

TEST_F(DialogTest, APartIsLockedWhereItIsOwned) {
    const auto parts = std::make_shared<PerformancePartsState>(MasterDataManager::performances()[0]->id());
    Start(MenuGUIPerformanceDetailDialog::ShowDetailDialog(parts, true));
    Settle();
    player.Tap("Dialog_PerformanceDetail/Foot/Lock");
    EXPECT_TRUE(parts->isLock());
    player.Tap("Dialog_PerformanceDetail/Foot/Lock");
    EXPECT_FALSE(parts->isLock());
}

TEST_F(DialogTest, ALevelTellsOfTheTankWhenThatHasGrown) {
    for (const int room : {40, 41}) {
        Start(MenuGUILevelUpDialog::ShowLevelUpDialog(26, 27, 40, room));
        Settle();
        EXPECT_EQ(bool(player.Find("Dialog_LevelUp/Stamina")), room > 40);
        player.Tap("Dialog_LevelUp/Close");
        Settle();
    }
}

TEST(Rewards, TheSameThingsAreSummedUp) {
    const std::vector<FixedRewardData> sums = SumOfRewards({{RewardType::Cache, 500},
                                                            {RewardType::Agent, "b", 1},
                                                            {RewardType::Cache, 300},
                                                            {RewardType::Agent, "a", 1},
                                                            {RewardType::Agent, "b", 1}});
    EXPECT_EQ(sums, (std::vector<FixedRewardData>{{RewardType::Cache, 800}, {RewardType::Agent, "a", 1}, {RewardType::Agent, "b", 2}}));
}
