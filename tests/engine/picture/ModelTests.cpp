/*
 * Checks how glTF models become scene objects, and how materials and looks are found. SmallModel
 * writes a tiny valid model to bytes, after letting the caller spoil one thing in it, and
 * LoadModel reads those bytes back. Good models are compared by place, vertices, normals and
 * material; bad ones must throw. The remaining tests ask the packaged materials and the look of
 * the active scene.
 */
#include "engine/core/World.h"
#include "engine/picture/things/MaterialTable.h"
#include "engine/picture/things/ModelLoader.h"
#include "tests/engine/picture/PictureTest.h"
#include <sstream>
#include <tiny_gltf.h>

namespace engine {

// One triangle at the left of a car, seen from the left, on a node that is turned and moved.
static std::string SmallModel(const std::string& material, const std::function<void(tinygltf::Model&)>& change = {}) {
    tinygltf::Model model;
    // Three corners of three floats fill 36 bytes. The accessor reads them through the view, and
    // the view from the buffer, so any of the three can be made to disagree with the others.
    const float positions[] = {1, 0, 0, 1, 0, -1, 1, 1, 0};
    model.buffers.resize(1);
    model.buffers[0].data.assign(reinterpret_cast<const unsigned char*>(positions),
                                 reinterpret_cast<const unsigned char*>(positions) + sizeof positions);
    model.bufferViews.resize(1);
    model.bufferViews[0].buffer = 0;
    model.bufferViews[0].byteLength = sizeof positions;
    model.accessors.resize(1);
    model.accessors[0].bufferView = 0;
    model.accessors[0].componentType = TINYGLTF_COMPONENT_TYPE_FLOAT;
    model.accessors[0].type = TINYGLTF_TYPE_VEC3;
    model.accessors[0].count = 3;
    model.materials.resize(1);
    model.materials[0].name = material;
    model.materials[0].pbrMetallicRoughness.roughnessFactor = 0.25;
    model.meshes.resize(1);
    model.meshes[0].primitives.resize(1);
    model.meshes[0].primitives[0].attributes["POSITION"] = 0;
    model.meshes[0].primitives[0].material = 0;
    model.meshes[0].primitives[0].mode = TINYGLTF_MODE_TRIANGLES;
    model.nodes.resize(2);
    model.nodes[0].name = "Body";
    model.nodes[0].translation = {2, 3, 4};
    // The door hangs below the body and has no translation of its own, so its place in the world
    // comes from its parent.
    model.nodes[0].children = {1};
    model.nodes[1].name = "Door";
    model.nodes[1].mesh = 0;
    model.scenes.resize(1);
    model.scenes[0].nodes = {0};
    model.defaultScene = 0;
    model.asset.version = "2.0";
    // Comes last, when the model is complete, so that a change is the one thing wrong with it.
    if (change) change(model);
    std::stringstream bytes;
    // The last two arguments choose no pretty printing and the binary form.
    tinygltf::TinyGLTF().WriteGltfSceneToStream(&model, bytes, false, true);
    return bytes.str();
}

class Models : public PictureTest {
protected:
    Models() : PictureTest(DisplayMode::None) {}
};

TEST_F(Models, BecomeObjectsWithOurAxesAndMaterials) {
    const Ref<Object> loaded = LoadModel("cars/small", SmallModel("Chrome"));
    auto car = Instantiate(Ref<SceneObject>(dynamic_cast<SceneObject*>(loaded.get())));
    // The object is named after the last part of the path, and the copy adds its suffix.
    EXPECT_EQ(car->name, "small(Clone)");
    auto door = car->Child("Body/Door");
    ASSERT_TRUE(door);
    EXPECT_EQ(door->worldPosition(), Vector3(-2, 3, 4));      // left is -x here
    auto drawer = door->Get<MeshDrawer>();
    // The file has (1, 0, -1) here: x changes its sign and the rest stays.
    EXPECT_EQ(drawer->mesh->vertices()[1], Vector3(-1, 0, -1));
    // The file holds no normals, so they come from the order of the corners. Mirroring x turns
    // that order round, and it has to be turned back for the triangle to face outwards.
    EXPECT_EQ(drawer->mesh->normals()[0], Vector3(-1, 0, 0)); // still seen from the left
    EXPECT_EQ(drawer->material(), PackagedResources().Get<Material>("materials/Chrome"));

    // No packaged material has this name, so one is made from the values in the file.
    const Ref<Object> unknown = LoadModel("small", SmallModel("Gold leaf"));
    auto made = dynamic_cast<SceneObject&>(*unknown).GetBelow<MeshDrawer>(Inactive::Too)->material();
    EXPECT_EQ(made->name, "Gold leaf");
    EXPECT_EQ(made->Get<float>("_Roughness"), 0.25f);
    EXPECT_THROW(LoadModel("small", SmallModel("Chrome").substr(0, 200)), std::runtime_error);
    EXPECT_THROW(LoadModel("small", "no model"), std::runtime_error);
}

TEST_F(Models, FilesThatMakeNoSenseAreRefused) {
    // A ring of nodes would never end when followed. Of the numbers, index 1 is one past the end
    // of lists that hold one entry, and 4 corners need 48 bytes where 36 exist. 2^31 corners of 12
    // bytes no longer fit a size of 32 bits.
    const std::function<void(tinygltf::Model&)> mistakes[] = {
        [](auto& model) { model.nodes[1].children = {0}; },
        [](auto& model) { model.nodes[0].children = {7}; },
        [](auto& model) { model.nodes[1].mesh = 1; },
        [](auto& model) { model.meshes[0].primitives[0].material = 1; },
        [](auto& model) { model.meshes[0].primitives[0].indices = 1; },
        [](auto& model) { model.accessors[0].bufferView = 1; },
        [](auto& model) { model.accessors[0].count = 4; },
        [](auto& model) { model.accessors[0].count = size_t(1) << 31; },
        [](auto& model) { model.accessors[0].byteOffset = 1 << 30; },
    };
    for (const auto& mistake : mistakes) EXPECT_ANY_THROW(LoadModel("small", SmallModel("Chrome", mistake))) << &mistake - mistakes;
}

TEST_F(Models, EveryPackagedMaterialCanBeMade) {
    for (const char* name : {"Paint", "Gap", "Glass", "LampRed", "Rim", "Standard"})
        EXPECT_TRUE(PackagedResources().Get<Material>(std::string("materials/") + name)) << name;
    // Here a property or keyword the shader does not know is an error, whereas Material::Set lets
    // an unknown property pass.
    for (const char* mistaken : {R"({"shader": "Standard", "_Colour": "#ffffff"})", R"({"shader": "Standard", "keywords": ["WEAVE"]})"})
        EXPECT_THROW(MakeMaterial(JsonNode::ParseObject(mistaken)), std::runtime_error) << mistaken;
}

TEST_F(Models, OnlyTheActiveScenesLookCounts) {
    const auto addLook = [](float strength, Scene* scene) {
        auto* object = new SceneObject;
        object->Add<SceneLook>()->look.flareStrength = strength;
        TheWorld().Enter(*object, nullptr, *scene);
    };
    addLook(0.25f, &Scenes().active());
    EXPECT_EQ(TheLook().flareStrength, 0.25f);
    // The new scene is not made the active one, so its look must not replace the first.
    addLook(0.75f, &TheWorld().AddScene("Other"));
    EXPECT_EQ(TheLook().flareStrength, 0.25f);
}

} // namespace engine
