#pragma once
#include "engine/picture/things/Material.h"
#include "engine/picture/things/Sprite.h"
#include "game/foundation/Singleton.h"
#include "game/ui/base/SwapSourceType.h"

namespace game {

/// One colour scheme: frames are drawn in pure red, green and blue, and each of them becomes a picture.
class SwapSource {
public:
    /// The same for all who show it.
    Ref<Material> GetMaterial();
    void fields(Fields& f);

private:
    Ref<Sprite> _r, _g, _b;
    Ref<Material> cachedMaterial;
};

/// The colour schemes of all icon frames.
class RGBSwapImageSource : public InternalSingletonDataAsset<RGBSwapImageSource> {
public:
    /// None for a scheme that the record lacks, and without the record.
    static Ref<Material> GetMaterial(SwapSourceType type);
    static Ref<Material> basedMaterial();

    void fields(Fields& f) override;

private:
    Ref<Material> _basedMaterial;
    std::vector<SwapSource> _swapSources;                     // by `SwapSourceType`
};

} // namespace game
