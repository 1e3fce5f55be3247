/*
 * Holds the corner lists and triangles of a shape, and derives bounds, normals, joined meshes and
 * a coarse form from them. Each setter replaces a whole list and takes a new version, by which
 * `coarse` sees that its result is out of date. The setters don't fit the lists to each other, so
 * whoever changes the number of vertices must also renew the other lists. `Combine` builds a
 * separate mesh through `Append` and then moves it in.
 */
#include "engine/picture/things/Mesh.h"
#include "engine/picture/things/CoarseMesh.h"

namespace engine {

// No two states of any meshes have the same number, so it also tells apart meshes that follow each other in memory.
static uint32_t NextMeshVersion() {
    // Shared by all meshes and raised before use, so the first number is 1 and 0 is left for a
    // mesh that was never written.
    static uint32_t last = 0;
    return ++last;
}

void Mesh::vertices(std::vector<Vector3> values) {
    m_Vertices = std::move(values);
    m_Version = NextMeshVersion();
    // This overwrites bounds set by hand, so those must be set after the vertices.
    RecalculateBounds();
}
void Mesh::normals(std::vector<Vector3> values) {
    m_Normals = std::move(values);
    m_Version = NextMeshVersion();
}
void Mesh::colours(std::vector<Colour8> values) {
    m_Colours = std::move(values);
    m_Version = NextMeshVersion();
}
void Mesh::lights(std::vector<Colour8> values) {
    m_Lights = std::move(values);
    m_Version = NextMeshVersion();
}
void Mesh::uvs(std::vector<Vector2> values, size_t set) {
    // Throws for a set above 3.
    m_Uvs.at(set) = std::move(values);
    m_Version = NextMeshVersion();
}

void Mesh::sectionCount(size_t count) {
    // A smaller count drops the last sections with their triangles; a larger one adds empty
    // sections.
    m_Triangles.resize(count);
    m_Version = NextMeshVersion();
}

void Mesh::triangles(std::vector<uint32_t> corners, size_t section) {
    if (section >= m_Triangles.size()) m_Triangles.resize(section + 1);
    m_Triangles[section] = std::move(corners);
    m_Version = NextMeshVersion();
}

size_t Mesh::triangleCount() const {
    size_t corners = 0;
    for (const auto& section : m_Triangles) corners += section.size();
    return corners / 3;
}

void Mesh::AddBlendShape(BlendShape shape) {
    // Cut or filled up to one move per vertex, so the vertices must be there first. Later changes
    // to them don't adjust the shape. Without normal moves that list stays empty.
    shape.moves.resize(m_Vertices.size());
    if (!shape.normalMoves.empty()) shape.normalMoves.resize(m_Vertices.size());
    m_BlendShapes.push_back(std::move(shape));
    m_Version = NextMeshVersion();
}

void Mesh::RecalculateBounds() {
    m_Bounds = {};
    if (m_Vertices.empty()) return;
    // Starts from a real vertex: corners at x = 3 and 5 give 3..5, where a start at zero would
    // give 0..5.
    Vector3 low = m_Vertices[0], high = low;
    for (const Vector3& vertex : m_Vertices) {
        low = glm::min(low, vertex);
        high = glm::max(high, vertex);
    }
    m_Bounds = Bounds::Between(low, high);
}

void Mesh::RecalculateNormals() {
    std::vector<Vector3> sums(m_Vertices.size());
    for (const auto& section : m_Triangles)
        for (size_t i = 0; i + 2 < section.size(); i += 3) {
            // `at` throws for a corner beyond the vertices, which also guards the sums below, as
            // they are equally many.
            const Vector3 a = m_Vertices.at(section[i]), b = m_Vertices.at(section[i + 1]), c = m_Vertices.at(section[i + 2]);
            const Vector3 normal = glm::cross(b - a, c - a);  // as long as the triangle is large
            // Sums are not normalized until the end, so a triangle of area 2 pulls twice as hard
            // as one of area 1.
            for (size_t corner = i; corner < i + 3; ++corner) sums[section[corner]] += normal;
        }
    for (Vector3& normal : sums) normal = Normalized(normal);
    normals(std::move(sums));
}

// Appends the values of one mesh; where only some meshes have any, the others get `missing`.
template <class T> static void AppendCorners(std::vector<T>& all, size_t before, const std::vector<T>& more, size_t count, T missing) {
    // If no mesh so far has such values, the list stays empty.
    if (more.empty() && all.empty()) return;
    // With 4 corners before and 3 new ones, an empty list first gets 4 times `missing`, then the 3
    // values. A mesh without values adds 3 times `missing` below.
    all.resize(before, missing);
    all.insert(all.end(), more.begin(), more.end());
    all.resize(before + count, missing);
}

void Mesh::Append(const Mesh& mesh, const Matrix4& matrix, size_t firstSection, bool intoOneSection) {
    const size_t before = m_Vertices.size(), count = mesh.m_Vertices.size();
    // The inverse transpose keeps normals upright on their surface even when the matrix scales the
    // axes unevenly.
    const glm::mat3 turn = glm::transpose(glm::inverse(glm::mat3(matrix)));
    const bool isMirrored = glm::determinant(glm::mat3(matrix)) < 0;
    std::vector<Vector3> normals = mesh.m_Normals;
    for (Vector3& normal : normals) normal = Normalized(turn * normal);
    AppendCorners(m_Normals, before, normals, count, Up);
    AppendCorners(m_Colours, before, mesh.m_Colours, count, Colour8(255, 255, 255));
    AppendCorners(m_Lights, before, mesh.m_Lights, count, Colour8(0, 0, 0));
    for (size_t set = 0; set < m_Uvs.size(); ++set) AppendCorners(m_Uvs[set], before, mesh.m_Uvs[set], count, Vector2(0));
    for (const Vector3& vertex : mesh.m_Vertices) m_Vertices.push_back(Vector3(matrix * Vector4(vertex, 1)));
    for (size_t section = 0; section < mesh.m_Triangles.size(); ++section) {
        const size_t target = intoOneSection ? 0 : firstSection + section;
        if (target >= m_Triangles.size()) m_Triangles.resize(target + 1);
        std::vector<uint32_t>& corners = m_Triangles[target];
        const size_t first = corners.size();
        // Corners counted from 0 in their own mesh; here they follow the ones already present.
        for (const uint32_t corner : mesh.m_Triangles[section]) corners.push_back(uint32_t(before) + corner);
        // Mirroring turns the order of the corners around, which would show the triangles from
        // behind. Swapping two corners of each new triangle turns it back; those before `first`
        // are left alone.
        if (isMirrored)
            for (size_t i = first; i + 2 < corners.size(); i += 3) std::swap(corners[i], corners[i + 1]);
    }
}

void Mesh::Combine(const std::vector<Ref<Mesh>>& meshes, const std::vector<Matrix4>& matrices, bool intoOneSection) {
    // Built apart, so this mesh may itself be among the sources. Empty references are skipped, and
    // a mesh without a matrix stays where it is. Blend shapes are not carried over.
    Mesh all;
    for (size_t i = 0; i < meshes.size(); ++i)
        if (meshes[i]) all.Append(*meshes[i], i < matrices.size() ? matrices[i] : Matrix4(1), all.m_Triangles.size(), intoOneSection);
    *this = std::move(all);
}

// Only what it shows; name, class and references stay those of this asset.
Mesh& Mesh::operator=(Mesh&& other) {
    m_Vertices = std::move(other.m_Vertices);
    m_Normals = std::move(other.m_Normals);
    m_Colours = std::move(other.m_Colours);
    m_Lights = std::move(other.m_Lights);
    m_Uvs = std::move(other.m_Uvs);
    m_Triangles = std::move(other.m_Triangles);
    m_BlendShapes = std::move(other.m_BlendShapes);
    m_Version = NextMeshVersion();
    // `Append` writes the lists directly, without keeping bounds or version up to date, so both
    // are made here.
    RecalculateBounds();
    return *this;
}

MeshBuffer& Mesh::buffer() {
    m_Buffer.Update(*this);
    return m_Buffer;
}

Mesh& Mesh::coarse() {
    static constexpr size_t few = 100;                        // triangles
    if (triangleCount() <= few) return *this;
    // Made on demand and kept until the version changes. 100 triangles still give the mesh itself,
    // 101 a coarse one.
    if (!m_Coarse || m_CoarseVersion != m_Version) {
        Destroy(m_Coarse);
        m_Coarse = CoarseMesh(*this);
        m_CoarseVersion = m_Version;
    }
    return *m_Coarse;
}

Ref<Mesh> Copy(const Ref<Mesh>& mesh) {
    auto copy = NewAsset<Mesh>();
    copy->name = mesh->name + "(Clone)";
    // Sections stay separate, so they keep their numbers.
    copy->Combine({mesh}, {Matrix4(1)}, false);
    // Has to follow `Combine`, which replaces the blend shapes and sets the number of vertices
    // they are fitted to.
    for (const Mesh::BlendShape& shape : mesh->blendShapes()) copy->AddBlendShape(shape);
    // `Combine` worked out the bounds from the vertices; this brings back any that were set by
    // hand.
    copy->bounds(mesh->bounds());
    return copy;
}

} // namespace engine
