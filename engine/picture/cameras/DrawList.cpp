/*
 * Collects the mesh sections that one camera draws and puts them in drawing order. Items are
 * measured against the eye and axis taken when the list is made, so the camera must not move while
 * the list is filled. Sort comes after the last Add.
 */
#include "engine/picture/cameras/DrawList.h"
#include "engine/picture/cameras/Camera.h"
#include "engine/picture/drawers/Drawer.h"

namespace engine {

static std::vector<DrawList::Item> s_SpareItems;              // empty: only their memory counts

DrawList::DrawList(const Camera& camera)
    : m_Camera(camera), m_Eye(camera.object().worldPosition()), m_Axis(camera.object().forward()), m_Items(std::move(s_SpareItems)) {}

DrawList::~DrawList() {
    m_Items.clear();
    s_SpareItems = std::move(m_Items);
}

void DrawList::Add(const Drawer& drawer, Mesh& mesh, size_t section, const Ref<Material>& material, const Matrix4& toWorld) {
    if (!material || !material->shader()) return;
    const Bounds bounds = mesh.bounds().Moved(toWorld);
    // Measured along the axis, not straight to the eye. With the axis (0, 0, 1), a centre 10 ahead
    // and extents of 1, distance is 10 and nearest is 9.
    const float distance = glm::dot(bounds.centre - m_Eye, m_Axis);
    const float nearest = distance - glm::dot(glm::abs(m_Axis), bounds.extents);
    const auto number = uint32_t(m_Items.size());
    m_Items.push_back({&mesh, material.get(), toWorld, &drawer, uint32_t(section), material->queue(), drawer.sortingOrder, bounds, nearest,
                       distance, number});
}

void DrawList::Sort() {
    // std::sort may swap equals, so number settles ties and equal items keep their order from
    // picture to picture.
    const auto before = [](const Item& a, const Item& b) {
        if (a.queue != b.queue) return a.queue < b.queue;
        if (a.order != b.order) return a.order < b.order;
        if (a.queue >= firstTransparentQueue) return a.distance != b.distance ? a.distance > b.distance : a.number < b.number;
        return a.nearest != b.nearest ? a.nearest < b.nearest : a.number < b.number;
    };
    std::sort(m_Items.begin(), m_Items.end(), before);
}

} // namespace engine
