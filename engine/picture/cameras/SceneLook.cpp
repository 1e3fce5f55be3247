/*
 * Reads and writes the look's fields and puts a scene's look in force. There is one look in force,
 * held by the pictures, and TheLook gives direct access to it.
 */
#include "engine/picture/cameras/SceneLook.h"
#include "engine/core/Fields.h"
#include "engine/picture/Pictures.h"

namespace engine {

void Look::fields(Fields& f) {
    f("ambient", ambientSky, {"ambientSky"})("ambientEquator", ambientEquator)("ambientGround", ambientGround);
    f("fog", fogColour, {"fogColour"})("fogDensity", fogDensity)("fogStart", fogStart)("fogEnd", fogEnd);
    f("sky", sky)("reflection", reflection)("reflectionStrength", reflectionStrength)("reflectionTurn", reflectionTurn);
    f("flareStrength", flareStrength)("haloStrength", haloStrength);
}

void SceneLook::OnCreated() {
    // This is a copy, so later changes to the component's own look do not reach the picture.
    if (object().scene() == &Scenes().active()) TheLook() = look;
}

void SceneLook::fields(Fields& f) {
    Component::fields(f);
    look.fields(f);                                           // attributes of the component itself
}

Look& TheLook() { return ThePictures().look; }

} // namespace engine
