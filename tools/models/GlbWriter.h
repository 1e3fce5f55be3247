#pragma once
#include "tools/models/Model.h"
#include <filesystem>

namespace models {

/// A model as a binary glTF 2.0 file: positions, normals, texture coordinates, indices and, as `_OPEN`, how much light from
/// above reaches a corner; materials by their names, with colours and roughness for other viewers.
///
/// glTF's axes are those of our descriptions: x to the left, y up, z forward, right-handed, front faces counter-clockwise.
/// The engine has x to the right and is left-handed. Its loader negates x of positions and normals, negates y and z of
/// rotations, and swaps two corners of each triangle; texture coordinates stay.
std::string GlbOf(const Model& model);
void WriteGlb(const Model& model, const std::filesystem::path& path);

} // namespace models
