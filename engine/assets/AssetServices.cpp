/*
 * Connects the asset services to the rest of the engine. It adds them, registers loaders that turn
 * bytes into trees and records, and installs the hooks through which scenes, asset names in data
 * and web requests reach them. A scene name goes through FindScene, which wraps a background load
 * as SceneData.
 */
#include "engine/assets/AssetServices.h"
#include "engine/assets/Background.h"
#include "engine/assets/OpenBundles.h"
#include "engine/assets/RecordFile.h"
#include "engine/assets/Resources.h"
#include "engine/assets/Sweeper.h"
#include "engine/data/TemplateReader.h"
#include "engine/files/WebRequest.h"
#include <malloc.h>

namespace engine {

namespace {

class LoadedScene final : public SceneData {
public:
    explicit LoadedScene(std::shared_ptr<AssetLoadOf<SceneObject>> load) : m_Load(std::move(load)) {}
    bool ready() const override { return m_Load->done(); }
    Ref<SceneObject> tree() override { return m_Load->asset(); }

private:
    std::shared_ptr<AssetLoadOf<SceneObject>> m_Load;
};

// Open bundles are asked first, so their scene wins over a packaged one of the same name. Neither
// having it gives null.
std::shared_ptr<SceneData> FindScene(const std::string& name) {
    auto load = Engine::Get<OpenBundles>().LoadScene(name);
    if (!load && PackagedResources().HasFile("scenes/" + name + ".xml")) load = PackagedResources().GetAsync<SceneObject>("scenes/" + name);
    return load ? std::make_shared<LoadedScene>(load) : nullptr;
}

std::shared_ptr<TemplateReader> MakeTemplateReader() {
    auto reader = std::make_shared<TemplateReader>();
    reader->open = [](std::string_view path) {
        const std::string file = "templates/" + std::string(path) + ".xml";
        // A missing file yields an empty source instead of a read that fails.
        return PackagedResources().HasFile(file) ? TemplateReader::Source{PackagedResources().Bytes(file), file} : TemplateReader::Source();
    };
    reader->findModel = [](std::string_view path) { return PackagedResources().GetNamed<SceneObject>(path); };
    reader->onMistake = [](const std::string& mistake) { Log(LogKind::Error, mistake); };
    return reader;
}

void AddLoaders(Resources& resources) {
    // The loaders for templates and scenes share this reader, and their captures keep it alive
    // after this function returns.
    const auto reader = MakeTemplateReader();
    resources.AddLoader(
        {"templates", ".xml", &ClassOf<SceneObject>(), [reader](const std::string& name, const std::string& bytes) -> Ref<Object> {
        return reader->Read({bytes, "templates/" + name + ".xml"});
    }});
    resources.AddLoader({"scenes", ".xml", nullptr, [reader](const std::string& name, const std::string& bytes) -> Ref<Object> {
        return reader->Read({bytes, name + ".xml"});
    }});
    for (const char* extension : {".xml", ".json"})
        resources.AddLoader({"records", extension, nullptr, [extension](const std::string& name, const std::string& bytes) {
            // The class name is the part behind the last slash: "cars/CarMaster" gives
            // "CarMaster". Without a slash, npos + 1 wraps to 0 and the whole name is taken.
            return ReadRecordFile(std::string_view(name).substr(name.rfind('/') + 1), "records/" + name + extension, bytes);
        }});
}

} // namespace

void AddAssetServices(Engine& engine) {
    mallopt(M_MMAP_THRESHOLD, 1 << 20);                       // pictures and sounds go back to the system as soon as they are freed
    mallopt(M_TRIM_THRESHOLD, 16 << 20);                      // a software driver takes and frees a few MB with each draw
    // Has to come before Background is added, whose constructor starts a thread: the limit does
    // not remove arenas that already exist.
    mallopt(M_ARENA_MAX, 1);                                  // a heap for each thread would keep what others could use
    engine.Add<Background>();
    engine.Add<Sweeper>();
    engine.Add<OpenBundles>();
    // The loaders go in before the hooks below are installed, so a lookup through a hook finds
    // them registered.
    AddLoaders(engine.Add<Resources>(engine.setup.data));
    NamesOfAssets().find = [](std::string_view name, const FieldValue::Type& type) { return PackagedResources().FindFor(name, type); };
    Scenes().finder = FindScene;
    WebRequest::openBundle = Bundle::Open;
}

} // namespace engine
