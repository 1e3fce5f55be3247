/*
 * Turns a camera's pose and lens into matrices, and converts between points in the world and
 * pixels of its target. `WorldToScreen` and `ScreenRay` are inverse to each other and share the
 * same viewport arithmetic, so a change to one needs the same in the other. Drawing and taking
 * surroundings are passed on to the `Pictures` service.
 */
#include "engine/picture/cameras/Camera.h"
#include "engine/core/Fields.h"
#include "engine/picture/cameras/SceneRenderer.h"
#include "engine/picture/drawers/EachActive.h"
#include "engine/picture/Pictures.h"
#include "engine/values/Numbers.h"
#include <glm/ext/matrix_clip_space.hpp>

namespace engine {

Vector2 Camera::pixelSize() const {
    const Vector2 whole = target ? target->size() : ThePictures().size();
    return whole * viewport.size();
}

float Camera::aspect() const {
    const Vector2 size = pixelSize();
    return size.y > 0 ? size.x / size.y : 1;
}

// The scale is fixed at 1, so a scaled object does not distort what its camera sees.
Matrix4 Camera::viewMatrix() const { return glm::inverse(PoseMatrix(object().worldPosition(), object().worldRotation(), Vector3(1))); }

Matrix4 Camera::projectionMatrix() const {
    if (!orthographic) return glm::perspectiveLH_NO(fieldOfView * ToRadians, aspect(), near, far);
    const float height = orthographicSize, width = height * aspect();
    return glm::orthoLH_NO(-width, width, -height, height, near, far);
}

Vector3 Camera::WorldToScreen(Vector3 point) const {
    const Vector4 seen = viewMatrix() * Vector4(point, 1);
    const Vector4 clip = projectionMatrix() * seen;
    // Maps -1 to 1 onto 0 to 1 across the viewport; the small number avoids a division by zero for
    // points level with the eye.
    const Vector2 share = Vector2(clip) / (clip.w == 0 ? 1e-6f : clip.w) * 0.5f + 0.5f;
    // Dividing by the viewport's share restores the whole target: for the right half of 800
    // pixels, `size.x` is 400 and the corner 0.5 * 400 / 0.5 = 400.
    const Vector2 size = pixelSize(), corner = viewport.position() * size / glm::max(viewport.size(), Vector2(1e-6f));
    return {corner + share * size, seen.z};
}

Camera::Ray Camera::ScreenRay(Vector2 point) const {
    const Vector2 size = glm::max(pixelSize(), Vector2(1e-6f)),
                  corner = viewport.position() * size / glm::max(viewport.size(), Vector2(1e-6f));
    const Vector2 share = (point - corner) / size * 2.f - 1.f;
    const Vector3 eye = object().worldPosition();
    const Quaternion turn = object().worldRotation();
    // Half the height seen at distance 1, about 0.577 for 60 degrees; orthographic views have the
    // same height at every distance.
    const float height = orthographic ? orthographicSize : std::tan(fieldOfView * ToRadians / 2);
    const Vector3 across(share.x * height * aspect(), share.y * height, 0);
    if (orthographic) return {eye + turn * across, turn * Forward};
    // Not normalised on purpose of the scale: origin plus direction times the z from
    // `WorldToScreen` leads back to the point.
    return {eye, turn * (across + Forward)};
}

void Camera::Draw() { ThePictures().Draw(*this); }

Ref<SkyTexture> Camera::TakeSurroundings(int resolution) const {
    // `renderer()` would dereference null without a display.
    if (!ThePictures().draws()) return nullptr;
    return ThePictures().renderer().TakeSurroundings(object().worldPosition(), layers, near, far, resolution);
}

void Camera::fields(Fields& f) {
    Component::fields(f);
    f("depth", depth)("layers", layers)("orthographic", orthographic)("fieldOfView", fieldOfView)("orthographicSize", orthographicSize);
    f("near", near)("far", far)("viewport", viewport)("clear", clear)("background", background)("target", target)("sharpness", sharpness);
}

Ref<Camera> MainCamera() {
    Camera* first = nullptr;
    EachActive<Camera>([&](Camera& camera) {
        // The strict comparison keeps the camera visited first when depths are equal.
        if (!camera.target && (!first || camera.depth < first->depth)) first = &camera;
    });
    return first;
}

} // namespace engine
