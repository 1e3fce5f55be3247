/*
 * Lists a light's settings by name for `Fields`, after those of its base class.
 */
#include "engine/picture/things/Light.h"
#include "engine/core/Fields.h"

namespace engine {

void Light::fields(Fields& f) {
    Component::fields(f);
    f("kind", kind)("colour", colour)("intensity", intensity)("range", range)("angle", angle);
    f("castsShadow", castsShadow)("shadowStrength", shadowStrength)("layers", layers);
}

} // namespace engine
