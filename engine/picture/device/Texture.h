#pragma once
#include "engine/assets/Asset.h"
#include "engine/picture/device/GpuName.h"
#include "engine/picture/device/Pixels.h"
#include <span>

namespace engine {

/// A picture that can be drawn. (0, 0) is its lower left corner, (1, 1) the upper right one.
///
/// Callers give and read colours that are not multiplied by their alpha. In the driver's memory they are, so that edges
/// stay clean when a picture is scaled: what a shader samples is already multiplied.
class Texture : public Asset {
public:
    enum class Format : uint8_t {
        Colour,                                               // 4 bytes a pixel
        Coverage,                                             // 1 byte a pixel: white with this alpha, as glyphs are
    };

    Texture() = default;
    /// Never changes, so that only the driver keeps it once it has been drawn.
    explicit Texture(Pixels pixels);
    /// The same from a PNG, which is unpacked when it is drawn: many are loaded for a few of their sprites, or for none. Throws
    /// `std::runtime_error` for what is no PNG.
    explicit Texture(std::string png);
    /// Transparent at first, filled by `Update`.
    Texture(int width, int height, Format format = Format::Colour);

    int width() const { return m_Width; }
    int height() const { return m_Height; }
    Vector2 size() const { return {float(m_Width), float(m_Height)}; }

    /// Empty for pictures that only the driver knows.
    virtual Pixels ReadPixels() const;
    /// Replaces a part, which must lie inside. `bytes` holds its rows, the lowest first.
    void Update(int x, int y, int width, int height, std::span<const uint8_t> bytes);

    bool repeats = false;                                     // beyond its edges, else the edge goes on
    bool smooth = true;                                       // between its pixels
    bool mips = true;                                         // smaller copies for small sizes

    /// Told by who shows it: how many pixels of the screen cover one of its own. While nobody sees more than about half of a PNG's
    /// pixels, the driver keeps it in half its size: so it is with most of the interface on a small screen.
    void SeenAt(float pixels) { m_Closest = std::max(m_Closest, pixels); }

    // For the engine: brings changes to the driver and gives its name for it.
    virtual uint32_t Upload();
    /// Gives the driver's memory back until it is drawn again, if a PNG can bring it back and it was not drawn after that picture.
    void Rest(uint64_t picture);

protected:
    void SetShape(int width, int height) { m_Width = width, m_Height = height; }
    GpuName m_Gpu{GpuName::Kind::Texture};

private:
    int bytesPerPixel() const { return m_Format == Format::Colour ? 4 : 1; }
    std::span<const uint8_t> bytes() const;
    void Unpack();
    void UploadRows(int first, int count);
    void UploadColours(int first, int count, bool withSmallerCopies) const;
    void UploadPng();
    void MakeRoom(int width, int height);
    bool hasMips() const { return mips && smooth; }

    int m_Width = 0, m_Height = 0;
    Format m_Format = Format::Colour;
    std::vector<Colour8> m_Colours;                           // one of these two, by the format
    std::vector<uint8_t> m_Coverage;
    std::string m_Png;                                        // in place of the colours whenever the driver needs none
    uint64_t m_DrawnIn = 0;                                   // number of the last picture
    int m_ChangedFrom = 0, m_ChangedTo = 0;                   // rows not yet brought to the driver
    float m_Closest = 0;                                      // of `SeenAt`; 0: nobody told
    bool m_IsFixed = false, m_IsHalved = false;
};

} // namespace engine
