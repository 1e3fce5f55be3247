/*
 * Tells the sound service of each listener that gets enabled, and names the settings of low pass
 * and echo zone for Fields.
 */
#include "engine/sound/Listener.h"
#include "engine/core/Fields.h"
#include "engine/sound/Sounds.h"

namespace engine {

void Listener::OnEnabled() { Engine::Get<Sounds>().Hear(*this); }

void LowPass::fields(Fields& f) {
    Component::fields(f);
    f("cutOff", cutOff);
}

void ReverbZone::fields(Fields& f) {
    Component::fields(f);
    f("nearDistance", nearDistance)("farDistance", farDistance)("level", level)("seconds", seconds);
}

} // namespace engine
