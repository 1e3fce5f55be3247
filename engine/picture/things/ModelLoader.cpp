/*
 * Reads a binary glTF file and builds a tree of objects from its nodes, depth first from the
 * scene's top nodes. A node with a mesh asks for that mesh and its materials, which are made on
 * first use and kept by their index in the file, so nodes that name the same one share it. Numbers
 * pass a bounds check before memory is taken and are then copied out of the file's buffers.
 * Mirroring is spread over places, normals, moves, rotations and the order of corners, and these
 * must change together.
 */
#include "engine/picture/things/ModelLoader.h"
#include "engine/assets/Resources.h"
#include "engine/picture/drawers/SkinnedDrawer.h"
#include "engine/values/Numbers.h"
#include <cstring>
#include <tiny_gltf.h>

namespace engine {

namespace {

// Files have x to the left and right-handed axes; here x goes to the right. So x changes its sign, and triangles turn round.
class ModelReader {
public:
    ModelReader(std::string name, const std::string& bytes) : m_Name(std::move(name)) {
        tinygltf::TinyGLTF reader;
        std::string error, warning;
        if (!reader.LoadBinaryFromMemory(&m_Model, &error, &warning, reinterpret_cast<const unsigned char*>(bytes.data()),
                                         unsigned(bytes.size())))
            throw std::runtime_error(error);
        // These lists are as long as the file's own and don't grow later, so an index means the
        // same in both and references into them stay valid.
        m_Materials.resize(m_Model.materials.size());
        m_Meshes.resize(m_Model.meshes.size());
    }

    Ref<SceneObject> Read() {
        const Ref<SceneObject> root(new SceneObject);
        // Without a slash, `rfind` gives npos, and adding one wraps to 0, which keeps the whole
        // name; "models/car" becomes "car".
        root->name = m_Name.substr(m_Name.rfind('/') + 1);
        if (m_Model.scenes.empty()) return root;
        try {
            // A file that names no default scene has -1 here, and its first scene is taken.
            for (const int node : m_Model.scenes.at(size_t(std::max(m_Model.defaultScene, 0))).nodes) ReadNode(node, *root);
        } catch (...) {
            // Nodes are hung below the root before they are filled, so what was read up to the
            // failure is reached through it.
            Destroy(root);
            throw;
        }
        return root;
    }

private:
    void ReadNode(int index, SceneObject& parent) {
        // In a proper tree each node is reached at most once. With three nodes a fourth visit
        // proves that one is reached twice, and this ends what could be an endless descent.
        if (++m_NodesRead > m_Model.nodes.size()) throw std::runtime_error("a part holds itself");
        const tinygltf::Node& node = m_Model.nodes.at(size_t(index));
        auto* object = new SceneObject;
        object->name = node.name;
        object->SetParent(&parent, Keep::Local);
        const auto number = [](const std::vector<double>& list, size_t i) { return float(list[i]); };
        if (node.translation.size() == 3)
            object->position({-number(node.translation, 0), number(node.translation, 1), number(node.translation, 2)});
        // Mirroring x leaves the scale as it is, since a size along an axis has no side.
        if (node.scale.size() == 3) object->scale({number(node.scale, 0), number(node.scale, 1), number(node.scale, 2)});
        // The file stores x, y, z, w, while the constructor takes w first. Mirroring x keeps the
        // turn about x and reverses those about y and z.
        if (node.rotation.size() == 4)
            object->rotation(
                Quaternion(number(node.rotation, 3), number(node.rotation, 0), -number(node.rotation, 1), -number(node.rotation, 2)));
        if (node.mesh >= 0) {
            const auto mesh = MeshAt(size_t(node.mesh));
            // Blend shapes need the skinned drawer; a mesh without them gets the plain one.
            const Ref<MeshDrawer> drawer =
                mesh->blendShapes().empty() ? object->Add<MeshDrawer>() : Ref<MeshDrawer>(object->Add<SkinnedDrawer>());
            drawer->mesh = mesh;
            std::vector<Ref<Material>> materials;
            // `MeshAt` has checked the index already. There is one material for each primitive, in
            // the order in which `MeshAt` lists the parts, so the two loops must keep in step.
            for (const auto& primitive : m_Model.meshes[size_t(node.mesh)].primitives) materials.push_back(MaterialAt(primitive.material));
            drawer->materials(std::move(materials));
        }
        for (const int child : node.children) ReadNode(child, *object);
    }

    // The numbers of one attribute; `T` holds only floats. Whole numbers of a file mean 0..1.
    template <class T> std::vector<T> Values(const tinygltf::Primitive& primitive, const char* attribute) const {
        return Values<T>(primitive.attributes, attribute);
    }
    // Gives an empty list if the attribute is missing, so callers can pass on optional ones
    // without asking first. The number of parts must match `T` exactly: colours with three parts
    // throw when four are wanted.
    template <class T> std::vector<T> Values(const std::map<std::string, int>& attributes, const char* attribute) const {
        const auto found = attributes.find(attribute);
        if (found == attributes.end()) return {};
        const tinygltf::Accessor& accessor = m_Model.accessors.at(size_t(found->second));
        constexpr size_t parts = sizeof(T) / sizeof(float);
        const int size = tinygltf::GetComponentSizeInBytes(uint32_t(accessor.componentType));
        const bool isFloat = accessor.componentType == TINYGLTF_COMPONENT_TYPE_FLOAT;
        if (tinygltf::GetNumComponentsInType(uint32_t(accessor.type)) != int(parts) || (!isFloat && size != 1 && size != 2))
            throw std::runtime_error(std::string(attribute) + " has another form than expected");
        CheckPlace(accessor, parts * size_t(size));
        std::vector<T> values(accessor.count);
        if (isFloat) {
            Copy(accessor, sizeof(T), values.data());
            return values;
        }
        std::vector<unsigned char> bytes(accessor.count * parts * size_t(size));
        Copy(accessor, parts * size_t(size), bytes.data());
        auto* numbers = reinterpret_cast<float*>(values.data());
        // The largest number becomes 1: a byte of 255 gives 255 / 255, and the two bytes 0 and
        // 128, lowest first, give 32768 / 65535, about 0.5.
        for (size_t i = 0; i < accessor.count * parts; ++i)
            numbers[i] = size == 1 ? float(bytes[i]) / 255 : float(bytes[i * 2] + bytes[i * 2 + 1] * 256) / 65535;
        return values;
    }

    /// Before any memory is taken for them.
    void CheckPlace(const tinygltf::Accessor& accessor, size_t size) const {
        const tinygltf::BufferView& view = m_Model.bufferViews.at(size_t(accessor.bufferView));
        const size_t all = m_Model.buffers.at(size_t(view.buffer)).data.size(), stride = view.byteStride ? view.byteStride : size;
        // Each offset is compared with what is left after the one before, since a subtraction
        // below zero would wrap to a huge size and let everything pass.
        const bool fits = view.byteOffset <= all && accessor.byteOffset <= all - view.byteOffset && accessor.count <= all;
        const size_t left = fits ? all - view.byteOffset - accessor.byteOffset : 0;
        // The last element needs its own size but no full stride. Three elements of 12 bytes, 16
        // apart, need 2 * 16 + 12 = 44 bytes: with 44 left, (44 - 12) / 16 = 2 is enough, with 43
        // it is 1 and throws. Dividing avoids a product that could overflow.
        if (!fits || (accessor.count > 0 && (size > left || (accessor.count - 1) > (left - size) / stride)))
            throw std::runtime_error("numbers lie outside of the file");
    }

    // Puts elements that may be spread among others close together. It checks nothing itself, so
    // `CheckPlace` must have passed for the same accessor and size.
    void Copy(const tinygltf::Accessor& accessor, size_t size, void* to) const {
        const tinygltf::BufferView& view = m_Model.bufferViews.at(size_t(accessor.bufferView));
        const auto& bytes = m_Model.buffers.at(size_t(view.buffer)).data;
        const size_t stride = view.byteStride ? view.byteStride : size, first = view.byteOffset + accessor.byteOffset;
        if (accessor.count == 0) return;
        for (size_t i = 0; i < accessor.count; ++i) std::memcpy(static_cast<char*>(to) + i * size, bytes.data() + first + i * stride, size);
    }

    std::vector<uint32_t> Corners(const tinygltf::Primitive& primitive, size_t vertices) const {
        std::vector<uint32_t> corners;
        if (primitive.indices < 0) {
            // Without indices, each three vertices in turn make a triangle.
            for (uint32_t i = 0; i < vertices; ++i) corners.push_back(i);
        } else {
            const tinygltf::Accessor& accessor = m_Model.accessors.at(size_t(primitive.indices));
            const int size = tinygltf::GetComponentSizeInBytes(uint32_t(accessor.componentType));
            if (size != 1 && size != 2 && size != 4) throw std::runtime_error("triangles have another form than expected");
            CheckPlace(accessor, size_t(size));
            std::vector<unsigned char> bytes(accessor.count * size_t(size));
            Copy(accessor, size_t(size), bytes.data());
            corners.resize(accessor.count);
            // `resize` has set the numbers to zero, so an index of one or two bytes fills the low
            // end and leaves the rest zero.
            for (size_t i = 0; i < accessor.count; ++i) std::memcpy(&corners[i], bytes.data() + i * size_t(size), size_t(size));
        }
        std::vector<uint32_t> shown;                          // without those that have no area
        // One or two corners left over at the end make no triangle and are dropped.
        for (size_t i = 0; i + 2 < corners.size(); i += 3)
            if (corners[i] != corners[i + 1] && corners[i + 1] != corners[i + 2] && corners[i] != corners[i + 2])
                shown.insert(shown.end(), {corners[i + 1], corners[i], corners[i + 2]});
        return shown;
    }

    // The finished mesh is stored at the very end, so a failure on the way leaves no half-made one
    // to be found later.
    Ref<Mesh> MeshAt(size_t index) {
        if (m_Meshes.at(index)) return m_Meshes[index];
        std::vector<Ref<Mesh>> parts;
        for (const auto& primitive : m_Model.meshes[index].primitives) {
            // A primitive that leaves its mode unset has -1 here and counts as triangles, the
            // standard's default.
            if (primitive.mode != TINYGLTF_MODE_TRIANGLES && primitive.mode != -1) throw std::runtime_error("only triangles can be drawn");
            auto part = NewAsset<Mesh>();
            std::vector<Vector3> vertices = Values<Vector3>(primitive, "POSITION"), normals = Values<Vector3>(primitive, "NORMAL");
            for (auto* list : {&vertices, &normals})
                for (Vector3& value : *list) value.x = -value.x;
            std::vector<Vector2> uvs = Values<Vector2>(primitive, "TEXCOORD_0");
            for (Vector2& uv : uvs) uv.y = 1 - uv.y;          // counted from the top in files
            std::vector<Colour8> colours, lights;
            for (const Vector4& value : Values<Vector4>(primitive, "COLOR_0"))
                colours.push_back(Colour{value.x, value.y, value.z, value.w});
            // The single number goes into the fourth part of the light colour; the other three
            // stay zero.
            for (const float open : Values<float>(primitive, "_OPEN")) lights.push_back(Colour{0, 0, 0, open});
            // This must come before the vertices are moved away, since their number is needed when
            // there are no indices.
            part->triangles(Corners(primitive, vertices.size()));
            part->vertices(std::move(vertices));
            part->normals(std::move(normals));
            part->uvs(std::move(uvs));
            part->colours(std::move(colours));
            part->lights(std::move(lights));
            // Comes after vertices and triangles are set, because normals are worked out from
            // both.
            if (part->normals().empty()) part->RecalculateNormals();
            parts.push_back(part);
        }
        auto mesh = NewAsset<Mesh>();
        mesh->name = m_Name + "/" + m_Model.meshes[index].name;
        mesh->Combine(parts, {}, false);
        for (const auto& part : parts) Destroy(part);
        AddForms(*mesh, m_Model.meshes[index]);
        return m_Meshes[index] = mesh;
    }

    /// All parts of a mesh have equally many; what a part leaves out stays where it is.
    void AddForms(Mesh& mesh, const tinygltf::Mesh& described) const {
        for (size_t form = 0; form < described.primitives.at(0).targets.size(); ++form) {
            Mesh::BlendShape shape{std::to_string(form)};
            for (const auto& primitive : described.primitives) {
                std::vector<Vector3> moves;
                if (form < primitive.targets.size()) moves = Values<Vector3>(primitive.targets[form], "POSITION");
                // Fills up with zero moves, so that each part adds as many moves as it has
                // vertices. Parts of 4 and 3 vertices give 7 moves even if the second has none,
                // and the later ones stay at their vertices.
                moves.resize(m_Model.accessors.at(size_t(primitive.attributes.at("POSITION"))).count);
                for (const Vector3& move : moves) shape.moves.push_back({-move.x, move.y, move.z});
            }
            mesh.AddBlendShape(std::move(shape));
        }
    }

    Ref<Material> MaterialAt(int index) {
        if (index < 0) return PackagedResources().Get<Material>("materials/Standard");
        // `at` guards the plain index into the file's materials on the next line as well, since
        // both lists are equally long.
        Ref<Material>& material = m_Materials.at(size_t(index));
        const tinygltf::Material& described = m_Model.materials[size_t(index)];
        // A packaged material of that name goes before what the file describes; one is made from
        // the file when none is found.
        if (!material) material = PackagedResources().GetNamed<Material>("materials/" + described.name);
        if (!material) material = MakeMaterial(described);
        return material;
    }

    Ref<Material> MakeMaterial(const tinygltf::Material& described) {
        auto material = NewAsset<Material>("Standard");
        material->name = described.name;
        const auto& surface = described.pbrMetallicRoughness;
        // The file's colours are linear, and this brings them to display values: 0.5 becomes about
        // 0.73. Opacity is no light and is passed on as it is.
        const auto display = [](double linear) { return float(std::pow(linear, 1 / 2.2)); };
        const auto& base = surface.baseColorFactor;
        if (base.size() == 4) material->Set("_Color", Colour{display(base[0]), display(base[1]), display(base[2]), float(base[3])});
        const auto& glow = described.emissiveFactor;
        if (glow.size() == 3) material->Set("_Glow", Colour{display(glow[0]), display(glow[1]), display(glow[2]), 1});
        material->Set("_Metallic", float(surface.metallicFactor));
        material->Set("_Roughness", float(surface.roughnessFactor));
        if (surface.baseColorTexture.index >= 0) material->Set("_MainTex", TextureAt(size_t(surface.baseColorTexture.index)));
        return material;
    }

    // Makes a new texture on each call, so two materials that name the same picture get one each.
    Ref<Texture> TextureAt(size_t index) const {
        const tinygltf::Image& image = m_Model.images.at(size_t(m_Model.textures.at(index).source));
        if (image.component != 4 || image.bits != 8)
            throw std::runtime_error("the picture " + image.name + " has another form than expected");
        Pixels pixels(image.width, image.height);
        const size_t row = size_t(image.width) * 4;
        // Rows are turned upside down, in keeping with the flipped texture coordinates in
        // `MeshAt`: of four rows, the file's row 0 goes to row 3.
        for (int y = 0; y < image.height; ++y) std::memcpy(&pixels.At(0, image.height - 1 - y), image.image.data() + size_t(y) * row, row);
        auto texture = NewAsset<Texture>(std::move(pixels));
        texture->repeats = true;
        return texture;
    }

    std::string m_Name;
    size_t m_NodesRead = 0;
    tinygltf::Model m_Model;
    std::vector<Ref<Material>> m_Materials;
    std::vector<Ref<Mesh>> m_Meshes;
};

} // namespace

// The reader and its lists live for this one call, so loading the same bytes again builds new
// meshes.
Ref<Object> LoadModel(const std::string& name, const std::string& bytes) { return ModelReader(name, bytes).Read(); }

} // namespace engine
