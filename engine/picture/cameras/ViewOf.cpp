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

ViewValues ViewOf(const Camera& camera, Vector2 target) {
    ViewValues values{};
    values.toClip = camera.projectionMatrix() * camera.viewMatrix();
    values.fromClip = glm::inverse(values.toClip);
    values.eye = Vector4(camera.object().worldPosition(), Time().now());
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
    values.eye.w = float(Time().now());
    values.screen = {size, 1, 1};
    return values;
}

const Light* AddLights(const Camera& camera, ViewValues& values) {
    const auto isSeen = [&](const Light& light) { return light.intensity > 0 && camera.layers.bits & light.layers.bits; };
    const Light* sun = nullptr;
    EachActive<Light>([&](Light& light) {
        if (!isSeen(light) || light.kind != Light::Kind::Directional) return;
        const auto rank = [](const Light& one) { return std::pair(one.castsShadow, one.intensity * one.colour.grey()); };
        if (!sun || rank(light) > rank(*sun)) sun = &light;
    });
    if (sun) {
        values.sun = Vector4(-sun->object().forward(), 0);
        values.sunColour = LightOf(sun->colour, sun->intensity);
    }

    // The lamps whose light reaches nearest to the camera.
    std::array<std::pair<float, const Light*>, ViewValues::mostLamps> lamps;
    size_t count = 0;
    const Vector3 eye = camera.object().worldPosition();
    EachActive<Light>([&](Light& light) {
        if (!isSeen(light) || &light == sun) return;
        const float gap = light.kind == Light::Kind::Directional ? -1e9f : glm::distance(eye, light.object().worldPosition()) - light.range;
        if (gap > camera.far) return;
        if (count == lamps.size() && gap >= lamps.back().first) return;
        if (count < lamps.size()) ++count;
        lamps[count - 1] = {gap, &light};
        std::sort(lamps.begin(), lamps.begin() + ptrdiff_t(count), [](const auto& a, const auto& b) { return a.first < b.first; });
    });
    for (size_t i = 0; i < count; ++i) {
        const Light& light = *lamps[i].second;
        const bool isSpot = light.kind == Light::Kind::Spot;
        const float edge = isSpot ? std::cos(light.angle * ToRadians / 2) : -2;
        const float reach = std::max(light.range * light.range, 1e-6f);
        values.lampPlaces[i] = Vector4(light.object().worldPosition(), light.kind == Light::Kind::Directional ? 0 : 1 / reach);
        values.lampColours[i] = LightOf(light.colour, light.intensity);
        values.lampColours[i].w = edge;
        values.lampWays[i] = Vector4(light.object().forward(), 1 / std::max((1 - edge) * 0.4f, 1e-3f));
    }
    values.lampCount.x = float(count);
    return sun;
}

} // namespace engine
