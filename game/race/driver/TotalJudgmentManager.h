#pragma once
#include "game/foundation/Game.h"
#include "game/gamedata/Assortement.h"

namespace engine {
class Animator;
}

namespace game {

/// Shows what a curve was worth.
class TotalJudgmentManager : public Component {
public:
    void SetRatingView(FlickEvaluation rate);
    void fields(Fields& f) override;

private:
    Ref<Animator> _animator;
};

} // namespace game
