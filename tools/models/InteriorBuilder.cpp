/*
 * Makes the inside of a car from three solids, each a function that is negative inside, which
 * Contour turns into a mesh. The lining is the car's own shape made smaller, with holes at the
 * windows; seats, dashboard and steering wheel are put together from simple forms. Each mesh is
 * simplified by itself, and Build joins them and tags the whole.
 */
#include "tools/models/InteriorBuilder.h"
#include "tools/models/Contour.h"
#include "tools/models/Cutting.h"
#include "tools/models/Simplify.h"
#include "tools/models/Windows.h"
#include <algorithm>
#include <cmath>

namespace models {

// The race quality asks for half as many: 450 instead of 900 for the lining.
static size_t TrianglesBehindGlass(Quality quality, size_t show) { return Triangles(quality, quality == Quality::Show ? show : show / 2); }

Mesh InteriorBuilder::Build() const {
    Mesh mesh = Lining();
    mesh.Append(Furniture());
    mesh.Append(SteeringWheel());
    mesh.Tag(Piece::Interior, Material::Interior);
    return mesh;
}

Mesh InteriorBuilder::Lining() const {
    constexpr float wall = 0.035f;
    const float belt = m_Car.cabinFoot;
    const float front = m_Car.screenTop + 0.55f;
    const float rear = m_Car.rearEnd + 0.05f;
    Solid space = [&](glm::vec3 p) {
        // Goes from 0 to 1 over 0.1 behind the seats and lifts the floor from 0.45 to 0.1 below
        // the belt. At 0.25 behind `seat` it is 0.5, and the floor lies 0.275 below.
        float behindSeats = std::clamp((m_Car.seat - 0.2f - p.z) / 0.1f, 0.f, 1.f);
        float floor = belt - glm::mix(0.45f, 0.1f, behindSeats);
        const float besideFenders = std::abs(p.x) - m_Car.cabin(p.z) - 0.12f;
        // The maximum keeps only what is inside all the limits.
        return std::max({m_Shape.Distance(p) + wall, floor - p.y, p.z - front, rear - p.z, besideFenders});
    };
    Mesh mesh = Contour(space, {-1, belt - 0.5f, rear - 0.05f}, {1, 1.5f, front + 0.05f}, 0.03f);

    const Windows windows(m_Car);
    const Solid skin = [this](glm::vec3 p) { return m_Shape.Distance(p); };
    // 1 stands for no glass. Only corners at the wall's depth below the skin are asked about, so
    // floor and ends stay closed.
    Field glass(mesh.positions.size(), 1);
    for (size_t i = 0; i < glass.size(); ++i) {
        glm::vec3 p = mesh.positions[i];
        p.x = std::abs(p.x);
        if (std::abs(m_Shape.Distance(p) + wall) < 0.01f) {
            // Moves the corner out to the skin, where the windows are looked up; x was mirrored to
            // one side before.
            p = OnSurface(skin, p);
            glass[i] = windows.Any(p, Normal(skin, p));
        }
    }
    // Splits faces along the glass's edge first, so that the removal below follows that line and
    // not whole triangles.
    Cut(mesh, glass, 0, space);
    mesh.Remove([&](const Face& face) { return Inside(face, glass, 0); });
    for (Face& face : mesh.faces)                             // it is looked at from inside
        std::swap(face.corners[1], face.corners[2]);
    for (glm::vec3& normal : mesh.normals) normal = -normal;
    Simplify(mesh, TrianglesBehindGlass(m_Quality, 900));
    return mesh;
}

static float Box(glm::vec3 p, glm::vec3 middle, glm::vec3 half, float radius) {
    glm::vec3 d = glm::abs(p - middle) - half;
    return SmoothMax(SmoothMax(d.x, d.y, radius), d.z, radius);
}

Mesh InteriorBuilder::Furniture() const {
    const float seat = m_Car.seat;
    const float belt = m_Car.cabinFoot;
    // With a cabin of 0.63 this is 0.9, and a seat's middle moves from 0.36 to 0.324.
    const float narrow = std::min(m_Car.cabin(seat) / 0.7f, 1.f);
    const float low = std::min(m_Car.roof(seat) - 1.2f, 0.f); // both for small cars
    Solid solid = [&](glm::vec3 p) {
        // The mirrored x makes two seats out of one description.
        p.x = std::abs(p.x) / narrow;
        // Leans the backrest: for each unit of height it lies 0.35 further back.
        glm::vec3 leaning(p.x, p.y - low, p.z + 0.35f * (p.y - 0.5f));
        float narrower = 0.12f * std::max(p.y - 0.8f, 0.f);
        float back = Box(leaning, {0.36f, 0.66f, seat}, {0.23f - narrower, 0.27f, 0.05f}, 0.05f);
        float head = Box(leaning, {0.36f, 0.98f, seat}, {0.12f, 0.08f, 0.045f}, 0.05f);
        float cushion = Box(p, {0.36f, 0.42f + low, seat + 0.3f}, {0.23f, 0.07f, 0.25f}, 0.06f);
        float dashboard = Box(p, {0, belt - 0.16f, m_Car.screenTop + 0.5f}, {0.66f, 0.13f, 0.2f}, 0.08f);
        return std::min({back, head, cushion, dashboard});
    };
    Mesh mesh = Contour(solid, {-0.9f, 0.25f, seat - 0.5f}, {0.9f, 1.2f, m_Car.screenTop + 0.8f}, 0.025f);
    Simplify(mesh, TrianglesBehindGlass(m_Quality, 1000));
    return mesh;
}

Mesh InteriorBuilder::SteeringWheel() const {
    constexpr float radius = 0.17f;
    constexpr float lean = 0.4f;                              // radians
    // Narrowed like the seats in Furniture, so the wheel stays in front of one.
    const glm::vec3 middle(-0.36f * std::min(m_Car.cabin(m_Car.seat) / 0.7f, 1.f), m_Car.cabinFoot - 0.07f, m_Car.screenTop + 0.2f);
    Solid solid = [&](glm::vec3 p) {
        p -= middle;
        // Turns the point into the wheel's plane, whose top leans forward; `along` is the distance
        // from that plane.
        float up = p.y * std::cos(lean) + p.z * std::sin(lean);
        float along = p.z * std::cos(lean) - p.y * std::sin(lean);
        float ring = std::hypot(std::hypot(p.x, up) - radius, along) - 0.014f;
        float spoke = Box({p.x, up, along}, {0, -0.01f, 0}, {radius, 0.02f, 0.008f}, 0.01f);
        return std::min(ring, spoke);
    };
    // The ring reaches 0.184 from the middle, so 0.22 leaves three cells of room around it.
    Mesh mesh = Contour(solid, middle - 0.22f, middle + 0.22f, 0.012f);
    Simplify(mesh, TrianglesBehindGlass(m_Quality, 400));
    return mesh;
}

} // namespace models
