#pragma once
#include "tools/models/Mesh.h"

namespace models {

/// A shape given by its distance function: metres to the surface, negative inside. Need not be exact away from the surface.
using Solid = std::function<float(glm::vec3)>;

/// Rounded with radius about `radius`; the curvature of the rounding does not jump.
float SmoothMax(float a, float b, float radius);
float SmoothMin(float a, float b, float radius);

/// How far a point on a surface with that normal is from where the surface passes through another solid's, measured
/// along the surface. Exact only close by.
float DistanceAlong(const Solid& other, glm::vec3 at, glm::vec3 normal);

glm::vec3 Normal(const Solid& solid, glm::vec3 at);
/// Moves a point that is near the surface onto it.
glm::vec3 OnSurface(const Solid& solid, glm::vec3 near);

} // namespace models
