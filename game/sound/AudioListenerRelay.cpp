#include "game/sound/AudioListenerRelay.h"
#include "engine/sound/Listener.h"

namespace game {

static PerRun<std::vector<Ref<AudioListenerRelay>>> cachedListeners;      // enabled ones, the newest last

void AudioListenerRelay::OnCreated() { currentListener = Get<Listener>(); }

void AudioListenerRelay::OnEnabled() {
    for (const auto& relay : *cachedListeners) relay->Listen(false);
    cachedListeners->push_back(this);
    Listen(true);
}

void AudioListenerRelay::OnDisabled() {
    Listen(false);
    std::erase(*cachedListeners, Ref<AudioListenerRelay>(this));
    if (!cachedListeners->empty()) cachedListeners->back()->Listen(true);
}

void AudioListenerRelay::Listen(bool on) const {
    if (currentListener) currentListener->enabled(on);
}

} // namespace game
