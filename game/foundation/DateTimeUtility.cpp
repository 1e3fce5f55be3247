#include "game/foundation/DateTimeUtility.h"
#include <tuple>

namespace game::DateTimeUtility {

bool IsUnlimitedDeadline(DateTime date) { return date == UnlimitedDeadlineDate; }

DateTime Now() { return DateTime::Now(); }
DateTime NowDate() { return ToReduceTime(Now()); }
int NowDayOfWeek() { return Now().dayOfWeek(); }

DateTime ToReduceTime(DateTime date) { return date.date(); }
DateTime ToReduceDay(DateTime date) { return DateTime(date.year(), date.month(), 1); }
Duration GetTimeSpanFromSeconds(float seconds) { return Duration::Seconds(seconds); }
Duration GetTimeSpanFromDays(int days) { return Duration::Days(days); }

bool IsAgainMonth(DateTime from, DateTime now) { return std::tuple(now.year(), now.month()) > std::tuple(from.year(), from.month()); }
bool IsMatchDay(DateTime from, DateTime to) { return from.date() == to.date(); }

std::string ToSerializedString(DateTime date) { return date.Text(); }
DateTime FromSerializedString(const std::string& text) { return DateTime::Parse(text); }

} // namespace game::DateTimeUtility
