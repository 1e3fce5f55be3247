#pragma once
#include "engine/values/Colour.h"
#include "game/gamedata/master/PeriodMaster.h"

namespace game {

/// The running event.
class EventMaster : public PeriodMaster {
public:
    Property<Colour8> themeColor = Colour8(0, 255, 0);

    void fields(Fields& f) override;
};

} // namespace game
