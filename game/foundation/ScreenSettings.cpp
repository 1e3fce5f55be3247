#include "game/foundation/ScreenSettings.h"
#include "engine/device/Display.h"
#include "engine/input/Input.h"
#include "engine/values/Numbers.h"

namespace game {

namespace {

struct ScreenState {
    float resolution = 1;
    Vector2 basedResolution{0};                               // as found at the start
    int inchPixels = ScreenSettings::maxInchPixel;
};
PerRun<ScreenState> screenState;

} // namespace

void ScreenSettings::ApplyScreenSettings() {
    screenState->basedResolution = TheDisplay().size();
    TheDisplay().frameRate = basicFrameRate;
    TheDisplay().orientation = Orientation::Auto;
    TheDisplay().turnsToPortrait = TheDisplay().turnsToPortraitUpsideDown = true;
    enableRotateLandscape(false);
    Input().multiTouch(false);
}

bool ScreenSettings::enableRotateLandscape() { return TheDisplay().turnsToLandscapeLeft; }
void ScreenSettings::enableRotateLandscape(bool enabled) {
    TheDisplay().turnsToLandscapeLeft = TheDisplay().turnsToLandscapeRight = enabled;
}

bool ScreenSettings::isLandscape() {
    const Vector2 size = GetCurrentScreenSize();
    return size.x > size.y;
}
Vector2 ScreenSettings::GetCurrentScreenSize() { return TheDisplay().size(); }

float ScreenSettings::resolution() { return screenState->resolution; }
void ScreenSettings::resolution(float factor) {
    ScreenState& state = *screenState;
    if (factor == state.resolution) return;
    state.resolution = factor;
    state.inchPixels = Round(float(minInchPixel) + float(maxInchPixel - minInchPixel) * Clamp01(factor));
    Vector2 size = state.basedResolution;
    const float pixelsPerInch = TheDisplay().pixelsPerInch();
    if (!Near(factor, 1) && pixelsPerInch > 0) {              // an unknown screen keeps its own resolution
        size.x = float(Round(float(state.inchPixels) * size.x / pixelsPerInch));
        size.y = float(Round(size.y / pixelsPerInch * float(state.inchPixels)));
    }
    TheDisplay().Resolution(int(size.x), int(size.y), TheDisplay().fullScreen());
}

bool ScreenSettings::isEnabledSleep() { return !TheDisplay().neverSleeps(); }
void ScreenSettings::isEnabledSleep(bool enabled) { TheDisplay().neverSleeps(!enabled); }

FrameTask ScreenSettings::WaitForStabilizationFrameRate(float frameRate, float timeOut) {
    for (;;) {
        const double before = Time().sinceStart();
        co_await NextFrame();
        const double frames = TheDisplay().frameRate * (Time().sinceStart() - before);
        if (frames <= frameRate || timeOut <= 0) co_return;
        timeOut -= Time().fixedStep();
    }
}

} // namespace game
