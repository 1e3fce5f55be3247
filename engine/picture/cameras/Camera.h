#pragma once
#include "engine/core/Component.h"
#include "engine/core/Layers.h"
#include "engine/picture/device/RenderTexture.h"
#include "engine/picture/device/SkyTexture.h"
#include "engine/values/Rect.h"

namespace engine {

/// Draws what stands in the scene, from its object's pose, along its z axis.
class Camera : public Component {
public:
    enum class Clear : uint8_t { All, Depth, Nothing, Sky };  // Sky: like All, with the scene's sky in place of the background

    float depth = 0;                                          // cameras draw in ascending order
    LayerMask layers;
    bool orthographic = false;
    float fieldOfView = 60;                                   // degrees, upright
    float orthographicSize = 5;                               // half the height, in units
    float near = 0.1f, far = 500;
    Rect viewport{0, 0, 1, 1};                                // share of the picture
    Clear clear = Clear::All;
    Colour background{0, 0, 0, 1};
    Ref<RenderTexture> target;                                // none: the window's picture
    float sharpness = 1;                                      // pixels drawn for each of the target's, along a side; up to 1

    /// Of the part that it draws into.
    Vector2 pixelSize() const;
    float aspect() const;
    Matrix4 viewMatrix() const;
    Matrix4 projectionMatrix() const;

    // Screen points are pixels of the target from its lower left; z is the distance along the camera's axis.
    Vector3 WorldToScreen(Vector3 point) const;
    struct Ray {
        Vector3 origin, direction;                            // as long as one unit along the camera's axis
    };
    Ray ScreenRay(Vector2 point) const;

    /// Draws now, into its target, also while it is disabled.
    void Draw();

    /// All that surrounds it now, as shining surfaces mirror it; none without a display. `resolution`: pixels of each of six sides.
    Ref<SkyTexture> TakeSurroundings(int resolution = 128) const;

    void fields(Fields& f) override;
};
constexpr std::array<std::string_view, 4> EnumWords(Camera::Clear) { return {"all", "depth", "nothing", "sky"}; }

/// The enabled camera that draws first into the window; by its layers most of the scene.
Ref<Camera> MainCamera();

} // namespace engine
