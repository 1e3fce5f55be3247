#pragma once
#include "engine/interface/canvas/MeshModifier.h"
#include "game/foundation/Game.h"

namespace game {

/// Turns each letter of the label on its object to the left, so that a label that lies on its right side reads from top to
/// bottom. Bars, dots and brackets stay as they are: those of the language (`ETC.nonrotatableCharacters`) and the label's own.
class RotateText : public MeshModifier {
public:
    void ModifyMesh(std::vector<CanvasVertex>& vertices) override;
    void fields(Fields& f) override;

private:
    std::string nonrotatableCharacters;
};

} // namespace game
