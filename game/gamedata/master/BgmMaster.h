#pragma once
#include "game/gamedata/master/BaseMaster.h"

namespace game {

class BgmMaster : public BaseMaster {
public:
    RowValue<std::string> artistName;
    RowValue<std::string> audioClipId;
    RowValue<std::string> artworkImageId;

    void fields(Fields& f) override;
};

} // namespace game
