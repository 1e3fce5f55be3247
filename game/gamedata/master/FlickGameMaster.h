#pragma once
#include "game/gamedata/master/BaseMaster.h"

namespace game {

/// How swipes in a curve are judged.
class FlickGameMaster : public BaseMaster {
public:
    // One entry for each difficulty: seconds after its sign shows within which the right swipe is perfect, great, good.
    Property<std::vector<float>> perfectTime;
    Property<std::vector<float>> greatTime;
    Property<std::vector<float>> goodTime;

    Property<int> perfectPoint;
    Property<int> greatPoint;
    Property<int> goodPoint;
    Property<float> missPercentage = -0.1f;                   // share of the curve's full points that a miss adds

    // Lowest share of the curve's full points for a good, cool, awesome and amazing curve.
    Property<float> boostBorder, boostPlusBorder, boostDoubleBorder, boostTripleBorder;

    void fields(Fields& f) override;
};

} // namespace game
