#pragma once
#include "engine/interface/canvas/MeshModifier.h"
#include "game/foundation/Game.h"

namespace game {

/// Lets the text of the label beside it appear letter by letter. Lines stand where they will, so that nothing jumps.
class TypedText : public MeshModifier {
public:
    /// All that is seen of the text, without its tags.
    int length() const;
    int shown() const { return m_Shown; }
    void shown(int letters);

    void ModifyMesh(std::vector<CanvasVertex>& vertices) override;

private:
    int m_Shown = 0;
};

} // namespace game
