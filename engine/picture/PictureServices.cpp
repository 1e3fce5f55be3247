/*
 * Names the picture components for lookup, creates the `Pictures` service and gives the packaged
 * resources one loader for each kind of asset. A loader gets a file's bytes and returns a finished
 * asset; the one for shaders also fetches the files its text uses. The order in
 * `AddPictureServices` counts: the service must exist before the engine's own shaders are
 * prepared, because that step asks it whether there is anything to draw with.
 */
#include "engine/picture/PictureServices.h"
#include "engine/assets/Resources.h"
#include "engine/picture/cameras/Camera.h"
#include "engine/picture/cameras/CameraDirector.h"
#include "engine/picture/cameras/ImageEffects.h"
#include "engine/picture/cameras/ReflectionProbe.h"
#include "engine/picture/drawers/ParticleDrawer.h"
#include "engine/picture/drawers/RibbonDrawer.h"
#include "engine/picture/drawers/SkinnedDrawer.h"
#include "engine/picture/drawers/SpriteDrawer.h"
#include "engine/picture/Pictures.h"
#include "engine/picture/things/Flare.h"
#include "engine/picture/things/Light.h"
#include "engine/picture/things/MaterialTable.h"
#include "engine/picture/things/MeshFile.h"
#include "engine/picture/things/ModelLoader.h"
#include "engine/picture/things/Shapes.h"
#include "engine/picture/things/SpriteTable.h"

namespace engine {

using LoadAsset = Ref<Object>(const std::string& name, const std::string& bytes);
// `load` is a plain function pointer, so a lambda given here must capture nothing. The class found
// by `ClassOf<T>()` tells apart loaders that share an extension, as the two for ".png" do.
template <class T> static void AddLoaderOf(const char* category, const char* extension, LoadAsset* load) {
    PackagedResources().AddLoader({category, extension, &ClassOf<T>(), load});
}

static void AddPictureLoaders() {
    AddLoaderOf<Texture>("pictures", ".png",
                         [](const std::string&, const std::string& bytes) -> Ref<Object> { return NewAsset<Texture>(bytes); });
    AddLoaderOf<Sprite>("", ".png",
                        [](const std::string&, const std::string& bytes) -> Ref<Object> {      // in bundles; packaged ones share pages
        return NewAsset<Sprite>(NewAsset<Texture>(bytes));
    });
    AddLoaderOf<Material>("materials", ".json", [](const std::string&, const std::string& bytes) -> Ref<Object> {
        return MakeMaterial(JsonNode::ParseObject(bytes));
    });
    AddLoaderOf<Shader>("shaders", ".shader", [](const std::string& name, const std::string& bytes) -> Ref<Object> {
        // The reader calls back with each name the shader uses: "Fog" would be looked up as
        // "shaders/Fog.glsl". A file that is not packaged gives empty text here instead of an
        // error.
        const auto shader = NewAsset<Shader>(ShaderText::Read(bytes, [](std::string_view used) {
            const std::string file = "shaders/" + std::string(used) + ".glsl";
            return PackagedResources().HasFile(file) ? PackagedResources().Bytes(file) : std::string();
        }));
        shader->name = name;                                  // for what the driver may say
        shader->Prepare();
        return shader;
    });
    AddLoaderOf<SkyTexture>("skies", ".sky", [](const std::string&, const std::string& bytes) -> Ref<Object> {
        // The span only views the string's bytes, so it is valid no longer than this call.
        return NewAsset<SkyTexture>(SkyFile::Read(std::as_bytes(std::span(bytes))));
    });
    AddLoaderOf<SceneObject>("models", ".glb", &LoadModel);
    AddLoaderOf<Mesh>("meshes", ".mesh", [](const std::string&, const std::string& bytes) -> Ref<Object> { return MeshFile::Read(bytes); });
}

// What the engine itself draws with is compiled now, so that no picture waits for it.
static void PrepareOwnShaders() {
    // Without a display there is no graphics context to compile with.
    if (!ThePictures().draws()) return;
    // The check for the file lets a package that leaves one of these out still start.
    for (const std::string name : {"Shadow", "Interface", "Sprite", "Effects/Edges"})
        if (PackagedResources().HasFile("shaders/" + name + ".shader")) FindShader(name);
}

void AddPictureServices(Engine& engine) {
    NamedClasses().Add<Camera, CameraDirector, VirtualCamera, Light, SceneLook, ReflectionProbe>();
    NamedClasses().Add<MeshDrawer, SkinnedDrawer, SpriteDrawer, ParticleDrawer, LineDrawer, TrailDrawer, Flare>();
    NamedClasses().Add<BlurEffect, TiltShiftEffect, GreyEffect, MotionBlurEffect, OcclusionEffect>();

    // Comes before `PrepareOwnShaders`, which reaches the service through `ThePictures()`.
    engine.Add<Pictures>(engine.setup);
    AddPictureLoaders();
    PrepareOwnShaders();
    AddPackagedSprites();
    AddPackagedMaterials();
    AddPackagedShapes();
}

} // namespace engine
