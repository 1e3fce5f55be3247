#pragma once
#include "game/foundation/GameBehaviour.h"

namespace game {

/// Stands in the first scene and leads from there to the splash.
class AwakeInitialize : public GameUIBehaviour {
public:
    void OnCreated() override;
};

} // namespace game
