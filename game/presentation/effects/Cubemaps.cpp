/*
 * Supplies reflections in two ways: one component takes the surroundings with a camera on demand,
 * the other picks the nearest of the places prepared beforehand and puts its cubemap into a
 * material.
 */
#include "game/presentation/effects/Cubemaps.h"
#include "engine/picture/cameras/Camera.h"
#include "engine/picture/drawers/Drawer.h"
#include "game/car/surfaces/MaterialConstValue.h"

namespace game {

// Runs from OnStart and before each rendering, so a cubemap can be asked for before OnStart. Once
// the camera is found, further calls change nothing.
void RealtimeBakedCubemap::TakeCamera() {
    if (m_Camera || !(m_Camera = Get<Camera>())) return;
    m_Camera->enabled(false);
    m_Camera->depth = -10;
    m_Camera->background = {0, 0, 0, 1};
    m_Camera->far = 50;
}

Ref<SkyTexture> RealtimeBakedCubemap::GetCubemap() {
    RenderingCubemap();
    return m_CubemapRenderTexture;
}

void RealtimeBakedCubemap::RenderingCubemap() {
    TakeCamera();
    if (!m_Camera) return;
    // The old texture is destroyed with each new one, so users must fetch the cubemap again after
    // a rendering.
    const auto old = std::exchange(m_CubemapRenderTexture, m_Camera->TakeSurroundings(128));
    Destroy(old);
}

void RealtimeBakedCubemap::OnDestroyed() { Destroy(m_CubemapRenderTexture); }

void CubePoint::fields(Fields& f) {
    Component::fields(f);
    f("cubePointName", cubePointName)("cubemaps", cubemaps);
}

// Places are gathered once; those created later are not considered.
void CubeSwapper::OnCreated() {
    for (const auto& point : FindAll<CubePoint>())
        if (point->object().tag == "Cubemap") m_CubePoints.push_back(point);
}

void CubeSwapper::OnFixedStep() {
    Ref<CubePoint> closest;
    float least = std::numeric_limits<float>::infinity();
    for (const auto& point : m_CubePoints) {
        if (!point) continue;
        const Vector3 way = point->object().worldPosition() - object().worldPosition();
        // The squared distance is enough for comparing and saves the root.
        const float apart = glm::dot(way, way);
        if (apart < least) closest = point, least = apart;
    }
    const auto drawer = Get<Drawer>();
    // The material is touched only when the nearest place changes.
    if (!closest || closest == m_Closest || !drawer) return;
    m_Closest = closest;
    if (const auto material = drawer->ownMaterial()) material->Set(MaterialConstValue::Cube, Ref<Texture>(closest->cubemaps));
}

} // namespace game
