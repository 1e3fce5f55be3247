#include "game/gamedata/master/PeriodMaster.h"

namespace game {

static DateTime ReadPeriodDate(std::string text) {
    constexpr size_t beforeTime = 10;
    if (text.size() != std::string_view("2017/01/01/00:00:00").size() || text[beforeTime] != '/' || text[4] != '/')
        throw std::invalid_argument("Not a date of the form " + std::string(PeriodMaster::EventDurationDateFormat) + ": " + text);
    text[beforeTime] = ' ';
    return DateTime::Parse(text);
}

DateTime PeriodMaster::startEventDuration() const { return ReadPeriodDate(_startEventDuration); }
void PeriodMaster::startEventDuration(DateTime date) { _startEventDuration = date.Text(EventDurationDateFormat); }
DateTime PeriodMaster::endEventDuration() const { return ReadPeriodDate(_endEventDuration); }
void PeriodMaster::endEventDuration(DateTime date) { _endEventDuration = date.Text(EventDurationDateFormat); }

void PeriodMaster::fields(Fields& f) {
    BaseMaster::fields(f);
    f("_startEventDuration", _startEventDuration)("_endEventDuration", _endEventDuration);
}

} // namespace game
