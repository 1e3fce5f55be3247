#include "engine/picture/cameras/Sight.h"

namespace engine {

Sight::Sight(const Matrix4& toClip, LayerMask layers) : m_Layers(layers) {
    const Matrix4 rows = glm::transpose(toClip);
    for (int axis = 0; axis < 3; ++axis) {
        m_Planes[size_t(axis) * 2] = rows[3] + rows[axis];
        m_Planes[size_t(axis) * 2 + 1] = rows[3] - rows[axis];
    }
}

bool Sight::Sees(const Bounds& bounds, int layer) const {
    if (!m_Layers.Has(layer) || bounds.extents == Vector3(0)) return false;
    return std::all_of(m_Planes.begin(), m_Planes.end(), [&](const Vector4& plane) {
        const Vector3 normal(plane);
        return glm::dot(normal, bounds.centre) + glm::dot(glm::abs(normal), bounds.extents) + plane.w >= 0;
    });
}

} // namespace engine
