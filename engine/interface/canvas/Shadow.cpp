#include "engine/interface/canvas/Shadow.h"
#include "engine/core/Fields.h"

namespace engine {

void Shadow::fields(Fields& f) {
    Component::fields(f);
    f("colour", m_Colour)("distance", m_Distance);
}

void Shadow::colour(Colour value) {
    m_Colour = value;
    Mark();
}

void Shadow::AddCopies(std::vector<CanvasVertex>& vertices, std::span<const Vector2> offsets) const {
    const std::vector<CanvasVertex> original = vertices;
    vertices.clear();
    // Copies lie on each other: only together are they as dense as their graphic, else they would darken one that fades.
    const auto share = [&](float alpha) { return alpha < 1 ? 1 - std::pow(1 - alpha, 1 / float(offsets.size())) : 1; };
    for (const Vector2& offset : offsets) {
        for (CanvasVertex vertex : original) {
            vertex.position += Vector3(offset, 0);
            vertex.colour = Colour8(m_Colour.WithAlpha(share(m_Colour.a * float(vertex.colour.a) / 255)));
            vertices.push_back(vertex);
        }
    }
    vertices.insert(vertices.end(), original.begin(), original.end());
}

void Shadow::ModifyMesh(std::vector<CanvasVertex>& vertices) { AddCopies(vertices, {&m_Distance, 1}); }

} // namespace engine
