#pragma once
#include "tools/models/GamePieces.h"
#include <string>
#include <vector>

namespace content {

/// A template of the game, and the model on which it puts its components. Its surfaces follow what their materials say.
struct PieceTemplate {
    std::string name;
    models::GamePiece piece;
    std::string xml;
};

/// All pieces of a car; the first is the car itself, which the others are fitted to. Names are those of the fields of the
/// car's own parts.
std::vector<PieceTemplate> TemplatesOfCar(const models::BothQualities& car);

/// The one piece of a changed car that becomes a part for it: "BodyKit", "Hood", ...
PieceTemplate TemplateOfPiece(const std::string& name, const models::BothQualities& car);

/// A part for all cars: "RearSpoiler", "Roofscoup", "Exhaust" or "Wheel".
PieceTemplate TemplateOfPart(const std::string& name, const models::BothQualities& part);

} // namespace content
