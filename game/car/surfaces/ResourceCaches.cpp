/*
 * Loads packaged objects, materials and meshes by path on the first Get and returns the kept
 * reference afterwards. The array and paint classes only choose an entry and leave the loading to
 * it. UnloadCache drops the references but not the paths, so the next Get loads again.
 */
#include "game/car/surfaces/ResourceCaches.h"
#include "engine/assets/Resources.h"
#include "engine/core/Log.h"
#include "engine/picture/drawers/MeshDrawer.h"

namespace game {

Ref<SceneObject> SceneObjectResources::Get() {
    if (!_cachedSceneObject) _cachedSceneObject = PackagedResources().Get<SceneObject>(_sceneObjectPath);
    return _cachedSceneObject;
}

Ref<Material> MaterialResources::Get() {
    if (!_cachedMaterial) _cachedMaterial = PackagedResources().Get<Material>(_materialPath);
    return _cachedMaterial;
}

// A mesh packaged under the full path wins. Otherwise the path is cut at its last slash: in
// cars/plate/Plate that is position 10, so the model is the first 10 characters and the object
// name starts at 11.
static Ref<Mesh> FindMesh(const std::string& path) {
    if (const auto mesh = PackagedResources().Get<Mesh>(path)) return mesh;
    const size_t slash = path.rfind('/');
    if (slash == path.npos) return nullptr;
    const auto model = PackagedResources().Get<SceneObject>(path.substr(0, slash));
    if (!model) return nullptr;
    // Inactive objects are searched too, and the first drawer whose object has the name decides,
    // even if its mesh is null.
    for (const auto& drawer : model->GetAllBelow<MeshDrawer>(Inactive::Too))
        if (drawer->object().name == path.substr(slash + 1)) return drawer->mesh;
    return nullptr;
}

Ref<Mesh> MeshResources::Get() {
    if (!_cachedMesh) _cachedMesh = FindMesh(_meshPath);
    return _cachedMesh;
}

// The pointer leads into the vector, so that Get fills the cache of the stored entry and not that
// of a copy.
template <class T> static T* ItemAt(std::vector<T>& items, int index) {
    if (index >= 0 && size_t(index) < items.size()) return &items[size_t(index)];
    Log(LogKind::Error, "インデックス番号が正しくありません. (" + std::to_string(index) + ")");
    return nullptr;
}

Ref<Material> ArrayMaterialResources::Get(int index) {
    auto* item = ItemAt(_materials, index);
    return item ? item->Get() : nullptr;
}

void ArrayMaterialResources::UnloadCache() {
    for (auto& item : _materials) item.UnloadCache();
}

Ref<Mesh> ArrayMeshResources::Get(int index) {
    auto* item = ItemAt(_meshes, index);
    return item ? item->Get() : nullptr;
}

void ArrayMeshResources::UnloadCache() {
    for (auto& item : _meshes) item.UnloadCache();
}

void BodyPaintResources::UnloadCache() {
    _advanced.UnloadCache();
    _simple.UnloadCache();
}

void WheelPaintResources::UnloadCache() {
    _spork.UnloadCache();
    _rim.UnloadCache();
}

} // namespace game
