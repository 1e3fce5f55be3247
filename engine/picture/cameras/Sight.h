#pragma once
#include "engine/picture/cameras/Camera.h"
#include <array>

namespace engine {

/// What a camera can see.
class Sight {
public:
    explicit Sight(const Camera& camera) : Sight(camera.projectionMatrix() * camera.viewMatrix(), camera.layers) {}
    Sight(const Matrix4& toClip, LayerMask layers);

    /// False for what has no size, what lies on layers it leaves out, and what is certainly outside.
    bool Sees(const Bounds& bounds, int layer) const;

private:
    std::array<Vector4, 6> m_Planes;                          // inside is positive
    LayerMask m_Layers;
};

} // namespace engine
