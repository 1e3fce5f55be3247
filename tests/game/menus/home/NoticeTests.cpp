/*
 * Checks the notices from their files to the screen. AddOrIgnoreInfomationCaches writes them into
 * a folder for the current language, LoadInfomationCaches reads them back sorted by date, and the
 * screens show them and mark them as read. Bad ids, damaged files and broken picture marks must do
 * no harm to the rest.
 */
#include "engine/files/Files.h"
#include "engine/files/Folders.h"
#include "game/menus/home/MenuGUI_Menu_Infomation_Detail.h"
#include "game/net/InfomationUtility.h"
#include "game/ui/base/MenuGUIUtility.h"
#include "tests/game/menus/home/HomeTest.h"

static InfomationItem Notice(const std::string& id, int day, const std::string& message = {}) {
    return {id, "title " + id, DateTime(2026, 12, day), InfomationType::Event, message};
}

// Puts a space after each id, the last one too, so the expected texts end with a space.
static std::string Ids(const std::vector<InfomationItem>& infos) {
    std::string ids;
    for (const InfomationItem& info : infos) ids += info.id + " ";
    return ids;
}

TEST_F(HomeTest, NoticesAreKeptForEachLanguageAndOldestFirst) {
    EXPECT_FALSE(InfomationUtility::GetFindNewInfomation());
    // Given with the days 5, 9 and 1, they come back as 1, 5, 9, which is c, b, a.
    InfomationUtility::AddOrIgnoreInfomationCaches({Notice("b", 5), Notice("a", 9), Notice("c", 1)});
    EXPECT_EQ(Ids(InfomationUtility::LoadInfomationCaches()), "c b a ");
    EXPECT_TRUE(InfomationUtility::GetFindNewInfomation());

    // The same id with a later day: the known notice wins, so its date stays the 9th.
    InfomationItem changed = Notice("a", 30);
    InfomationUtility::AddOrIgnoreInfomationCaches({changed});
    EXPECT_EQ(InfomationUtility::LoadInfomationCaches().back().date(), DateTime(2026, 12, 9)) << "the first version was replaced";

    MenuGUIUtility::SetGUILanguage(SystemLanguage::English);
    EXPECT_EQ(Ids(InfomationUtility::LoadInfomationCaches()), "");
}

TEST_F(HomeTest, NoNoticeLeavesItsFolderOrSpoilsTheOthers) {
    const auto folder = PersistentFolder() / "InfomationCaches/22";
    // This date lies in UpdateDate.txt, in the same folder as the notices. A notice with the id
    // UpdateDate would write over it.
    InfomationUtility::SetLastUpdateDate(DateTime(2026, 12, 24, 1, 2, 3));
    // Four are turned away: a path out of the folder, the name of the date's file, an empty id and
    // a message of a million letters. The last shows that digits, _ and - are allowed.
    InfomationUtility::AddOrIgnoreInfomationCaches({Notice("../escaped", 1), Notice("UpdateDate", 1), Notice("", 1),
                                                    Notice("endless", 1, std::string(1'000'000, 'a')), Notice("good_1-a", 1)});
    EXPECT_EQ(Files::List(folder), (std::vector<std::string>{"UpdateDate.txt", "good_1-a.txt"}));
    EXPECT_FALSE(Files::Exists(PersistentFolder() / "InfomationCaches/escaped.txt"));
    EXPECT_EQ(InfomationUtility::TryGetLastUpdateDate(), DateTime(2026, 12, 24, 1, 2, 3));

    MuteLog(true);
    Files::Write(folder / "damaged.txt", "{\"id\":");
    Files::Write(folder / "UpdateDate.txt", "yesterday");
    // A file that cannot be read is passed over and the others still load. A date that cannot be
    // read counts as none.
    EXPECT_EQ(Ids(InfomationUtility::LoadInfomationCaches()), "good_1-a ");
    EXPECT_EQ(InfomationUtility::TryGetLastUpdateDate(), std::nullopt);
    MuteLog(false);
}

TEST(NoticeText, IsCutAtItsPictures) {
    struct Case {
        const char* message;
        const char* pieces;                                   // pictures in brackets
    };
    // Line breaks stay with the text around a picture, and an empty message gives no piece at all.
    // A \n written as two characters becomes a real break, and a mark that is never closed stays
    // plain text. Quotes and brackets outside a mark are left alone.
    for (const Case& c : {Case{"", ""}, Case{"one\ntwo", "one\ntwo|"}, Case{"A\n<img=\"pic1\">\nB", "A\n|[pic1]|\nB|"},
                          Case{"<img=\"a\"><img=\"b\">", "[a]|[b]|"}, Case{"<img=\"a\">say \">\"", "[a]|say \">\"|"},
                          Case{"written\\nbreak <img=\"open", "written\nbreak <img=\"open|"}}) {
        std::string pieces;
        for (const auto& [value, isImage] : MenuGUI_Menu_Infomation_Detail::Cut(c.message))
            pieces += (isImage ? "[" + value + "]" : value) + "|";
        EXPECT_EQ(pieces, c.pieces);
    }
}

TEST_F(HomeTest, ANoticeIsNewUntilItIsOpened) {
    InfomationUtility::AddOrIgnoreInfomationCaches({Notice("old", 1, "first"), Notice("young", 2, "one\n<img=\"nowhere\">\ntwo")});
    world->Open("Menu_Infomation");
    // The screen shows the newest first, the other way round from the cache: young is row 0 here
    // but back() there.
    EXPECT_EQ(world->TextOf("List/Rows/0/NoticeTitle"), "title young");
    EXPECT_TRUE(player().Find("List/Rows/0/New/Badge"));
    player().Tap("List/Rows/0");
    world->Arrive("Menu_Infomation_Detail");
    EXPECT_EQ(world->TextOf("Head/NoticeTitle"), "title young");
    EXPECT_TRUE(player().Find("Head/Facts/New")) << "the head no longer shows that it was new";
    // Opening the notice marks it as read in its file at once, while the open page still shows
    // that it was new.
    EXPECT_FALSE(InfomationUtility::LoadInfomationCaches().back().isNew);

    player().Tap("BackPlace/Back");
    world->Arrive("Menu_Infomation");
    EXPECT_FALSE(player().Find("Menu_Infomation/Nothing")) << "\"no notices\" stands behind them";
    EXPECT_FALSE(player().Find("List/Rows/0/New/Badge"));
    // Reading one notice leaves the other new. Once that is opened too, nothing new is left to be
    // found.
    EXPECT_TRUE(player().Find("List/Rows/1/New/Badge"));
    player().Tap("List/Rows/1");
    world->Arrive("Menu_Infomation_Detail");
    EXPECT_EQ(world->TextOf("Reading/Page/Text"), "first");
    EXPECT_FALSE(InfomationUtility::GetFindNewInfomation());
}
