#pragma once
#include <string>
#include <vector>

namespace engine {

/// How much work a picture may be.
struct QualityLevel {
    std::string name;
    int samples = 1;                                          // of a pixel, for smooth edges; 1..4
    bool smoothEdges = false;                                 // afterwards in the picture, where there is only one sample
    int shadowSize = 1024;                                    // pixels of the shadow map's side; 0: no shadows
    float shadowDistance = 40;                                // units from the camera
    bool effects = true;                                      // image effects
    bool mirrors = true;                                      // shining ground shows what stands on it
    float resolution = 1;                                     // pixels of the world for each of the window's, along a side; 0.1..1
};

/// The named levels, the least first. The highest one is in force until another is chosen.
class QualityLevels {
public:
    QualityLevels();

    const std::vector<QualityLevel>& levels() const { return m_Levels; }
    void levels(std::vector<QualityLevel> levels);            // at least one
    int level() const { return m_Level; }
    void level(int level);                                    // clamped
    /// The one in force; its values may be changed.
    QualityLevel& now() { return m_Levels[size_t(m_Level)]; }

private:
    std::vector<QualityLevel> m_Levels;
    int m_Level = 0;
};
QualityLevels& Quality();

} // namespace engine
