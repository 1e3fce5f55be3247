#include "engine/assets/Resources.h"
#include "engine/files/Files.h"
#include "engine/values/Text.h"
#include <algorithm>
#include <future>

namespace engine {

struct Resources::Entry {
    std::string name;                                         // the path with its letter case
    std::string category, extension;
    std::filesystem::path file;
    std::function<Ref<Object>()> make;                        // instead of a file
    Ref<Object> asset;
    bool loaded = false;
};

namespace {

class PackagedLoad final : public AssetLoad {
public:
    std::string path;
    std::future<void> reading;                                // brings the file into the system's memory
    std::function<Ref<Object>()> load;
    void Finish() {
        m_Object = load ? load() : nullptr;
        m_Done = true;
    }
};

} // namespace

Resources& PackagedResources() { return Engine::Get<Resources>(); }

Resources::Resources(std::filesystem::path folder) : m_Folder(std::move(folder)) {
    if (m_Folder.empty() || !std::filesystem::is_directory(m_Folder)) return;
    for (const auto& item : std::filesystem::recursive_directory_iterator(m_Folder)) {
        if (!item.is_regular_file()) continue;
        const auto relative = item.path().lexically_relative(m_Folder);
        auto entry = std::make_shared<Entry>();
        entry->category = relative.begin()->string();
        entry->extension = relative.extension().string();
        entry->name = relative.lexically_relative(entry->category).replace_extension().generic_string();
        if (entry->category == "scenes") entry->name = "scenes/" + entry->name;
        entry->file = item.path();
        m_Entries.emplace(Lower(entry->name), entry);
    }
}

Resources::~Resources() {
    for (auto& [path, entry] : m_Entries) Destroy(entry->asset);
}

void Resources::AddLoader(AssetLoader loader) { m_Loaders.push_back(std::move(loader)); }

void Resources::AddMade(std::string path, std::function<Ref<Object>()> make) {
    auto entry = std::make_shared<Entry>();
    entry->name = std::move(path);
    entry->make = std::move(make);
    m_Entries.emplace(Lower(entry->name), entry);
}

std::string Resources::Bytes(std::string_view file) const { return Files::Read(m_Folder / file); }
bool Resources::HasFile(std::string_view file) const { return !m_Folder.empty() && Files::Exists(m_Folder / file); }

Ref<Object> Resources::LoadEntry(Entry& entry) {
    if (entry.asset) return entry.asset;
    if (entry.loaded && !entry.make) return nullptr;          // broken: told once
    entry.loaded = true;
    if (entry.make) {
        entry.asset = entry.make();
    } else {
        const auto loader = std::find_if(m_Loaders.begin(), m_Loaders.end(), [&](const AssetLoader& l) { return l.category == entry.category && l.extension == entry.extension; });
        if (loader == m_Loaders.end()) return nullptr;
        Guard([&] { entry.asset = loader->load(entry.name, Files::Read(entry.file)); }, entry.name);
    }
    if (auto* asset = dynamic_cast<Asset*>(entry.asset.object())) asset->origin = Asset::Origin::Packaged;
    if (entry.asset && entry.asset->name.empty()) entry.asset->name = entry.name;
    return entry.asset;
}

Ref<Object> Resources::Find(std::string_view path, const FieldValue::Type& type) {
    return Load(path, [&](Object& object) -> Object* {
        if (type.fits(&object)) return &object;
        if (auto* tree = dynamic_cast<SceneObject*>(&object))
            for (Component* component : tree->components())
                if (type.fits(component)) return component;
        return nullptr;
    });
}

Ref<Object> Resources::Load(std::string_view path, const Accepts& accepts) {
    const auto [first, last] = m_Entries.equal_range(Lower(path));
    std::vector<std::shared_ptr<Entry>> entries;              // loading may add more
    for (auto entry = first; entry != last; ++entry) entries.push_back(entry->second);
    for (const auto& entry : entries) {
        const Ref<Object> asset = LoadEntry(*entry);
        if (!asset) continue;
        if (Object* fitting = accepts(*asset)) return fitting;
    }
    return nullptr;
}

std::shared_ptr<AssetLoad> Resources::LoadLater(std::string_view path, Accepts accepts) {
    auto load = std::make_shared<PackagedLoad>();
    load->path = path;
    load->load = [this, path = load->path, accepts] { return Load(path, accepts); };
    std::vector<std::filesystem::path> files;
    const auto [first, last] = m_Entries.equal_range(Lower(path));
    for (auto entry = first; entry != last; ++entry)
        if (!entry->second->asset && !entry->second->make) files.push_back(entry->second->file);
    load->reading = std::async(std::launch::async, [files] {
        for (const auto& file : files)
            if (Files::Exists(file)) Files::Read(file);
    });
    m_Loading.push_back(load);
    return load;
}

std::vector<std::string> Resources::PathsIn(std::string_view folder) const {
    const std::string start = folder.empty() ? std::string() : Lower(folder) + "/";
    std::vector<std::string> paths;
    for (auto entry = m_Entries.lower_bound(start); entry != m_Entries.end() && entry->first.starts_with(start); ++entry)
        if (paths.empty() || paths.back() != entry->first) paths.push_back(entry->first);
    return paths;
}

std::shared_ptr<AssetLoad> Resources::ReleaseUnused() {
    auto sweep = std::make_shared<PackagedLoad>();
    sweep->load = []() -> Ref<Object> {
        // What goes may have been the last to refer to others.
        for (bool found = true; std::exchange(found, false);)
            for (Asset* asset : std::vector(LivingAssets())) {
                if (asset->isBeingDestroyed() || !asset->CanBeSwept()) continue;
                found = true;
                Destroy(asset);
            }
        return nullptr;
    };
    m_Loading.push_back(sweep);
    return sweep;
}

void Resources::OnPhase(Phase phase) {
    if (phase != Phase::Arrivals || m_Loading.empty()) return;
    const auto& setup = Engine::Running().setup;
    const bool waits = setup.display != DisplayMode::Window && setup.wait == Wait::ForArrivals;
    std::vector<std::shared_ptr<AssetLoad>> stillReading;
    for (const auto& one : std::exchange(m_Loading, {})) {
        auto& load = static_cast<PackagedLoad&>(*one);
        const auto patience = std::chrono::seconds(waits ? 2 : 0);
        if (load.reading.valid() && load.reading.wait_for(patience) != std::future_status::ready) stillReading.push_back(one);
        else Guard([&] { load.Finish(); }, load.path);
    }
    m_Loading.insert(m_Loading.begin(), stillReading.begin(), stillReading.end());
}

} // namespace engine
