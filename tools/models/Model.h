#pragma once
#include "tools/models/Pieces.h"
#include <glm/glm.hpp>
#include <glm/gtc/quaternion.hpp>
#include <string>
#include <vector>

namespace models {

/// The triangles of one material.
struct Surface {
    Material material;
    std::vector<glm::vec3> positions{};
    std::vector<glm::vec3> normals{};
    std::vector<glm::vec2> coordinates{};
    std::vector<uint32_t> indices{};
    std::vector<float> openness{};                            // of the corners, see MeasureOpenness
    std::vector<float> lines{};                               // of the corners: way to the next shut line, 0..1 for 0..20 mm; or empty
    std::vector<std::vector<glm::vec3>> forms{};              // moves of the corners towards other forms
};

struct Node {
    std::string name;
    glm::vec3 position{0};
    glm::quat rotation{1, 0, 0, 0};
    glm::vec3 scale{1};
    std::vector<Surface> surfaces{};                          // none: an anchor
    std::vector<Node> children{};
};

/// A car or part ready to be written: metres, x to the left, y up, z forward, standing on y = 0.
///
/// A car's nodes at the top, all at the origin unless told otherwise:
///     Body, Doors, Hood, FrontBumper, RearBumper, RearHatch, HeadLights, TailLights, Mirrors, Glass, Interior, UnderBody,
///     Exhaust, Spoiler, RoofScoop       the last three only where the car has them
///     WheelFL, WheelFR, WheelRL, WheelRR       at their axle, which is x; children Tyre, Rim and Disc turn with them
///     CaliperFL, CaliperFR, CaliperRL, CaliperRR       at the same places; they steer but do not turn
/// Anchors, z pointing away from the car:
///     PlateFront, PlateRear       in the middle of a plate; their child Plate shows an empty one of 0.33 x 0.165 m
///     EmblemFront, EmblemRear, ExhaustTipL, ExhaustTipR, LampFL, LampFR, LampRL, LampRR
///     NeonCentre       below the floor
///     CameraDriver       the driver's eyes, looking ahead; the driver sits on the right
///
/// Parts from the shop are models of one node at the origin: Rim, Spoiler, RoofScoop or Exhaust. Each is put below its
/// anchor, which also gives it the car's size, and the car's own node of that name is hidden:
///     RimMount below each wheel, SpoilerMount, RoofMount, and for exhausts both ExhaustTipL and ExhaustTipR
struct Model {
    std::string name;
    glm::vec3 paint;                                          // linear
    std::vector<Node> nodes{};

    size_t Triangles() const;
};

} // namespace models
