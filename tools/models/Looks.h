#pragma once
#include "tools/models/Pieces.h"
#include <glm/glm.hpp>

namespace models {

/// How a material answers light. Colours are linear.
struct Look {
    glm::vec3 colour;
    float metal = 0;
    float roughness = 0.5f;
    float coat = 0;                                           // clear lacquer on top, 0..1
    float opacity = 1;                                        // of the surface itself; what it reflects comes on top
    glm::vec3 glow{0};
};

/// `paint` is the car's own colour.
Look LookOf(Material material, glm::vec3 paint);

} // namespace models
