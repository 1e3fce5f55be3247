#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace content {

struct Source;

/// Red, green, blue, alpha, a byte each; the colour is not multiplied by alpha. Rows run from the top.
struct Picture {
    int width = 0;
    int height = 0;
    std::vector<uint8_t> pixels;

    Picture() = default;
    Picture(int width, int height);

    uint8_t* At(int x, int y);
    const uint8_t* At(int x, int y) const;
};

/// Draws an SVG in the size it states. Throws a Mistake where it isn't one, states no size or holds text,
/// which would look different on each machine.
Picture DrawSvg(const Source& source, std::string_view text);
Picture ReadPng(const Source& source, std::string_view bytes);
std::string WritePng(const Picture& picture);

/// Gives transparent pixels the colour of the nearest visible ones, so that no foreign colour shows at soft edges
/// when the picture is drawn smaller or larger.
void BleedColours(Picture& picture);

/// Copies a picture into a page. Its outermost pixels are repeated `edge` times around it.
void Place(const Picture& picture, Picture& page, int x, int y, int edge);

} // namespace content
