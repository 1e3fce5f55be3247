#pragma once
#include "engine/core/SceneObject.h"

namespace engine {

/// Reads an attribute of the element `object`. False when objects have no such attribute; throws `XmlMistake` when the text
/// is nothing for it.
bool ReadObjectAttribute(SceneObject& object, std::string_view name, std::string_view text);
bool IsObjectAttribute(std::string_view name);
/// Also moves what is below, as far as it lay on the same layer.
void GiveLayer(SceneObject& object, int layer);
void CompleteObject(SceneObject& object);

} // namespace engine
