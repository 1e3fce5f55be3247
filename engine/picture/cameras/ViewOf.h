#pragma once
#include "engine/picture/cameras/Camera.h"
#include "engine/picture/device/ViewValues.h"

namespace engine {

/// The lens and pose of a camera, and the scene's look. `target`: pixels of the whole picture it draws into.
ViewValues ViewOf(const Camera& camera, Vector2 target);
/// Pixels of the window, for what no camera shows.
ViewValues ViewOfWindow();
/// The lamps near a camera; returns the light that counts as the sun, or null.
const class Light* AddLights(const Camera& camera, ViewValues& values);

} // namespace engine
