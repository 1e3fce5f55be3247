#pragma once
#include "engine/values/DateTime.h"

namespace game {

using namespace engine;

/// The one source of the present time, which is the device's own, and of the texts in which save data keeps dates.
namespace DateTimeUtility {

/// As a present's deadline: it never expires.
inline const DateTime UnlimitedDeadlineDate;
bool IsUnlimitedDeadline(DateTime date);

DateTime Now();
DateTime NowDate();                                           // its midnight
int NowDayOfWeek();                                           // Sunday is 0

DateTime ToReduceTime(DateTime date);                         // the midnight of its day
DateTime ToReduceDay(DateTime date);                          // the first day of its month
Duration GetTimeSpanFromSeconds(float seconds);
Duration GetTimeSpanFromDays(int days);

/// A later month than that of `from`.
bool IsAgainMonth(DateTime from, DateTime now);
bool IsMatchDay(DateTime from, DateTime to);

/// To the second.
std::string ToSerializedString(DateTime date);
/// Throws `std::invalid_argument` for what is no date.
DateTime FromSerializedString(const std::string& text);

} // namespace DateTimeUtility
} // namespace game
