/*
 * Turns a sprite, or none, into quads in one of four ways: a single quad, a grid of nine with
 * fixed edges, repeated tiles, or a part cut off by the fill amount. Setters only mark the mesh;
 * BuildMesh chooses the way later. Both share m_HadPicture, set once a picture was built and
 * cleared by the sprite setters: it tells a destroyed picture, shown as nothing, from none, shown
 * as a plain rectangle.
 */
#include "engine/interface/canvas/Image.h"
#include "engine/core/Fields.h"
#include "engine/values/Numbers.h"

namespace engine {

void Image::fields(Fields& f) {
    Graphic::fields(f);
    f("sprite", m_Sprite)("type", m_Type)("keepAspect", m_KeepAspect);
    f("fillMethod", m_FillMethod)("fillAmount", m_FillAmount)("fillOrigin", m_FillOrigin)("fillClockwise", m_FillClockwise);
}

void Image::sprite(const Ref<Sprite>& value) {
    // None is let through even if there was none: after a destroyed sprite it must clear
    // m_HadPicture, or the image would stay empty instead of turning plain.
    if (value && value == m_Sprite) return;
    m_Sprite = value;
    m_HadPicture = false;
    MarkMesh();
}
void Image::overrideSprite(const Ref<Sprite>& value) {
    if (value && value == m_Override) return;
    m_Override = value;
    m_HadPicture = false;
    MarkMesh();
}
void Image::fillAmount(float value) {
    value = Clamp01(value);
    if (value == m_FillAmount) return;
    m_FillAmount = value;
    MarkMesh();
}

void Image::TakeSpriteSize() {
    if (const auto shown = overrideSprite()) AreaOf(object()).size(shown->size());
}

Ref<Texture> Image::texture() const {
    const auto shown = overrideSprite();
    return shown ? shown->texture : nullptr;
}

/// What is stretched a lot is there for its colour, and so is what lies between the edges of a sliced picture.
float Image::pixelSize() const {
    static constexpr float forColour = 3.5f;
    const auto shown = overrideSprite();
    if (!shown) return 0;
    if (m_Type == ImageType::Tiled) return 1 / shown->scale;
    const Vector2 stretched = PlaceOf(shown.get()).size() / glm::max(shown->size(), Vector2(0.001f));
    // A direction with edges counts as 1, however far its middle is stretched. A simple sprite of
    // 100 x 50 that fills 200 x 200 is stretched by 2 and 4; 4 is above the limit, so the result
    // is 0.
    const Vector4 border = m_Type == ImageType::Simple ? Vector4(0) : shown->border;
    const float most = std::max(border.x + border.z > 0 ? 1 : stretched.x, border.y + border.w > 0 ? 1 : stretched.y);
    return most < forColour ? most / shown->scale : 0;
}

// The mesh has to be emptied once when its picture is gone; the test for an empty mesh keeps that
// from repeating at each update.
bool Image::NeedsMeshFor(float) const { return overrideSprite() != m_BuiltFor || (m_HadPicture && !texture() && !mesh().empty()); }

void Image::BuildMesh(std::vector<CanvasVertex>& vertices) {
    m_BuiltFor = overrideSprite();
    const Sprite* shown = m_BuiltFor.get();
    if (m_HadPicture && !texture()) return;
    m_HadPicture = bool(texture());
    if (m_Type == ImageType::Filled) BuildFilled(shown, vertices);
    else if (!shown) Graphic::BuildMesh(vertices);
    else if (m_Type == ImageType::Sliced) BuildSliced(*shown, area().rect(), vertices);
    else if (m_Type == ImageType::Tiled) BuildTiled(*shown, vertices);
    else AddQuad(vertices, PlaceOf(shown), shown->uv(), colour());
}

Rect Image::PlaceOf(const Sprite* sprite) const {
    const Rect room = area().rect();
    if (!m_KeepAspect || !sprite) return room;
    const Vector2 size = sprite->size();
    if (size.x <= 0 || size.y <= 0) return room;
    const Vector2 fitted = size * std::min(room.width / size.x, room.height / size.y);
    const Vector2 corner = room.centre() - fitted / 2.f;
    return {corner.x, corner.y, fitted.x, fitted.y};
}

/// Edges keep their size. A direction without edges is not stretched: there the whole shape is scaled, edges of the other
/// direction included, so that leaning ends keep their angle.
void Image::BuildSliced(const Sprite& sprite, const Rect& place, std::vector<CanvasVertex>& vertices) const {
    const Vector4 border = sprite.border;                     // left, bottom, right, top
    const Vector2 size = sprite.size();
    const Rect uv = sprite.uv();
    float scale = 1 / sprite.scale;
    // A sprite 40 high without edges at bottom and top, at scale 1 in a place 80 high, doubles the
    // scale: a left edge of 10 becomes 20 wide.
    if (border.y + border.w == 0 && size.y > 0) scale *= place.height / size.y;
    else if (border.x + border.z == 0 && size.x > 0) scale *= place.width / size.x;

    float xs[4], ys[4], us[4], vs[4];
    const auto divide = [&](int axis, float* places, float* uvs) {
        const float before = border[axis], after = border[axis + 2], pixels = sprite.rect.size()[axis];
        const float start = place.position()[axis], length = place.size()[axis];
        const float uvStart = uv.position()[axis], uvLength = uv.size()[axis];
        // Edges that do not fit shrink together: 30 and 10 in a length of 20 become 15 and 5, and
        // the middle gets no width.
        const float shrunk = std::min(scale, before + after > 0 ? length / (before + after) : scale);
        places[0] = start;
        places[1] = start + before * shrunk;
        places[2] = start + length - after * shrunk;
        places[3] = start + length;
        uvs[0] = uvStart;
        uvs[1] = uvStart + uvLength * before / pixels;
        uvs[2] = uvStart + uvLength * (1 - after / pixels);
        uvs[3] = uvStart + uvLength;
    };
    divide(0, xs, us);
    divide(1, ys, vs);
    for (int row = 0; row < 3; ++row) {
        for (int column = 0; column < 3; ++column) {
            const Rect cell{xs[column], ys[row], xs[column + 1] - xs[column], ys[row + 1] - ys[row]};
            // A missing edge leaves its row or column without size; a sprite without any edges
            // thus comes out as one quad.
            if (cell.width <= 0 || cell.height <= 0) continue;
            AddQuad(vertices, cell, {us[column], vs[row], us[column + 1] - us[column], vs[row + 1] - vs[row]}, colour());
        }
    }
}

void Image::BuildTiled(const Sprite& sprite, std::vector<CanvasVertex>& vertices) const {
    static constexpr float mostTiles = 10000;
    const Rect room = area().rect(), uv = sprite.uv();
    const Vector2 tile = sprite.size();
    const float tiles = room.width * room.height / (tile.x * tile.y);
    // Put as a negation so that NaN ends here too: a tile without size would keep the loops below
    // from moving on.
    if (!(tiles <= mostTiles)) return AddQuad(vertices, room, uv, colour());
    for (float y = 0; y < room.height; y += tile.y) {
        for (float x = 0; x < room.width; x += tile.x) {
            const Vector2 size(std::min(tile.x, room.width - x), std::min(tile.y, room.height - y));
            const Vector2 part = uv.size() * size / tile;
            AddQuad(vertices, {room.x + x, room.y + y, size.x, size.y}, {uv.x, uv.y, part.x, part.y}, colour());
        }
    }
}

void Image::BuildFilled(const Sprite* sprite, std::vector<CanvasVertex>& vertices) const {
    if (m_FillAmount <= 0) return;
    const Rect place = PlaceOf(sprite);
    if (sprite) BuildSliced(*sprite, place, vertices);
    else AddQuad(vertices, place, {0, 0, 1, 1}, colour());
    if (m_FillAmount >= 1) return;
    if (m_FillMethod == FillMethod::Radial) {
        vertices.clear();
        BuildRadial(place, sprite ? sprite->uv() : Rect{0, 0, 1, 1}, vertices);
        return;
    }
    const int axis = m_FillMethod == FillMethod::Horizontal ? 0 : 1;
    // Origin 1 is the right for a horizontal fill and 2 the top for a vertical one; other values
    // start at the left or bottom. A quarter from the right of 0..200 keeps 150..200.
    const bool fromEnd = m_FillOrigin == (axis == 0 ? 1 : 2);
    const float start = place.position()[axis], length = place.size()[axis] * m_FillAmount;
    const float low = fromEnd ? start + place.size()[axis] - length : start;
    CutQuads(vertices, axis, low, low + length);
}

/// Moves the corners of upright quads that lie outside of low..high onto that edge.
void Image::CutQuads(std::vector<CanvasVertex>& vertices, int axis, float low, float high) {
    for (size_t quad = 0; quad < vertices.size(); quad += 6) {
        // Taken as copies, since the loop below overwrites both corners that the others are
        // measured against.
        const CanvasVertex first = vertices[quad], last = vertices[quad + 3];
        const float from = first.position[axis], length = last.position[axis] - from;
        for (size_t i = quad; i < quad + 6; ++i) {
            const float place = std::clamp(vertices[i].position[axis], low, high);
            vertices[i].position[axis] = place;
            vertices[i].uv[axis] = LerpFree(first.uv[axis], last.uv[axis], (place - from) / length);
        }
        const bool isGone = vertices[quad].position[axis] == vertices[quad + 3].position[axis];
        // A quad wholly outside becomes a single point; its six vertices stay, so that counting by
        // quads still holds.
        if (isGone) std::fill_n(vertices.begin() + std::ptrdiff_t(quad), 6, vertices[quad]);
    }
}

void Image::BuildRadial(const Rect& place, const Rect& uv, std::vector<CanvasVertex>& vertices) const {
    // Around the middle of a square of side 1, with a stop at each corner.
    const auto at = [&](Vector2 point) {
        return CanvasVertex{Vector3(place.position() + place.size() * point, 0), colour(), uv.position() + uv.size() * point, point};
    };
    const auto edge = [&](float degrees) {
        const Vector2 direction(std::cos(degrees * ToRadians), std::sin(degrees * ToRadians));
        // Dividing by the larger part pushes the point onto the square's border: 45 degrees gives
        // (1, 1), a corner in any rectangle.
        return at(Vector2(0.5f) + direction * 0.5f / std::max(std::abs(direction.x), std::abs(direction.y)));
    };
    const float turn = m_FillClockwise ? -1.f : 1.f, start = 90.f * float(m_FillOrigin) - 90, sweep = 360 * m_FillAmount;
    const CanvasVertex middle = at(Vector2(0.5f));
    for (float done = 0; done < sweep;) {
        // Filling starts in the middle of a side, so 45 degrees lead to the first corner and 90 to
        // each further one. Half a turn stops at 45, 135 and 180.
        const float next = std::min(sweep, done < 45 ? 45 : done + 90);
        const CanvasVertex from = edge(start + turn * done), to = edge(start + turn * next);
        // One triangle and one without area, so that radial fills also keep six vertices to a
        // quad.
        vertices.insert(vertices.end(), {middle, from, to, to, to, middle});
        done = next;
    }
}

} // namespace engine
