#pragma once
#include "engine/assets/Asset.h"
#include "engine/picture/device/MeshBuffer.h"
#include "engine/values/Colour.h"
#include "engine/values/Rect.h"
#include <array>

namespace engine {

/// Triangles, made by a file or at run time. A triangle is seen from the side on which its corners go clockwise. All data
/// stays readable. Lists of the corners are as long as `vertices`, or empty.
class Mesh : public Asset {
public:
    const std::vector<Vector3>& vertices() const { return m_Vertices; }
    const std::vector<Vector3>& normals() const { return m_Normals; }
    const std::vector<Colour8>& colours() const { return m_Colours; }
    /// Light that was worked out beforehand, alpha is how open to the sky a corner lies.
    const std::vector<Colour8>& lights() const { return m_Lights; }
    const std::vector<Vector2>& uvs(size_t set = 0) const { return m_Uvs.at(set); }           // sets 0..3
    void vertices(std::vector<Vector3> values);
    void normals(std::vector<Vector3> values);
    void colours(std::vector<Colour8> values);
    void lights(std::vector<Colour8> values);
    void uvs(std::vector<Vector2> values, size_t set = 0);

    /// A section is what one material covers.
    size_t sectionCount() const { return m_Triangles.size(); }
    void sectionCount(size_t count);
    const std::vector<uint32_t>& triangles(size_t section = 0) const { return m_Triangles.at(section); }
    /// Three corners each; a missing section is added. Corners beyond `vertices` are not drawn.
    void triangles(std::vector<uint32_t> corners, size_t section = 0);
    size_t triangleCount() const;

    /// Another form of the same corners, mixed in by weight.
    struct BlendShape {
        std::string name;
        std::vector<Vector3> moves, normalMoves;
    };
    const std::vector<BlendShape>& blendShapes() const { return m_BlendShapes; }
    void AddBlendShape(BlendShape shape);

    const Bounds& bounds() const { return m_Bounds; }
    /// For shapes that move beyond their corners.
    void bounds(Bounds bounds) { m_Bounds = bounds; }
    void RecalculateBounds();
    void RecalculateNormals();

    /// Shows all of them, each moved by its matrix, in one section or in as many as they have together.
    void Combine(const std::vector<Ref<Mesh>>& meshes, const std::vector<Matrix4>& matrices, bool intoOneSection = true);

    bool changesOften = false;                                // every few frames

    /// For pictures in which it is small and soft: the same shape with far fewer triangles, or itself if it has few.
    Mesh& coarse();

    // For the engine.
    MeshBuffer& buffer();
    uint32_t version() const { return m_Version; }

private:
    Mesh& operator=(Mesh&& other);
    void Append(const Mesh& mesh, const Matrix4& matrix, size_t firstSection, bool intoOneSection);

    std::vector<Vector3> m_Vertices, m_Normals;
    std::vector<Colour8> m_Colours, m_Lights;
    std::array<std::vector<Vector2>, 4> m_Uvs;
    std::vector<std::vector<uint32_t>> m_Triangles;
    std::vector<BlendShape> m_BlendShapes;
    Bounds m_Bounds;
    uint32_t m_Version = 0;                                   // of what it shows; 0 while it is empty
    MeshBuffer m_Buffer;
    Ref<Mesh> m_Coarse;
    uint32_t m_CoarseVersion = 0;                             // of the mesh that it was made of
};

Ref<Mesh> Copy(const Ref<Mesh>& mesh);

} // namespace engine
