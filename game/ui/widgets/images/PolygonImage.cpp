/*
 * Replaces the two triangles of a plain image with a fan over its outline.
 */
#include "game/ui/widgets/images/PolygonImage.h"
#include "engine/interface/canvas/Image.h"

namespace game {

static bool ShowsWholeSprite(const Ref<Image>& image, const std::vector<CanvasVertex>& vertices) {
    const Ref<Sprite> sprite = image ? image->overrideSprite() : nullptr;
    // Six vertices are one rectangle; its first and fourth have to be the sprite's lower left and
    // upper right.
    if (!sprite || vertices.size() != 6) return false;
    const Rect uv = sprite->uv();
    return vertices[0].uv == uv.position() && vertices[3].uv == Vector2(uv.right(), uv.top());
}

void PolygonImage::ModifyMesh(std::vector<CanvasVertex>& vertices) {
    if (m_Outline.size() < 6 || !ShowsWholeSprite(Get<Image>(), vertices)) return;
    // Copied before the list is cleared, as corner() still needs them.
    const CanvasVertex low = vertices[0], high = vertices[3];
    const auto corner = [&](size_t number) {
        const Vector2 place(m_Outline[2 * number], m_Outline[2 * number + 1]);
        return CanvasVertex{glm::mix(low.position, high.position, Vector3(place, 0)), low.colour, glm::mix(low.uv, high.uv, place), place};
    };
    vertices.clear();
    // Each step adds one triangle and an empty one, so vertices still come in sixes: five corners
    // give 18.
    for (size_t i = 2; i < m_Outline.size() / 2; ++i)
        vertices.insert(vertices.end(), {corner(0), corner(i - 1), corner(i), corner(i), corner(i), corner(0)});
}

void PolygonImage::fields(Fields& f) {
    MeshModifier::fields(f);
    f("m_Outline", m_Outline);
}

} // namespace game
