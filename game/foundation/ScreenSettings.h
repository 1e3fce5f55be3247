#pragma once
#include "game/foundation/Game.h"

namespace game {

/// How the game uses the screen.
class ScreenSettings {
public:
    static constexpr int basicFrameRate = 30;
    static constexpr int minInchPixel = 200, maxInchPixel = 250;

    /// Once, at the start of the program.
    static void ApplyScreenSettings();

    static bool isLandscape();
    static Vector2 GetCurrentScreenSize();

    /// 0..1 of the pixels that the graphics options offer; 1 is the screen's own resolution. The window keeps its size.
    static float resolution();
    static void resolution(float factor);

    /// Off: the screen never goes dark by itself.
    static bool isEnabledSleep();
    static void isEnabledSleep(bool enabled);

    /// Waits until frames are quick again after something heavy, at most for a while.
    static FrameTask WaitForStabilizationFrameRate(float frameRate, float timeOut);
};

} // namespace game
