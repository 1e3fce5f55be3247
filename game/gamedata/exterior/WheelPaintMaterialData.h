#pragma once
#include "game/gamedata/exterior/MaterialData.h"

namespace game {

/// A paint for wheels; its first material is for the spokes.
class WheelPaintMaterialData : public MaterialData {
public:
    Property<Ref<Material>> rimMaterial;

    void fields(Fields& f) override;
};

} // namespace game
