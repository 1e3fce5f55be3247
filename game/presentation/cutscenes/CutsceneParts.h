#pragma once
#include "engine/picture/cameras/SceneLook.h"
#include "game/foundation/CameraLayerMode.h"
#include "game/presentation/Forward.h"
#include <optional>

namespace game {

/// Where a camera of a cutscene stands among the others.
enum class CutsceneCameraMode { ThreeD, UI, UIFront, UICenter, UIBack, UIMenuBack };
constexpr std::array<std::string_view, 6> EnumWords(CutsceneCameraMode) {
    return {"3d", "ui", "ui-front", "ui-center", "ui-back", "ui-menu-back"};
}

namespace CutsceneCameraModeExtension {
CameraLayerMode GetCameraLayer(CutsceneCameraMode mode);
int GetCameraDepth(CutsceneCameraMode mode);
}

/// Gives the camera beside it its layers and its depth.
class CutsceneCamera : public Component {
public:
    void OnCreated() override;
    void fields(Fields& f) override;

private:
    CutsceneCameraMode _cameraMode = CutsceneCameraMode::ThreeD;
};

/// Root of a canvas that a cutscene brings along.
class CutsceneCanvasRoot : public Component {
public:
    Ref<Canvas> canvas() const { return m_Canvas; }
    void OnEnabled() override;

private:
    Ref<Canvas> m_Canvas;
};

/// Particles that are shown together.
struct EffectSet {
    std::vector<Ref<ParticleDrawer>> effects;
    void SetActiveEffect(bool isEnable) const;
    void fields(Fields& f);
};

/// Remembers the light and air of the scene and gives them back, once.
class LookKeeper {
public:
    void Keep() { m_Look = TheLook(); }
    void Restore();

private:
    std::optional<Look> m_Look;
};

/// Puts the roots of a cutscene's staging where it is to take place; `turn` in degrees, about their own axes.
void PlaceStaging(const std::vector<Ref<SceneObject>>& roots, Vector3 position, Vector3 direction, Vector3 turn);

} // namespace game
