#pragma once
#include "engine/core/Layers.h"
#include "game/foundation/Game.h"

namespace game {

/// Keeps a fast body from passing through something solid between two fixed steps: it is put back in front of it.
class ColliderController : public Component {
public:
    bool sendTriggerMessage = false;                          // kept for scenes
    LayerMask layerMask;
    float skinWidth = 0.1f;                                   // share of the body that may sink in

    void OnStart() override;
    void OnFixedStep() override;
    void fields(Fields& f) override;

private:
    float minimumExtent = 0, partialExtent = 0;
    Vector3 previousPosition{0};
};

} // namespace game
