#pragma once
#include "engine/core/Component.h"

namespace engine {

/// Makes the canvases touchable as long as it is enabled. There is one in the game.
class EventSystem final : public Component {
public:
    void OnDisabled() override;                               // ends all presses at once
};

/// Makes the graphics of the canvas on its object, and of those below, touchable.
class GraphicRaycaster final : public Component {
public:
    void OnDisabled() override;                               // ends the presses that it let through
};

} // namespace engine
