#pragma once
#include "engine/picture/Material.h"
#include "game/gamedata/exterior/BasedData.h"

namespace game {

class MaterialData : public BasedData {
public:
    Property<Ref<Material>> material;

    void fields(Fields& f) override;
};

} // namespace game
