/*
 * Counts time in 64-bit ticks of 100 ns: a span is a bare count, a date the ticks since the first
 * day of year 1, held between 0 and LastTick. Calendar fields are worked out from that count on
 * every call and not stored. Spans and dates fill a TimeParts and share WriteTime for their text.
 * The current time comes from a replaceable clock, one for the whole process, or else from the
 * system.
 */
#include "engine/values/DateTime.h"
#include <algorithm>
#include <chrono>
#include <cmath>
#include <ctime>
#include <limits>
#include <stdexcept>

namespace engine {

static constexpr int64_t PerMinute = 60 * Duration::PerSecond;
static constexpr int64_t PerHour = 60 * PerMinute;
static constexpr int64_t PerDay = 24 * PerHour;
static constexpr int64_t LastTick = 3'652'059 * PerDay - 1;   // the end of the year 9999
static constexpr std::chrono::sys_days FirstDay = std::chrono::year(1) / 1 / 1;

// A static inside the function is built on first use, so the clock can be set or asked even while
// other globals are still being initialised.
static std::function<DateTime()>& ReplacedClock() {
    static std::function<DateTime()> clock;
    return clock;
}

/// To the millisecond: 41.1f is a little less than it stands for, and would be written as 41.09.
static Duration Span(double amount, int64_t unit) {
    constexpr int64_t step = Duration::PerSecond / 1000;
    // Rounds in whole milliseconds of 10000 ticks: 41.1f seconds is about 41099.9985 ms, becomes
    // 41100 and so 411000000 ticks.
    const double ticks = std::nearbyint(amount * double(unit / step)) * double(step);
    if (std::isnan(ticks)) return {};
    // Converting a double beyond the range of int64_t is undefined, so huge amounts stop at the
    // limits. The lower one is -max rather than min, so that negating the span cannot overflow.
    if (std::abs(ticks) >= 9.2e18) return {ticks > 0 ? std::numeric_limits<int64_t>::max() : -std::numeric_limits<int64_t>::max()};
    return {int64_t(ticks)};
}

/// What the letters of a pattern stand for.
struct TimeParts {
    // hourOfHalfDay is 1..12 for a date, but the same as hour for a span.
    int64_t year = 0, month = 0, day = 0, hour = 0, hourOfHalfDay = 0, minute = 0, second = 0;
    int64_t fraction = 0;                                     // ticks within the second
};

static void AppendPadded(std::string& text, int64_t value, size_t width) {
    std::string digits = std::to_string(value);
    // The width is a minimum; longer numbers are written in full.
    if (digits.size() < width) text.append(width - digits.size(), '0');
    text += digits;
}

static void AppendFraction(std::string& text, int64_t fraction, size_t width) {
    width = std::min<size_t>(width, 7);
    // Cuts off digits instead of rounding: 1234567 ticks with width 2 gives 12. More than seven
    // places would be finer than a tick, so the width ends there.
    for (size_t i = width; i < 7; ++i) fraction /= 10;
    AppendPadded(text, fraction, width);
}

static std::string WriteTime(std::string_view pattern, const TimeParts& parts) {
    std::string text;
    while (!pattern.empty()) {
        char letter = pattern.front();
        if (letter == '\'' || letter == '"') {
            // Without a closing quote the rest of the pattern is taken as quoted.
            size_t end = std::min(pattern.find(letter, 1), pattern.size());
            text += pattern.substr(1, end - 1);
            pattern.remove_prefix(std::min(end + 1, pattern.size()));
            continue;
        }
        // A run of the same letter is one field, and its length is the least number of digits.
        size_t run = std::min(pattern.find_first_not_of(letter), pattern.size());
        switch (letter) {
        // One or two letters give the year within its century, so 2007 is 7 with y and 07 with yy;
        // three or more give the full year.
        case 'y': AppendPadded(text, run > 2 ? parts.year : parts.year % 100, run); break;
        case 'M': AppendPadded(text, parts.month, run); break;
        case 'd': AppendPadded(text, parts.day, run); break;
        case 'H': AppendPadded(text, parts.hour, run); break;
        case 'h': AppendPadded(text, parts.hourOfHalfDay, run); break;
        case 'm': AppendPadded(text, parts.minute, run); break;
        case 's': AppendPadded(text, parts.second, run); break;
        case 'f': AppendFraction(text, parts.fraction, run); break;
        default: text += pattern.substr(0, run);
        }
        pattern.remove_prefix(run);
    }
    return text;
}

Duration Duration::Days(double n) { return Span(n, PerDay); }

Duration Duration::Hours(double n) { return Span(n, PerHour); }

Duration Duration::Minutes(double n) { return Span(n, PerMinute); }

Duration Duration::Seconds(double n) { return Span(n, PerSecond); }

// Division rounds toward zero, here and in the parts below, so all parts carry the sign of the
// span: -36 hours is -1 day and -12 hours.
int Duration::days() const { return int(ticks / PerDay); }

int Duration::hours() const { return int(ticks / PerHour % 24); }

int Duration::minutes() const { return int(ticks / PerMinute % 60); }

int Duration::seconds() const { return int(ticks / PerSecond % 60); }

std::string Duration::Text(std::string_view pattern) const {
    // Each part drops its sign, so -90 minutes and 90 minutes both read 01:30 with hh:mm.
    int hour = std::abs(hours());
    return WriteTime(pattern, {.day = std::abs(days()),
                               .hour = hour,
                               .hourOfHalfDay = hour,
                               .minute = std::abs(minutes()),
                               .second = std::abs(seconds()),
                               .fraction = std::abs(ticks % PerSecond)});
}

// Ticks are never negative, so the division always finds the day that has begun.
static std::chrono::year_month_day Calendar(const DateTime& time) { return FirstDay + std::chrono::days(time.ticks() / PerDay); }

static bool Exists(int year, int month, int day, int hour, int minute, int second) {
    // Year and month are tested first because DaysInMonth throws when they are out of range.
    return year >= 1 && year <= 9999 && month >= 1 && month <= 12 && day >= 1 && day <= DateTime::DaysInMonth(year, month) && hour >= 0 &&
           hour < 24 && minute >= 0 && minute < 60 && second >= 0 && second < 60;
}

DateTime::DateTime(int64_t ticks) : m_Ticks(std::clamp<int64_t>(ticks, 0, LastTick)) {}

DateTime::DateTime(int year, int month, int day, int hour, int minute, int second) {
    if (!Exists(year, month, day, hour, minute, second)) throw std::out_of_range("There is no such date or time of day");
    std::chrono::sys_days date = std::chrono::year(year) / month / day;
    m_Ticks = (date - FirstDay).count() * PerDay + hour * PerHour + minute * PerMinute + second * Duration::PerSecond;
}

DateTime DateTime::Now() {
    if (ReplacedClock()) return ReplacedClock()();
    using namespace std::chrono;
    system_clock::time_point now = system_clock::now();
    // Rounding down, not toward zero, keeps the remainder added below from being negative even
    // before 1970.
    time_t seconds = system_clock::to_time_t(floor<std::chrono::seconds>(now));
    tm local{};
    localtime_r(&seconds, &local);
    // tm_sec can be 60 in a leap second, which the constructor would refuse with an exception.
    DateTime whole(local.tm_year + 1900, local.tm_mon + 1, local.tm_mday, local.tm_hour, local.tm_min, std::min(local.tm_sec, 59));
    // The constructor knows whole seconds only; the rest is added as ticks, a quarter of a second
    // being 2500000.
    return DateTime(whole.ticks() + (now - floor<std::chrono::seconds>(now)) / nanoseconds(100));
}

void DateTime::Clock(std::function<DateTime()> clock) { ReplacedClock() = std::move(clock); }

DateTime DateTime::Parse(std::string_view text) {
    if (std::optional<DateTime> time = TryParse(text)) return *time;
    throw std::invalid_argument("Not a date: " + std::string(text));
}

std::optional<DateTime> DateTime::TryParse(std::string_view text) {
    constexpr std::string_view Form = "0000/00/00 00:00:00";
    // Either the full form of 19 characters or its first 10, the date alone, which leaves the time
    // of day at midnight.
    if (text.size() != Form.size() && text.size() != Form.size() - 9) return {};
    int numbers[6] = {};
    size_t number = 0;
    for (size_t i = 0; i < text.size(); ++i) {
        if (Form[i] == '0') {
            if (text[i] < '0' || text[i] > '9') return {};
            numbers[number] = numbers[number] * 10 + (text[i] - '0');
        } else {
            // A dash may stand for a slash, but only if both separators are the same; 2024-01/02
            // is refused.
            if (text[i] != Form[i] && !(Form[i] == '/' && text[i] == '-' && text[4] == text[7])) return {};
            // Each separator starts the next of the six numbers.
            ++number;
        }
    }
    auto [year, month, day, hour, minute, second] = numbers;
    if (text[4] != text[7] || !Exists(year, month, day, hour, minute, second)) return {};
    return DateTime(year, month, day, hour, minute, second);
}

int DateTime::DaysInMonth(int year, int month) {
    if (year < 1 || year > 9999 || month < 1 || month > 12) throw std::out_of_range("There is no such month");
    // The calendar's last day accounts for leap years: 29 for February 2024, 28 for 2023.
    return int(unsigned((std::chrono::year(year) / month / std::chrono::last).day()));
}

int DateTime::year() const { return int(Calendar(*this).year()); }

int DateTime::month() const { return int(unsigned(Calendar(*this).month())); }

int DateTime::day() const { return int(unsigned(Calendar(*this).day())); }

int DateTime::hour() const { return int(m_Ticks / PerHour % 24); }

int DateTime::minute() const { return int(m_Ticks / PerMinute % 60); }

int DateTime::second() const { return int(m_Ticks / Duration::PerSecond % 60); }

int DateTime::dayOfWeek() const {
    return int((m_Ticks / PerDay + 1) % 7);                   // the first day of all was a Monday
}

// Takes off the ticks since midnight.
DateTime DateTime::date() const { return DateTime(m_Ticks - m_Ticks % PerDay); }

std::string DateTime::Text() const { return Text("yyyy/MM/dd HH:mm:ss"); }

std::string DateTime::Text(std::string_view pattern) const {
    // The twelve-hour clock has no 0: hour 0 becomes 11 % 12 + 1 = 12, and hour 13 becomes 24 % 12
    // + 1 = 1.
    return WriteTime(pattern, {.year = year(),
                               .month = month(),
                               .day = day(),
                               .hour = hour(),
                               .hourOfHalfDay = (hour() + 11) % 12 + 1,
                               .minute = minute(),
                               .second = second(),
                               .fraction = m_Ticks % Duration::PerSecond});
}

DateTime operator+(DateTime time, Duration span) {
    int64_t ticks = 0;
    // A sum that does not fit into 64 bits stops at the end of the calendar the span points to;
    // one that fits is clamped by the constructor.
    if (__builtin_add_overflow(time.ticks(), span.ticks, &ticks)) return DateTime(span.ticks > 0 ? LastTick : 0);
    return DateTime(ticks);
}

DateTime operator-(DateTime time, Duration span) {
    int64_t ticks = 0;
    // Subtracting a negative span moves forward, so the test of the sign is the reverse of the one
    // in addition.
    if (__builtin_sub_overflow(time.ticks(), span.ticks, &ticks)) return DateTime(span.ticks < 0 ? LastTick : 0);
    return DateTime(ticks);
}

} // namespace engine
