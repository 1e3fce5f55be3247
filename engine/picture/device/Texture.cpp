/*
 * Holds a picture as PNG, colours or coverage and brings it to the driver when it is drawn. Upload
 * decides what is due: a PNG is decoded straight into driver form, other contents go up by the
 * range of rows that Update has marked as changed. Colours are multiplied by their alpha on the
 * way, before smaller copies are made, so that transparent pixels do not bleed into them. Rest
 * frees the driver's copy of a PNG, which the next Upload makes again.
 */
#include "engine/picture/device/Texture.h"
#include "engine/core/Log.h"
#include "engine/picture/Pictures.h"
#include <bit>
#include <cstring>
#include <epoxy/gl.h>
#include <functional>

namespace engine {

// The range of changed rows covers the whole picture from the start, so the first Upload sends
// everything.
Texture::Texture(Pixels pixels)
    : m_Width(pixels.width), m_Height(pixels.height), m_Colours(std::move(pixels.colours)), m_ChangedTo(pixels.height), m_IsFixed(true) {}

// Only the size is worked out here; the colours wait until Update or Upload needs them.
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

// Gives Update something to write into. A broken picture becomes transparent in its full size, so
// the checks of Update still hold.
void Texture::Unpack() {
    if (m_Png.empty() || m_Gpu) return;
    try {
        m_Colours = Pixels::FromPng(m_Png).colours;
    } catch (const std::exception& error) {                   // broken behind its first bytes
        Log(LogKind::Error, name + ": " + error.what());
        m_Colours.assign(size_t(m_Width) * size_t(m_Height), {0, 0, 0, 0});
    }
}

// Coverage comes back as white with the coverage as alpha: 128 becomes 255, 255, 255, 128. A fixed
// texture made from pixels gives an empty picture once it was uploaded, as its colours are gone by
// then.
Pixels Texture::ReadPixels() const {
    if (!m_Png.empty()) return Pixels::FromPng(m_Png);
    if (bytes().empty()) return {};
    Pixels pixels(m_Width, m_Height, {255, 255, 255, 255});
    if (m_Format == Format::Colour) pixels.colours = m_Colours;
    else
        for (size_t i = 0; i < m_Coverage.size(); ++i) pixels.colours[i].a = m_Coverage[i];
    return pixels;
}

// The given bytes must be packed rows of just this part, in the texture's own format. It throws
// before anything is written, also when the texture no longer holds its contents in main memory.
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
    // An empty range is replaced, any other is widened to hold both: with rows 10 to 20 waiting, a
    // change of 30 to 35 makes it 10 to 35.
    const bool isClean = m_ChangedFrom >= m_ChangedTo;
    m_ChangedFrom = isClean ? y : std::min(m_ChangedFrom, y);
    m_ChangedTo = isClean ? y + height : std::max(m_ChangedTo, y + height);
}

// --- on the way to the driver ---------------------------------------------------------------------------------------

// A colour is a number of four bytes here, alpha highest, and two of its channels are worked on at once: pictures are large, and
// a screen waits for them.
using Colours = std::vector<uint32_t>;
static constexpr uint32_t twoChannels = 0x00ff00ff;

// Red and blue go through one multiplication, green through another. Alpha itself is only put back
// in its place.
static uint32_t MultipliedByAlpha(Colour8 given) {
    const uint32_t colour = std::bit_cast<uint32_t>(given), alpha = given.a;
    const auto share = [alpha](uint32_t channels) {           // channels * alpha / 255, rounded
        // Dividing by 255 is done with shifts: 200 * 128 + 127 = 25727, then (25727 + 1 + 100) >>
        // 8 = 100. Even 255 * 255 stays below 65536 with what is added, so the lower channel never
        // carries into the upper one.
        const uint32_t product = channels * alpha + 0x007f007f;
        return (product + 0x00010001 + (product >> 8 & twoChannels)) >> 8 & twoChannels;
    };
    return share(colour & twoChannels) | share(colour >> 8 & 0xff) << 8 | alpha << 24;
}

static uint32_t MiddleOf(uint32_t a, uint32_t b, uint32_t c, uint32_t d) {
    const auto middle = [=](int shift) {
        const auto channels = [shift](uint32_t colour) { return colour >> shift & twoChannels; };
        // Adding 2 before the division by 4 rounds: 10, 20, 30 and 41 give 103 >> 2 = 25. The sum
        // is at most 1022, so it fits the 16 bits of its channel; the mask removes what the shift
        // brings down from the upper one.
        return (channels(a) + channels(b) + channels(c) + channels(d) + 0x00020002) >> 2 & twoChannels;
    };
    return middle(0) | middle(8) << 8;
}

/// Two rows in half their length.
template <class Read> static void Halve(int width, const auto* low, const auto* high, uint32_t* to, Read read) {
    // A row of one pixel has no right neighbour and takes that pixel twice. At an odd width above
    // 1 the last column is left out: 5 pixels become 2.
    const int right = width > 1 ? 1 : 0;
    for (int x = 0; x < std::max(width / 2, 1); ++x, low += 2, high += 2)
        *to++ = MiddleOf(read(low[0]), read(low[right]), read(high[0]), read(high[right]));
}

static int HalfOf(int length) { return std::max(length / 2, 1); }

/// As the driver takes them.
static Colours ReadPng(std::string_view png, int width, int height, bool isHalved) {
    if (!isHalved) {
        Colours colours(size_t(width) * size_t(height));
        Pixels::RowsOfPng(png, [&](int y, std::span<const Colour8> row) {
            std::transform(row.begin(), row.end(), colours.data() + size_t(y) * size_t(width), MultipliedByAlpha);
        });
        return colours;
    }
    Colours colours(size_t(HalfOf(width)) * size_t(HalfOf(height)));
    std::vector<Colour8> above;
    Pixels::RowsOfPng(png, [&](int y, std::span<const Colour8> row) {
        // The rows must come with the higher y first: row 3 is kept here until row 2 arrives, and
        // both make row 1 of the half. A single row is its own neighbour.
        if (y % 2 || height == 1) above.assign(row.begin(), row.end());
        if (y % 2 || y / 2 >= HalfOf(height)) return;         // one row is left over at an odd height
        Halve(width, row.data(), above.data(), colours.data() + size_t(y / 2) * size_t(HalfOf(width)), MultipliedByAlpha);
    });
    return colours;
}

// Each copy is made from the one before, down to 1 by 1: 8 by 2 gives 4 by 1, 2 by 1 and 1 by 1.
// The colours are already multiplied by alpha and must not be so again, hence the identity. The
// texture must be bound.
static void UploadSmallerCopies(Colours colours, int width, int height) {
    for (int level = 1; width > 1 || height > 1; ++level) {
        Colours half(size_t(HalfOf(width)) * size_t(HalfOf(height)));
        for (int y = 0; y < HalfOf(height); ++y) {
            const uint32_t* low = colours.data() + size_t(y) * 2 * size_t(width);
            Halve(width, low, height > 1 ? low + width : low, half.data() + size_t(y) * size_t(HalfOf(width)), std::identity());
        }
        colours.swap(half);
        width = HalfOf(width);
        height = HalfOf(height);
        glTexImage2D(GL_TEXTURE_2D, level, GL_RGBA8, width, height, 0, GL_RGBA, GL_UNSIGNED_BYTE, colours.data());
    }
}

/// All that is told of it comes first, so that the driver makes room once.
void Texture::MakeRoom(int width, int height) {
    glBindTexture(GL_TEXTURE_2D, m_Gpu.Make());
    const GLint wrap = repeats ? GL_REPEAT : GL_CLAMP_TO_EDGE, filter = smooth ? GL_LINEAR : GL_NEAREST;
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, wrap);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, wrap);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, filter);
    // What repeats runs to the horizon, where the steps between its copies would show. All else takes the nearest: quicker.
    const GLint smaller = repeats ? GL_LINEAR_MIPMAP_LINEAR : GL_LINEAR_MIPMAP_NEAREST;
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, hasMips() ? smaller : filter);
    if (m_Format == Format::Colour) {
        glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, width, height, 0, GL_RGBA, GL_UNSIGNED_BYTE, nullptr);
        return;
    }
    // The single channel is read as all four, so coverage looks to a shader like white multiplied
    // by its alpha, the same form as the colours.
    glTexImage2D(GL_TEXTURE_2D, 0, GL_R8, width, height, 0, GL_RED, GL_UNSIGNED_BYTE, nullptr);
    for (const GLenum channel : {GL_TEXTURE_SWIZZLE_G, GL_TEXTURE_SWIZZLE_B, GL_TEXTURE_SWIZZLE_A})
        glTexParameteri(GL_TEXTURE_2D, channel, GL_RED);
}

void Texture::UploadPng() {
    const bool isHalved = hasMips() && m_Closest > 0 && m_Closest < 0.75f;          // then a smaller copy would be drawn anyway
    // A full copy serves every case and a halved one serves while half is enough. Only a halved
    // copy that is now seen from closer is thrown away and made again.
    if (m_Gpu && (isHalved || !m_IsHalved)) return;
    m_Gpu.Free();
    m_IsHalved = isHalved;
    const int width = isHalved ? HalfOf(m_Width) : m_Width, height = isHalved ? HalfOf(m_Height) : m_Height;
    Colours colours;
    try {
        colours = ReadPng(m_Png, m_Width, m_Height, isHalved);
    } catch (const std::exception& error) {                   // broken behind its first bytes
        Log(LogKind::Error, name + ": " + error.what());
        // Zeros are transparent, so a broken picture is not seen, and the error is not repeated at
        // each draw.
        colours.resize(size_t(width) * size_t(height));
    }
    MakeRoom(width, height);
    glTexSubImage2D(GL_TEXTURE_2D, 0, 0, 0, width, height, GL_RGBA, GL_UNSIGNED_BYTE, colours.data());
    if (hasMips()) UploadSmallerCopies(std::move(colours), width, height);
}

// The smaller copies are made from the rows sent here, so they may be asked for only when these
// are the whole picture.
void Texture::UploadColours(int first, int count, bool withSmallerCopies) const {
    const Colour8* from = m_Colours.data() + size_t(first) * size_t(m_Width);
    Colours colours(size_t(count) * size_t(m_Width));
    std::transform(from, from + colours.size(), colours.begin(), MultipliedByAlpha);
    glTexSubImage2D(GL_TEXTURE_2D, 0, 0, first, m_Width, count, GL_RGBA, GL_UNSIGNED_BYTE, colours.data());
    if (withSmallerCopies) UploadSmallerCopies(std::move(colours), m_Width, m_Height);
}

void Texture::UploadRows(int first, int count) {
    // A whole colour picture gets its smaller copies from our own halving. After a partial change,
    // or for coverage, the driver makes them from its full level.
    const bool makesMips = hasMips() && m_Format == Format::Colour && count == m_Height;
    // Rows are packed without gaps. At the usual alignment of 4 a coverage row of 5 bytes would be
    // read as 8.
    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
    const uint8_t* rows = bytes().data() + size_t(first) * size_t(m_Width);
    if (m_Format == Format::Colour) UploadColours(first, count, makesMips);
    else glTexSubImage2D(GL_TEXTURE_2D, 0, 0, first, m_Width, count, GL_RED, GL_UNSIGNED_BYTE, rows);
    if (hasMips() && !makesMips) glGenerateMipmap(GL_TEXTURE_2D);
}

// Only a texture that still has its PNG can be made again; others keep their driver copy.
void Texture::Rest(uint64_t picture) {
    if (!m_Png.empty() && m_DrawnIn <= picture) m_Gpu.Free();
}

uint32_t Texture::Upload() {
    m_DrawnIn = ThePictures().number();
    if (!m_Png.empty()) UploadPng();
    // Nothing waits in main memory: the PNG was dealt with above, or a fixed texture has already
    // given its colours away.
    if (bytes().empty()) return m_Gpu.get();
    const bool isNew = !m_Gpu;
    if (!isNew && m_ChangedFrom >= m_ChangedTo) return m_Gpu.get();
    if (isNew) {
        MakeRoom(m_Width, m_Height);
        // A new driver texture has no contents yet, so all rows must go up, whatever was marked
        // before.
        m_ChangedFrom = 0;
        m_ChangedTo = m_Height;
    }
    // A texture that was there already is not bound by MakeRoom, and the uploads below work on the
    // bound one.
    glBindTexture(GL_TEXTURE_2D, m_Gpu.get());
    UploadRows(m_ChangedFrom, m_ChangedTo - m_ChangedFrom);
    m_ChangedFrom = m_ChangedTo = 0;
    // From here on the driver has the only copy of fixed colours, so bytes() is empty and later
    // calls return early.
    if (m_IsFixed) m_Colours = std::vector<Colour8>();        // `{}` would keep the memory
    return m_Gpu.get();
}

} // namespace engine
