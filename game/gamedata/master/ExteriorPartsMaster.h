#pragma once
#include "game/gamedata/master/PartsMaster.h"

namespace game {

class ExteriorPartsMaster : public PartsMaster {
public:
    RowText shortName;
    Property<std::string> afterMarketLogoId;                  // of the maker
    bool isUseAfterMarketLogo() const { return !afterMarketLogoId().empty(); }
    /// What the player gets for drawing it again.
    Property<int> exchangePoint;

    void fields(Fields& f) override;

private:
    std::string _shortName;                                   // of older content with a single language; not shown
};

} // namespace game
