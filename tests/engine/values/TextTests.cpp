#include "engine/values/Collator.h"
#include "engine/values/Format.h"
#include "engine/values/NameId.h"
#include "engine/values/Text.h"
#include <algorithm>
#include <cfloat>
#include <gtest/gtest.h>

namespace engine {

TEST(Text, FloatsAsPlayersReadThem) {
    const struct {
        std::string got;
        const char* expected;
    } cases[] = {{ToText(1.1f - 1.0f), "0.1"},
                 {ToText(0.f), "0"},
                 {ToText(-0.f), "0"},
                 {ToText(-2.5f), "-2.5"},
                 {ToText(100.f), "100"},
                 {ToText(1234567.f), "1234567"},
                 {ToText(12345678.f), "12345680"},
                 {ToText(9999999.9f), "10000000"},
                 {ToText(0.00001f), "0.00001"},
                 {ToText(1 / 3.f), "0.3333333"},
                 {ToText(0.1 + 0.2), "0.3"},
                 {ToText(1e300).substr(0, 4), "1000"},
                 {ToText(true), "True"},
                 {ToText(-7), "-7"}};
    for (const auto& c : cases) EXPECT_EQ(c.got, c.expected);
}

TEST(Text, Formats) {
    const DateTime time(2024, 3, 5, 0, 7, 9);
    const struct {
        std::string got;
        const char* expected;
    } cases[] = {{Format("{0} / {1:N0}", 3, 1234567), "3 / 1,234,567"},
                 {Format("{1}{0}{1}", "a", std::string("b")), "bab"},
                 {Format("{{{0}}} {2} {x} { } {", 1), "{1} {2} {x} { } {"},
                 {Format("{0:D2} {0:00000} {0:X2} {0:N0}", 7), "07 00007 07 7"},
                 {Format("{0:D3} {0:N0} {0:F1}", -1000), "-1000 -1,000 -1000.0"},
                 {Format("{0:D3}", -5), "-005"},
                 {Format("{0:F2} {0:N1} {0:000} {0:F0}", 1234.567f), "1234.57 1,234.6 1235 1235"},
                 {Format("{0:F0} {1:F0} {2:F1}", 0.5f, 1.5f, -0.01f), "0 2 0.0"},
                 {Format("{0:N0} {1:N0}", 999, int64_t(1000)), "999 1,000"},
                 {Format("{0:HH:mm} {0:M月d日}", time), "00:07 3月5日"},
                 {Format("{0:mm:ss.ff} {0}", Duration::Seconds(83.456)), "01:23.45 00:01:23"},
                 {Format("{0} {1}", true, 0.1f), "True 0.1"},
                 {Format("{0:Q9} {0:F999}", 5), "5 5"}};
    for (const auto& c : cases) EXPECT_EQ(c.got, c.expected);
}

TEST(Text, CountsCodePoints) {
    EXPECT_EQ(Length("宵峠A🚗"), 4u);
    EXPECT_EQ(Left("宵峠A🚗", 2), "宵峠");
    EXPECT_EQ(Left("宵峠", 9), "宵峠");
    EXPECT_EQ(FromCodePoints(ToCodePoints("宵峠A🚗")), "宵峠A🚗");
    EXPECT_EQ(ToCodePoints("a\xe5\xae"
                           "b\xff"),
              U"a\xfffd"
              U"b\xfffd");
    EXPECT_EQ(FromCodePoints(U"\x110000"), "\xef\xbf\xbd");
}

TEST(Text, TakesApartAndReplaces) {
    EXPECT_EQ(Split("a,,b,", ','), (std::vector<std::string_view>{"a", "", "b", ""}));
    EXPECT_EQ(Split("", ','), (std::vector<std::string_view>{""}));
    EXPECT_EQ(Words(" a\t b\r\nc "), (std::vector<std::string_view>{"a", "b", "c"}));
    EXPECT_TRUE(Words(" ").empty());
    EXPECT_EQ(Trim(" \r\n a b\t"), "a b");
    EXPECT_EQ(Trim(" \n"), "");
    EXPECT_EQ(Replace("aaa", "a", "aa"), "aaaaaa");
    EXPECT_EQ(Replace("abc", "", "x"), "abc");
    EXPECT_TRUE(SameIgnoringCase("Car/Body", "car/bODY"));
    EXPECT_FALSE(SameIgnoringCase("car", "cars"));
    EXPECT_EQ(Upper("ö1a"), "ö1A");
    EXPECT_EQ(NameId("Show"), NameId(std::string("Show")));
    EXPECT_EQ(NameId("a").value, 0xe40c292cu);
}

TEST(Text, WritesBytesAsDigits) { EXPECT_EQ(ToHex({"\x00\x7f\xa0", 3}), "007fa0"); }

TEST(Text, ParsesWholeNumbersOnly) {
    int whole = 42;
    for (const char* text : {"", " 1", "1 ", "1.5", "2147483648", "x", "0x10"}) EXPECT_FALSE(ParseNumber(text, whole)) << text;
    EXPECT_EQ(whole, 42);
    EXPECT_TRUE(ParseNumber("-2147483648", whole));
    EXPECT_EQ(whole, -2147483647 - 1);
    float number = 42;
    for (const char* text : {"", "1,5", "nan", "inf", "1e99", "1f"}) EXPECT_FALSE(ParseNumber(text, number)) << text;
    EXPECT_EQ(number, 42);
    EXPECT_TRUE(ParseNumber("1e-45", number));
    EXPECT_EQ(number, FLT_TRUE_MIN);
}

TEST(Collator, JapaneseOrder) {
    EXPECT_EQ(CompareJapanese("さくら", "サクラ"), 0);
    EXPECT_EQ(CompareJapanese("すーぱー", "スーパー"), 0);
    EXPECT_EQ(CompareJapanese("いすゞゔ", "イスヾヴ"), 0);
    EXPECT_NE(CompareJapanese("か", "が"), 0);
    const std::vector<std::string> ordered = {"",     "12",   "Alto",     "beat",   "アクセル", "いろは", "カー",
                                              "がけ", "きり", "ハンドル", "わだち", "亜",       "峠"};
    for (size_t i = 0; i + 1 < ordered.size(); ++i) {
        EXPECT_LT(CompareJapanese(ordered[i], ordered[i + 1]), 0) << ordered[i] << ' ' << ordered[i + 1];
        EXPECT_GT(CompareJapanese(ordered[i + 1], ordered[i]), 0) << ordered[i] << ' ' << ordered[i + 1];
    }
}

} // namespace engine
