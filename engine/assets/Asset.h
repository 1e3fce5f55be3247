#pragma once
#include "engine/core/ClassInfo.h"
#include "engine/core/Copier.h"
#include "engine/core/Object.h"

namespace engine {

/// Shared data: pictures, materials, meshes, sounds, records. Loaded once, found by name, reads as none once released.
class Asset : public Object {
public:
    enum class Origin : uint8_t { Packaged, Bundle, Made };
    Origin origin = Origin::Made;
    const ClassInfo* assetClass = nullptr;

protected:
    Asset();
    ~Asset() override;

private:
    size_t m_Place;                                           // in the list of living assets
};

template <class T, class... Args> Ref<T> NewAsset(Args&&... args) {
    auto* asset = new T(std::forward<Args>(args)...);
    asset->assetClass = &ClassOf<T>();
    return asset;
}

/// A new asset with the same stored fields, named after its source with `(Clone)`. Classes with other contents (pictures,
/// meshes) have a `Copy` of their own.
template <class T> Ref<T> CopyAsset(const Ref<T>& source) {
    const Ref<T> copy = static_cast<T*>(source->assetClass->make());
    copy->assetClass = source->assetClass;
    copy->name = source->name + "(Clone)";
    CopyStoredFields(*source, *copy);
    return copy;
}

/// All living assets, for the sweep and for searches by class.
const std::vector<Asset*>& LivingAssets();

} // namespace engine
