/*
 * Turns the scenery and mood of a course into packed meshes, with the light worked out beforehand.
 * MakeMeshes sets up one Lighting from the mood and the lamps, then AddSection takes the pieces of
 * road in turn and appends one section to every mesh but the two of the backdrop. It does so even
 * where a piece has nothing to give, so a section's number means the same piece in all those
 * meshes. AddBackdrop fills the remaining two by direction instead.
 */
#include "tools/courses/CourseMeshes.h"
#include "tools/courses/Backdrop.h"
#include "tools/courses/Lighting.h"
#include <cstring>
#include <unordered_map>

namespace courses {

using engine::Colour8;
using engine::MeshFile;

/// Bytes hold square roots of light. Too bright colours keep their hue.
static Colour8 Packed(vec3 light, float fourth) {
    // Dividing by the greatest part, but by no less than 1, dims bright light evenly: (4, 2, 0)
    // becomes (1, 0.5, 0) and is stored as 255, 180, 0. The fourth value is stored without a root,
    // so 0.5 gives 128.
    light = glm::max(light, vec3(0)) / std::max(1.f, std::max(light.r, std::max(light.g, light.b)));
    const auto byte = [](float x) { return uint8_t(std::clamp(x, 0.f, 1.f) * 255 + 0.5f); };
    return {byte(std::sqrt(light.r)), byte(std::sqrt(light.g)), byte(std::sqrt(light.b)), byte(fourth)};
}

namespace {

/// Corners that are the same are kept once: software drivers are bound by their number.
class SectionMaker {
public:
    void Corner(const MeshFile::Corner& corner) {
        const std::string key(reinterpret_cast<const char*>(&corner), sizeof corner);
        const auto [entry, isNew] = m_Known.try_emplace(key, uint32_t(section.corners.size()));
        if (isNew) section.corners.push_back(corner);
        section.triangles.push_back(entry->second);
    }
    /// Four equal corners; the shader pulls them apart by their number.
    void Board(const MeshFile::Corner& corner) {
        // Goes past m_Known, which would merge the four into one. With 8 corners present the
        // triangles are 8, 9, 10 and 8, 10, 11.
        const auto first = uint32_t(section.corners.size());
        section.corners.insert(section.corners.end(), 4, corner);
        for (const uint32_t i : {0u, 1u, 2u, 0u, 2u, 3u}) section.triangles.push_back(first + i);
    }
    MeshFile::Section section;

private:
    std::unordered_map<std::string, uint32_t> m_Known;
};

}

// The spray decides for each corner alone whether it goes to the leaves, while triangles are read
// as three numbers in a row: the corners of a triangle must therefore agree in having a spray or
// none.
static void AddSolid(MeshFile& file, const Solid& solid, const Lighting& light, const std::vector<const Lamp*>& lamps,
                     MeshFile* leaves = nullptr) {
    SectionMaker maker, sprays;
    for (const Vertex& v : solid.corners) {
        const vec3 lit = v.colour * light.At(v.position, v.normal, v.open, lamps) + v.glow;
        (leaves && v.spray != vec2(0) ? sprays : maker).Corner({v.position, Packed(v.colour, v.shine), Packed(lit, v.open), v.spray});
    }
    file.sections.push_back(std::move(maker.section));
    if (leaves) leaves->sections.push_back(std::move(sprays.section));
}

// One spark can become up to three boards: with size 1.5, height 3 and no shine it goes into
// lamps, smears and cones. The size alone picks one of lamps, glints and drops.
static void AddSparks(CourseMeshes& meshes, const std::vector<Spark>& sparks) {
    SectionMaker lamps, smears, cones, glints, drops;
    for (const Spark& s : sparks) {
        const Colour8 pulse = s.beat > 0 ? Packed(vec3(0), 0) : Colour8(0, 0, 0, 0);
        MeshFile::Corner corner{s.position, Packed(s.colour, s.shine), pulse, {s.size, s.height}};
        // For a beating spark this colour carries timing in place of light. To fit a byte, the
        // beat has to stay within 4, phase and depth within 1: a beat of 1.2 is stored as 76.
        if (s.beat > 0) corner.light = Colour8(uint8_t(s.beat / 4 * 255), uint8_t(s.phase * 255), uint8_t(s.depth * 255), 0);
        (s.size > 0.3f ? lamps : s.size > 0.02f ? glints : drops).Board(corner);
        if (s.height > 0 && s.shine <= 0) smears.Board(corner);
        if (s.height > 2.6f && s.size > 1) cones.Board(corner);   // large ones that hang high light the air below them too
    }
    meshes.lamps.sections.push_back(std::move(lamps.section));
    meshes.smears.sections.push_back(std::move(smears.section));
    meshes.cones.sections.push_back(std::move(cones.section));
    meshes.glints.sections.push_back(std::move(glints.section));
    meshes.drops.sections.push_back(std::move(drops.section));
}

/// Asphalt stays dark below floodlights too: else nothing would be seen mirrored in it.
static vec3 OnAsphalt(vec3 light) {
    // The fourth powers leave dim light nearly as it is and bend bright light towards this limit:
    // 0.1 stays 0.1, 0.4 becomes 0.34 and 4 ends just below 0.4.
    constexpr float most = 0.4f;
    const float part = std::max(light.r, std::max(light.g, light.b)) / most;
    return light / std::pow(1 + part * part * part * part, 0.25f);
}

static void AddSection(CourseMeshes& meshes, const Section& section, const Lighting& light) {
    // Starts inside out, so the first corner sets both ends. Only road, land and border widen the
    // box, yet the lamps found for it light all solids of the piece.
    vec3 low(1e9f), high(-1e9f);
    for (const auto& v : section.road) low = glm::min(low, v.position), high = glm::max(high, v.position);
    for (const Solid* solid : {static_cast<const Solid*>(&section), &section.border})
        for (const auto& v : solid->corners) low = glm::min(low, v.position), high = glm::max(high, v.position);
    const auto lamps = light.Near(low, high);
    AddSolid(meshes.land, section, light, lamps);
    AddSolid(meshes.border, section.border, light, lamps);
    AddSolid(meshes.farBorder, section.farBorder, light, lamps);
    AddSolid(meshes.near, section.near, light, lamps, &meshes.leaves);
    AddSolid(meshes.far, section.far, light, lamps);
    AddSolid(meshes.filler, section.filler, light, lamps);

    SectionMaker road;
    for (const RoadVertex& v : section.road) {
        const vec3 lit = OnAsphalt(light.At(v.position, {0, 1, 0}, v.open, lamps) * 0.6f);
        road.Corner({v.position, Colour8(255, 255, 255), Packed(lit, v.open), v.place});
    }
    meshes.road.sections.push_back(std::move(road.section));
    SectionMaker rays;
    for (const Ray& ray : section.rays)
        rays.Corner({ray.position, Packed(ray.colour, 0), Colour8(uint8_t(ray.turn * 255 + 0.5f), 0, 0, 0), ray.pivot});
    meshes.rays.sections.push_back(std::move(rays.section));
    AddSparks(meshes, section.sparks);
}

/// In parts around the eye, so that only those before it are drawn.
static void AddBackdrop(CourseMeshes& meshes, const Mood& mood) {
    constexpr float away = 100;                               // units; the shader puts it behind all else
    constexpr size_t parts = 12;
    // The turn runs from 0 to 1, and the factor just below 1 keeps a full turn in part 11, as 12
    // would lie outside the arrays. Straight along z gives 0.5 and part 5. Length does not matter,
    // so a plain sum of corners will do.
    const auto partOf = [](vec3 way) { return size_t((std::atan2(way.x, way.z) / 6.2831853f + 0.5f) * 0.9999f * parts); };
    const Backdrop backdrop(mood);
    std::array<SectionMaker, parts> solid, points;
    for (size_t i = 0; i + 2 < backdrop.solid.size(); i += 3) {
        const Backdrop::Corner* corners = &backdrop.solid[i];
        SectionMaker& part = solid[partOf(corners[0].direction + corners[1].direction + corners[2].direction)];
        for (size_t k = 0; k < 3; ++k) part.Corner({corners[k].direction * away, Packed(corners[k].colour, corners[k].haze), {}, {}});
    }
    for (size_t i = 0; i + 2 < backdrop.shine.size(); i += 3) {
        const Backdrop::Corner* corners = &backdrop.shine[i];
        SectionMaker& part = points[partOf(corners[0].direction + corners[1].direction + corners[2].direction)];
        for (size_t k = 0; k < 3; ++k) part.Corner({corners[k].direction * away, Packed(corners[k].colour, 1), {}, {}});
    }
    for (const auto& v : backdrop.points) points[partOf(v.direction)].Board({v.direction * away, Packed(v.colour, 1), {}, {v.size, 0}});
    for (auto& part : solid) meshes.backdrop.sections.push_back(std::move(part.section));
    for (auto& part : points) meshes.stars.sections.push_back(std::move(part.section));
}

CourseMeshes MakeMeshes(const Mood& mood, const Scenery& scenery) {
    CourseMeshes meshes;
    const Lighting light(mood, scenery.lamps);
    for (const Section& section : scenery.sections) AddSection(meshes, section, light);
    AddBackdrop(meshes, mood);
    return meshes;
}

} // namespace courses
