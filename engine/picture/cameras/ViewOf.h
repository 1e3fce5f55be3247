#pragma once
#include "engine/picture/cameras/Camera.h"
#include "engine/picture/device/ViewValues.h"

namespace engine {

/// The lens and pose of a camera, and the scene's look. `target`: pixels of the whole picture it draws into.
ViewValues ViewOf(const Camera& camera, Vector2 target);
/// Pixels of the window, for what no camera shows.
ViewValues ViewOfWindow();
/// The light that counts as the sun, or null.
const class Light* AddSun(const Camera& camera, ViewValues& values);
/// The other lights near a camera, at most as many as shaders can read.
void FindLamps(const Camera& camera, const Light* sun, std::vector<Lamp>& lamps);

} // namespace engine
