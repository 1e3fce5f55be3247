/*
 * Turns a solid, given as a function that is negative inside, into a triangle mesh. Grid samples
 * the function at the corners of its cells, puts one mesh corner into each cell that the surface
 * crosses, and moves these onto the surface. Then it joins the four cells round each crossed grid
 * edge by two triangles. The steps depend on each other's results and have to run in the order in
 * Surface. Several threads call the solid at once.
 */
#include "tools/models/Contour.h"
#include "engine/core/Cores.h"
#include <algorithm>
#include <cmath>
#include <thread>

namespace models {

static constexpr int sampledBlock = 4;                        // cells along each edge that are skipped together

namespace {

/// The solid's distances at the corners of a grid, and one corner of the mesh for each cell that the surface crosses.
class Grid {
public:
    // `m_Size` counts grid corners, one more than cells along each axis: 1 m in cells of 0.3 m
    // gives 4 cells and 5 corners.
    Grid(const Solid& solid, glm::vec3 low, glm::vec3 high, float cell)
        : m_Solid(solid),
          m_Low(low),
          m_Cell(cell),
          m_Size(glm::ivec3(glm::ceil((high - low) / cell)) + 1),
          m_Values(size_t(m_Size.x) * m_Size.y * m_Size.z),
          m_Corners(m_Values.size()) {}

    Mesh Surface();

private:
    // x runs fastest and z slowest, so slabs of different z fill separate stretches of `m_Values`
    // and threads need no lock.
    size_t At(glm::ivec3 p) const { return (size_t(p.z) * m_Size.y + p.y) * m_Size.x + p.x; }
    glm::vec3 Place(glm::vec3 p) const { return m_Low + p * m_Cell; }
    void Sample();
    void SampleBlock(glm::ivec3 from, glm::ivec3 to);
    void AddCorner(glm::ivec3 cell);
    void MoveCornersToSurface();
    void AddFace(glm::ivec3 at, int axis);

    const Solid& m_Solid;
    glm::vec3 m_Low;
    float m_Cell;
    glm::ivec3 m_Size;
    std::vector<float> m_Values;
    // For each cell, by its lowest corner, the index of its mesh corner. It stays 0 where nothing
    // crosses, so it may be read for crossed cells only.
    std::vector<uint32_t> m_Corners;
    Mesh m_Mesh;
};

} // namespace

// Thread k takes items k, k + threads and so on: of 10 items on 4 threads the first gets 0, 4 and
// 8. The pool joins its threads when it goes out of scope, so all work is done on return. `work`
// must not throw, as that would end the program.
static void InParallel(int count, const std::function<void(int)>& work) {
    int threads = std::clamp(engine::Cores(), 1, std::max(count, 1));
    std::vector<std::jthread> pool;
    for (int first = 0; first < threads; ++first) {
        pool.emplace_back([=, &work] {
            for (int i = first; i < count; i += threads) work(i);
        });
    }
}

static void ForEach(glm::ivec3 from, glm::ivec3 to, int step, const std::function<void(glm::ivec3)>& visit) {
    for (int z = from.z; z < to.z; z += step) {
        for (int y = from.y; y < to.y; y += step)
            for (int x = from.x; x < to.x; x += step) visit({x, y, z});
    }
}

void Grid::Sample() {
    InParallel((m_Size.z + sampledBlock - 1) / sampledBlock, [this](int slab) {
        glm::ivec3 first(0, 0, slab * sampledBlock);
        glm::ivec3 last(m_Size.x, m_Size.y, std::min(first.z + sampledBlock, m_Size.z));
        ForEach(first, last, sampledBlock, [this](glm::ivec3 from) { SampleBlock(from, glm::min(from + sampledBlock, m_Size)); });
    });
}

void Grid::SampleBlock(glm::ivec3 from, glm::ivec3 to) {
    // The block's corners lie within 2.6 cells of its middle, and this reaches 7.2, which leaves
    // room for solids that overstate distances.
    const float reach = float(sampledBlock) * m_Cell * 1.8f;  // a block whose middle is further away holds none of the surface
    float middle = m_Solid(Place((glm::vec3(from) + glm::vec3(to - 1)) / 2.f));
    bool empty = std::abs(middle) > reach;
    ForEach(from, to, 1, [&](glm::ivec3 p) { m_Values[At(p)] = empty ? middle : m_Solid(Place(p)); });
}

void Grid::AddCorner(glm::ivec3 cell) {
    glm::vec3 sum(0);
    int crossings = 0;
    for (int a = 0; a < 8; ++a) {
        for (int bit = 1; bit < 8; bit <<= 1) {
            // Visits each of the cell's 12 edges once, from the end where the bit is clear.
            if (a & bit) continue;
            int b = a | bit;
            glm::ivec3 from(a & 1, a >> 1 & 1, a >> 2);
            glm::ivec3 to(b & 1, b >> 1 & 1, b >> 2);
            float first = m_Values[At(cell + from)];
            float second = m_Values[At(cell + to)];
            if ((first < 0) != (second < 0)) {
                // Where the value passes zero: 0.01 and -0.03 give a quarter of the way. The signs
                // differ, so the divisor is not zero.
                sum += glm::mix(glm::vec3(from), glm::vec3(to), first / (first - second));
                ++crossings;
            }
        }
    }
    if (crossings > 0) {
        m_Corners[At(cell)] = uint32_t(m_Mesh.positions.size());
        m_Mesh.positions.push_back(Place(glm::vec3(cell) + sum / float(crossings)));
    }
}

void Grid::MoveCornersToSurface() {
    constexpr size_t chunk = 512;
    size_t count = m_Mesh.positions.size();
    m_Mesh.normals.resize(count);
    // The last part may be short or empty: 1000 corners make two parts, 1024 make three.
    InParallel(int(count / chunk) + 1, [&](int part) {
        size_t first = size_t(part) * chunk;
        for (size_t i = first; i < std::min(count, first + chunk); ++i) {
            m_Mesh.positions[i] = OnSurface(m_Solid, m_Mesh.positions[i]);
            m_Mesh.normals[i] = Normal(m_Solid, m_Mesh.positions[i]);
        }
    });
}

void Grid::AddFace(glm::ivec3 at, int axis) {
    glm::ivec3 along(0);
    glm::ivec3 u(0);
    glm::ivec3 v(0);
    along[axis] = 1;
    u[(axis + 1) % 3] = 1;
    v[(axis + 2) % 3] = 1;
    bool inside = m_Values[At(at)] < 0;
    // Past this line the edge is crossed, so all four cells round it have a mesh corner.
    if (inside == (m_Values[At(at + along)] < 0)) return;
    uint32_t a = m_Corners[At(at - u - v)];
    uint32_t b = m_Corners[At(at - v)];
    uint32_t c = m_Corners[At(at)];
    uint32_t d = m_Corners[At(at - u)];
    // Turns the winding round, so that faces run counter-clockwise seen from outside.
    if (!inside) std::swap(b, d);
    const std::vector<glm::vec3>& positions = m_Mesh.positions;
    // Splits the quad along its shorter diagonal, which avoids thin triangles.
    bool shorterAcross = glm::distance(positions[a], positions[c]) > glm::distance(positions[b], positions[d]);
    if (shorterAcross) {
        m_Mesh.faces.push_back({{a, b, d}});
        m_Mesh.faces.push_back({{b, c, d}});
    } else {
        m_Mesh.faces.push_back({{a, b, c}});
        m_Mesh.faces.push_back({{a, c, d}});
    }
}

Mesh Grid::Surface() {
    Sample();
    ForEach(glm::ivec3(0), m_Size - 1, 1, [this](glm::ivec3 cell) { AddCorner(cell); });
    MoveCornersToSurface();
    // Starts at 1 because AddFace looks back one cell. A surface that reaches the box's border
    // stays open there.
    ForEach(glm::ivec3(1), m_Size - 1, 1, [this](glm::ivec3 at) {
        for (int axis = 0; axis < 3; ++axis) AddFace(at, axis);
    });
    return std::move(m_Mesh);
}

Mesh Contour(const Solid& solid, glm::vec3 low, glm::vec3 high, float cell) { return Grid(solid, low, high, cell).Surface(); }

} // namespace models
