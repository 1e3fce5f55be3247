/*
 * Plays the animation that belongs to the grade of a curve.
 */
#include "game/race/driver/TotalJudgmentManager.h"
#include "engine/animation/Animator.h"

namespace game {

void TotalJudgmentManager::SetRatingView(FlickEvaluation rate) {
    // The grade's number is the index, so this order must match FlickEvaluation; grades from 4 up
    // trigger nothing.
    constexpr std::array<NameId, 4> triggers{"BoostPlus3", "BoostPlus2", "BoostPlus1", "Boost"};
    if (_animator && size_t(rate) < triggers.size()) _animator->SetTrigger(triggers[size_t(rate)]);
}

void TotalJudgmentManager::fields(Fields& f) {
    Component::fields(f);
    f("_animator", _animator);
}

} // namespace game
