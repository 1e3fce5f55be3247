#pragma once
#include "game/gamedata/master/BaseMaster.h"

namespace game {

/// How swipes in a curve are judged.
class FlickGameMaster : public BaseMaster {
public:
    // One entry for each difficulty: seconds after its sign shows within which the right swipe is perfect, great, good.
    RowValue<std::vector<float>> perfectTime;
    RowValue<std::vector<float>> greatTime;
    RowValue<std::vector<float>> goodTime;

    RowValue<int> perfectPoint;
    RowValue<int> greatPoint;
    RowValue<int> goodPoint;
    RowValue<float> missPercentage = -0.1f;                   // share of the curve's full points that a miss adds

    // Lowest share of the curve's full points for a good, cool, awesome and amazing curve.
    RowValue<float> boostBorder, boostPlusBorder, boostDoubleBorder, boostTripleBorder;

    void fields(Fields& f) override;
};

} // namespace game
