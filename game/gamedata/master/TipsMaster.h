#pragma once
#include "game/gamedata/master/BaseMaster.h"

namespace game {

/// A hint to read while the game loads.
class TipsMaster : public BaseMaster, public IDescription {
public:
    std::string description() const override { return _descriptionMulti(); }

    void fields(Fields& f) override;

private:
    std::string _description;                                 // of older content with a single language; not shown
    RowText _descriptionMulti;
};

} // namespace game
