/*
 * Small helpers for staging a cutscene: cameras get layer and depth from one mode, canvases are
 * set up when enabled, effects are switched together, the scene's look is kept and restored, and
 * roots are put in place.
 */
#include "game/presentation/cutscenes/CutsceneParts.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/picture/drawers/ParticleDrawer.h"
#include "game/presentation/cameras/CameraLayerController.h"
#include "game/ui/base/MenuGUIUtility.h"

namespace game {

CameraLayerMode CutsceneCameraModeExtension::GetCameraLayer(CutsceneCameraMode mode) {
    switch (mode) {
    case CutsceneCameraMode::UI: return CameraLayerMode::UI;
    case CutsceneCameraMode::UIFront: return CameraLayerMode::UIFront;
    case CutsceneCameraMode::UICenter: return CameraLayerMode::UICenter;
    case CutsceneCameraMode::UIBack: return CameraLayerMode::UIBack;
    case CutsceneCameraMode::UIMenuBack: return CameraLayerMode::UIMenuBack;
    default: return CameraLayerMode::ThreeDObject;
    }
}

// Higher depths lie in front: the menu background at 15 is behind the 3D picture at 30, and the
// interface modes at 39 to 41 are before it. All stay below the overlay's 45.
int CutsceneCameraModeExtension::GetCameraDepth(CutsceneCameraMode mode) {
    switch (mode) {
    case CutsceneCameraMode::UI: return 40;
    case CutsceneCameraMode::UIFront: return 41;
    case CutsceneCameraMode::UICenter: return 40;
    case CutsceneCameraMode::UIBack: return 39;
    case CutsceneCameraMode::UIMenuBack: return 15;
    default: return 30;
    }
}

void CutsceneCamera::OnCreated() {
    object().Add<CameraLayerController>()->layerMode(CutsceneCameraModeExtension::GetCameraLayer(_cameraMode));
    if (const auto camera = Get<Camera>()) camera->depth = float(CutsceneCameraModeExtension::GetCameraDepth(_cameraMode));
}

void CutsceneCamera::fields(Fields& f) {
    Component::fields(f);
    f("_cameraMode", _cameraMode);
}

void CutsceneCanvasRoot::OnEnabled() {
    // Looked up at the first enabling, so `canvas()` is empty until then.
    if (!m_Canvas) m_Canvas = Get<Canvas>();
    if (m_Canvas) MenuGUIUtility::SetInitializeIndividual(m_Canvas);
}

void EffectSet::SetActiveEffect(bool isEnable) const {
    for (const auto& effect : effects)
        if (effect) effect->object().SetActive(isEnable);
}
void EffectSet::fields(Fields& f) { f("effects", effects); }

void LookKeeper::Restore() {
    // The exchange empties the store, so a second call, or one without `Keep`, changes nothing.
    if (m_Look) TheLook() = *std::exchange(m_Look, std::nullopt);
}

void PlaceStaging(const std::vector<Ref<SceneObject>>& roots, Vector3 position, Vector3 direction, Vector3 turn) {
    for (const auto& root : roots) {
        if (!root) continue;
        root->worldPosition(position);
        root->forward(direction);
        // Must follow `forward`, which sets the rotation anew. Repeated calls therefore don't add
        // up their turns.
        root->rotation(root->rotation() * FromEuler(turn));
    }
}

} // namespace game
