#pragma once
#include "game/car/parts/BasicPartProperty.h"

namespace game {

/// A body without exchangeable parts, as of a truck.
class GenericBodyPropety : public BasicBodyUseVinylPartProperty, public IFogLightMesh {
public:
    void SetFogLighting(bool isLighting) override;
    void SetWindowMaterial(const Ref<Texture>& decal);
    void SetExhaustColor(Colour exhaustColor);
    void fields(Fields& f) override;

private:
    std::vector<MeshOnMaterial> windowMesh, useExhaustColorMesh, lightMesh;
};

} // namespace game
