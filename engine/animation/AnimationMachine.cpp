/*
 * Finds a parameter's index by its name; the first match counts.
 */
#include "engine/animation/AnimationMachine.h"

namespace engine {

int AnimationMachine::ParameterIndex(NameId name) const {
    for (size_t i = 0; i < parameters.size(); ++i)
        if (NameId(parameters[i].name) == name) return int(i);
    return -1;
}

} // namespace engine
