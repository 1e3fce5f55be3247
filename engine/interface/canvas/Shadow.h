#pragma once
#include "engine/interface/canvas/MeshModifier.h"
#include <span>

namespace engine {

/// The same shape again behind its graphic, in one colour.
class Shadow : public MeshModifier {
public:
    void colour(Colour value);
    Vector2 distance() const { return m_Distance; }

    void ModifyMesh(std::vector<CanvasVertex>& vertices) override;
    void fields(Fields& f) override;

protected:
    /// Puts a copy of everything in the own colour behind it, one for each offset.
    void AddCopies(std::vector<CanvasVertex>& vertices, std::span<const Vector2> offsets) const;

private:
    Colour m_Colour{0, 0, 0, 0.5f};
    Vector2 m_Distance{4, -4};
};

} // namespace engine
