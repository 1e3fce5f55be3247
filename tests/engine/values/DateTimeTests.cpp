#include "engine/values/DateTime.h"
#include <gtest/gtest.h>
#include <limits>
#include <stdexcept>

namespace engine {

TEST(DateTime, ReadsItsOwnTexts) {
    const struct {
        const char* text;
        const char* expected;
    } cases[] = {{"2024/02/29 23:59:58", "2024/02/29 23:59:58"},
                 {"2024-02-29 23:59:58", "2024/02/29 23:59:58"},
                 {"1999-12-31", "1999/12/31 00:00:00"},
                 {"0001/01/01", "0001/01/01 00:00:00"},
                 {"9999/12/31 23:59:59", "9999/12/31 23:59:59"},
                 {"2023/02/29", ""},
                 {"2024/13/01", ""},
                 {"2024/00/01", ""},
                 {"0000/01/01", ""},
                 {"2024/01/01 24:00:00", ""},
                 {"2024/01-01", ""},
                 {"2024-01/01", ""},
                 {"2024/01/01T00:00:00", ""},
                 {"2024/1/1", ""},
                 {"2024/01/01 ", ""},
                 {"", ""},
                 {"20a4/01/01", ""},
                 {"2024-01-01 00-00-00", ""}};
    for (const auto& c : cases) {
        std::optional<DateTime> time = DateTime::TryParse(c.text);
        EXPECT_EQ(time ? time->Text() : "", c.expected) << c.text;
    }
    EXPECT_THROW(DateTime::Parse("soon"), std::invalid_argument);
    EXPECT_THROW(DateTime(2023, 2, 29), std::out_of_range);
}

TEST(DateTime, Patterns) {
    DateTime time = DateTime(2024, 3, 5, 13, 7, 9) + Duration::Seconds(0.5);
    const struct {
        const char* pattern;
        const char* expected;
    } cases[] = {{"yyyy yy MM M dd d", "2024 24 03 3 05 5"},
                 {"HH H hh h mm m ss s ff f", "13 13 01 1 07 7 09 9 50 5"},
                 {"M月d日'のd'", "3月5日のd"},
                 {"\"h\"h'", "h1"},
                 {"", ""}};
    for (const auto& c : cases) EXPECT_EQ(time.Text(c.pattern), c.expected);
    EXPECT_EQ(time.date().Text("HH h"), "00 12");
}

TEST(DateTime, Calculates) {
    DateTime time(2024, 1, 31, 12);
    EXPECT_EQ(DateTime(2024, 3, 1) - DateTime(2024, 2, 1), Duration::Days(29));
    EXPECT_EQ(time.dayOfWeek(), 3);
    EXPECT_EQ(DateTime().Text(), "0001/01/01 00:00:00");
    EXPECT_EQ(DateTime().dayOfWeek(), 1);
    EXPECT_EQ(DateTime(621'355'968'000'000'000), DateTime(1970, 1, 1));

    Duration endless{std::numeric_limits<int64_t>::max()};
    EXPECT_EQ(time - endless, DateTime());
    EXPECT_EQ((time + endless).year(), 9999);
    EXPECT_EQ((time + Duration::Days(1e30)).year(), 9999);
}

TEST(DateTime, ClockCanBeReplaced) {
    DateTime::Clock([] { return DateTime(2020, 1, 1); });
    EXPECT_EQ(DateTime::Now(), DateTime(2020, 1, 1));
    DateTime::Clock({});
    EXPECT_NE(DateTime::Now(), DateTime(2020, 1, 1));
}

TEST(Duration, Parts) {
    Duration span = Duration::Days(1) + Duration::Hours(2) + Duration::Minutes(3) + Duration::Seconds(4.056);
    EXPECT_EQ(span.Text("d'日' hh:mm:ss.fff"), "1日 02:03:04.056");
    EXPECT_EQ((-span).hours(), -2);
    EXPECT_EQ((-span).Text("h:mm"), "2:03");
    EXPECT_EQ(Duration::Minutes(1.5).totalSeconds(), 90);
}

} // namespace engine
