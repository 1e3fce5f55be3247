#include "tools/models/Anchors.h"
#include "tools/models/BodyShape.h"
#include "tools/models/PartBuilder.h"
#include "tools/models/Surfaces.h"
#include <cmath>
#include <glm/gtc/constants.hpp>

namespace models {

static const glm::quat backwards(0, 0, 1, 0);                 // half a turn round y

/// On the skin in the middle of nose or tail, leaning with it; `out` is the distance to the skin.
static Node OnEnd(const BodyShape& shape, const char* name, View view, float height, float out) {
    constexpr float reach = 0.05f;
    Node node{name, shape.Find(view, {0, height}, -out)};
    glm::vec3 above = shape.Find(view, {0, height + reach}, 0);
    glm::vec3 below = shape.Find(view, {0, height - reach}, 0);
    float lean = std::atan2(above.z - below.z, above.y - below.y);   // forward at the top
    glm::quat tilt = glm::angleAxis(lean, glm::vec3(1, 0, 0));
    node.rotation = view == View::Rear ? tilt * backwards : tilt;
    return node;
}

/// The middle of the left lamps of a colour.
static glm::vec3 LampPlace(const Mesh& mesh, Piece piece, Material light) {
    glm::vec3 sum(0);
    float area = 0;
    for (const Face& face : mesh.faces) {
        glm::vec3 centre = mesh.Centre(face);
        if (face.piece == piece && face.material == light && centre.x > 0) {
            float size = glm::length(mesh.FlatNormal(face));
            sum += centre * size;
            area += size;
        }
    }
    return area > 0 ? sum / area : glm::vec3(0);
}

static void AddPair(std::vector<Node>& nodes, const std::string& name, glm::vec3 left, glm::quat rotation) {
    nodes.push_back({name + "L", left, rotation});
    nodes.push_back({name + "R", left * glm::vec3(-1, 1, 1), rotation});
}

/// How many times as wide a tyre can get, inwards, before it comes out of a low bonnet. Its outer side stays in the fender.
static float RoomForTyre(const BodyShape& shape, const CarDescription& car, const AxleDescription& axle) {
    constexpr float clearance = 0.05f, step = 0.01f, most = 2;       // cars can stand lower than drawn
    const float outside = car.width(axle.z) - car.section(0.4f) + axle.flare - axle.inset;
    const auto isCovered = [&](float x) {
        for (float turn = -0.6f; turn < 0.7f; turn += 0.3f) {
            const glm::vec3 tread(x, axle.tyreRadius * (1 + std::cos(turn)), axle.z + axle.tyreRadius * std::sin(turn));
            if (shape.Distance(tread) > -clearance) return false;
        }
        return true;
    };
    float width = axle.tyreWidth;
    while (width < most * axle.tyreWidth && isCovered(outside - width - step)) width += step;
    return width / axle.tyreWidth;
}

std::vector<Node> AnchorsOf(const CarDescription& car, const Mesh& mesh) {
    constexpr float plateOut = 0.012f;                        // lies flat on a bowed skin without dipping into it
    constexpr glm::quat ahead(1, 0, 0, 0);
    BodyShape shape(car);
    std::vector<Node> nodes;
    nodes.push_back(OnEnd(shape, "PlateFront", View::Front, car.mounts.plateFront, plateOut));
    nodes.push_back(OnEnd(shape, "PlateRear", View::Rear, car.mounts.plateRear, plateOut));
    for (Node& plate : nodes) {
        plate.children.push_back({"Plate"});
        plate.children.back().surfaces.push_back(PlateSurface());
    }
    nodes.push_back(OnEnd(shape, "EmblemFront", View::Front, car.mounts.emblemFront, 0));
    nodes.push_back(OnEnd(shape, "EmblemRear", View::Rear, car.mounts.emblemRear, 0));
    if (!car.exhausts.empty()) {
        constexpr float standOut = 0.04f;
        AddPair(nodes, "ExhaustTip", shape.Find(View::Rear, glm::vec2(car.exhausts[0]), -standOut), backwards);
    }
    AddPair(nodes, "LampF", LampPlace(mesh, Piece::HeadLights, Material::LampWhite), ahead);
    AddPair(nodes, "LampR", LampPlace(mesh, Piece::TailLights, Material::LampRed), backwards);
    nodes.push_back({"NeonCentre", {0, car.sill(0) - 0.02f, 0}});
    float tail = car.mounts.spoiler;
    glm::vec3 spoilerScale(car.width(tail) / partHalfWidth, 1, 1);
    nodes.push_back({"SpoilerMount", shape.Find(View::Top, {0, tail}, 0), ahead, spoilerScale});
    nodes.push_back({"RoofMount", shape.Find(View::Top, {0, car.screenTop - 0.12f}, 0)});
    nodes.push_back({"TyreRoomF", glm::vec3(0), ahead, {RoomForTyre(shape, car, car.front), 1, 1}});
    nodes.push_back({"TyreRoomR", glm::vec3(0), ahead, {RoomForTyre(shape, car, car.rear), 1, 1}});
    float eyes = car.seat + 0.1f;
    nodes.push_back({"CameraDriver", {-0.36f, car.roof(eyes) - 0.16f, eyes}});
    return nodes;
}

} // namespace models
