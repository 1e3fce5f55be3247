#include "game/foundation/CameraLayerDatabase.h"

namespace game {

LayerMask CameraLayerDatabase::GetLayerMask(CameraLayerMode mode) {
    const Ref<CameraLayerDatabase> table = instance();
    if (!table) return {};
    switch (mode) {
    case CameraLayerMode::ThreeDObject: return table->threeDObjectLayerMask;
    case CameraLayerMode::UI: return table->uiLayerMask;
    case CameraLayerMode::UIAndUI3D: return table->uiAndUI3DLayerMask;
    case CameraLayerMode::UIFront: return table->uiLayerFrontMask;
    case CameraLayerMode::UICenter: return table->uiLayerCenterMask;
    case CameraLayerMode::UIBack: return table->uiLayerBackMask;
    case CameraLayerMode::UIMenuBack: return table->uiLayerMenuBackMask;
    case CameraLayerMode::ThreeDObjectOnlyEnviroments: return table->threeDEnviromentsOnlyLayerMask;
    default: return table->ui3DLayerMask;
    }
}

void CameraLayerDatabase::fields(Fields& f) {
    f("uiLayerMask", uiLayerMask)("ui3DLayerMask", ui3DLayerMask)("uiAndUI3DLayerMask", uiAndUI3DLayerMask);
    f("threeDObjectLayerMask", threeDObjectLayerMask)("threeDEnviromentsOnlyLayerMask", threeDEnviromentsOnlyLayerMask);
    f("uiLayerFrontMask", uiLayerFrontMask)("uiLayerCenterMask", uiLayerCenterMask);
    f("uiLayerBackMask", uiLayerBackMask)("uiLayerMenuBackMask", uiLayerMenuBackMask);
}

} // namespace game
