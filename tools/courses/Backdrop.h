#pragma once
#include "tools/courses/CourseDescription.h"
#include "tools/courses/Scenery.h"

namespace courses {

/// What is too far away to come nearer: mountains, the town, the stars. All places are directions from the eye.
class Backdrop {
public:
    struct Vertex {
        glm::vec3 direction, colour;
        float haze = 0;   // 1: has the colour of the sky behind it
        float size = 0;   // of a point, pixels
    };
    explicit Backdrop(const Mood&);
    std::vector<Vertex> solid, shine;   // three a triangle; `shine` is added to what is behind it
    std::vector<Vertex> points;

private:
    void Dome();
    void Mountains(float height, float haze, int seed);
    void Towers();
    void Town();
    void Moon();
    void Streak(float azimuth, float top, float length, float width, glm::vec3 colour);
    const Mood& mood;
    Dice dice{3};
};

}
