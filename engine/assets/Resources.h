#pragma once
#include "engine/assets/Asset.h"
#include "engine/core/Engine.h"
#include "engine/core/SceneObject.h"
#include "engine/data/TemplateReader.h"
#include <filesystem>
#include <map>

namespace engine {

/// A load in the background. Done in a later frame; failure is silent: done, and the asset is none.
class AssetLoad {
public:
    virtual ~AssetLoad() = default;
    bool done() const { return m_Done; }
    float progress() const { return m_Done ? 1.f : m_Progress; }
    Ref<Object> object() const { return m_Object; }

protected:
    friend class Resources;
    friend class Bundle;
    bool m_Done = false;
    float m_Progress = 0;
    Ref<Object> m_Object;
};
template <class T> class AssetLoadOf {
public:
    explicit AssetLoadOf(std::shared_ptr<AssetLoad> load) : m_Load(std::move(load)) {}
    bool done() const { return !m_Load || m_Load->done(); }
    float progress() const { return m_Load ? m_Load->progress() : 1; }
    Ref<T> asset() const { return m_Load ? Ref<T>(dynamic_cast<T*>(m_Load->object().get())) : nullptr; }

private:
    std::shared_ptr<AssetLoad> m_Load;
};

/// Makes assets of one class from the bytes of one kind of file.
struct AssetLoader {
    std::string category;                                     // folder below the packaged resources: "pictures", "templates"
    std::string extension;                                    // ".png"
    const ClassInfo* makes;
    /// Null when the bytes are broken; the reason is logged. `name` is the resource path.
    std::function<Ref<Object>(const std::string& name, const std::string& bytes)> load;
};

/// What is packaged with the game, found by its path below the category's folder: `widgets/Button`; only scenes keep theirs:
/// `scenes/Menu`. Letter case does not count and there is no extension. Each is loaded once and stays. Nothing there, or another class: none, without an error.
/// `T` may be a component: then the one on a template's root is meant.
class Resources : public Service {
public:
    explicit Resources(std::filesystem::path folder);
    ~Resources() override;

    template <class T> Ref<T> Get(std::string_view path) { return dynamic_cast<T*>(Load(path, [](Object& o) { return Fit<T>(o); }).get()); }
    template <class T> std::shared_ptr<AssetLoadOf<T>> GetAsync(std::string_view path) {
        return std::make_shared<AssetLoadOf<T>>(LoadLater(path, [](Object& o) { return Fit<T>(o); }));
    }
    template <class T> std::vector<Ref<T>> GetAll(std::string_view folder);
    /// The record packaged under its class's simple name, made at first use and kept.
    template <class T> Ref<T> Record() { return Get<T>(ClassName<T>()); }

    /// The one that fits a field of that type.
    Ref<Object> Find(std::string_view path, const FieldValue::Type& type);

    void AddLoader(AssetLoader loader);
    /// For things that are made of several files or of a table, such as sprites on shared pages.
    void AddMade(std::string path, std::function<Ref<Object>()> make);
    /// The raw bytes of a packaged file, by its full path below the folder. Throws when missing.
    std::string Bytes(std::string_view file) const;
    bool HasFile(std::string_view file) const;

    /// Destroys what was made at run time or came from bundles and has no `Ref`; done at the earliest in the next frame.
    std::shared_ptr<AssetLoad> ReleaseUnused();

    void OnPhase(Phase phase) override;

private:
    using Accepts = std::function<Object*(Object&)>;          // the asset itself, a component on its root, or null
    template <class T> static Object* Fit(Object& object) {
        if (dynamic_cast<T*>(&object)) return &object;
        if constexpr (std::derived_from<T, Component>)
            if (auto* tree = dynamic_cast<SceneObject*>(&object)) return tree->Get<T>().get();
        return nullptr;
    }
    Ref<Object> Load(std::string_view path, const Accepts& accepts);
    std::shared_ptr<AssetLoad> LoadLater(std::string_view path, Accepts accepts);
    std::vector<std::string> PathsIn(std::string_view folder) const;

    struct Entry;
    Ref<Object> LoadEntry(Entry& entry);

    std::filesystem::path m_Folder;
    std::vector<AssetLoader> m_Loaders;
    std::multimap<std::string, std::shared_ptr<Entry>, std::less<>> m_Entries;      // by path in small letters
    std::vector<std::shared_ptr<AssetLoad>> m_Loading;
};
Resources& PackagedResources();

template <class T> std::vector<Ref<T>> Resources::GetAll(std::string_view folder) {
    std::vector<Ref<T>> found;
    for (const std::string& path : PathsIn(folder))
        if (auto asset = Get<T>(path)) found.push_back(asset);
    return found;
}

} // namespace engine
