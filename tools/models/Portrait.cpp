#include "tools/models/Portrait.h"
#include "tools/models/CarBuilder.h"
#include "tools/models/PartBuilder.h"
#include "tools/models/Studio.h"
#include <algorithm>
#include <cmath>

namespace models {

struct Side {
    float turn;
    float lift;
};

static Side BestSide(Piece piece) {
    switch (piece) {
    case Piece::Rim: return {66, 6};
    case Piece::Exhaust: return {34, 12};   // its opening looks along +z
    case Piece::RoofScoop: return {38, 26};
    default: return {118, 20};
    }
}

/// Aims so that the part fills the picture from edge to edge, though what is near looks larger.
static void Frame(Shot& shot, const std::vector<glm::vec3>& positions) {
    const float around = glm::radians(shot.turn);
    const float up = glm::radians(shot.lift);
    const glm::vec3 ahead(-std::sin(around) * std::cos(up), -std::sin(up), -std::cos(around) * std::cos(up));
    const glm::vec3 right = glm::normalize(glm::cross(ahead, glm::vec3(0, 1, 0)));
    const glm::mat3 axes(right, glm::cross(right, ahead), ahead);
    const float aspect = float(shot.size.x) / float(shot.size.y);
    const float opening = std::tan(glm::radians(Shot::lens / 2));
    const float depth = (positions.front() * axes).z;
    glm::vec2 low(1e9f);
    glm::vec2 high(-1e9f);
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

/// The part alone, high enough above the ground and large enough for the camera, which sees nothing nearer than a metre.
static Model Exhibit(const PartDescription& part) {
    Model model = BuildPart(part, Quality::Show);
    model.nodes.front().position.y = 2;
    model.nodes.front().scale = glm::vec3(3);
    return model;
}

static Shot ShotOfPart(const PartDescription& part, const Model& exhibit, glm::ivec2 size) {
    const Node& node = exhibit.nodes.front();
    std::vector<glm::vec3> positions;
    for (const Surface& surface : node.surfaces)
        for (glm::vec3 position : surface.positions) positions.push_back(position * node.scale + node.position);
    const Side side = BestSide(part.piece);
    Shot shot{.turn = side.turn, .lift = side.lift, .size = size};
    Frame(shot, positions);
    return shot;
}

std::string TakePortrait(const engine::SkyFile& surroundings, const std::filesystem::path& description, glm::ivec2 size) {
    Model model;
    Shot shot{.size = size};   // made for cars
    if (IsSharedPart(description)) {
        const PartDescription part = ReadPart(description);
        model = Exhibit(part);
        shot = ShotOfPart(part, model, size);
    } else {
        model = BuildCar(ReadCar(description), Quality::Race);
    }
    shot.cutOut = true;
    shot.shadow = false;
    Studio studio(surroundings);
    studio.Load(model);
    return studio.Shoot(shot);
}

} // namespace models
