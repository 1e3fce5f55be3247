/*
 * Checks that tutorial messages are found, put in order and filled in from a tab-separated table,
 * and that the texts in use fit their paper. TutorialMasterManager is used through static calls
 * and keeps its table between them, so each good load replaces the last and the steps within a
 * test build on each other.
 */
#include "engine/assets/Resources.h"
#include "engine/core/Log.h"
#include "engine/files/Files.h"
#include "engine/interface/text/TextStyle.h"
#include "engine/values/Text.h"
#include "game/menus/tutorial/TutorialMasterManager.h"
#include "tests/world/GameWorld.h"
#include <gtest/gtest.h>
#include <regex>

using Texts = std::vector<std::string>;

static Texts Say(std::string_view message) {
    return TutorialMasterManager::ToText(TutorialMasterManager::GetMasterStoresOnParent(message));
}

static const std::string header =
    "first\t9\t\t\nnames\t8\t\t\nid\tID\t\t\nvoice\tVoice\t\t\nemotion\tMood\t\t\nfallback\tEnglish\t\t\n"
    "separators\t_-\t\t\nplayer\t%PLAYER%\t\t\n";

TEST(TutorialTextTest, ATableDescribesItself) {
    const GameWorld world;
    GameWorld::save().playerState.name("ハヤテ");
    // Pages go by the number at the end of their identifier, whichever separator stands before it:
    // 3, 1 and 2 come out as ichi, ni, san. m_2_a has no number and is left out of m_2.
    const std::string pages =
        "ID\tMood\tVoice\tJapanese\nm_10_3\t\tv3\tsan\nm_10-1\t\t\tichi\\n%PLAYER%\tnote\nm_10_2_\t\t\tni\nm_2\t\t\tx\nm_2_a\t\t\tlost\n";
    for (const std::string& table : {header + pages, Replace(header + "\n" + pages, "\n", "\r\n")}) {
        TutorialMasterManager::LoadMasters(table);
        EXPECT_EQ(Say("m_10"), (Texts{"ichi\nハヤテ", "ni", "san"}));
        EXPECT_EQ(TutorialMasterManager::ToVoiceId(TutorialMasterManager::GetMasterStoresOnParent("m_10")), (Texts{"", "", "v3"}));
        MuteLog(true);
        EXPECT_EQ(Say("m_2"), Texts{"x"});
        MuteLog(false);
        EXPECT_EQ(Say("m_3"), Texts());
    }
    GameWorld::save().playerState.name("ミナミ");
    EXPECT_EQ(Say("m_10").front(), "ichi\nミナミ") << "the name may change on the way";

    // A missing cell, a repeated identifier, a missing Mood column and a table without names. Each
    // must fail before the old table is given up.
    for (const char* broken : {"ID\tMood\tVoice\tJapanese\nm_1\t\t\n", "ID\tMood\tVoice\tJapanese\nm_1\t\t\ta\nm_1\t\t\tb\n",
                               "ID\tVoice\tJapanese\tFrench\nm_1\t\t\t\n", ""}) {
        EXPECT_ANY_THROW(TutorialMasterManager::LoadMasters(header + broken)) << broken;
        EXPECT_EQ(Say("m_10").size(), 3u) << "what was there stays";
    }
    TutorialMasterManager::LoadMasters(header + "ID\tMood\tVoice\tEnglish\nm_1_1\t\t\tfor all others\n");
    EXPECT_EQ(Say("m_1"), Texts{"for all others"});
    TutorialMasterManager::ClearStores();
    EXPECT_EQ(Say("m_1"), Texts());
}

/// Everything the navigator is asked to say, on paper of four lines with twenty letters.
TEST(TutorialTextTest, TheNavigatorHasHerLines) {
    const GameWorld world;
    TutorialMasterManager::LoadFromLocalMaster();
    const std::string source = Files::Read("game/menus/tutorial/TutorialManagerPhases.cpp");
    const std::regex form("messageID_\\w+");
    std::set<std::string> messages;
    for (std::sregex_iterator found(source.begin(), source.end(), form); found != std::sregex_iterator(); ++found)
        messages.insert(found->str());
    // Has to change whenever a phase gains or loses a message. An identifier counts once, however
    // often the source uses it.
    EXPECT_EQ(messages.size(), 29u);
    messages.erase("messageID_002_1");                        // the title has asked for the name
    for (const std::string& message : messages) {
        const Texts pages = Say(message);
        EXPECT_FALSE(pages.empty()) << message;
        for (const std::string& page : pages) {
            const auto lines = Split(page, '\n');
            EXPECT_LE(lines.size(), 4u) << page;
            for (const std::string_view line : lines) {
                // Tags take no room: twenty letters inside a pair of tags still fit.
                const auto characters = ReadTags(line);
                EXPECT_LE(std::ranges::count(characters, false, &StyledCharacter::isTag), 20) << line;
            }
        }
    }
}
