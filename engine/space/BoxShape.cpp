#include "engine/space/BoxShape.h"
#include "engine/core/Fields.h"
#include "engine/space/Space.h"

namespace engine {

void BoxShape::fields(Fields& f) {
    Component::fields(f);
    f("centre", centre)("size", size)("isTrigger", isTrigger);
}

void BoxShape::OnEnabled() { Engine::Get<Space>().Join(*this); }
void BoxShape::OnDisabled() { Engine::Get<Space>().Leave(*this); }

BoxShape::Pose BoxShape::pose() const {
    const Matrix4& matrix = object().worldMatrix();
    Pose pose{Vector3(matrix * Vector4(centre, 1)), {}, {}};
    for (int i = 0; i < 3; ++i) {
        const Vector3 axis(matrix[i]);
        const float scale = glm::length(axis);
        pose.half[i] = std::abs(size[i]) * scale / 2;
        pose.axes[i] = scale > 0 ? axis / scale : Vector3(glm::mat3(1)[i]);
    }
    return pose;
}

Bounds BoxShape::bounds() const { return Bounds{centre, glm::abs(size) * 0.5f}.Moved(object().worldMatrix()); }

} // namespace engine
