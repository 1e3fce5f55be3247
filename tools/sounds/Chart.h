#pragma once
#include "tools/sounds/Wave.h"
#include <filesystem>

namespace sounds {

/// A picture of the sound: above, how loud it is over time; below, its tones from 40 Hz to 16,000 Hz.
void WriteChart(const Wave& wave, const std::filesystem::path& file);

} // namespace sounds
