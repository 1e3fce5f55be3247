#pragma once
#include "game/car/parts/BasicPartProperty.h"
#include "game/car/parts/RearSpoilerPosition.h"

namespace game {

/// The lid or hatch at the rear. It may carry the plate and move the place of wings.
class RearHatchProperty : public BasicBodyUseVinylPartProperty, public IEmblemMesh, public INumberPlate {
public:
    const NumberPlateMesh& rearNumberPlate() const { return _rearNumberPlate; }
    const RearSpoilerPosition& overrideRearSpoilerPosition() const { return _overrideRearSpoilerPosition; }
    void SetNumberPlate(const Ref<Material>& material) override { _rearNumberPlate.SetNumberMaterial(material); }

    void DestroyMaterial() override;
    void fields(Fields& f) override;

protected:
    void InitializeInternal() override;

private:
    NumberPlateMesh _rearNumberPlate;
    RearSpoilerPosition _overrideRearSpoilerPosition;
};

} // namespace game
