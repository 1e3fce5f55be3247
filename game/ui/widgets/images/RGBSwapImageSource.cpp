#include "game/ui/widgets/images/RGBSwapImageSource.h"

namespace game {

Ref<Material> SwapSource::GetMaterial() {
    if (cachedMaterial || !RGBSwapImageSource::basedMaterial()) return cachedMaterial;
    cachedMaterial = Copy(RGBSwapImageSource::basedMaterial());
    const auto take = [&](const Ref<Sprite>& sprite, NameId texture, NameId map) {
        if (!sprite) return;
        const Rect uv = sprite->uv();
        cachedMaterial->Set(texture, sprite->texture);
        cachedMaterial->Set(map, Vector4(uv.position(), uv.right(), uv.top()));
    };
    take(_r, "_RTex", "_RMap");
    take(_g, "_GTex", "_GMap");
    take(_b, "_BTex", "_BMap");
    return cachedMaterial;
}

void SwapSource::fields(Fields& f) { f("_r", _r)("_g", _g)("_b", _b); }

Ref<Material> RGBSwapImageSource::basedMaterial() {
    const auto source = instance();
    return source ? source->_basedMaterial : nullptr;
}

Ref<Material> RGBSwapImageSource::GetMaterial(SwapSourceType type) {
    const auto source = instance();
    return source && size_t(type) < source->_swapSources.size() ? source->_swapSources[size_t(type)].GetMaterial() : nullptr;
}

void RGBSwapImageSource::fields(Fields& f) { f("_basedMaterial", _basedMaterial)("_swapSources", _swapSources); }

} // namespace game
