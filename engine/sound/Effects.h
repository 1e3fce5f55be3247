#pragma once
#include <AL/al.h>

namespace engine {

/// Filters and echo of the device. All do nothing where it has none.
class SoundEffects {
public:
    static void Begin();                                      // after a device was opened
    static void End();
    /// `filter` is made at first use; 0 Hz takes it off.
    static void LowPass(ALuint source, ALuint& filter, float cutOff);
    static void DeleteFilter(ALuint filter);
    static void Echo(float strength, float seconds);
    static void SendToEcho(ALuint source, bool on);
};

} // namespace engine
