#pragma once

namespace engine {

class Engine;

/// Packaged resources, bundles and packaged scenes.
void AddAssetServices(Engine& engine);

} // namespace engine
