#pragma once
#include "engine/core/Layers.h"
#include "game/foundation/CameraLayerMode.h"
#include "game/presentation/Forward.h"

namespace game {

/// Lets the camera beside it see the layers of a preset.
class CameraLayerController : public Component {
public:
    CameraLayerMode layerMode() const { return _layerMode; }
    void layerMode(CameraLayerMode mode);

    void OnStart() override { Apply(); }
    void OnUpdate() override { Apply(); }
    void fields(Fields& f) override;

private:
    void Apply();
    CameraLayerMode _layerMode = CameraLayerMode::ThreeDObject;
    LayerMask _additionalLayers = LayerMask::None();          // seen in every mode
    bool m_IsSetted = false;
};

/// Keeps turning towards a camera.
class DirectionCameraViewObject : public Component {
public:
    void OnUpdate() override;
    void fields(Fields& f) override;

private:
    Ref<Camera> MainCamera;
};

} // namespace game
