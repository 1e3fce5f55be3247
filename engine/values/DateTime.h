#pragma once
#include <compare>
#include <cstdint>
#include <functional>
#include <optional>
#include <string>
#include <string_view>

namespace engine {

/// A span of time in steps of 100 ns.
struct Duration {
    int64_t ticks = 0;

    static constexpr int64_t PerSecond = 10'000'000;
    static Duration Days(double n);
    static Duration Hours(double n);
    static Duration Minutes(double n);
    static Duration Seconds(double n);

    double totalSeconds() const { return double(ticks) / PerSecond; }
    int days() const;
    int hours() const;                                        // 0..23, negative for negative spans
    int minutes() const;
    int seconds() const;
    /// Patterns as for `DateTime`, with whole days and 24 hours; the sign is not written.
    std::string Text(std::string_view pattern) const;
    auto operator<=>(const Duration&) const = default;
};
inline Duration operator+(Duration a, Duration b) { return {a.ticks + b.ticks}; }
inline Duration operator-(Duration a, Duration b) { return {a.ticks - b.ticks}; }
inline Duration operator-(Duration a) { return {-a.ticks}; }

/// A local date and time; begins as 0001-01-01, the earliest there is.
class DateTime {
public:
    DateTime() = default;
    /// Clamped to the dates that exist.
    explicit DateTime(int64_t ticks);
    /// Throws `std::out_of_range` for a date that does not exist.
    DateTime(int year, int month, int day, int hour = 0, int minute = 0, int second = 0);

    /// The machine's local time, or what `clock` says.
    static DateTime Now();
    /// Replaces the machine's clock, for tests; an empty function gives it back.
    static void Clock(std::function<DateTime()> clock);
    /// `yyyy/MM/dd HH:mm:ss`, the same with `-`, or the date alone; throws `std::invalid_argument` for anything else.
    static DateTime Parse(std::string_view text);
    static std::optional<DateTime> TryParse(std::string_view text);
    static int DaysInMonth(int year, int month);

    int64_t ticks() const { return m_Ticks; }                 // of 100 ns since 0001-01-01
    int year() const;
    int month() const;                                        // 1..12
    int day() const;                                          // 1..31
    int hour() const;
    int minute() const;
    int second() const;
    int dayOfWeek() const;                                    // Sunday is 0
    DateTime date() const;                                    // its midnight

    /// `yyyy/MM/dd HH:mm:ss`
    std::string Text() const;
    /// `yyyy yy MM M dd d HH H hh h mm m ss s ff f`, quoted texts and anything else as it stands.
    std::string Text(std::string_view pattern) const;
    auto operator<=>(const DateTime&) const = default;

private:
    int64_t m_Ticks = 0;
};
/// Clamped to the dates that exist.
DateTime operator+(DateTime time, Duration span);
DateTime operator-(DateTime time, Duration span);
inline Duration operator-(DateTime a, DateTime b) { return {a.ticks() - b.ticks()}; }

} // namespace engine
