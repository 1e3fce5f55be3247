/*
 * Loads a binary glTF file with tinygltf and copies its scene into the tools' own nodes and
 * surfaces. ReadGlb makes a GlbFile for the one call; NodeAt walks down the tree from the scene's
 * roots, SurfaceOf turns each primitive into a surface, and Numbers and Place fetch the raw values
 * from the buffers. Whatever goes wrong on the way is thrown and gets the path in ReadGlb.
 */
#include "tools/models/GlbReader.h"
#include <cstring>
#include <map>
#include <stdexcept>
#include <tiny_gltf.h>

namespace models {

namespace {

class GlbFile {
public:
    explicit GlbFile(const std::filesystem::path& path) {
        std::string error, warning;
        if (!tinygltf::TinyGLTF().LoadBinaryFromFile(&m_File, &error, &warning, path.string())) throw std::runtime_error(error);
    }

    std::vector<Node> Nodes() const {
        std::vector<Node> nodes;
        // The default scene is -1 when the file names none; then the first one is taken.
        for (int node : m_File.scenes.at(size_t(std::max(m_File.defaultScene, 0))).nodes) nodes.push_back(NodeAt(node));
        return nodes;
    }

private:
    Node NodeAt(int index) const {
        const tinygltf::Node& from = m_File.nodes.at(size_t(index));
        Node node{from.name};
        const auto vector = [](const std::vector<double>& v) { return glm::vec3(v[0], v[1], v[2]); };
        // tinygltf leaves these lists empty when the file doesn't give them, and the node keeps
        // its defaults.
        if (from.translation.size() == 3) node.position = vector(from.translation);
        if (from.scale.size() == 3) node.scale = vector(from.scale);
        // glTF stores x, y, z, w, but glm's constructor wants w first.
        if (from.rotation.size() == 4) node.rotation = glm::quat(float(from.rotation[3]), vector(from.rotation));
        if (from.mesh >= 0)
            for (const tinygltf::Primitive& primitive : m_File.meshes.at(size_t(from.mesh)).primitives)
                node.surfaces.push_back(SurfaceOf(primitive));
        for (int child : from.children) node.children.push_back(NodeAt(child));
        return node;
    }

    Surface SurfaceOf(const tinygltf::Primitive& primitive) const {
        if (primitive.mode != TINYGLTF_MODE_TRIANGLES || primitive.indices < 0)
            throw std::runtime_error("a surface is not of triangles that share their corners");
        Surface surface{MaterialNamed(primitive.material < 0 ? "" : m_File.materials.at(size_t(primitive.material)).name)};
        surface.positions = Numbers<glm::vec3>(primitive, "POSITION");
        surface.normals = Numbers<glm::vec3>(primitive, "NORMAL");
        surface.coordinates = Numbers<glm::vec2>(primitive, "TEXCOORD_0");
        // All lists are brought to the number of positions: missing normals point up, missing
        // coordinates are zero. Openness is 1 throughout, whatever the file holds.
        surface.normals.resize(surface.positions.size(), glm::vec3(0, 1, 0));
        surface.coordinates.resize(surface.positions.size());
        surface.openness.assign(surface.positions.size(), 1);
        const tinygltf::Accessor& corners = m_File.accessors.at(size_t(primitive.indices));
        const int size = tinygltf::GetComponentSizeInBytes(uint32_t(corners.componentType));
        surface.indices.resize(corners.count);
        // Indices may have 1, 2 or 4 bytes. The resize above has set all to zero, so on a
        // little-endian machine filling the low bytes is enough: the bytes 02 01 give 258.
        for (size_t i = 0; i < corners.count; ++i) std::memcpy(&surface.indices[i], Place(corners, i, size), size_t(size));
        return surface;
    }

    static Material MaterialNamed(const std::string& name) {
        // The name has to match exactly. GlbWriter writes the same names, so its materials are
        // found again.
        for (int i = 0; i < int(Material::Count); ++i)
            if (Name(Material(i)) == name) return Material(i);
        throw std::runtime_error("a surface has the material \"" + name + "\", which is none of tools/models/Pieces.h");
    }

    const unsigned char* Place(const tinygltf::Accessor& accessor, size_t index, int size) const {
        const tinygltf::BufferView& view = m_File.bufferViews.at(size_t(accessor.bufferView));
        // A stride of 0 means that the elements are packed. A packed vec3 has steps of 12 bytes,
        // so element 2 starts 24 bytes after both offsets.
        const size_t step = view.byteStride ? view.byteStride : size_t(size);
        return &m_File.buffers.at(size_t(view.buffer)).data.at(view.byteOffset + accessor.byteOffset + index * step);
    }

    template <class T>
    std::vector<T> Numbers(const tinygltf::Primitive& primitive, const char* attribute) const {
        const auto found = primitive.attributes.find(attribute);
        // An empty list tells SurfaceOf to fill in its defaults.
        if (found == primitive.attributes.end()) return {};
        const tinygltf::Accessor& accessor = m_File.accessors.at(size_t(found->second));
        if (accessor.componentType != TINYGLTF_COMPONENT_TYPE_FLOAT)
            throw std::runtime_error(std::string(attribute) + " has to be of floats");
        std::vector<T> numbers(accessor.count);
        // The bytes are copied without conversion, which is why other component types are refused
        // above.
        for (size_t i = 0; i < accessor.count; ++i) std::memcpy(&numbers[i], Place(accessor, i, sizeof(T)), sizeof(T));
        return numbers;
    }

    tinygltf::Model m_File;
};

} // namespace

Model ReadGlb(const std::filesystem::path& path) {
    try {
        // The model is named after the file and gets a fixed grey as its paint.
        return {path.stem().string(), glm::vec3(0.3f), GlbFile(path).Nodes()};
    } catch (const std::exception& complaint) {
        throw std::runtime_error(path.string() + ": " + complaint.what());
    }
}

} // namespace models
