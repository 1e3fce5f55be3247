#pragma once

namespace game {

/// What all tweening components share.
struct Tweener {
    enum class Style { Once, Loop, PingPong };
};

} // namespace game
