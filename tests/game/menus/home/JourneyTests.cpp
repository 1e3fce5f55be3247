/*
 * Walks through the menu as an impatient player would: double taps, drags, the back key in the
 * middle of a switch, taps below a dialog. After such a walk the tests compare the screen history,
 * the shown screen and the open dialogs with what a calm player would have got. Two longer tests
 * follow items to the screens where they are used and look for Japanese text left over in the
 * English menu.
 */
#include "engine/interface/canvas/CanvasGroup.h"
#include "engine/interface/canvas/Image.h"
#include "engine/interface/text/Label.h"
#include "game/menus/gacha/MenuGUI_Menu_Gacha.h"
#include "game/sound/SoundManager.h"
#include "game/ui/base/MenuGUIUtility.h"
#include "game/ui/dialogs/MenuGUIDialogParameter.h"
#include "game/ui/screens/MenuGUICommons.h"
#include "tests/game/menus/home/HomeTest.h"

using Keys = std::vector<std::string>;
// What the history holds right after Begin; a way there and back must end with exactly this.
static const Keys wayToMenu = {"Menu_Home", "Menu_MenuList"};

/// The rows of the menu that lead to a screen of this folder.
static const std::pair<const char*, const char*> doors[] = {
    {"List/Rows/0", "Menu_MenuList_Profile"},  {"List/Rows/1", "Menu_MenuList_Item"},   {"List/Rows/2", "Menu_MenuList_JukeBox"},
    {"List/Rows/3", "Menu_MenuList_PlayList"}, {"List/Rows/4", "Menu_MenuList_Volume"}, {"List/Rows/5", "Menu_MenuList_Enviroments"},
    {"List/Rows/6", "Menu_MenuList_Help"},     {"List/Rows/7", "Menu_MenuList_Credit"}, {"List/Rows/8", "Menu_MenuList_License"},
};

TEST_F(HomeTest, EveryRowLeadsThereAndBack) {
    ExpectSound("the start");
    bool byKey = false;
    for (const auto& [row, key] : doors) {
        player().DoubleTap(row);
        world->Arrive(key);
        ExpectSound(key);
        // Drags across the content must neither open something nor leave touches blocked.
        Swipe({270, 700}, {240, 200});                   // from the content to the tabs' edge
        Swipe({100, 300}, {500, 20});
        ExpectSound(std::string("a drag on ") + key);
        // Flips first, then asks: rows 0, 2, 4 and so on return by the key, the others by the
        // button. Both ways are doubled, and the history below shows that no more than one step
        // was taken back.
        if (byKey = !byKey; byKey) player().Press(Key::Escape).Press(Key::Escape);
        else player().DoubleTap("BackPlace/Back");
        world->Arrive("Menu_MenuList");
        EXPECT_EQ(root().screenHistory(), wayToMenu) << key;
    }
}

TEST_F(HomeTest, RowsThatAskFirstAreHeardLikeTheOthers) {
    for (const char* row : {"List/Rows/9", "List/Rows/Practise"}) {
        // The sound of the former round has to fade first, or the check after the tap would hear
        // that one.
        player().Wait(1);
        ASSERT_FALSE(SoundManager::IsPlayingAnySE());
        player().Tap(row);
        EXPECT_TRUE(SoundManager::IsPlayingAnySE()) << row;
        player().Tap("Dialog_Basic/Button1");
    }
}

TEST_F(HomeTest, PagesWithRoomToSpareHaveAPictureBehindThem) {
    for (const auto& [key, hasRoom] :
         {std::pair("Menu_MenuList_Help", false), {"Menu_MenuList_Volume", true}, {"Menu_MenuList_Profile", false}, {"Menu_Agent", true}}) {
        world->Open(key);
        player().Wait(0.3);
        EXPECT_EQ(MenuGUICommons::current()->commonBackground()->Get<CanvasGroup>()->alpha, hasRoom ? 1 : 0) << key;
    }
}

TEST_F(HomeTest, ATapThatEndsElsewhereOpensNothing) {
    // The three drags start on rows and end above, beside and below them. The plain tap afterwards
    // shows that the rows still answer.
    player().Drag("List/Rows/0", {0, -420}).Drag("List/Rows/4", {700, 0}).Drag("List/Rows/7", {0, 900});
    world->Settle();
    EXPECT_EQ(root().screenHistory(), wayToMenu);
    player().Tap("List/Rows/0");
    world->Arrive("Menu_MenuList_Profile");
}

TEST_F(HomeTest, TheBackKeyAndTheTabsAtBadMoments) {
    // Twelve rounds, from 0 to 44 frames. The doors are taken in turn and start over after nine:
    // moment 36 gives 36 / 4 = 9, and 9 % 9 is door 0 again.
    for (int moment = 0; moment < 45; moment += 4) {          // frames after the switch began
        const auto& [row, key] = doors[size_t(moment / 4) % std::size(doors)];
        player().Tap(row).Frames(moment).Press(Key::Escape).Press(Key::Escape).Press(Key::Escape);
        world->Settle();
        world->Settle();
        // Where the player ends up depends on the moment, so the check asks for one consistent
        // screen and not for a certain one.
        ExpectSound(key + std::string(" left after frames: ") + std::to_string(moment));

        root().LoadScreenContent(key);
        player().Frames(moment);
        // Early in a switch the tab may be out of reach; then the round just checks that the
        // switch ends well.
        if (player().CanTap("Tabs/Home")) player().DoubleTap("Tabs/Home");
        world->Settle();
        ExpectSound(key + std::string(" and a tab after frames: ") + std::to_string(moment));
        world->Open("Menu_MenuList");
    }
}

TEST_F(HomeTest, NothingHappensBelowADialog) {
    player().Tap("List/Rows/6");
    world->Arrive("Menu_MenuList_Help");
    for (int theme = 0; theme < 12; ++theme) {
        // The second tap and both Escapes arrive while the dialog opens or stands. They may
        // neither stack another one nor take the screen below away.
        player().DoubleTap("List/Rows/" + std::to_string(theme)).Press(Key::Escape).Press(Key::Escape);
        EXPECT_EQ(MenuGUIDialogParameter::current().size(), 1u) << theme;
        player().DoubleTap("Dialog_Basic/Button1");
        player().WaitFor([] { return !MenuGUIDialogParameter::isOpen(); });
        world->Settle();
    }
    EXPECT_EQ(shownKey(), "Menu_MenuList_Help");
    ExpectSound("help");

    world->Open("Menu_MenuList");
    player().Tap("List/Rows/9").Tap("Dialog_Basic/Button1");  // not to the title after all
    player().WaitFor([] { return !MenuGUIDialogParameter::isOpen(); });
    world->Settle();
    EXPECT_EQ(shownKey(), "Menu_MenuList");
}

TEST_F(HomeTest, ItemsLeadToWhereTheyAreUsed) {
    ItemState& items = save().itemState;
    items.Reset();
    world->Open("Menu_MenuList_Item");
    EXPECT_TRUE(player().Find("Menu_MenuList_Item/Nothing"));
    const std::string twoTickets = "2<size=52>枚</size>";

    // Kinds with a count above zero get a row: the stamina ticket is row 0, the gacha tickets are
    // row 1, and there is no row 2. The way over the menu makes the list anew with these counts.
    items.limitedGachaTickets.normal(2);
    items.staminaRecoveryTicket(1);
    world->Open("Menu_MenuList");
    world->Open("Menu_MenuList_Item");
    EXPECT_FALSE(player().Find("Menu_MenuList_Item/Nothing"));
    EXPECT_EQ(world->TextOf("List/Rows/1/Side"), twoTickets);
    EXPECT_FALSE(player().Find("List/Rows/2"));

    // With no stamina left, the ticket has something to fill. Button2 uses it and Button1 closes
    // the report.
    save().playerState.Stamina(0);
    player().Tap("List/Rows/0").Tap("Dialog_Basic/Button2").Wait(1).Tap("Dialog_Basic/Button1").Wait(1);
    EXPECT_EQ(save().playerState.Stamina(), save().playerState.maxStamina());
    EXPECT_EQ(items.staminaRecoveryTicket(), 0);
    // The stamina ticket's row is gone, so the gacha tickets have moved up from row 1 to row 0.
    EXPECT_EQ(world->TextOf("List/Rows/0/Side"), twoTickets) << "the used ticket is still listed";

    player().Tap("List/Rows/0");
    world->Arrive("Menu_Gacha");
    // The cast to a reference throws if another screen is the current one.
    EXPECT_EQ(dynamic_cast<MenuGUI_Menu_Gacha&>(*MenuGUIContentBase::current()).currentGachaType, GachaType::Limited);
    items.limitedGachaTickets.normal(0);                      // spent there
    world->Open("Menu_MenuList_Item");
    EXPECT_TRUE(player().Find("Menu_MenuList_Item/Nothing"));
    EXPECT_FALSE(player().Find("List/Rows/0")) << "spent tickets are still listed";
}

// Looks for the first two of a kana's three UTF-8 bytes. カ is E3 82 AB and is found; 夜 is E5 A4 9C
// and is not, so text made of kanji alone goes unnoticed. Texts shorter than three bytes never
// enter the loop.
static bool HasKana(const std::string& text) {
    for (size_t i = 0; i + 2 < text.size(); ++i)              // U+3041 to U+30FA
        if (text[i] == '\xE3' && (text[i + 1] == '\x81' || text[i + 1] == '\x82' || text[i + 1] == '\x83')) return true;
    return false;
}

TEST_F(HomeTest, EveryTextFollowsTheLanguage) {
    // A name in Latin letters, so the player's own name is not taken for a text that was left
    // untranslated. The three items give the item screen a row to show.
    save().playerState.name("Hayate");
    MenuGUICommons::current()->RefleshUIStatus();
    save().itemState.powerUpItemS(3);
    for (const char* key : {"Menu_MenuList", "Menu_MenuList_Profile", "Menu_MenuList_Item", "Menu_MenuList_Volume", "Menu_MenuList_Help",
                            "Menu_MenuList_Credit", "Menu_MenuList_License", "Menu_Present", "Menu_Infomation"}) {
        world->Open(key);
        const auto japanese = [] {
            Keys texts;
            for (const auto& label : FindAll<Label>())
                if (HasKana(label->text())) texts.push_back(label->object().path() + ": " + label->text().substr(0, 60));
            return texts;
        };
        // Proves that the search finds something here; otherwise the empty list in English would
        // mean nothing.
        EXPECT_GT(japanese().size(), 3u) << key;
        MenuGUIUtility::SetGUILanguage(SystemLanguage::English);
        world->Arrive(key);
        player().Wait(0.5);
        EXPECT_EQ(japanese(), Keys()) << key;
        MenuGUIUtility::SetGUILanguage(SystemLanguage::Japanese);
        world->Arrive(key);
    }
    // Two entries from the start and nine opened screens make 11. The eighteen changes of language
    // load screens again but must not lengthen the way back.
    EXPECT_EQ(root().screenHistory().size(), 11u);
}
