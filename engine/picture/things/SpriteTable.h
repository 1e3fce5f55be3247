#pragma once

namespace engine {

/// Makes the packaged sprites known by their names ("icons/car"), as `pictures/sprites.json` lays them out on shared pages.
void AddPackagedSprites();

} // namespace engine
