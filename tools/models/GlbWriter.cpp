/*
 * Translates a model into tinygltf's structures and from there into the bytes of a binary glTF
 * file. The constructor of GlbBuilder does all the work: first the materials, then the nodes from
 * the roots down, each with its surfaces as primitives of one mesh. All numbers end up in a single
 * buffer through AddNumbers, and the parts refer to each other by their index in the file's lists.
 * GlbOf serialises the result in memory, and WriteGlb puts it on disk.
 */
#include "tools/models/GlbWriter.h"
#include "engine/files/Files.h"
#include "tools/models/Looks.h"
#include <cstring>
#include <sstream>
#include <stdexcept>
#include <tiny_gltf.h>

namespace models {

namespace {

class GlbBuilder {
public:
    explicit GlbBuilder(const Model& model);

    const tinygltf::Model& file() const { return m_File; }

private:
    void AddMaterials(glm::vec3 paint);
    int AddNode(const Node& node);
    tinygltf::Primitive AddSurface(const Surface& surface);
    template <class T>
    int AddNumbers(const std::vector<T>& items, int type, int componentType, int target);

    tinygltf::Model m_File;
};

} // namespace

static std::vector<double> Numbers(glm::vec3 v) { return {v.x, v.y, v.z}; }

GlbBuilder::GlbBuilder(const Model& model) {
    m_File.asset.version = "2.0";
    // AddNumbers appends to this buffer, so it has to exist before the first surface.
    m_File.buffers.emplace_back();
    AddMaterials(model.paint);
    tinygltf::Scene scene;
    scene.name = model.name;
    for (const Node& node : model.nodes) scene.nodes.push_back(AddNode(node));
    m_File.scenes.push_back(scene);
    m_File.defaultScene = 0;
}

void GlbBuilder::AddMaterials(glm::vec3 paint) {
    // Every material is written, used or not, so that its index in the file equals its enum value.
    // AddSurface relies on that.
    for (int i = 0; i < int(models::Material::Count); ++i) {
        Look look = LookOf(models::Material(i), paint);
        tinygltf::Material material;
        material.name = Name(models::Material(i));
        material.pbrMetallicRoughness.baseColorFactor = {look.colour.r, look.colour.g, look.colour.b, look.opacity};
        material.pbrMetallicRoughness.metallicFactor = look.metal;
        material.pbrMetallicRoughness.roughnessFactor = look.roughness;
        // glTF allows no emissive factor above 1, so stronger glow is cut off.
        material.emissiveFactor = Numbers(glm::min(look.glow, 1.f));
        material.alphaMode = look.opacity < 1 ? "BLEND" : "OPAQUE";
        m_File.materials.push_back(material);
    }
}

int GlbBuilder::AddNode(const Node& node) {
    tinygltf::Node result;
    result.name = node.name;
    // What equals glTF's default is left out.
    if (node.position != glm::vec3(0)) result.translation = Numbers(node.position);
    // glm's constructor takes w first, while glTF wants it last.
    if (node.rotation != glm::quat(1, 0, 0, 0)) result.rotation = {node.rotation.x, node.rotation.y, node.rotation.z, node.rotation.w};
    if (node.scale != glm::vec3(1)) result.scale = Numbers(node.scale);
    // A glTF mesh needs at least one primitive, so nodes without surfaces get none.
    if (!node.surfaces.empty()) {
        tinygltf::Mesh mesh;
        mesh.name = node.name;
        for (const Surface& surface : node.surfaces) mesh.primitives.push_back(AddSurface(surface));
        result.mesh = int(m_File.meshes.size());
        m_File.meshes.push_back(mesh);
    }
    // Children are added before their parent. A node with two leaves gets index 2 if they are 0
    // and 1, and the node just added is always the last.
    for (const Node& child : node.children) result.children.push_back(AddNode(child));
    m_File.nodes.push_back(result);
    return int(m_File.nodes.size()) - 1;
}

// Needs at least one position, since the bounds start from the first. Each list with one value per
// corner has to be as long as the positions.
tinygltf::Primitive GlbBuilder::AddSurface(const Surface& surface) {
    constexpr int vertices = TINYGLTF_TARGET_ARRAY_BUFFER;
    constexpr int indices = TINYGLTF_TARGET_ELEMENT_ARRAY_BUFFER;
    tinygltf::Primitive primitive;
    primitive.mode = TINYGLTF_MODE_TRIANGLES;
    primitive.material = int(surface.material);
    int positions = AddNumbers(surface.positions, TINYGLTF_TYPE_VEC3, TINYGLTF_COMPONENT_TYPE_FLOAT, vertices);
    glm::vec3 low = surface.positions[0];
    glm::vec3 high = low;
    for (glm::vec3 position : surface.positions) {
        low = glm::min(low, position);
        high = glm::max(high, position);
    }
    // glTF demands the bounds of positions.
    m_File.accessors[size_t(positions)].minValues = Numbers(low);
    m_File.accessors[size_t(positions)].maxValues = Numbers(high);
    primitive.attributes["POSITION"] = positions;
    primitive.attributes["NORMAL"] = AddNumbers(surface.normals, TINYGLTF_TYPE_VEC3, TINYGLTF_COMPONENT_TYPE_FLOAT, vertices);
    primitive.attributes["TEXCOORD_0"] = AddNumbers(surface.coordinates, TINYGLTF_TYPE_VEC2, TINYGLTF_COMPONENT_TYPE_FLOAT, vertices);
    // glTF wants names of an application's own attributes to start with an underscore.
    if (!surface.openness.empty())
        primitive.attributes["_OPEN"] = AddNumbers(surface.openness, TINYGLTF_TYPE_SCALAR, TINYGLTF_COMPONENT_TYPE_FLOAT, vertices);
    if (!surface.lines.empty()) {
        std::vector<glm::u8vec4> shades;                      // a colour, so that any renderer shows at least a dark edge
        // Expects 0 to 1 and rounds to the nearest byte: 0.5 becomes 128. Alpha stays full.
        for (float line : surface.lines) shades.emplace_back(glm::u8vec3(uint8_t(line * 255 + 0.5f)), 255);
        const int colours = AddNumbers(shades, TINYGLTF_TYPE_VEC4, TINYGLTF_COMPONENT_TYPE_UNSIGNED_BYTE, vertices);
        // Makes readers take 255 as 1.
        m_File.accessors[size_t(colours)].normalized = true;
        primitive.attributes["COLOR_0"] = colours;
    }
    // Forms become morph targets, which hold offsets from the positions and not places.
    for (const std::vector<glm::vec3>& moves : surface.forms)
        primitive.targets.push_back({{"POSITION", AddNumbers(moves, TINYGLTF_TYPE_VEC3, TINYGLTF_COMPONENT_TYPE_FLOAT, vertices)}});
    // Here the highest index is at most 65533, which fits 16 bits and stays clear of 65535, the
    // value glTF reserves for restarting a primitive.
    if (surface.positions.size() < 0xffff) {
        std::vector<uint16_t> small(surface.indices.begin(), surface.indices.end());
        primitive.indices = AddNumbers(small, TINYGLTF_TYPE_SCALAR, TINYGLTF_COMPONENT_TYPE_UNSIGNED_SHORT, indices);
    } else {
        primitive.indices = AddNumbers(surface.indices, TINYGLTF_TYPE_SCALAR, TINYGLTF_COMPONENT_TYPE_UNSIGNED_INT, indices);
    }
    return primitive;
}

// Appends the items to the buffer with a view and an accessor of their own and returns the
// accessor's index. The type and component type have to describe T, as the bytes are copied as
// they are.
template <class T>
int GlbBuilder::AddNumbers(const std::vector<T>& items, int type, int componentType, int target) {
    std::vector<unsigned char>& bytes = m_File.buffers[0].data;
    tinygltf::BufferView view;
    view.buffer = 0;
    view.byteOffset = bytes.size();
    view.byteLength = items.size() * sizeof(T);
    view.target = target;
    // Rounds up to a multiple of 4, so that the next view starts aligned. Three 16-bit indices at
    // offset 0 take 6 bytes and leave the buffer at 8, while the view's length stays 6.
    bytes.resize((view.byteOffset + view.byteLength + 3) / 4 * 4);
    std::memcpy(bytes.data() + view.byteOffset, items.data(), view.byteLength);
    tinygltf::Accessor accessor;
    accessor.bufferView = int(m_File.bufferViews.size());
    accessor.type = type;
    accessor.componentType = componentType;
    accessor.count = items.size();
    m_File.bufferViews.push_back(view);
    m_File.accessors.push_back(accessor);
    return int(m_File.accessors.size()) - 1;
}

std::string GlbOf(const Model& model) {
    constexpr bool pretty = false, binary = true;
    std::ostringstream bytes;
    // The temporary builder lives until the end of this whole expression, so the pointer holds
    // during the call.
    if (!tinygltf::TinyGLTF().WriteGltfSceneToStream(&GlbBuilder(model).file(), bytes, pretty, binary))
        throw std::runtime_error("cannot write " + model.name);
    return std::move(bytes).str();
}

// The bytes are complete before the file is touched; if GlbOf throws, nothing is written.
void WriteGlb(const Model& model, const std::filesystem::path& path) { engine::Files::Write(path, GlbOf(model)); }

} // namespace models
