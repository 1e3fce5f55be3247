#pragma once
#include "tools/courses/CourseDescription.h"
#include "tools/courses/Scenery.h"

namespace courses {

/// What is too far away to come nearer: sky, clouds, mountains, the town, the stars. All places are directions from the eye.
class Backdrop {
public:
    struct Corner {
        vec3 direction, colour;
        float haze = 0;                                       // 1: has the colour of the sky behind it
        float size = 0;                                       // of a point, pixels
    };
    explicit Backdrop(const Mood&);
    std::vector<Corner> solid, shine;                         // three a triangle; `shine` is added to what is behind it
    std::vector<Corner> points;

private:
    void AddDome();
    void AddMilkyWay();
    void AddCloud(float azimuth, float height, float wide, float high, vec3 light);
    void AddClouds();
    void AddMountains(float height, float haze, int seed);
    void AddPeak();
    void AddTowers();
    void AddTown();
    void AddMoon();
    /// Light on water.
    void AddStreak(float azimuth, float top, float length, float width, vec3 colour);

    bool isSea() const { return m_Mood.below == Mood::Below::Sea; }

    const Mood& m_Mood;
    Dice m_Dice{3};
};

} // namespace courses
