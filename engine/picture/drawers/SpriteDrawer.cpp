/*
 * Shows a sprite as a board of two triangles. `Gather` has `BuildBoard` refresh the mesh when the
 * sprite or its look differs from what `m_Built` recorded, then sees that the material carries the
 * sprite's texture.
 */
#include "engine/picture/drawers/SpriteDrawer.h"
#include "engine/core/Fields.h"
#include "engine/core/SceneObject.h"

namespace engine {

Bounds SpriteDrawer::bounds() const {
    if (!sprite) return {};
    const Rect box = sprite->bounds();
    // Mirrors about the pivot: a centre at x 0.3 moves to -0.3, while the size stays positive.
    const Vector2 flip(flipX ? -1 : 1, 1);
    return Bounds{Vector3(box.centre() * flip, 0), Vector3(box.size() * 0.5f, 0)}.Moved(object().worldMatrix());
}

void SpriteDrawer::BuildBoard() {
    const Board wanted{sprite, sprite->rect, sprite->pivot, sprite->scale, colour, flipX};
    if (m_Board && m_Built == wanted) return;
    m_Built = wanted;
    const Rect box = sprite->bounds(), part = sprite->uv();
    const auto corner = [&](float x, float y) { return Vector3(flipX ? -x : x, y, 0); };
    if (!m_Board) m_Board = NewAsset<Mesh>();
    m_Board->vertices({corner(box.x, box.y), corner(box.x, box.top()), corner(box.right(), box.top()), corner(box.right(), box.y)});
    // Same order as the corners: lower left, upper left, upper right, lower right.
    m_Board->uvs({{part.x, part.y}, {part.x, part.top()}, {part.right(), part.top()}, {part.right(), part.y}});
    m_Board->colours(std::vector<Colour8>(4, colour));
    m_Board->triangles({0, 1, 2, 0, 2, 3});
}

void SpriteDrawer::Gather(DrawList& list) {
    if (!sprite || !sprite->texture) return;
    BuildBoard();
    // The texture is written into the material, so a shared one must be replaced by a copy first.
    const Ref<Material> used = material() ? ownMaterial() : MaterialOr("Sprite");
    if (used->Get<Ref<Texture>>("_MainTex") != sprite->texture) used->Set("_MainTex", sprite->texture);
    list.Add(*this, *m_Board, 0, used, object().worldMatrix());
}

void SpriteDrawer::OnDestroyed() {
    Drawer::OnDestroyed();
    Destroy(m_Board);
}

void SpriteDrawer::fields(Fields& f) {
    Drawer::fields(f);
    f("sprite", sprite)("colour", colour)("flipX", flipX);
}

} // namespace engine
