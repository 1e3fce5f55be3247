#include "engine/picture/device/Texture.h"
#include "engine/core/Log.h"
#include "engine/picture/Pictures.h"
#include <bit>
#include <cstring>
#include <epoxy/gl.h>

namespace engine {

Texture::Texture(Pixels pixels)
    : m_Width(pixels.width), m_Height(pixels.height), m_Colours(std::move(pixels.colours)), m_ChangedTo(pixels.height), m_IsFixed(true) {}

Texture::Texture(std::string png) : m_Png(std::move(png)), m_IsFixed(true) {
    const auto [width, height] = Pixels::SizeOfPng(m_Png);
    SetShape(width, height);
    m_ChangedTo = height;
}

Texture::Texture(int width, int height, Format format) : m_Width(width), m_Height(height), m_Format(format), m_ChangedTo(height) {
    const size_t count = size_t(width) * size_t(height);
    if (format == Format::Colour) m_Colours.resize(count, {0, 0, 0, 0});
    else m_Coverage.resize(count);
}

std::span<const uint8_t> Texture::bytes() const {
    if (m_Format == Format::Coverage) return m_Coverage;
    return {reinterpret_cast<const uint8_t*>(m_Colours.data()), m_Colours.size() * sizeof(Colour8)};
}

void Texture::Unpack() {
    if (m_Png.empty() || m_Gpu || !m_Colours.empty()) return;
    try {
        m_Colours = Pixels::FromPng(m_Png).colours;
    } catch (const std::exception& error) {                   // broken behind its first bytes
        Log(LogKind::Error, name + ": " + error.what());
        m_Colours.assign(size_t(m_Width) * size_t(m_Height), {0, 0, 0, 0});
    }
}

Pixels Texture::ReadPixels() const {
    if (!m_Png.empty()) return Pixels::FromPng(m_Png);
    if (bytes().empty()) return {};
    Pixels pixels(m_Width, m_Height, {255, 255, 255, 255});
    if (m_Format == Format::Colour) pixels.colours = m_Colours;
    else
        for (size_t i = 0; i < m_Coverage.size(); ++i) pixels.colours[i].a = m_Coverage[i];
    return pixels;
}

void Texture::Update(int x, int y, int width, int height, std::span<const uint8_t> given) {
    Unpack();
    const size_t row = size_t(width) * size_t(bytesPerPixel());
    const bool isInside = x >= 0 && y >= 0 && width >= 0 && height >= 0 && x + width <= m_Width && y + height <= m_Height;
    if (!isInside || given.size() != row * size_t(height) || bytes().empty())
        throw std::invalid_argument("a part of " + name + " lies outside of it");
    uint8_t* const all = m_Format == Format::Colour ? reinterpret_cast<uint8_t*>(m_Colours.data()) : m_Coverage.data();
    for (int i = 0; i < height; ++i) {
        const size_t to = (size_t(y + i) * size_t(m_Width) + size_t(x)) * size_t(bytesPerPixel());
        std::memcpy(all + to, given.data() + size_t(i) * row, row);
    }
    m_Png.clear();                                            // it would bring the old part back
    const bool isClean = m_ChangedFrom >= m_ChangedTo;
    m_ChangedFrom = isClean ? y : std::min(m_ChangedFrom, y);
    m_ChangedTo = isClean ? y + height : std::max(m_ChangedTo, y + height);
}

// --- on the way to the driver ---------------------------------------------------------------------------------------

// A colour is a number of four bytes here, alpha highest, and two of its channels are worked on at once: pictures are large, and
// a screen waits for them.
using Colours = std::vector<uint32_t>;
static constexpr uint32_t twoChannels = 0x00ff00ff;

static uint32_t MultipliedByAlpha(Colour8 given) {
    const uint32_t colour = std::bit_cast<uint32_t>(given), alpha = given.a;
    const auto share = [alpha](uint32_t channels) {           // channels * alpha / 255, rounded
        const uint32_t product = channels * alpha + 0x007f007f;
        return (product + 0x00010001 + (product >> 8 & twoChannels)) >> 8 & twoChannels;
    };
    return share(colour & twoChannels) | share(colour >> 8 & 0xff) << 8 | alpha << 24;
}

static uint32_t MiddleOf(uint32_t a, uint32_t b, uint32_t c, uint32_t d) {
    const auto middle = [=](int shift) {
        const auto channels = [shift](uint32_t colour) { return colour >> shift & twoChannels; };
        return (channels(a) + channels(b) + channels(c) + channels(d) + 0x00020002) >> 2 & twoChannels;
    };
    return middle(0) | middle(8) << 8;
}

/// The picture in half its size.
static Colours Halved(const Colours& colours, int width, int height) {
    const int halfWidth = std::max(width / 2, 1), halfHeight = std::max(height / 2, 1);
    Colours half(size_t(halfWidth) * size_t(halfHeight));
    uint32_t* to = half.data();
    for (int y = 0; y < halfHeight; ++y) {
        const uint32_t* low = colours.data() + size_t(y) * 2 * size_t(width);
        const uint32_t* high = height > 1 ? low + width : low;
        const int right = width > 1 ? 1 : 0;
        for (int x = 0; x < halfWidth; ++x, low += 2, high += 2) *to++ = MiddleOf(low[0], low[right], high[0], high[right]);
    }
    return half;
}

static void UploadSmallerCopies(Colours colours, int width, int height) {
    for (int level = 1; width > 1 || height > 1; ++level) {
        colours = Halved(colours, width, height);
        width = std::max(width / 2, 1);
        height = std::max(height / 2, 1);
        glTexImage2D(GL_TEXTURE_2D, level, GL_RGBA8, width, height, 0, GL_RGBA, GL_UNSIGNED_BYTE, colours.data());
    }
}

void Texture::UploadColours(int first, int count, bool withSmallerCopies) const {
    const Colour8* from = m_Colours.data() + size_t(first) * size_t(m_Width);
    Colours colours(size_t(count) * size_t(m_Width));
    std::transform(from, from + colours.size(), colours.begin(), MultipliedByAlpha);
    glTexSubImage2D(GL_TEXTURE_2D, 0, 0, first, m_Width, count, GL_RGBA, GL_UNSIGNED_BYTE, colours.data());
    if (withSmallerCopies) UploadSmallerCopies(std::move(colours), m_Width, m_Height);
}

void Texture::UploadRows(int first, int count) {
    const bool hasMips = mips && smooth, makesMips = hasMips && m_Format == Format::Colour && count == m_Height;
    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
    const uint8_t* rows = bytes().data() + size_t(first) * size_t(m_Width);
    if (m_Format == Format::Colour) UploadColours(first, count, makesMips);
    else glTexSubImage2D(GL_TEXTURE_2D, 0, 0, first, m_Width, count, GL_RED, GL_UNSIGNED_BYTE, rows);
    if (hasMips && !makesMips) glGenerateMipmap(GL_TEXTURE_2D);
}

void Texture::Rest(uint64_t picture) {
    if (!m_Png.empty() && m_DrawnIn <= picture) m_Gpu.Free();
}

uint32_t Texture::Upload() {
    m_DrawnIn = ThePictures().number();
    Unpack();
    if (bytes().empty()) return m_Gpu.get();
    const bool isNew = !m_Gpu;
    if (!isNew && m_ChangedFrom >= m_ChangedTo) return m_Gpu.get();
    glBindTexture(GL_TEXTURE_2D, m_Gpu.Make());
    if (isNew) {
        const bool isColour = m_Format == Format::Colour;
        glTexImage2D(GL_TEXTURE_2D, 0, isColour ? GL_RGBA8 : GL_R8, m_Width, m_Height, 0, isColour ? GL_RGBA : GL_RED, GL_UNSIGNED_BYTE,
                     nullptr);
        if (!isColour)
            for (const GLenum channel : {GL_TEXTURE_SWIZZLE_G, GL_TEXTURE_SWIZZLE_B, GL_TEXTURE_SWIZZLE_A})
                glTexParameteri(GL_TEXTURE_2D, channel, GL_RED);
        const GLint wrap = repeats ? GL_REPEAT : GL_CLAMP_TO_EDGE, filter = smooth ? GL_LINEAR : GL_NEAREST;
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, wrap);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, wrap);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, filter);
        // What repeats runs to the horizon, where the steps between its copies would show. All else takes the nearest: quicker.
        const GLint smaller = repeats ? GL_LINEAR_MIPMAP_LINEAR : GL_LINEAR_MIPMAP_NEAREST;
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, mips && smooth ? smaller : filter);
        m_ChangedFrom = 0;
        m_ChangedTo = m_Height;
    }
    UploadRows(m_ChangedFrom, m_ChangedTo - m_ChangedFrom);
    m_ChangedFrom = m_ChangedTo = 0;
    if (m_IsFixed) m_Colours = std::vector<Colour8>();        // `{}` would keep the memory
    return m_Gpu.get();
}

} // namespace engine
