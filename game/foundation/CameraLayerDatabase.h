#pragma once
#include "engine/core/Layers.h"
#include "game/foundation/CameraLayerMode.h"
#include "game/foundation/Singleton.h"

namespace game {

/// The layers that belong to each `CameraLayerMode`.
class CameraLayerDatabase : public InternalSingletonDataAsset<CameraLayerDatabase> {
public:
    /// All layers when the table is missing.
    static LayerMask GetLayerMask(CameraLayerMode mode);

    void fields(Fields& f) override;

private:
    LayerMask uiLayerMask, ui3DLayerMask, uiAndUI3DLayerMask;
    LayerMask threeDObjectLayerMask, threeDEnviromentsOnlyLayerMask;
    LayerMask uiLayerFrontMask, uiLayerCenterMask, uiLayerBackMask, uiLayerMenuBackMask;
};

} // namespace game
