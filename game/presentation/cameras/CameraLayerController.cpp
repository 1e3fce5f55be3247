/*
 * Writes a layer mask into the camera beside the controller, and turns objects towards a camera.
 * Apply() runs at the start and on updates until a mask has been written, then the controller
 * switches itself off.
 */
#include "game/presentation/cameras/CameraLayerController.h"
#include "engine/picture/cameras/Camera.h"
#include "game/foundation/CameraLayerDatabase.h"

namespace game {

void CameraLayerController::layerMode(CameraLayerMode mode) {
    if (mode == _layerMode) return;
    _layerMode = mode;
    // Both are needed: the flag makes Apply() write anew, and a resting controller gets no updates
    // until it is enabled.
    m_IsSetted = false;
    enabled(true);
}

/// Once more in the frame after the first, then it rests.
void CameraLayerController::Apply() {
    // While no camera is found the flag stays false, so the controller stays awake and tries
    // again.
    if (m_IsSetted) enabled(false);
    const auto camera = Get<Camera>();
    if (!camera) return;
    camera->layers = {CameraLayerDatabase::GetLayerMask(_layerMode).bits | _additionalLayers.bits};
    m_IsSetted = true;
}

void CameraLayerController::fields(Fields& f) {
    Component::fields(f);
    f("_layerMode", _layerMode)("_additionalLayers", _additionalLayers);
}

void DirectionCameraViewObject::OnUpdate() {
    if (MainCamera) object().LookAt(MainCamera->object().worldPosition());
}

void DirectionCameraViewObject::fields(Fields& f) {
    Component::fields(f);
    f("MainCamera", MainCamera);
}

} // namespace game
