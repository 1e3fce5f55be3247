#include "engine/files/Files.h"
#include "engine/values/Text.h"
#include "game/ui/base/MenuGUIUtility.h"
#include "game/words/AgentWords.h"
#include "game/words/CommonWords.h"
#include "game/words/GUIWord.h"
#include "game/words/GUIWordLocalize.h"
#include <gtest/gtest.h>
#include <set>

using namespace game;

TEST(Words, TheTableHasEveryWordOnceInBothLanguages) {
    std::set<std::string> missing;
    for (const Word& word : AllWords()) missing.insert(std::string(word.key));
    const std::string table = Files::Read("content/words/Localize.tsv");
    for (const std::string_view line : Split(table, '\n')) {
        const auto cells = Split(line, '\t');
        if (line.empty() || cells[0] == "Key") continue;
        ASSERT_EQ(cells.size(), 3u) << line;
        EXPECT_TRUE(missing.erase(std::string(cells[0]))) << cells[0] << " is no word, or stands there twice";
        EXPECT_TRUE(!cells[1].empty() && !cells[2].empty()) << line;
    }
    EXPECT_TRUE(missing.empty()) << *missing.begin() << " has no text";
}

TEST(Words, TheColumnFollowsFromTheLanguage) {
    struct Case {
        const char* header;
        SystemLanguage language;
        const char* text;
    };
    for (const Case& c :
         {Case{"x\tJapanese\tDefault", SystemLanguage::Japanese, "1"}, Case{"x\tJapanese\tDefault", SystemLanguage::English, "2"},
          Case{"x\tDefault\tEnglish,Japanese", SystemLanguage::Japanese, "2"},
          Case{"x\tDefault\tEnglish,Japanese", SystemLanguage::Chinese, "1"}, Case{"x\tFrench\tGerman", SystemLanguage::English, "1"}}) {
        GUIWordLocalize::LoadAndRefleshLocalize(std::string(c.header) + "\r\n\r\nButtons.buttonOK\t1\t2\r\n", c.language);
        EXPECT_EQ(CommonWord.Buttons.buttonOK.text(), c.text) << c.header;
    }
}

TEST(Words, BrokenLinesAreLeftOut) {
    GUIWordLocalize::LoadAndRefleshLocalize(
        "x\tJapanese\nNowhere.word\ta\n\tb\nButtons.buttonNo\nSynthetics_SourceViewCommon.skill[2]\tc\\nd\n"
        "Synthetics_SourceViewCommon.skill[9]\te\nButtons.buttonYes\tf\nButtons.buttonYes\tg",
        SystemLanguage::Japanese);
    EXPECT_EQ(AgentWord.Synthetics_SourceViewCommon.skill[2].text(), "c\nd");
    EXPECT_EQ(CommonWord.Buttons.buttonYes.text(), "g");
}

TEST(MenuTexts, DifferencesAndWarnings) {
    EXPECT_EQ(MenuGUIUtility::GetFluctuationText(10, 13), "10  <color=#61acfc>(+3)</color>");
    EXPECT_EQ(MenuGUIUtility::GetFluctuationText(1.5f, 1.f), "1.5  <color=#ff004e>(-0.5)</color>");
    EXPECT_EQ(MenuGUIUtility::GetFluctuationText(10, 10), "10");
    EXPECT_EQ(MenuGUIUtility::GetWarningFormat("{0}{2}{1}円", true, {5}), "<color=#ff004e>5</color>円");
    EXPECT_EQ(MenuGUIUtility::GetWarningFormat("{0}{2}{1}円", false, {5}), "5円");
    EXPECT_EQ(MenuGUIUtility::GetFormattedTime(86400 + 3661, "HH:mm:ss"), "01:01:01");
}

TEST(MenuTexts, ClocksCutWhatIsLessThanAHundredth) {
    GUIWordLocalize::LoadAndRefleshLocalize(Files::Read("content/words/Localize.tsv"), SystemLanguage::Japanese);
    for (const auto& [seconds, text] :
         {std::pair{0.f, "00'00'00"}, {65.5f, "01'05'50"}, {41.1f, "00'41'10"}, {59.996f, "00'59'99"}, {600.f, "10'00'00"}})
        EXPECT_EQ(MenuGUIUtility::GetFormattedTime(seconds), text);
}
