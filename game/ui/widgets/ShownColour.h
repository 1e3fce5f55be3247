#pragma once
#include "game/foundation/Game.h"
#include <optional>

/// The colour of whatever an object shows: a sprite or mesh in the scene, a graphic, or a light.
namespace game::ShownColour {

std::optional<Colour> Of(const SceneObject& object);          // none when it shows nothing
void Set(const SceneObject& object, Colour colour);           // black switches a light off

} // namespace game::ShownColour
