/*
 * Turns a course into assets: meshes, materials and an XML element that lists the meshes as layers
 * with the distances between which they are shown. `AddLayers` makes them all and passes each to a
 * callback, so it need not know where they end up. `MakeBundle` collects them in one bundle
 * together with a scene, while `MakeSet` returns them as files by path, with a template in place
 * of the scene.
 */
#include "tools/courses/CourseFiles.h"
#include "engine/assets/BundleWriter.h"
#include "engine/values/Format.h"
#include "tools/courses/CourseBuilder.h"
#include "tools/courses/CourseMeshes.h"
#include "tools/courses/CourseScene.h"
#include <functional>

namespace courses {

using engine::Format;

/// What `Course/Air.glsl` asks of a course.
static std::string AirOf(const Mood& mood) {
    const auto vector = [](const char* name, vec3 v, float w) {
        // Each entry begins with a comma, as it is appended behind the shader's entry in a JSON
        // object.
        return Format(", \"{0}\": [{1:F5}, {2:F5}, {3:F5}, {4:F5}]", name, v.x, v.y, v.z, w);
    };
    // The narrower the glow, the larger `sharp`: a width of 60 degrees gives 2 / (1 - cos 30),
    // about 14.9. The lower bound of 0.01 keeps it at 200 or less and prevents a division by zero.
    const float at = glm::radians(mood.glowAt), sharp = 2 / std::max(1 - std::cos(glm::radians(mood.glowWidth / 2)), 0.01f);
    // The fourth numbers carry extra values: the fog travels with the glow's colour, and `below`
    // as 0, 1 or 2, so the order of that enum is part of what the shader receives.
    return vector("_Zenith", mood.zenith, 0) + vector("_Middle", mood.middle, 0) + vector("_Horizon", mood.horizon, 0) +
           vector("_Town", mood.glow, mood.fog) + vector("_GlowWay", {std::sin(at), std::cos(at), sharp}, float(mood.below)) +
           vector("_Shelter", mood.shelter, 0);
}

namespace {

/// Takes each asset: its name, class, extension and bytes.
using Shelf = std::function<void(const std::string&, const char*, const char*, std::string)>;

// Holds a reference to its mesh, so the meshes must outlive the list.
struct LayerFile {
    std::string name, shader;
    const engine::MeshFile& mesh;
    float nearest, farthest, margin;
    bool surrounds = false, areLamps = false;
};

}

/// The road behind and below a car that looks along z.
static engine::MeshFile TailPatch() {
    engine::MeshFile file;
    auto& patch = file.sections.emplace_back();
    for (const vec2& corner : {vec2(-1.1f, -5), {-1.1f, 0.4f}, {1.1f, 0.4f}, {1.1f, -5}})
        patch.corners.push_back({{corner.x, 0.015f, corner.y}, {}, {}, {}});
    // Both triangles share the diagonal from corner 0 to corner 2.
    patch.triangles = {0, 1, 2, 0, 2, 3};
    return file;
}

/// Gives the element that shows them. `folder` stands before the names by which it finds them.
static std::string AddLayers(const Shelf& shelf, const std::string& folder, const Mood& mood, const CourseMeshes& meshes) {
    // Thicker fog brings both limits closer: 0.01 gives 620 and 500 units, 0.02 gives 310 and 250.
    const float end = 6.2f / mood.fog, dark = 5 / mood.fog;   // nothing but fog is left of lights and of all else behind it
    constexpr float simple = 56, plain = 90, sparse = 180, small = 120, streaks = 50;
    // Detailed and simple versions take turns: `Near` ends at 56 where `Far` begins, and `Border`
    // at 90 where `FarBorder` begins. Both must use the same limit, or there would be a gap or an
    // overlap.
    const LayerFile layers[] = {
        {"Road", "Road", meshes.road, 0, dark, 0},
        {"Land", "Land", meshes.land, 0, dark, 0},
        {"Border", "Land", meshes.border, 0, plain, 0},
        {"FarBorder", "Land", meshes.farBorder, plain, dark, 0},
        {"Near", "Land", meshes.near, 0, simple, 0},
        {"Leaves", "Leaves", meshes.leaves, 0, simple, 0},
        {"Far", "Land", meshes.far, simple, dark, 0},
        {"Filler", "Land", meshes.filler, simple, sparse, 0},
        {"Backdrop", "Far", meshes.backdrop, 0, end, 0, true},
        {"Stars", "Point", meshes.stars, 0, end, 0, true},
        {"Smears", "Smear", meshes.smears, 0, end, 12, false, true},
        {"Cones", "Cone", meshes.cones, 0, end, 4, false, true},
        {"Rays", "Ray", meshes.rays, 0, end, 80},
        {"Lamps", "Spark", meshes.lamps, 0, end, 3, false, true},
        {"Glints", "Spark", meshes.glints, 0, small, 1},
        {"Drops", "Spark", meshes.drops, 0, streaks, 1},
    };
    std::string xml, air = AirOf(mood);
    std::set<std::string> shaders;
    for (const LayerFile& layer : layers) {
        shelf(layer.name, "Mesh", ".mesh", layer.mesh.Write());
        const bool usesNoise = layer.shader == "Road" || layer.shader == "Smear";
        // Several layers share a shader, six of them `Land`, but its material is written just
        // once, when the name first enters the set.
        if (shaders.insert(layer.shader).second)
            shelf("Course" + layer.shader, "Material", ".json",
                  "{\"shader\": \"Course/" + layer.shader + "\"" + (layer.shader == "Point" ? "" : air) +
                      (usesNoise ? ", \"_Noise\": \"courses/noise\"" : "") + "}");
        xml += Format(
            "        <layers mesh=\"{6}{0}\" material=\"{6}Course{1}\" nearest=\"{2}\" farthest=\"{3:F0}\" margin=\"{4}\" "
            "surrounds=\"{5}\" areLamps=\"{7}\"/>\n",
            layer.name, layer.shader, layer.nearest, layer.farthest, layer.margin, layer.surrounds ? "true" : "false", folder,
            layer.areLamps ? "true" : "false");
    }
    // No layer uses this material or the next, so the loop above does not write them.
    shelf("CourseSky", "Material", ".json", "{\"shader\": \"Course/Sky\"" + air + "}");
    shelf("CourseTail", "Material", ".json", "{\"shader\": \"Course/Tail\", \"_Noise\": \"courses/noise\"}");
    shelf("Tail", "Mesh", ".mesh", TailPatch().Write());
    return Format("<CourseScenery castsShadow=\"false\" tailMesh=\"{0}Tail\" tailMaterial=\"{0}CourseTail\">\n", folder) + xml +
           "    </CourseScenery>";
}

std::string MakeBundle(const std::string& name, const CourseDescription& course) {
    const Route route(course);
    const Scenery scenery = BuildScenery(course, route);
    engine::BundleWriter bundle;
    const auto shelf = [&](const std::string& asset, const char* className, const char* extension, std::string bytes) {
        bundle.Add(asset, className, extension, std::move(bytes));
    };
    // Comes before the scene, which takes the layers' text in. The folder is empty because the
    // names within the bundle have none.
    const std::string layers = AddLayers(shelf, "", course.mood, MakeMeshes(course.mood, scenery));
    bundle.AddScene(name, MakeScene(course, route, scenery, layers));
    return bundle.Bytes();
}

std::map<std::string, std::string> MakeSet(const std::string& name, const CourseDescription& course) {
    const std::string folder = "sets/" + name + "/";
    std::map<std::string, std::string> files;
    const auto shelf = [&](const std::string& asset, const char* className, const char* extension, std::string bytes) {
        // Compared as a string, since two `const char*` would compare addresses. Whatever is no
        // mesh is filed as a material.
        const std::string category = className == std::string("Mesh") ? "meshes/" : "materials/";
        files[category + folder + asset + extension] = std::move(bytes);
    };
    // The folder in the XML matches the paths above without category and extension: for a set
    // called park, `sets/park/Road` is the file `meshes/sets/park/Road.mesh`.
    const std::string layers = AddLayers(shelf, folder, course.mood, MakeMeshes(course.mood, BuildScenery(course, Route(course))));
    files["templates/sets/" + name + ".xml"] = Format("<object name=\"{0}\" layer=\"Enviroments\">\n{1}\n</object>\n", name, layers);
    return files;
}

} // namespace courses
