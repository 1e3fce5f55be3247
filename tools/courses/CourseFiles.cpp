#include "tools/courses/CourseFiles.h"
#include "engine/assets/BundleWriter.h"
#include "engine/picture/device/Pixels.h"
#include "engine/values/Format.h"
#include "tools/courses/CourseBuilder.h"
#include "tools/courses/CourseMeshes.h"
#include "tools/courses/Lighting.h"

namespace courses {

using engine::Format;

static std::string Text(vec3 v) { return Format("{0:F3} {1:F3} {2:F3}", v.x, v.y, v.z); }

/// Display values for an amount of light.
static std::string Hex(vec3 light) {
    const vec3 c = glm::pow(glm::clamp(light, 0.f, 1.f), vec3(1 / 2.2f)) * 255.f;
    return Format("#{0:X2}{1:X2}{2:X2}", int(c.r + 0.5f), int(c.g + 0.5f), int(c.b + 0.5f));
}

// ---------------------------------------------------------------------------------------------------------- materials

/// What `Course/Air.glsl` asks of a course.
static std::string AirOf(const Mood& mood) {
    const auto vector = [](const char* name, vec3 v, float w) {
        return Format(", \"{0}\": [{1:F5}, {2:F5}, {3:F5}, {4:F5}]", name, v.x, v.y, v.z, w);
    };
    const float at = glm::radians(mood.glowAt), sharp = 2 / std::max(1 - std::cos(glm::radians(mood.glowWidth / 2)), 0.01f);
    return vector("_Zenith", mood.zenith, 0) + vector("_Middle", mood.middle, 0) + vector("_Horizon", mood.horizon, 0) +
           vector("_Town", mood.glow, mood.fog) + vector("_GlowWay", {std::sin(at), std::cos(at), sharp}, float(mood.below)) +
           vector("_Shelter", mood.shelter, 0);
}

namespace {

struct LayerFile {
    std::string name, shader;
    const engine::MeshFile& mesh;
    float nearest, farthest, margin;
    bool surrounds = false;
};

}

/// The road behind and below a car that looks along z.
static engine::MeshFile TailPatch() {
    engine::MeshFile file;
    auto& patch = file.sections.emplace_back();
    for (const vec2& corner : {vec2(-1.1f, -5), {-1.1f, 0.4f}, {1.1f, 0.4f}, {1.1f, -5}}) patch.corners.push_back({{corner.x, 0.015f, corner.y}, {}, {}, {}});
    patch.triangles = {0, 1, 2, 0, 2, 3};
    return file;
}

static std::string AddLayers(engine::BundleWriter& bundle, const Mood& mood, const CourseMeshes& meshes) {
    const float end = 6.2f / mood.fog;                        // nothing but fog is left behind it
    constexpr float simple = 56, small = 120, streaks = 50;
    const LayerFile layers[] = {
        {"Road", "Road", meshes.road, 0, end, 0},
        {"Land", "Land", meshes.land, 0, end, 0},
        {"Near", "Land", meshes.near, 0, simple, 0},
        {"Far", "Land", meshes.far, simple, end, 0},
        {"Backdrop", "Far", meshes.backdrop, 0, end, 0, true},
        {"Stars", "Point", meshes.stars, 0, end, 0, true},
        {"Smears", "Smear", meshes.smears, 0, end, 12},
        {"Cones", "Cone", meshes.cones, 0, end, 4},
        {"Rays", "Ray", meshes.rays, 0, end, 80},
        {"Lamps", "Spark", meshes.lamps, 0, end, 3},
        {"Glints", "Spark", meshes.glints, 0, small, 1},
        {"Drops", "Spark", meshes.drops, 0, streaks, 1},
    };
    std::string xml, air = AirOf(mood);
    std::set<std::string> shaders;
    for (const LayerFile& layer : layers) {
        bundle.Add(layer.name, "Mesh", ".mesh", layer.mesh.Write());
        const bool usesNoise = layer.shader == "Road" || layer.shader == "Smear";
        if (shaders.insert(layer.shader).second)
            bundle.Add("Course" + layer.shader, "Material", ".json",
                       "{\"shader\": \"Course/" + layer.shader + "\"" + (layer.shader == "Point" ? "" : air) +
                           (usesNoise ? ", \"_Noise\": \"courses/noise\"" : "") + "}");
        xml += Format("        <layers mesh=\"{0}\" material=\"Course{1}\" nearest=\"{2}\" farthest=\"{3:F0}\" margin=\"{4}\" surrounds=\"{5}\"/>\n",
                           layer.name, layer.shader, layer.nearest, layer.farthest, layer.margin, layer.surrounds ? "true" : "false");
    }
    bundle.Add("CourseSky", "Material", ".json", "{\"shader\": \"Course/Sky\"" + air + "}");
    bundle.Add("CourseTail", "Material", ".json", "{\"shader\": \"Course/Tail\", \"_Noise\": \"courses/noise\"}");
    bundle.Add("Tail", "Mesh", ".mesh", TailPatch().Write());
    return xml;
}

// -------------------------------------------------------------------------------------------------------------- scene

static std::string MarksOf(const Route& route) {
    std::string xml;
    for (size_t i = 0; i < route.marks.size(); ++i)
        xml += Format("        <object name=\"{0}\" position=\"{1}\"{2}/>\n", i, Text(route.marks[i].position),
                           route.marks[i].straight ? " tag=\"IgnoreCurve\"" : "");
    return xml;
}

/// Lamps that can shine on a car.
static std::string LampsOf(const Scenery& scenery) {
    std::string xml;
    for (const Lamp& lamp : scenery.lamps)
        xml += Format("        <lamps place=\"{0}\" colour=\"{1}\" reach=\"{2:F1}\"/>\n", Text(lamp.position),
                           Hex(glm::min(lamp.colour / 1.5f, vec3(1))), lamp.reach);
    return xml;
}

/// The sky's own colour, bright.
static vec3 RimOf(const Mood& mood) {
    const vec3 sky = mood.middle + mood.horizon + mood.glow * 0.5f;
    return glm::mix(vec3(0.6f, 0.65f, 0.8f), sky / std::max(sky.r, std::max(sky.g, sky.b)), 0.4f);
}

std::string MakeBundle(const std::string& name, const CourseDescription& course) {
    const Route route(course);
    const Scenery scenery = BuildScenery(course, route);
    const CourseMeshes meshes = MakeMeshes(course.mood, scenery);
    engine::BundleWriter bundle;
    const std::string layers = AddLayers(bundle, course.mood, meshes);
    std::string xml = "<scene>\n"
                      "    <object name=\"Look\"> <SceneLook ambient=\"#000000\" ambientEquator=\"#000000\" ambientGround=\"#000000\" "
                      "sky=\"CourseSky\" reflectionStrength=\"1.3\"/> </object>\n";
    xml += "    <object name=\"Route\"> <PlayerRoute assignedStraitValue=\"10\"/>\n" + MarksOf(route) + "    </object>\n";
    xml += "    <object name=\"Road\"> <RoadScript/> </object>\n";
    xml += "    <object name=\"Probe\" position=\"0 0.6 0\"> <ReflectionProbe layers=\"Enviroments\" far=\"900\"/> </object>\n";
    xml += "    <object name=\"Scenery\" layer=\"Enviroments\"> <CourseScenery castsShadow=\"false\" tailMesh=\"Tail\" tailMaterial=\"CourseTail\">\n" + layers + "    </CourseScenery> </object>\n";
    xml += "    <object name=\"StreetLights\"> <StreetLights lights=\"@LightA @LightB\" rim=\"@Rim\">\n" + LampsOf(scenery) + "    </StreetLights>\n";
    for (const char* light : {"LightA", "LightB"}) xml += Format("        <object name=\"{0}\"> <Light kind=\"point\" intensity=\"0\"/> </object>\n", light);
    xml += Format("        <object name=\"Rim\"> <Light colour=\"{0}\" intensity=\"0.6\"/> </object>\n", Hex(RimOf(course.mood)));
    xml += "    </object>\n</scene>\n";
    bundle.AddScene(name, xml);
    return bundle.Bytes();
}

// -------------------------------------------------------------------------------------------------------------- noise

std::string MakeNoise() {
    constexpr int size = 256;
    Dice dice(1);
    std::vector<float> grid(size * size);
    for (float& g : grid) g = dice();
    const auto smooth = [&](float x, float y, int cells) {    // repeats after `cells`
        const int i = int(x), j = int(y);
        float u = x - float(i), v = y - float(j);
        u = u * u * (3 - 2 * u), v = v * v * (3 - 2 * v);
        const auto at = [&](int a, int b) { return grid[size_t(a % cells + (b % cells) * size + cells * 37) % grid.size()]; };
        return glm::mix(glm::mix(at(i, j), at(i + 1, j), u), glm::mix(at(i, j + 1), at(i + 1, j + 1), u), v);
    };
    engine::Pixels pixels(size, size);
    for (int y = 0; y < size; ++y)
        for (int x = 0; x < size; ++x) {
            float soft = 0, weight = 0;
            for (int cells = 4; cells <= 64; cells *= 2) {
                const float w = 1 / std::sqrt(float(cells));
                soft += w * smooth(float(x) * float(cells) / size, float(y) * float(cells) / size, cells), weight += w;
            }
            const float puddle = std::clamp((soft / weight - 0.5f) * 2.2f + 0.5f, 0.f, 1.f);
            pixels.At(x, y) = engine::Colour8(uint8_t(255 * grid[size_t(x + y * size)]), uint8_t(255 * puddle), 0, 255);
        }
    return pixels.ToPng();
}

}
