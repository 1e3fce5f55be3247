#include "tools/models/Portrait.h"
#include "tools/models/CarBuilder.h"
#include "tools/models/PartBuilder.h"
#include "tools/models/Studio.h"
#include <algorithm>
#include <cmath>
#include <glm/gtc/matrix_transform.hpp>
#include <map>
#include <mutex>

namespace models {

struct Side {
    float turn, lift;
};

static Side BestSide(Piece piece) {
    switch (piece) {
    case Piece::Rim: return {66, 6};
    case Piece::Exhaust: return {34, 12};                     // its opening looks along +z
    case Piece::RoofScoop: return {38, 26};
    case Piece::Hood: return {32, 34};
    case Piece::HeadLights: return {26, 8};
    case Piece::RearHatch: return {146, 34};
    case Piece::TailLights: return {160, 6};
    case Piece::Body: return {38, 7};
    default: return {118, 20};
    }
}

/// Aims so that the part fills the picture from edge to edge, though what is near looks larger.
static void Frame(Shot& shot, const std::vector<glm::vec3>& positions) {
    const float around = glm::radians(shot.turn), up = glm::radians(shot.lift);
    const glm::vec3 ahead(-std::sin(around) * std::cos(up), -std::sin(up), -std::cos(around) * std::cos(up));
    const glm::vec3 right = glm::normalize(glm::cross(ahead, glm::vec3(0, 1, 0)));
    const glm::mat3 axes(right, glm::cross(right, ahead), ahead);
    const float aspect = float(shot.size.x) / float(shot.size.y), opening = std::tan(glm::radians(Shot::lens / 2));
    const float depth = (positions.front() * axes).z;
    glm::vec2 low(1e9f), high(-1e9f);
    for (glm::vec3 position : positions) {
        const glm::vec3 seen = position * axes;
        const glm::vec2 place(seen.x, seen.y * aspect);
        const float smaller = (seen.z - depth) * opening;
        low = glm::min(low, place + smaller);
        high = glm::max(high, place - smaller);
    }
    const glm::vec2 middle = (low + high) / 2.f;
    shot.target = axes * glm::vec3(middle.x, middle.y / aspect, depth);
    shot.width = 1.04f * std::max(high.x - low.x, high.y - low.y);
}

/// Of lamps only the left ones, or they would be two specks at the picture's edges.
static void KeepLeft(Surface& surface) {
    std::vector<uint32_t> kept;
    for (size_t i = 0; i + 2 < surface.indices.size(); i += 3)
        if (surface.positions[surface.indices[i]].x + surface.positions[surface.indices[i + 1]].x +
                surface.positions[surface.indices[i + 2]].x >
            0)
            kept.insert(kept.end(), &surface.indices[i], &surface.indices[i] + 3);
    surface.indices = kept;
}

/// What a part for one car looks like by itself; of a body kit the whole car.
static Model ExhibitOf(CarDescription part) {
    if (part.changed == Piece::Body) {
        part.changed = Piece::Count;
        return BuildCar(part, Quality::Show);
    }
    Model model = BuildCar(part, Quality::Show);
    std::erase_if(model.nodes, [&](const Node& node) { return node.name != Name(part.changed); });
    if (part.changed == Piece::HeadLights || part.changed == Piece::TailLights)
        for (Surface& surface : model.nodes.front().surfaces) KeepLeft(surface);
    return model;
}

static void Gather(const std::vector<Node>& nodes, const glm::mat4& above, std::vector<glm::vec3>& positions) {
    for (const Node& node : nodes) {
        const glm::mat4 pose = glm::scale(glm::translate(above, node.position) * glm::mat4_cast(node.rotation), node.scale);
        for (const Surface& surface : node.surfaces)
            for (uint32_t corner : surface.indices) positions.push_back(glm::vec3(pose * glm::vec4(surface.positions[corner], 1)));
        Gather(node.children, pose, positions);
    }
}

/// High enough above the ground and large enough for the camera, which sees nothing nearer than a metre.
static void Enlarge(Model& model) {
    constexpr float size = 3.5f, height = 3;
    std::vector<glm::vec3> positions;
    Gather(model.nodes, glm::mat4(1), positions);
    glm::vec3 low = positions.front(), high = low;
    for (glm::vec3 position : positions) {
        low = glm::min(low, position);
        high = glm::max(high, position);
    }
    const float larger = size / glm::length(high - low);
    for (Node& node : model.nodes) {
        node.position = (node.position - (low + high) / 2.f) * larger + glm::vec3(0, height, 0);
        node.scale *= larger;
    }
}

/// Many pictures show the same car.
static Model CarFor(const std::filesystem::path& description) {
    static std::mutex lock;
    static std::map<std::filesystem::path, Model> built;
    const std::lock_guard guard(lock);
    const auto found = built.find(description);
    return found != built.end() ? found->second : built.emplace(description, BuildCar(ReadCar(description), Quality::Race)).first->second;
}

static Shot ShotOf(CarPose::View view) {
    switch (view) {
    case CarPose::View::Above: return {.turn = 42, .lift = 24, .width = 4.15f, .target = {0, 0.5f, 0}};
    case CarPose::View::Side: return {.turn = 90, .lift = 3, .width = 4.7f, .target = {0, 0.62f, 0}};
    case CarPose::View::Fender: return {.turn = 56, .lift = 14, .width = 2.1f, .target = {0.7f, 0.62f, 1.05f}};
    case CarPose::View::Nose: return {.turn = 0, .lift = 5, .width = 2.2f, .target = {0, 0.6f, 0}};
    default: return {};
    }
}

std::string TakePortrait(const engine::SkyFile& surroundings, const std::filesystem::path& description, glm::ivec2 size,
                         const CarPose& pose) {
    Model model;
    Shot shot = ShotOf(pose.view);
    Piece piece = Piece::Count;
    if (IsSharedPart(description)) {
        const PartDescription part = ReadPart(description);
        model = BuildPart(part, Quality::Show);
        piece = part.piece;
    } else if (description.parent_path().filename() == "parts") {
        const CarDescription part = ReadCar(description);
        piece = part.changed;
        model = ExhibitOf(part);
    } else {
        model = CarFor(description);
    }
    shot.size = size;
    if (piece != Piece::Count) {
        if (piece != Piece::Body) Enlarge(model);
        const Side side = BestSide(piece);
        shot.turn = side.turn;
        shot.lift = side.lift;
        std::vector<glm::vec3> positions;
        Gather(model.nodes, glm::mat4(1), positions);
        Frame(shot, positions);
    }
    if (pose.paint) model.paint = glm::pow(glm::vec3(pose.paint->r, pose.paint->g, pose.paint->b), glm::vec3(2.2f));
    shot.cutOut = true;
    shot.shadow = false;
    Studio studio(surroundings);
    if (pose.vinyl) studio.LoadVinyl(*pose.vinyl);
    studio.Load(model);
    return studio.Shoot(shot);
}

} // namespace models
