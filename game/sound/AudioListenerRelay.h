#pragma once
#include "game/foundation/Game.h"

namespace engine {
class Listener;
}

namespace game {

/// Of all objects with a relay, the one that was enabled last listens. When it goes, the one before it takes over again.
class AudioListenerRelay : public Component {
public:
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void Listen(bool on) const;
    Ref<Listener> currentListener;                            // of the same object
};

} // namespace game
