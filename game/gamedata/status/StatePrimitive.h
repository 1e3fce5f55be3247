#pragma once
#include "game/foundation/Game.h"

namespace game {

/// A piece of the save data. It lists its stored fields, copies deeply, and holds when new what a new player has. Single
/// values are read and written as `player.level()` and `player.level(3)`; lists and records are plain members.
class StatePrimitive {
public:
    virtual ~StatePrimitive() = default;
    /// Back to what a new player has. An identifier stays.
    virtual void Reset() = 0;
    /// Follows each reading: forgets what came from earlier values and mends what damaged or older data left wrong.
    virtual void DeSerializedReflesh() {}

protected:
    StatePrimitive() = default;
    StatePrimitive(const StatePrimitive&) = default;
    StatePrimitive& operator=(const StatePrimitive&) = default;
};

template <std::derived_from<StatePrimitive> State> std::shared_ptr<State> Clone(const State& state) {
    return std::make_shared<State>(state);
}

template <class State> std::vector<std::shared_ptr<State>> CloneAll(const std::vector<std::shared_ptr<State>>& states) {
    std::vector<std::shared_ptr<State>> copies;
    copies.reserve(states.size());
    for (const auto& state : states) copies.push_back(state ? Clone(*state) : nullptr);
    return copies;
}

} // namespace game
