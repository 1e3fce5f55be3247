/*
 * Keeps the list of quality levels and the index of the one in force.
 */
#include "engine/picture/device/Quality.h"
#include "engine/picture/Pictures.h"
#include <algorithm>

namespace engine {

QualityLevels::QualityLevels() {
    levels({
        {"low", 1, false, 0, 0, false, false, 0.75f},
        {"middle", 1, true, 1024, 25, true, true, 1},
        {"high", 4, false, 2048, 40, true, true, 1},
    });
}

void QualityLevels::levels(std::vector<QualityLevel> levels) {
    m_Levels = std::move(levels);
    // A new list drops the earlier choice and takes its last entry: with the three built-in levels
    // that is index 2, `high`.
    m_Level = int(m_Levels.size()) - 1;
}

void QualityLevels::level(int level) { m_Level = std::clamp(level, 0, int(m_Levels.size()) - 1); }

QualityLevels& Quality() { return ThePictures().quality; }

} // namespace engine
