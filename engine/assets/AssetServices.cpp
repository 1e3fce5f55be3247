#include "engine/assets/AssetServices.h"
#include "engine/assets/Resources.h"
#include "engine/core/PerRun.h"
#include "engine/data/TemplateReader.h"

namespace engine {

namespace {

/// A packaged scene; it is read when it is asked for.
class PackagedScene final : public SceneData {
public:
    explicit PackagedScene(std::shared_ptr<AssetLoadOf<SceneObject>> load) : m_Load(std::move(load)) {}
    bool ready() const override { return m_Load->done(); }
    float progress() const override { return m_Load->progress(); }
    Ref<SceneObject> tree() override { return m_Load->asset(); }

private:
    std::shared_ptr<AssetLoadOf<SceneObject>> m_Load;
};

TemplateReader& Templates() {
    static PerRun<std::shared_ptr<TemplateReader>> reader([] { return std::shared_ptr<TemplateReader>(); });
    if (!*reader) {
        *reader = std::make_shared<TemplateReader>();
        (*reader)->open = [](std::string_view path) {
            const std::string file = "templates/" + std::string(path) + ".xml";
            return PackagedResources().HasFile(file) ? TemplateReader::Source{PackagedResources().Bytes(file), file} : TemplateReader::Source();
        };
        (*reader)->onMistake = [](const std::string& mistake) { Log(LogKind::Error, mistake); };
    }
    return **reader;
}

} // namespace

void AddAssetServices(Engine& engine) {
    Resources& resources = engine.Add<Resources>(engine.setup.data);
    for (const char* category : {"templates", "scenes"})
        resources.AddLoader({category, ".xml", &ClassOf<SceneObject>(), [category](const std::string& name, const std::string& bytes) -> Ref<Object> {
            return Templates().Read({bytes, (name.starts_with("scenes/") ? "" : std::string(category) + "/") + name + ".xml"});
        }});
    resources.AddLoader({"records", ".xml", &ClassOf<Asset>(), [](const std::string& name, const std::string& bytes) -> Ref<Object> {
        const ClassInfo* info = NamedClasses().Find(name);
        if (!info || !info->make) throw std::runtime_error("there is no class for the record " + name);
        const Ref<Object> record = info->make();
        ReadRecord({bytes, "records/" + name + ".xml"}, FieldValue::Of(*record));
        return record;
    }});
    NamesOfAssets().find = [](std::string_view name, const FieldValue::Type& type) { return PackagedResources().Find(name, type); };
    Scenes().finder = [](const std::string& name) -> std::shared_ptr<SceneData> {
        if (!PackagedResources().HasFile("scenes/" + name + ".xml")) return nullptr;
        return std::make_shared<PackagedScene>(PackagedResources().GetAsync<SceneObject>("scenes/" + name));
    };
}

} // namespace engine
