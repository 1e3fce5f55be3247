#pragma once
#include "engine/assets/Asset.h"
#include "game/foundation/Property.h"

namespace game {

using namespace engine;

/// Describes something that the content brings for cars. Found by its identifier, which is the name of the asset.
class BasedData : public Asset {
protected:
    BasedData() = default;
};

} // namespace game
