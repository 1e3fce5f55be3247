/*
 * Builds shop parts as models of a single node and puts them on cars. Rims are made for one
 * standard axle and later scaled to the real one, while the other parts are made in metres as
 * described. Fitting removes the car's own node of the same name and hangs the part below each
 * matching anchor. A description that is not a shared part is built as a whole car, whose nodes
 * replace those of the same name.
 */
#include "tools/models/PartBuilder.h"
#include "tools/models/AddOns.h"
#include "tools/models/CarBuilder.h"
#include "tools/models/Surfaces.h"
#include "tools/models/WheelBuilder.h"
#include <glm/gtc/matrix_transform.hpp>
#include <map>

namespace models {

/// The axle for which rims are made.
static AxleDescription PartAxle() {
    AxleDescription axle;
    axle.rimRadius = 0.25f;
    axle.tyreWidth = 0.25f;
    return axle;
}

// x runs along the axle and takes the width; y and z take the radius. A tyre 0.3 m wide on a rim
// of 0.275 m gives 1.2, 1.1, 1.1.
glm::vec3 RimScale(const AxleDescription& axle) {
    float wider = axle.tyreWidth / PartAxle().tyreWidth;
    float larger = axle.rimRadius / PartAxle().rimRadius;
    return {wider, larger, larger};
}

static Mesh Pipes(const std::vector<glm::vec3>& pipes, Quality quality) {
    const glm::mat4 outwards = glm::rotate(glm::mat4(1), glm::radians(-90.f), glm::vec3(0, 1, 0));   // from x to z
    Mesh mesh;
    for (glm::vec3 pipe : pipes) {
        Mesh one = BuildPipe(pipe.z, quality);
        // The pipe is turned first and then moved; the other way round, its place would be turned
        // as well.
        one.Transform(glm::translate(glm::mat4(1), {pipe.x, pipe.y, 0}) * outwards);
        mesh.Append(one);
    }
    return mesh;
}

static Mesh PartMesh(const PartDescription& part, Quality quality) {
    // Zero on the roof and positive above it. Half a metre ahead of or behind the middle the roof
    // lies 3 cm lower.
    const Solid roof = [](glm::vec3 p) { return p.y + 0.08f * p.x * p.x + 0.12f * p.z * p.z; };   // like most cars'
    switch (part.piece) {
    case Piece::Rim: return BuildRim(PartAxle(), part.rim, quality);
    case Piece::RoofScoop: return BuildScoop(part.scoop, roof, 0, quality);
    case Piece::Exhaust: return Pipes(part.pipes, quality);
    default: break;
    }
    // Any other piece is made of its wings, and a description without wings gives an empty mesh.
    Mesh wings;
    for (const WingDescription& wing : part.wings) wings.Append(BuildWing(wing, quality));
    return wings;
}

Model BuildPart(const PartDescription& part, Quality quality) {
    const bool round = part.piece == Piece::Rim;
    // All faces of a rim belong to the wheel's part of the vinyl; for other pieces each face is
    // judged by itself.
    const VinylRule rule = [round](const Mesh& mesh, const Face& face) { return round ? VinylPart::Wheel : VinylPartOf(mesh, face); };
    Model model{part.name, glm::vec3(0.3f)};
    model.nodes.push_back({Name(part.piece)});
    model.nodes.back().surfaces = SurfacesOf(PartMesh(part, quality), part.piece, rule);
    if (round) {
        constexpr float inArch = 0.65f;                       // of the light reaches a rim, on average
        // A rim is built without the car that would shade it, so all its corners get the same
        // value.
        for (Surface& surface : model.nodes.back().surfaces) surface.openness.assign(surface.positions.size(), inArch);
    }
    return model;
}

static void Fit(std::vector<Node>& nodes, const Node& part, const std::string& anchor) {
    // Goes first on each level, so the car's own part is gone before the new one arrives.
    std::erase_if(nodes, [&](const Node& node) { return node.name == part.name; });
    for (Node& node : nodes)
        if (node.name.starts_with(anchor)) node.children.push_back(part);
        else Fit(node.children, part, anchor);
}

void FitPart(Model& car, const std::filesystem::path& description, Quality quality) {
    if (IsSharedPart(description)) return FitPart(car, BuildPart(ReadPart(description), quality));
    for (Node& node : BuildCar(ReadCar(description), quality).nodes) {
        // Clears the old node before adding the new one, so a name does not appear twice.
        std::erase_if(car.nodes, [&](const Node& old) { return old.name == node.name; });
        car.nodes.push_back(std::move(node));
    }
}

void FitPart(Model& car, const Model& part) {
    static const std::map<std::string, std::string> anchors{
        {"Rim", "RimMount"}, {"Spoiler", "SpoilerMount"}, {"RoofScoop", "RoofMount"}, {"Exhaust", "ExhaustTip"}};
    // Both calls of at throw, for a model without nodes and for a name other than the four above.
    const Node& node = part.nodes.at(0);
    Fit(car.nodes, node, anchors.at(node.name));
}

} // namespace models
