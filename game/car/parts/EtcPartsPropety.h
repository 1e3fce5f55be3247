#pragma once
#include "game/car/parts/BasicPartProperty.h"

namespace game {

/// What every car has and nobody exchanges: windows, mirrors, and a rear hatch where it belongs to the body.
class EtcPartsPropety : public BasicBodyUseVinylPartProperty, public IEmblemMesh {
public:
    struct Sticker {
        Ref<Texture> texture;
        Colour color = Colour::Clear;
        bool useColor = false;
    };
    void SetRearHatchColor(const BodyColor& bodyColor);
    void SetSideMirrorColor(const BodyColor& bodyColor);
    void SetSmoke(const Ref<Material>& source, Colour smokeColor, const Sticker& front, const Sticker& rear);

    void DestroyMaterial() override;
    void fields(Fields& f) override;

protected:
    void InitializeInternal() override;

private:
    MeshOnMaterial fWindowMesh, rWindowMesh, sideWindowMesh;
    MeshOnMaterialShadow rearHatchMesh, mirrorMesh;
};

} // namespace game
