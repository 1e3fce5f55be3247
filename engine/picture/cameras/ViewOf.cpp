#include "engine/picture/cameras/ViewOf.h"
#include "engine/picture/drawers/EachActive.h"
#include "engine/picture/Pictures.h"
#include "engine/picture/things/Light.h"
#include "engine/values/Numbers.h"
#include <glm/ext/matrix_clip_space.hpp>

namespace engine {

// Display values become amounts of light.
static Vector4 LightOf(Colour colour, float strength = 1) {
    return Vector4(glm::pow(glm::max(Vector3(colour.r, colour.g, colour.b), Vector3(0)), Vector3(2.2f)) * strength, 1);
}

static void AddLook(const Look& look, ViewValues& values) {
    values.ambient[0] = LightOf(look.ambientSky);
    values.ambient[1] = LightOf(look.ambientEquator);
    values.ambient[2] = LightOf(look.ambientGround);
    values.fogColour = {look.fogColour.r, look.fogColour.g, look.fogColour.b, look.fogDensity};
    values.fogRange = {look.fogStart, look.fogEnd, look.fogDensity > 0 || look.fogEnd > 0, 0};
    const float turn = look.reflectionTurn * ToRadians;
    values.reflection = {std::cos(turn), std::sin(turn), look.reflection ? look.reflectionStrength : 0, 0};
    for (size_t i = 0; look.reflection && i < 9; ++i) {
        const SkyFile::Colour& part = look.reflection->file().diffuse[i];
        values.diffuse[i] = Vector4(part[0], part[1], part[2], 0) * look.reflectionStrength;
    }
}

/// A float that has counted for days has no room for single frames. This one begins anew when all that beats or turns at a rate from a
/// corner's light, so many 255ths a second, stands as it began.
static float ShaderTime() { return float(std::fmod(Time().now(), 255)); }

ViewValues ViewOf(const Camera& camera, Vector2 target) {
    ViewValues values{};
    values.toClip = camera.projectionMatrix() * camera.viewMatrix();
    values.fromClip = glm::inverse(values.toClip);
    values.eye = Vector4(camera.object().worldPosition(), ShaderTime());
    const Vector2 size = target * camera.viewport.size();
    const float height = camera.orthographic ? camera.orthographicSize : std::tan(camera.fieldOfView * ToRadians / 2);
    values.screen = {size, height * 2 / std::max(size.y, 1.f), camera.orthographic};
    values.lens = {camera.near, camera.far, target * camera.viewport.position()};
    AddLook(TheLook(), values);
    return values;
}

ViewValues ViewOfWindow() {
    ViewValues values{};
    const Vector2 size = ThePictures().size();
    values.toClip = glm::orthoLH_NO(0.f, size.x, 0.f, size.y, -1000.f, 1000.f);
    values.fromClip = glm::inverse(values.toClip);
    values.eye.w = ShaderTime();
    values.screen = {size, 1, 1};
    return values;
}

static bool IsSeen(const Light& light, const Camera& camera) { return light.intensity > 0 && camera.layers.bits & light.layers.bits; }

const Light* AddSun(const Camera& camera, ViewValues& values) {
    const Light* sun = nullptr;
    EachActive<Light>([&](Light& light) {
        if (!IsSeen(light, camera) || light.kind != Light::Kind::Directional) return;
        const auto rank = [](const Light& one) { return std::pair(one.castsShadow, one.intensity * one.colour.grey()); };
        if (!sun || rank(light) > rank(*sun)) sun = &light;
    });
    if (sun) {
        values.sun = Vector4(-sun->object().forward(), 0);
        values.sunColour = LightOf(sun->colour, sun->intensity);
    }
    return sun;
}

static Lamp LampOf(const Light& light) {
    const bool isSpot = light.kind == Light::Kind::Spot, isFar = light.kind == Light::Kind::Directional;
    const float edge = isSpot ? std::cos(light.angle * ToRadians / 2) : -2;
    const Vector3 way = light.object().forward();
    return {
        .place = isFar ? Vector4(way * -1e7f, 0) : Vector4(light.object().worldPosition(), 1 / std::max(light.range * light.range, 1e-6f)),
        .colour = Vector4(Vector3(LightOf(light.colour, light.intensity)), edge),
        .way = Vector4(way, 1 / std::max((1 - edge) * 0.4f, 1e-3f)),
    };
}

void FindLamps(const Camera& camera, const Light* sun, std::vector<Lamp>& lamps) {
    std::array<std::pair<float, const Light*>, Lamp::most> nearest;   // whose light reaches nearest to the camera
    size_t count = 0;
    const Vector3 eye = camera.object().worldPosition();
    EachActive<Light>([&](Light& light) {
        if (!IsSeen(light, camera) || &light == sun) return;
        const float gap = light.kind == Light::Kind::Directional ? -1e9f : glm::distance(eye, light.object().worldPosition()) - light.range;
        if (gap > camera.far) return;
        if (count == nearest.size() && gap >= nearest.back().first) return;
        if (count < nearest.size()) ++count;
        nearest[count - 1] = {gap, &light};
        std::sort(nearest.begin(), nearest.begin() + ptrdiff_t(count), [](const auto& a, const auto& b) { return a.first < b.first; });
    });
    lamps.clear();
    for (size_t i = 0; i < count; ++i) lamps.push_back(LampOf(*nearest[i].second));
}

bool Lamp::Reaches(const Bounds& bounds) const {
    const Vector3 from(place), to = bounds.centre - from;
    if (place.w == 0) return true;
    if (bounds.DistanceTo(from) > 1 / std::sqrt(place.w)) return false;
    const float radius = glm::length(bounds.extents), along = glm::dot(to, Vector3(way)), edge = colour.w;
    if (edge < 0 || glm::length(to) < radius) return true;
    const float across = std::sqrt(std::max(glm::dot(to, to) - along * along, 0.f));
    return edge * across - std::sqrt(1 - edge * edge) * along < radius; // how far the ball around it is from the cone
}

} // namespace engine
