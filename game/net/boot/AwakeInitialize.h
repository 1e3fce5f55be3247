#pragma once
#include "game/gamedata/GameBehaviour.h"

namespace game {

/// Stands in the first scene and leads from there to the splash.
class AwakeInitialize : public GameUIBehaviour {
public:
    void OnCreated() override;
};

} // namespace game
