/*
 * Builds a few plain meshes from formulas and registers a function for each under a name. The
 * makers work alike: they gather corners with normals and texture coordinates, add triangles as
 * indices into them, then move the lists into a new mesh. Triangles go clockwise as seen from the
 * side that is meant to be seen, so a change to the order of corners must keep that.
 */
#include "engine/picture/things/Shapes.h"
#include "engine/assets/Resources.h"
#include "engine/picture/things/Mesh.h"
#include "engine/values/Numbers.h"

namespace engine {

/// One unit wide, with sides of their own for the light.
static Ref<Object> MakeBox() {
    const auto box = NewAsset<Mesh>();
    std::vector<Vector3> vertices, normals;
    std::vector<Vector2> uvs;
    std::vector<uint32_t> corners;
    for (const Vector3& out : {Right, -Right, Up, -Up, Forward, -Forward}) {
        // A side that faces up or down needs another direction as its up, for the cross product of
        // parallel vectors is zero. `right` is what lies to the right of someone looking at the
        // side from outside.
        const Vector3 up = out.y != 0 ? Forward : Up, right = glm::cross(up, -out);
        const auto first = uint32_t(vertices.size());
        for (const Vector2& corner : {Vector2(0, 0), Vector2(0, 1), Vector2(1, 1), Vector2(1, 0)}) {
            // Corner (0, 1) becomes (out - right + up) / 2, the upper left one. Each side has four
            // corners of its own, 24 in all, so that normals stay sharp at the edges.
            vertices.push_back((out + right * (corner.x * 2 - 1) + up * (corner.y * 2 - 1)) * 0.5f);
            normals.push_back(out);
            uvs.push_back(corner);
        }
        for (const uint32_t corner : {0, 1, 2, 0, 2, 3}) corners.push_back(first + corner);
    }
    box->vertices(std::move(vertices));
    box->normals(std::move(normals));
    box->uvs(std::move(uvs));
    box->triangles(std::move(corners));
    return box;
}

/// Lies flat and is seen from above.
static Ref<Object> MakeSquare(float width, uint32_t parts = 1) {
    const auto square = NewAsset<Mesh>();
    std::vector<Vector3> vertices;
    std::vector<Vector2> uvs;
    std::vector<uint32_t> corners;
    for (uint32_t column = 0; column <= parts; ++column)
        for (uint32_t row = 0; row <= parts; ++row) {
            // Runs from 0 to 1 over the whole square whatever its width, so a texture is stretched
            // and not repeated.
            uvs.push_back(Vector2(column, row) / float(parts));
            vertices.push_back(Vector3(uvs.back().x - 0.5f, 0, uvs.back().y - 0.5f) * width);
            // There is one more point than parts each way, and those of the last column and row
            // begin no new cell.
            if (column == parts || row == parts) continue;
            // Points are counted column by column, so the same row in the next column is parts + 1
            // further on. With 24 parts, cell (0, 0) has left 0 and right 25.
            const uint32_t left = column * (parts + 1) + row, right = left + parts + 1;
            for (const uint32_t corner : {left, left + 1, right + 1, left, right + 1, right}) corners.push_back(corner);
        }
    // The vertices are counted here, so this has to stay before they are moved away.
    square->normals(std::vector<Vector3>(vertices.size(), Up));
    square->vertices(std::move(vertices));
    square->uvs(std::move(uvs));
    square->triangles(std::move(corners));
    return square;
}

/// One unit wide. Its texture goes once around and joins at the back.
static Ref<Object> MakeBall() {
    constexpr uint32_t rings = 32, columns = 64;
    const auto ball = NewAsset<Mesh>();
    std::vector<Vector3> normals, vertices;
    std::vector<Vector2> uvs;
    std::vector<uint32_t> corners;
    // Both ends are included: 33 rings of 65 points. The last column lies where the first does but
    // has 1 instead of 0 as its texture coordinate; sharing points would squeeze the whole texture
    // backwards into the last strip.
    for (uint32_t ring = 0; ring <= rings; ++ring)
        for (uint32_t column = 0; column <= columns; ++column) {
            const Vector2 uv(float(column) / columns, float(ring) / rings);
            const float around = (uv.x - 0.5f) * 2 * Pi, up = (uv.y - 0.5f) * Pi;
            // Ring 0 has `up` at -Pi / 2, so all its points meet at the bottom. The middle column
            // has `around` at 0 and faces along negative z.
            normals.emplace_back(std::sin(around) * std::cos(up), std::sin(up), -std::cos(around) * std::cos(up));
            vertices.push_back(normals.back() * 0.5f);
            uvs.push_back(uv);
            if (ring == rings || column == columns) continue;
            const uint32_t low = ring * (columns + 1) + column, high = low + columns + 1;
            for (const uint32_t corner : {low, high, high + 1, low, high + 1, low + 1}) corners.push_back(corner);
        }
    ball->vertices(std::move(vertices));
    ball->normals(std::move(normals));
    ball->uvs(std::move(uvs));
    ball->triangles(std::move(corners));
    return ball;
}

void AddPackagedShapes() {
    PackagedResources().AddMade("shapes/ball", MakeBall);
    PackagedResources().AddMade("shapes/box", MakeBox);
    // `MakeSquare` takes arguments, so it is wrapped to fit the functions without any that are
    // registered here.
    PackagedResources().AddMade("shapes/square", [] { return MakeSquare(1); });
    PackagedResources().AddMade("shapes/floor", [] { return MakeSquare(30); });
    PackagedResources().AddMade("shapes/wall", [] { return MakeSquare(30, 24); });
}

} // namespace engine
