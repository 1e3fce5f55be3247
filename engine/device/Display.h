#pragma once
#include "engine/core/Engine.h"
#include "engine/picture/device/Pixels.h"
#include "engine/values/Vectors.h"

namespace engine {

/// The screen and how it is used.
class Display : public Service {
public:
    Vector2 size() const;                                     // of the picture, in pixels
    float pixelsPerInch() const;                              // 0 if unknown
    int refreshRate() const;                                  // pictures a second that the screen shows; 0 if unknown
    /// The window's, a square.
    void Icon(Pixels picture);

    int frameRate = 60;                                       // wanted frames a second
    float frameWork = 0;                                      // seconds of the last one without the wait for the next; 0 if unknown

    bool neverSleeps() const { return m_NeverSleeps; }
    void neverSleeps(bool on);

    void OnRestart() override;

private:
    bool m_NeverSleeps = false;
};
Display& TheDisplay();

} // namespace engine
