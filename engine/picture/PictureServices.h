#pragma once

namespace engine {

class Engine;

/// Puts drawing into an engine, and the loaders of textures, sprites, shaders, materials, skies and models into its
/// packaged resources, which must be there already.
void AddPictureServices(Engine& engine);

} // namespace engine
