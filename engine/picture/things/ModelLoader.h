#pragma once
#include "engine/core/SceneObject.h"

namespace engine {

/// Turns a binary glTF file into a template: its nodes become objects, their meshes `MeshDrawer`s with a section for each
/// material. Materials are looked up by name as "materials/<name>"; unknown ones are made from what the file says of them.
/// Throws `std::runtime_error` for anything else.
Ref<Object> LoadModel(const std::string& name, const std::string& bytes);

} // namespace engine
