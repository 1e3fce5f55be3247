#include "game/foundation/ScreenSettings.h"
#include "engine/device/Display.h"
#include "engine/input/Input.h"
#include "engine/picture/Pictures.h"
#include "engine/values/Numbers.h"

namespace game {

static PerRun<float> screenResolution{1.f};

void ScreenSettings::ApplyScreenSettings() {
    TheDisplay().frameRate = basicFrameRate;
    Input().multiTouch(false);
}

bool ScreenSettings::isLandscape() {
    const Vector2 size = GetCurrentScreenSize();
    return size.x > size.y;
}
Vector2 ScreenSettings::GetCurrentScreenSize() { return TheDisplay().size(); }

float ScreenSettings::resolution() { return *screenResolution; }
void ScreenSettings::resolution(float factor) {
    if (factor == *screenResolution) return;
    *screenResolution = factor;
    // A coarse screen counts as a phone's, so that each step draws fewer pixels there too.
    static constexpr float coarsestPhone = 275;               // pixels an inch
    const float wanted = Lerp(minInchPixel, maxInchPixel, factor);
    ThePictures().resolution = Near(factor, 1) ? 1 : wanted / std::max(TheDisplay().pixelsPerInch(), coarsestPhone);
}

bool ScreenSettings::isEnabledSleep() { return !TheDisplay().neverSleeps(); }
void ScreenSettings::isEnabledSleep(bool enabled) { TheDisplay().neverSleeps(!enabled); }

FrameTask ScreenSettings::WaitForStabilizationFrameRate(float frameRate, float timeOut) {
    for (;;) {
        const double before = Time().sinceStart();
        co_await NextFrame();
        const double seconds = Time().sinceStart() - before;
        if (TheDisplay().frameRate * seconds <= frameRate || timeOut <= 0) co_return;
        timeOut -= float(seconds);
    }
}

} // namespace game
