/*
 * Finds items by lower-case name and makes their assets on demand. Load makes them within the
 * call, while LoadLater has the bytes read in the background and makes the asset on arrival; both
 * pass through Make, which stores the result in the shared item. An Accepts function then picks
 * the object that fits, so items of different classes can share a name. While an asset is being
 * made, s_Making lets LoadNamed prefer its own shelf.
 */
#include "engine/assets/AssetShelf.h"
#include "engine/assets/Background.h"
#include "engine/assets/Sweeper.h"
#include "engine/values/Text.h"

namespace engine {

static AssetShelf* s_Making = nullptr;                        // whose asset is being made

AssetShelf::~AssetShelf() { Clear(true); }

void AssetShelf::Put(Item item) {
    const std::string key = Lower(item.name);
    m_Items.emplace(key, std::make_shared<Item>(std::move(item)));
}

// Loads under way hold the old flag and see it turn false, while later loads get a fresh one. The
// items are moved out first, so whatever destroying them sets off meets an empty shelf.
void AssetShelf::Clear(bool destroy) {
    *std::exchange(m_Open, std::make_shared<bool>(true)) = false;
    for (const auto& [key, item] : std::exchange(m_Items, {})) {
        if (destroy) Destroy(item->asset);
        else if (auto* tree = dynamic_cast<SceneObject*>(item->asset.get())) Engine::Get<Sweeper>().Leave(tree);
    }
}

AssetShelf::ItemList AssetShelf::Items(std::string_view path) const {
    ItemList items;                                           // a list of its own, since making one may put more here
    const auto [first, last] = m_Items.equal_range(Lower(path));
    for (auto item = first; item != last; ++item) items.push_back(item->second);
    // The one in that very spelling first, so that a picture `tab` does not make the template `Tab`.
    if (items.size() > 1) std::stable_partition(items.begin(), items.end(), [&](const auto& item) { return item->name == path; });
    return items;
}

AssetShelf::ItemList AssetShelf::ItemsIn(std::string_view folder) const {
    const std::string start = folder.empty() ? std::string() : Lower(folder) + "/";
    ItemList items;
    // Keys are sorted, so a folder is one unbroken run. The slash in "cars/" keeps "carsets/a"
    // out.
    for (auto item = m_Items.lower_bound(start); item != m_Items.end() && item->first.starts_with(start); ++item)
        if (!item->second->apart) items.push_back(item->second);
    return items;
}

// A failed item is not tried again. An asset that was made and later destroyed reads as none while
// broken is still false, so the next request makes it anew.
Ref<Object> AssetShelf::Make(Item& item, const std::function<std::string()>& read) {
    if (item.asset || item.broken || item.making) return item.asset;      // one that refers to itself finds none
    item.making = true;
    // Making one asset can make another from a different shelf, so the outer shelf is remembered
    // and put back afterwards.
    AssetShelf* outer = std::exchange(s_Making, this);
    try {
        item.asset = item.make(read ? read() : std::string());
    } catch (const std::exception& error) {                   // whoever asks finds none; that is no failure of the game
        Log(LogKind::Error, error.what(), item.name);
    }
    s_Making = outer;
    item.making = false;
    item.broken = !item.asset;                                // told once
    if (auto* asset = dynamic_cast<Asset*>(item.asset.get())) {
        asset->origin = m_Origin;
        if (asset->name.empty()) asset->name = item.name;
    }
    return item.asset;
}

// Items of the same name are tried in turn; one that fails or does not fit is passed over, though
// it has been made by then.
Ref<Object> AssetShelf::Load(std::string_view path, const Accepts& accepts) {
    for (const auto& item : Items(path))
        if (const auto asset = Make(*item, item->read))
            if (Object* fitting = accepts(*asset)) return fitting;
    return nullptr;
}

std::shared_ptr<AssetLoad> AssetShelf::LoadLater(ItemList items, Accepts accepts, bool all) {
    auto load = std::make_shared<AssetLoad>();
    // With no items this is 0, which equals the arrivals, so the load is done at once.
    load->m_Expected = items.size();
    for (const auto& item : items) {
        struct Delivery {
            std::string bytes;
            std::exception_ptr error;
        };
        // Shared by both steps: the background fills it, and the arrival takes from it. A read
        // error is kept and rethrown inside Make, which logs it and marks the item broken.
        const auto delivery = std::make_shared<Delivery>();
        const bool isThere = bool(item->asset);
        const auto work = [delivery, read = isThere ? nullptr : item->read] {
            try {
                if (read) delivery->bytes = read();
            } catch (...) {
                delivery->error = std::current_exception();
            }
        };
        const auto take = [delivery] {
            if (delivery->error) std::rethrow_exception(delivery->error);
            return std::move(delivery->bytes);
        };
        // The flag is captured beside the bare this pointer and checked before the shelf is
        // touched, since the destructor clears it too. The arrival is counted first, so the load
        // still becomes done.
        InBackground().Do(work, [this, open = m_Open, load, item, accepts, all, isThere, take] {
            ++load->m_Arrived;
            if (!*open || (!all && !load->m_Objects.empty())) return;
            if (const auto asset = Make(*item, isThere ? item->read : take))       // it may have been destroyed meanwhile
                if (Object* fitting = accepts(*asset)) load->m_Objects.emplace_back(fitting);
        });
    }
    return load;
}

Ref<Object> AssetShelf::LoadNamed(std::string_view path, const Accepts& accepts) {
    // A bundle's template thus finds the bundle's own picture before one of this shelf.
    if (s_Making && s_Making != this)
        if (const auto own = s_Making->Load(path, accepts)) return own;
    return Load(path, accepts);
}

// If the asset itself does not suit the field, the components on a tree's root are tried, in their
// order.
Ref<Object> AssetShelf::FindFor(std::string_view path, const FieldValue::Type& type) {
    return LoadNamed(path, [&](Object& object) -> Object* {
        if (type.fits(&object)) return &object;
        if (auto* tree = dynamic_cast<SceneObject*>(&object))
            for (Component* component : tree->components())
                if (type.fits(component)) return component;
        return nullptr;
    });
}

} // namespace engine
