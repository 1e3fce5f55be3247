#pragma once
#include "game/gamedata/master/BaseMaster.h"

namespace game {

class ConfigMaster : public BaseMaster {
public:
    Property<std::string> license;                            // notices of all that the game is made with

    void fields(Fields& f) override;
};

} // namespace game
