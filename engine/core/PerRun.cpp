/*
 * Each value enters itself in one list when constructed, and ResetAll resets them in that order.
 */
#include "engine/core/PerRun.h"

namespace engine {

static std::vector<PerRunBase*>& AllPerRun() {
    // Made on first use, so statics of other files can register whatever their order of
    // construction.
    static std::vector<PerRunBase*> all;
    return all;
}

PerRunBase::PerRunBase() { AllPerRun().push_back(this); }

void PerRunBase::ResetAll() {
    for (PerRunBase* value : AllPerRun()) value->Reset();
}

} // namespace engine
