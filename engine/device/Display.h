#pragma once
#include "engine/core/Engine.h"
#include "engine/picture/device/Pixels.h"
#include "engine/values/Vectors.h"

namespace engine {

enum class Orientation : uint8_t { Portrait, PortraitUpsideDown, LandscapeLeft, LandscapeRight, Auto };

/// The screen and how it is used.
class Display : public Service {
public:
    Vector2 size() const;                                     // of the picture, in pixels
    float pixelsPerInch() const;                              // 0 if unknown
    void Resolution(int width, int height, bool fullScreen);
    bool fullScreen() const { return m_FullScreen; }
    /// The window's, a square.
    void Icon(Pixels picture);

    int frameRate = 60;                                       // wanted frames a second
    float frameWork = 0; // seconds that the last frame took, without the wait for the next; 0 if unknown
    Orientation orientation = Orientation::Portrait;
    bool turnsToPortrait = true, turnsToPortraitUpsideDown = true, turnsToLandscapeLeft = true, turnsToLandscapeRight = true;

    bool neverSleeps() const { return m_NeverSleeps; }
    void neverSleeps(bool on);

    void OnRestart() override;

private:
    bool m_FullScreen = false, m_NeverSleeps = false;
};
Display& TheDisplay();

} // namespace engine
