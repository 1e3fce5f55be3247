/*
 * Rewrites the vertex list as moved copies in one colour, followed by the unchanged original,
 * which thus lies on top.
 */
#include "engine/interface/canvas/Shadow.h"
#include "engine/core/Fields.h"
#include "engine/interface/canvas/Graphic.h"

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
    const float outer = offsets.size() > 1 ? std::clamp(Get<Graphic>()->outerAlpha(), 0.01f, 1.f) : 1;
    // Solves 1 - (1 - s)^n = alpha for the share s of each of n copies: 8 copies at alpha 0.5 get
    // about 0.083 each. The outer alpha is put in first and divided out again, as it is multiplied
    // on later; its floor of 0.01 rules out dividing by zero.
    const auto share = [&](float alpha) { return (1 - std::pow(1 - alpha * outer, 1 / float(offsets.size()))) / outer; };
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
