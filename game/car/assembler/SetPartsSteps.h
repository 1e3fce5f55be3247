/*
 * Lets a build be written as a list of steps that run in the given order, and a change be made to
 * the front axle, the rear one or both.
 */
#pragma once
#include "game/car/assembler/SetParts.h"

namespace game {

/// One step of a build, for a whole car or for one axle.
struct SetParts::Step {
    Step(void (SetParts::*step)()) : car(step) {}
    Step(void (SetParts::*step)(BodyPosition), BodyPosition position) : axle(step), position(position) {}
    void operator()(SetParts& parts) const { car ? (parts.*car)() : (parts.*axle)(position); }

private:
    // Each constructor sets just one of the two pointers, so a null `car` means the step is for an
    // axle.
    void (SetParts::*car)() = nullptr;
    void (SetParts::*axle)(BodyPosition) = nullptr;
    BodyPosition position = BodyPosition::All;
};

inline void SetParts::Run(std::initializer_list<Step> steps) {
    for (const Step& step : steps) step(*this);
}

// The index, 0 for front and 1 for rear, picks the member in the stored pairs.
template <class Change> void SetParts::EachAxle(BodyPosition position, Change change) {
    if (Has(position, BodyPosition::Front)) change(Res.FTire, 0);
    if (Has(position, BodyPosition::Rear)) change(Res.RTire, 1);
}

} // namespace game
