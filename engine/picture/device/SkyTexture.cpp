/*
 * Hands the levels of a sky file to the driver as one mipmapped texture, once, at the first
 * Upload.
 */
#include "engine/picture/device/SkyTexture.h"
#include <epoxy/gl.h>

namespace engine {

SkyTexture::SkyTexture(SkyFile file) : m_File(std::move(file)) { SetShape(m_File.width, m_File.height); }

uint32_t SkyTexture::Upload() {
    if (m_Gpu) return m_Gpu.get();
    glBindTexture(GL_TEXTURE_2D, m_Gpu.Make());
    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
    for (int level = 0; level < SkyFile::levelCount; ++level)
        glTexImage2D(GL_TEXTURE_2D, level, GL_RGBA16F, m_File.Width(level), m_File.Height(level), 0, GL_RGBA, GL_HALF_FLOAT,
                     m_File.levels[size_t(level)].data());
    // The levels end before 1 by 1 in a large picture. Without this limit GL would count the
    // texture as incomplete and not sample it properly.
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAX_LEVEL, SkyFile::levelCount - 1);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR_MIPMAP_NEAREST);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_REPEAT);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    return m_Gpu.get();
}

} // namespace engine
