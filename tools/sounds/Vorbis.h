#pragma once
#include "tools/sounds/Wave.h"
#include <string>

namespace sounds {

/// The bytes of an Ogg Vorbis file, the same for the same sound. `quality` -0.1..1; 0.4 suits music. Equal channels become one.
std::string PackVorbis(const Wave& wave, float quality);

} // namespace sounds
