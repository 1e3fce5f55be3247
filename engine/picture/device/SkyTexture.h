#pragma once
#include "engine/picture/device/SkyFile.h"
#include "engine/picture/device/Texture.h"

namespace engine {

/// Surroundings that light a surface and are mirrored in it: photographed ones from a `.sky` file, or what a
/// `ReflectionProbe` sees. Its level tells the roughness, see `SkyFile`.
class SkyTexture : public Texture {
public:
    explicit SkyTexture(SkyFile file);

    const SkyFile& file() const { return m_File; }
    uint32_t Upload() override;

private:
    SkyFile m_File;
};

} // namespace engine
