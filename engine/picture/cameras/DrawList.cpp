#include "engine/picture/cameras/DrawList.h"
#include "engine/picture/cameras/Camera.h"
#include "engine/picture/drawers/Drawer.h"

namespace engine {

static std::vector<DrawList::Item> s_DrawItems;

DrawList::DrawList(const Camera& camera)
    : m_Camera(camera), m_Eye(camera.object().worldPosition()), m_Axis(camera.object().forward()), m_Items(s_DrawItems) {
    m_Items.clear();
}

void DrawList::Add(const Drawer& drawer, Mesh& mesh, size_t section, const Ref<Material>& material, const Matrix4& toWorld) {
    if (!material || !material->shader()) return;
    const Vector3 middle(toWorld * Vector4(mesh.bounds().centre, 1));
    const float distance = glm::dot(middle - m_Eye, m_Axis);
    const auto number = uint32_t(m_Items.size());
    m_Items.push_back(
        {&mesh, material.get(), toWorld, &drawer, uint32_t(section), material->queue(), drawer.sortingOrder, distance, number});
}

void DrawList::Sort() {
    const auto before = [](const Item& a, const Item& b) {
        if (a.queue != b.queue) return a.queue < b.queue;
        if (a.order != b.order) return a.order < b.order;
        if (a.queue >= firstTransparentQueue && a.distance != b.distance) return a.distance > b.distance;
        if (a.queue >= firstTransparentQueue) return a.number < b.number;
        const Shader *shaderA = a.material->shader().get(), *shaderB = b.material->shader().get();
        if (shaderA != shaderB) return shaderA < shaderB;
        if (a.material != b.material) return a.material < b.material;
        return a.distance != b.distance ? a.distance < b.distance : a.number < b.number;
    };
    std::sort(m_Items.begin(), m_Items.end(), before);
}

} // namespace engine
