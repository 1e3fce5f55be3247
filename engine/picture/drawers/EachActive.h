#pragma once
#include "engine/core/SceneObject.h"

namespace engine {

/// Calls `use` for all enabled, started components of that class on active objects, in order of class and creation. Unlike
/// `FindAll` it makes no list, so nothing may be created or moved meanwhile.
template <class T, class F> void EachActive(F use) {
    for (const ClassInfo* info : KnownClasses()) {
        if (info->live.empty() || !ClassFits<T>(*info)) continue;
        for (Component* component : info->live)
            if (component->isActive() && component->started()) use(static_cast<T&>(*component));
    }
}

} // namespace engine
