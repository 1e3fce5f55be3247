/*
 * Saves three textures of a material with their offsets and scales, and writes them back after the
 * material was repainted. The constructor reads them once, so later changes to the source are not
 * seen.
 */
#include "game/car/surfaces/SpinMaterial.h"
#include "game/car/surfaces/MaterialConstValue.h"

namespace game {

// The position here is also the position in m_Pictures, which has room for three; a longer list
// needs a larger array there.
static constexpr std::array keptPictures = {MaterialConstValue::MainTex, MaterialConstValue::ColorMap, MaterialConstValue::BumpMap};

SpinMaterial::SpinMaterial(const Ref<Material>& source, bool isInstanceMaterial) {
    if (!source) return;
    // Without this copy, ApplyTextures needs a target from the caller, and the form without
    // arguments does nothing.
    if (isInstanceMaterial) cachedMaterial = Copy(source);
    for (size_t i = 0; i < keptPictures.size(); ++i)
        m_Pictures[i] = {source->Get<Ref<Texture>>(keptPictures[i]), source->GetOffset(keptPictures[i]), source->GetScale(keptPictures[i])};
}

void SpinMaterial::ApplyTextures(Material& targetMaterial) const {
    for (size_t i = 0; i < keptPictures.size(); ++i) {
        targetMaterial.Set(keptPictures[i], m_Pictures[i].texture);
        targetMaterial.SetOffset(keptPictures[i], m_Pictures[i].offset);
        targetMaterial.SetScale(keptPictures[i], m_Pictures[i].scale);
    }
}

void SpinMaterial::ApplyTextures() const {
    if (cachedMaterial) ApplyTextures(*cachedMaterial);
}

void SpinMaterial::Destroy() { engine::Destroy(cachedMaterial); }

} // namespace game
