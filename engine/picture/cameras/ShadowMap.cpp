#include "engine/picture/cameras/ShadowMap.h"
#include "engine/picture/drawers/EachActive.h"
#include "engine/picture/drawers/MeshDrawer.h"
#include "engine/picture/Pictures.h"
#include <epoxy/gl.h>
#include <glm/ext/matrix_clip_space.hpp>

namespace engine {

void ShadowMap::Rest() {
    if (m_DrawnIn + 1 >= ThePictures().number()) return;      // another camera of this picture may need it
    m_Frame.Free();
    m_Distances.Free();
}

void ShadowMap::Fit(int size) {
    m_DrawnIn = ThePictures().number();
    if (m_Frame && m_Size == size) return;
    m_Size = size;
    m_Contents = 0;
    glBindFramebuffer(GL_FRAMEBUFFER, m_Frame.Make());
    glBindTexture(GL_TEXTURE_2D, m_Distances.Make());
    glTexImage2D(GL_TEXTURE_2D, 0, GL_DEPTH_COMPONENT24, size, size, 0, GL_DEPTH_COMPONENT, GL_UNSIGNED_INT, nullptr);
    for (const GLenum filter : {GL_TEXTURE_MIN_FILTER, GL_TEXTURE_MAG_FILTER}) glTexParameteri(GL_TEXTURE_2D, filter, GL_LINEAR);
    for (const GLenum wrap : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T}) glTexParameteri(GL_TEXTURE_2D, wrap, GL_CLAMP_TO_EDGE);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_TEXTURE_2D, m_Distances.get(), 0);
    glDrawBuffer(GL_NONE);
    glReadBuffer(GL_NONE);
}

// A number that changes with anything that the map would show differently.
static uint64_t Contents(const DrawList& list, const Matrix4& toMap) {
    uint64_t sum = 0xcbf29ce484222325;
    const auto add = [&](const auto& value) {
        std::array<uint32_t, sizeof value / 4> words;
        std::memcpy(words.data(), &value, sizeof value);
        for (const uint32_t word : words) sum = (sum ^ word) * 0x100000001b3;
    };
    add(toMap);
    for (const DrawList::Item& item : list.items()) {
        add(item.toWorld);
        add(item.mesh);
        add(item.mesh->version());
        add(item.section);
    }
    return sum;
}

void ShadowMap::DrawDistances(Painter& painter, const DrawList& list, const Matrix4& toMap) {
    glBindFramebuffer(GL_FRAMEBUFFER, m_Frame.get());
    glViewport(0, 0, m_Size, m_Size);
    glDisable(GL_SCISSOR_TEST);
    glDepthMask(true);
    glClear(GL_DEPTH_BUFFER_BIT);
    ViewValues map{};
    map.toClip = toMap;
    painter.View(map);
    if (!m_Caster) m_Caster = NewAsset<Material>("Shadow");
    if (!painter.Use(*m_Caster)) return;
    for (const DrawList::Item& item : list.items())
        if (item.material->shader()->text().castsShadow) painter.Draw(*item.mesh, item.section, item.toWorld, Vector2(0));
}

bool ShadowMap::Draw(Painter& painter, const Camera& camera, const Light& light, ViewValues& values) {
    const QualityLevel& quality = ThePictures().quality.now();
    values.sun.w = 0;
    if (quality.shadowSize <= 0 || !light.castsShadow || light.shadowStrength <= 0) return false;
    const Vector3 eye = camera.object().worldPosition();
    const auto casts = [&](const Drawer& drawer, const Bounds& bounds) {
        if (!drawer.castsShadow || bounds.extents == Vector3(0) || !camera.layers.Has(drawer.object().layer())) return false;
        return bounds.DistanceTo(eye) < quality.shadowDistance;
    };
    std::optional<Bounds> casters;
    EachActive<MeshDrawer>([&](MeshDrawer& drawer) {
        const Bounds bounds = drawer.bounds();
        if (!casts(drawer, bounds)) return;
        if (casters) casters->Include(bounds);
        else casters = bounds;
    });
    if (!casters) return true;

    const float radius = std::min(std::ceil(glm::length(casters->extents) * 4) / 4, quality.shadowDistance);
    const Matrix4 turn = glm::inverse(PoseMatrix(Vector3(0), light.object().worldRotation(), Vector3(1)));
    Vector3 centre(turn * Vector4(casters->centre, 1));
    const float pixel = radius * 2 / float(quality.shadowSize);
    centre = {std::floor(centre.x / pixel) * pixel, std::floor(centre.y / pixel) * pixel, centre.z};   // whole pixels, so that edges rest
    const Vector3 low = centre - radius, high = centre + radius;
    const Matrix4 toMap = glm::orthoLH_NO(low.x, high.x, low.y, high.y, low.z, high.z) * turn;

    DrawList list(camera);
    EachActive<MeshDrawer>([&](MeshDrawer& drawer) {
        if (casts(drawer, drawer.bounds())) drawer.Gather(list);
    });
    Fit(quality.shadowSize);
    if (const uint64_t contents = Contents(list, toMap); contents != m_Contents) {
        m_Contents = contents;
        DrawDistances(painter, list, toMap);
    }

    values.toShadow = glm::translate(Matrix4(1), Vector3(0.5f)) * glm::scale(Matrix4(1), Vector3(0.5f)) * toMap;
    values.sun.w = light.shadowStrength;
    values.shadow = {1.f / float(m_Size), pixel, radius * 2, 0};
    return true;
}

} // namespace engine
