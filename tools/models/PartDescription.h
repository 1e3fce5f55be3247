#pragma once
#include "tools/models/CarDescription.h"

namespace models {

/// A part that players exchange: a rim, a spoiler, a roof scoop or an exhaust. Its own origin is the car's anchor for it;
/// see Model.
struct PartDescription {
    std::string name;
    Piece piece = Piece::Rim;
    RimDescription rim;
    std::vector<WingDescription> wings;                       // height above the tail, z from the anchor
    std::vector<glm::vec3> pipes;                             // x, y and radius on the left side
    ScoopDescription scoop;

    void fields(engine::Fields& f);
};

/// Whether a description is of a part for all cars; parts for one car are read as that car, see `ReadCar`.
bool IsSharedPart(const std::filesystem::path& path);

/// Throws with file and field if one is missing, wrong or unknown. The part is named after its file.
PartDescription ReadPart(const std::filesystem::path& path);

} // namespace models
