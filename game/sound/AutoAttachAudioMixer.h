#pragma once
#include "game/foundation/Game.h"

namespace game {

/// Puts the sound source of its object among the sounds that lie somewhere in the scene.
class AutoAttachAudioMixer : public Component {
public:
    void OnStart() override;
};

} // namespace game
