/*
 * Keeps a texture's pixels in main memory and brings them to the graphics card when `Upload` is
 * called. `Update` writes into the bytes and widens a range of changed rows; `Upload` sends that
 * range and empties it. Colours stay unmultiplied in memory and are multiplied by their alpha on
 * the way to the card, so `ReadPixels` gives back what was put in. `Upload` needs a current OpenGL
 * context once there is something to send.
 */
#include "engine/picture/Texture.h"
#include <cstring>
#include <epoxy/gl.h>

namespace engine {

Texture::Texture(Pixels pixels) : Texture(pixels.width, pixels.height) {
    if (!m_Bytes.empty()) std::memcpy(m_Bytes.data(), pixels.colours.data(), m_Bytes.size());
}

Texture::Texture(int width, int height, Format format)
    : m_Width(width), m_Height(height), m_Format(format), m_Bytes(size_t(width) * size_t(height) * size_t(bytesPerPixel())), m_ChangedTo(height) {}

Pixels Texture::ReadPixels() const {
    if (m_Bytes.empty()) return {};
    Pixels pixels(m_Width, m_Height, {255, 255, 255, 255});
    if (m_Format == Format::Colour) std::memcpy(pixels.colours.data(), m_Bytes.data(), m_Bytes.size());
    else for (size_t i = 0; i < m_Bytes.size(); ++i) pixels.colours[i].a = m_Bytes[i];
    return pixels;
}

void Texture::Update(int x, int y, int width, int height, std::span<const uint8_t> bytes) {
    const size_t row = size_t(width) * size_t(bytesPerPixel());
    const bool isInside = x >= 0 && y >= 0 && width >= 0 && height >= 0 && x + width <= m_Width && y + height <= m_Height;
    // The bytes must be rows without gaps between them, exactly as many as the part needs. All is
    // checked before the first write, so a refused update changes nothing.
    if (!isInside || bytes.size() != row * size_t(height) || m_Bytes.empty())
        throw std::invalid_argument("a part of " + name + " lies outside of it");
    for (int i = 0; i < height; ++i) {
        // With four bytes a pixel and a width of 100, the part's first row at x 10, y 2 begins at
        // byte (2 * 100 + 10) * 4 = 840.
        const size_t to = (size_t(y + i) * size_t(m_Width) + size_t(x)) * size_t(bytesPerPixel());
        std::memcpy(m_Bytes.data() + to, bytes.data() + size_t(i) * row, row);
    }
    // The range runs from `m_ChangedFrom` up to but not including `m_ChangedTo`, and is empty when
    // they meet. Changes to rows 2 to 4 and 10 to 11 join to 2 and 12, so the untouched rows
    // between are sent as well.
    const bool isClean = m_ChangedFrom >= m_ChangedTo;
    m_ChangedFrom = isClean ? y : std::min(m_ChangedFrom, y);
    m_ChangedTo = isClean ? y + height : std::max(m_ChangedTo, y + height);
}

void Texture::UploadRows(int first, int count) {
    const size_t row = size_t(m_Width) * size_t(bytesPerPixel());
    const uint8_t* rows = m_Bytes.data() + size_t(first) * row;
    // OpenGL expects rows to start at multiples of four bytes by default, which would skew
    // one-byte pixels at widths such as 5.
    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
    if (m_Format == Format::Coverage) {
        glTexSubImage2D(GL_TEXTURE_2D, 0, 0, first, m_Width, count, GL_RED, GL_UNSIGNED_BYTE, rows);
        return;
    }
    // A copy, so that the bytes in memory stay unmultiplied for later reads and uploads.
    std::vector<uint8_t> multiplied(rows, rows + size_t(count) * row);
    for (size_t i = 0; i < multiplied.size(); i += 4) {
        const unsigned alpha = multiplied[i + 3];
        if (alpha == 255) continue;
        // Adding 127 rounds to the nearest value: 200 at alpha 128 gives 25727 / 255, which is
        // 100.
        for (size_t channel = i; channel < i + 3; ++channel) multiplied[channel] = uint8_t((multiplied[channel] * alpha + 127) / 255);
    }
    glTexSubImage2D(GL_TEXTURE_2D, 0, 0, first, m_Width, count, GL_RGBA, GL_UNSIGNED_BYTE, multiplied.data());
}

uint32_t Texture::Upload() {
    if (m_Bytes.empty()) return 0;
    const bool isNew = !m_Gpu;
    // Returns without binding, so a caller cannot count on the texture being bound afterwards.
    if (!isNew && m_ChangedFrom >= m_ChangedTo) return m_Gpu.get();
    glBindTexture(GL_TEXTURE_2D, m_Gpu.Make());
    if (isNew) {
        const bool isColour = m_Format == Format::Colour;
        glTexImage2D(GL_TEXTURE_2D, 0, isColour ? GL_RGBA8 : GL_R8, m_Width, m_Height, 0, isColour ? GL_RGBA : GL_RED, GL_UNSIGNED_BYTE,
            nullptr);
        // Only red is stored; the other channels read it too, so the shader sees the coverage four
        // times, like white multiplied by its alpha.
        if (!isColour)
            for (const GLenum channel : {GL_TEXTURE_SWIZZLE_G, GL_TEXTURE_SWIZZLE_B, GL_TEXTURE_SWIZZLE_A}) glTexParameteri(GL_TEXTURE_2D, channel, GL_RED);
        // `repeats`, `smooth` and the filter for `mips` are read only while the texture is new on
        // the card; later changes do not reach it.
        const GLint wrap = repeats ? GL_REPEAT : GL_CLAMP_TO_EDGE, filter = smooth ? GL_LINEAR : GL_NEAREST;
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, wrap);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, wrap);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, filter);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, mips && smooth ? GL_LINEAR_MIPMAP_LINEAR : filter);
        m_ChangedFrom = 0;
        m_ChangedTo = m_Height;
    }
    UploadRows(m_ChangedFrom, m_ChangedTo - m_ChangedFrom);
    // Smaller levels are made from the full one, so this follows the upload of the rows.
    if (mips && smooth) glGenerateMipmap(GL_TEXTURE_2D);
    m_ChangedFrom = m_ChangedTo = 0;
    return m_Gpu.get();
}

} // namespace engine
