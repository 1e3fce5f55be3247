#pragma once
#include "game/gamedata/FixedRewardData.h"
#include "game/gamedata/master/BaseStageMaster.h"

namespace game {

/// A group of stages: an area, a day of the week, an event.
class StageParentMaster : public BaseStageMaster {
public:
    Property<std::string> subName;                            // below the title
    Property<std::vector<std::string>> stageIds;              // in the order in which they open
    Property<AttributeType> attribute;                        // colour in the list

    // Given once: when all stages are cleared, and when all have been played in every difficulty.
    Property<std::vector<FixedRewardData>> firstClearedRewards;
    Property<std::vector<FixedRewardData>> allClearedRewards;

    void fields(Fields& f) override;
};

} // namespace game
