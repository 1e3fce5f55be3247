#pragma once
#include "engine/assets/Resources.h"
#include "game/foundation/Game.h"

namespace game {

/// The one object of a class, found in the loaded scenes and kept as long as it lives. Nothing is made: without such an
/// object the answer is none, and the next call looks again.
template <class T> Ref<T> SingletonOf() {
    static PerRun<Ref<T>> instance;
    if (!*instance) *instance = Find<T>();
    return *instance;
}

template <class T> class SingletonBehaviour : public Component {
public:
    static Ref<T> instance() { return SingletonOf<T>(); }
};
template <class T> using InternalSingletonBehaviour = SingletonBehaviour<T>;

/// Constant data packaged under the class's own name; none when it is missing.
template <class T> class SingletonDataAsset : public Asset {
public:
    static Ref<T> instance() { return PackagedResources().Record<T>(); }
};
template <class T> using InternalSingletonDataAsset = SingletonDataAsset<T>;

} // namespace game
