#pragma once
#include "engine/assets/Asset.h"
#include "engine/assets/AssetLoad.h"
#include "engine/core/SceneObject.h"
#include <map>

namespace engine {

/// Assets by name, each made when it is first asked for and then shared. Letter case does not count. Nothing there, or
/// another class: none, without an error. `T` may be a component: then the one on a template's root is meant.
class AssetShelf {
public:
    struct Item {
        std::string name;                                     // in its own spelling
        std::function<std::string()> read;                    // its bytes, on any thread; may be missing
        /// Makes the asset from the bytes. What it throws is logged once; whoever asks then finds none.
        std::function<Ref<Object>(const std::string& bytes)> make;
        bool apart = false;                                   // left out when all are asked for
        Ref<Object> asset;
        bool making = false;
        bool broken = false;
    };

    explicit AssetShelf(Asset::Origin origin) : m_Origin(origin) {}
    AssetShelf(const AssetShelf&) = delete;
    ~AssetShelf();

    void Put(Item item);
    /// Takes all away. Assets that are not destroyed stay for whoever refers to them. Loads under way end with none.
    void Clear(bool destroy);

    template <class T> Ref<T> Get(std::string_view path) { return dynamic_cast<T*>(Load(path, Fit<T>).get()); }
    template <class T> std::shared_ptr<AssetLoadOf<T>> GetAsync(std::string_view path) {
        return std::make_shared<AssetLoadOf<T>>(LoadLater(Items(path), Fit<T>, false));
    }
    /// All below a folder, in order of their names; all there are for an empty one.
    template <class T> std::vector<Ref<T>> GetAll(std::string_view folder);
    template <class T> std::shared_ptr<AssetLoadOf<T>> GetAllAsync(std::string_view folder) {
        return std::make_shared<AssetLoadOf<T>>(LoadLater(ItemsIn(folder), Fit<T>, true));
    }
    bool Has(std::string_view path) const { return !Items(path).empty(); }

    /// What data means by a name: an asset of the shelf whose asset is being made just now, else of this one.
    template <class T> Ref<T> GetNamed(std::string_view path) { return dynamic_cast<T*>(LoadNamed(path, Fit<T>).get()); }
    /// The same for a field that holds a reference.
    Ref<Object> FindFor(std::string_view path, const FieldValue::Type& type);

private:
    using ItemList = std::vector<std::shared_ptr<Item>>;
    using Accepts = std::function<Object*(Object&)>;          // the asset itself, a component on its root, or null
    template <class T> static Object* Fit(Object& object) {
        if (dynamic_cast<T*>(&object)) return &object;
        if constexpr (std::derived_from<T, Component>)
            if (auto* tree = dynamic_cast<SceneObject*>(&object)) return tree->Get<T>().get();
        return nullptr;
    }
    ItemList Items(std::string_view path) const;
    ItemList ItemsIn(std::string_view folder) const;
    Ref<Object> Load(std::string_view path, const Accepts& accepts);
    Ref<Object> LoadNamed(std::string_view path, const Accepts& accepts);
    std::shared_ptr<AssetLoad> LoadLater(ItemList items, Accepts accepts, bool all);
    Ref<Object> Make(Item& item, const std::function<std::string()>& read);

    Asset::Origin m_Origin;
    std::multimap<std::string, std::shared_ptr<Item>, std::less<>> m_Items;     // by name in small letters
    std::shared_ptr<bool> m_Open = std::make_shared<bool>(true);                // false once cleared
};

template <class T> std::vector<Ref<T>> AssetShelf::GetAll(std::string_view folder) {
    std::vector<Ref<T>> found;
    for (const auto& item : ItemsIn(folder))
        if (const auto asset = Make(*item, item->read))
            if (auto* fitting = dynamic_cast<T*>(Fit<T>(*asset))) found.emplace_back(fitting);
    return found;
}

} // namespace engine
