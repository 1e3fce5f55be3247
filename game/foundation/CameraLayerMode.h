#pragma once

namespace game {

/// What a camera sees.
enum class CameraLayerMode {
    ThreeDObject,
    UI,
    UI3D,
    UIAndUI3D,
    UIFront,
    UICenter,
    UIBack,
    UIMenuBack,
    ThreeDObjectOnlyEnviroments,
};

} // namespace game
