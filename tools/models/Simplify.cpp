#include "tools/models/Simplify.h"
#include "tools/models/Quadric.h"
#include <algorithm>
#include <queue>

namespace models {

namespace {

/// The corner `from` moves onto its neighbour `to`, which closes the faces between them.
struct Collapse {
    double cost;
    uint32_t from;
    uint32_t to;
    uint32_t stamp;                                           // outdated if the corner's own has moved on
    bool operator<(const Collapse& other) const { return cost > other.cost; }
};

class Simplifier {
public:
    explicit Simplifier(Mesh& mesh);
    void Run(size_t target);

private:
    using Corners = std::vector<uint32_t>;

    glm::dvec3 At(uint32_t corner) const { return glm::dvec3(m_Mesh.positions[corner]); }
    glm::dvec3 NormalAt(uint32_t corner) const { return glm::dvec3(m_Mesh.normals[corner]); }
    bool Has(uint32_t face, uint32_t corner) const;
    Corners Neighbours(uint32_t corner) const;
    bool IsBorder(uint32_t a, uint32_t b) const;
    void AddPlanes(const Face& face);
    void Consider(uint32_t corner);
    /// `neighbours` are those of `from`.
    bool Allowed(uint32_t from, const Corners& neighbours, uint32_t to);
    bool StaysInShape(uint32_t face, uint32_t from, uint32_t to) const;
    void Do(uint32_t from, uint32_t to);

    Mesh& m_Mesh;
    std::vector<Corners> m_Around;                            // faces at each corner
    std::vector<Quadric> m_Quadrics;
    std::vector<bool> m_AtBorder;
    std::vector<Collapse> m_Candidates;
    std::vector<uint32_t> m_Stamps;
    std::vector<bool> m_Marked;                               // all false between calls
    std::priority_queue<Collapse> m_Queue;
    size_t m_Alive;
};

} // namespace

static bool Contains(const auto& list, uint32_t item) { return std::find(list.begin(), list.end(), item) != list.end(); }

Simplifier::Simplifier(Mesh& mesh)
    : m_Mesh(mesh),
      m_Around(mesh.positions.size()),
      m_Quadrics(mesh.positions.size()),
      m_AtBorder(mesh.positions.size()),
      m_Stamps(mesh.positions.size()),
      m_Marked(mesh.positions.size()),
      m_Alive(mesh.faces.size()) {
    for (uint32_t face = 0; face < mesh.faces.size(); ++face)
        for (uint32_t corner : mesh.faces[face].corners) m_Around[corner].push_back(face);
    for (const Face& face : mesh.faces) AddPlanes(face);
}

void Simplifier::AddPlanes(const Face& face) {
    constexpr double borderWeight = 0.15, normalWeight = 0.12;
    const auto [a, b, c] = face.corners;
    const std::array<glm::dvec3, 3> places{At(a), At(b), At(c)};
    glm::dvec3 normal = glm::cross(places[1] - places[0], places[2] - places[0]);
    const double size = glm::length(normal);
    if (size < 1e-14) return;
    normal /= size;
    Quadric own;
    own.AddPlane(normal, -glm::dot(normal, places[0]), size);
    own.AddNormals(places, {NormalAt(a), NormalAt(b), NormalAt(c)}, size * normalWeight * normalWeight);
    for (size_t k = 0; k < 3; ++k) {
        const uint32_t from = face.corners[k], to = face.corners[(k + 1) % 3];
        m_Quadrics[from].Add(own);
        const double length = glm::distance(At(from), At(to));
        if (length > 1e-9 && IsBorder(from, to)) {
            m_AtBorder[from] = m_AtBorder[to] = true;
            const glm::dvec3 wall = glm::normalize(glm::cross(At(to) - At(from), normal));
            for (uint32_t corner : {from, to}) m_Quadrics[corner].AddPlane(wall, -glm::dot(wall, At(from)), length * borderWeight);
        }
    }
}

bool Simplifier::Has(uint32_t face, uint32_t corner) const { return Contains(m_Mesh.faces[face].corners, corner); }

Simplifier::Corners Simplifier::Neighbours(uint32_t corner) const {
    Corners result;
    result.reserve(12);
    for (uint32_t face : m_Around[corner]) {
        for (uint32_t other : m_Mesh.faces[face].corners)
            if (other != corner && !Contains(result, other)) result.push_back(other);
    }
    return result;
}

bool Simplifier::IsBorder(uint32_t a, uint32_t b) const {
    const Face* first = nullptr;
    int count = 0;
    for (uint32_t index : m_Around[a]) {
        if (!Has(index, b)) continue;
        const Face& face = m_Mesh.faces[index];
        ++count;
        if (!first) {
            first = &face;
        } else if (first->piece != face.piece || first->material != face.material || first->formed != face.formed ||
                   first->region != face.region || first->line != face.line) {
            return true;
        }
    }
    return count != 2;
}

void Simplifier::Consider(uint32_t corner) {
    const Corners all = Neighbours(corner);
    Corners borders;
    if (m_AtBorder[corner])
        for (uint32_t other : all)
            if (m_AtBorder[other] && IsBorder(corner, other)) borders.push_back(other);
    if (!borders.empty() && borders.size() != 2) return;
    ++m_Stamps[corner];
    m_Candidates.clear();
    for (uint32_t other : borders.empty() ? all : borders) {
        const double cost = m_Quadrics[corner].At(At(other), NormalAt(other)) + 1e-9 * glm::distance(At(corner), At(other));
        m_Candidates.push_back({cost, corner, other, m_Stamps[corner]});
    }
    std::sort(m_Candidates.begin(), m_Candidates.end(), [](const Collapse& a, const Collapse& b) { return a.cost < b.cost; });
    for (const Collapse& candidate : m_Candidates)
        if (Allowed(corner, all, candidate.to)) return m_Queue.push(candidate);
}

bool Simplifier::StaysInShape(uint32_t face, uint32_t from, uint32_t to) const {
    constexpr double leastAgreement = 0.5;                    // cosine between old and new normal
    constexpr double slimmest = 0.03;
    auto corners = m_Mesh.faces[face].corners;
    glm::dvec3 before = glm::cross(At(corners[1]) - At(corners[0]), At(corners[2]) - At(corners[0]));
    std::replace(corners.begin(), corners.end(), from, to);
    glm::dvec3 first = At(corners[1]) - At(corners[0]);
    glm::dvec3 second = At(corners[2]) - At(corners[0]);
    glm::dvec3 third = At(corners[2]) - At(corners[1]);
    glm::dvec3 after = glm::cross(first, second);
    double longest = std::max({glm::dot(first, first), glm::dot(second, second), glm::dot(third, third)});
    // Step by step, it could still turn over and cover its neighbours.
    const glm::dvec3 outwards = NormalAt(corners[0]) + NormalAt(corners[1]) + NormalAt(corners[2]);
    if (!m_Mesh.faces[face].formed && glm::dot(after, outwards) <= 0) return false;
    return glm::dot(before, after) >= leastAgreement * glm::length(before) * glm::length(after) && glm::length(after) >= slimmest * longest;
}

bool Simplifier::Allowed(uint32_t from, const Corners& neighbours, uint32_t to) {
    for (uint32_t corner : neighbours) m_Marked[corner] = true;
    int shared = 0;
    for (uint32_t face : m_Around[to]) {
        for (uint32_t corner : m_Mesh.faces[face].corners) {
            if (m_Marked[corner] && corner != to) {
                m_Marked[corner] = false;
                ++shared;
            }
        }
    }
    for (uint32_t corner : neighbours) m_Marked[corner] = false;
    int between = 0;
    for (uint32_t face : m_Around[from])
        if (Has(face, to)) ++between;
        else if (!StaysInShape(face, from, to)) return false;
    return between > 0 && shared == between;                  // otherwise the surface would fold onto itself
}

void Simplifier::Do(uint32_t from, uint32_t to) {
    for (uint32_t face : m_Around[from]) {
        auto& corners = m_Mesh.faces[face].corners;
        if (Contains(corners, to)) {
            for (uint32_t corner : corners)
                if (corner != from) std::erase(m_Around[corner], face);
            corners = {0, 0, 0};
            --m_Alive;
        } else {
            std::replace(corners.begin(), corners.end(), from, to);
            m_Around[to].push_back(face);
        }
    }
    m_Around[from].clear();
    ++m_Stamps[from];
    m_Quadrics[to].Add(m_Quadrics[from]);
    Consider(to);
}

void Simplifier::Run(size_t target) {
    for (uint32_t corner = 0; corner < m_Mesh.positions.size(); ++corner) Consider(corner);
    while (m_Alive > target && !m_Queue.empty()) {
        Collapse next = m_Queue.top();
        m_Queue.pop();
        if (next.stamp != m_Stamps[next.from] || m_Around[next.from].empty()) continue;
        if (Allowed(next.from, Neighbours(next.from), next.to)) Do(next.from, next.to);
        else Consider(next.from);
    }
    m_Mesh.Remove([](const Face& face) { return face.corners[0] == face.corners[1]; });
}

void Simplify(Mesh& mesh, size_t faces) { Simplifier(mesh).Run(faces); }

} // namespace models
