/*
 * Finds the component that gives an object its colour and reads or writes it there, trying sprite,
 * drawer, graphic and light in turn; an object with several of them has only one coloured.
 */
#include "game/ui/widgets/ShownColour.h"
#include "engine/interface/Graphic.h"
#include "engine/picture/Light.h"
#include "engine/picture/SpriteDrawer.h"

namespace game {

static const NameId materialColour("_Color");

std::optional<Colour> ShownColour::Of(const SceneObject& object) {
    if (const auto sprite = object.Get<SpriteDrawer>()) return sprite->colour;
    if (const auto drawer = object.Get<Drawer>())
        if (const auto material = drawer->material()) return material->Get<Colour>(materialColour);
    if (const auto graphic = object.Get<Graphic>()) return graphic->colour();
    if (const auto light = object.Get<Light>()) return light->colour;
    return std::nullopt;
}

void ShownColour::Set(const SceneObject& object, Colour colour) {
    if (const auto sprite = object.Get<SpriteDrawer>()) {
        sprite->colour = colour;
    } else if (const auto drawer = object.Get<Drawer>()) {
        // Writes go through ownMaterial(), whereas Of reads material(); a drawer without a
        // material stays as it is.
        if (drawer->material()) drawer->ownMaterial()->Set(materialColour, colour);
    } else if (const auto graphic = object.Get<Graphic>()) {
        graphic->colour(colour);
    } else if (const auto light = object.Get<Light>()) {
        light->colour = colour;
        // The sum leaves alpha out: (0, 0, 0, 1) switches the light off, (0.02, 0, 0, 0) switches
        // it on.
        light->enabled(colour.r + colour.g + colour.b > 0.01f);
    }
}

} // namespace game
