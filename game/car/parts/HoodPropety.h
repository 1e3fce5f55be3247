/*
 * Declares the hood, a body part that takes vinyls and carries emblems as well.
 */
#pragma once
#include "game/car/parts/BasicPartProperty.h"

namespace game {

class HoodPropety : public BasicBodyUseVinylPartProperty, public IEmblemMesh {
public:
    void DestroyMaterial() override;
    void fields(Fields& f) override;

protected:
    void InitializeInternal() override;
};

} // namespace game
