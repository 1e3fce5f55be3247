#pragma once
#include "engine/values/DateTime.h"
#include "game/gamedata/master/BaseMaster.h"

namespace game {

/// Something that runs from one date to another, local time.
class PeriodMaster : public BaseMaster {
public:
    static constexpr const char* EventDurationDateFormat = "yyyy/MM/dd/HH:mm:ss";

    // Reading throws `std::invalid_argument` when the content holds no date of that form.
    DateTime startEventDuration() const;
    void startEventDuration(DateTime date);
    DateTime endEventDuration() const;
    void endEventDuration(DateTime date);

    void fields(Fields& f) override;

protected:
    PeriodMaster() = default;

private:
    std::string _startEventDuration = "2017/01/01/00:00:00";
    std::string _endEventDuration = "2019/12/31/23:59:59";
};

} // namespace game
