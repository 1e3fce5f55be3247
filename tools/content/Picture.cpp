/*
 * Prepares pictures for being drawn from a shared page: one function spreads colours into
 * transparent pixels, the other copies a picture into its place with a repeated border. Rows of
 * pixels run upwards here.
 */
#include "tools/content/Picture.h"
#include <algorithm>

namespace content {

using engine::Colour8;
using engine::Pixels;

void BleedColours(Pixels& picture) {
    struct Spot {
        int x, y;
    };
    std::vector<Spot> edge;
    // `char` and not `bool`, because the lambda below returns a reference to an element.
    std::vector<char> coloured(picture.colours.size());
    const auto isColoured = [&](int x, int y) -> char& { return coloured[size_t(y) * size_t(picture.width) + size_t(x)]; };
    for (int y = picture.height - 1; y >= 0; --y)
        for (int x = 0; x < picture.width; ++x)
            if (picture.At(x, y).a > 0) {
                isColoured(x, y) = true;
                edge.push_back({x, y});
            }
    // Each round colours the neighbours of the last one, so a pixel takes its colour from a
    // visible one that is the fewest steps away. Pixels are marked when found and thus enter once,
    // which ends the loop. A wholly transparent picture has no edge and stays as it is.
    while (!edge.empty()) {
        std::vector<Spot> next;
        for (const Spot& spot : edge) {
            const Colour8 colour = picture.At(spot.x, spot.y);
            for (const Spot& step : {Spot{-1, 0}, Spot{1, 0}, Spot{0, 1}, Spot{0, -1}}) {
                const int x = spot.x + step.x, y = spot.y + step.y;
                if (x < 0 || y < 0 || x >= picture.width || y >= picture.height || isColoured(x, y)) continue;
                isColoured(x, y) = true;
                picture.At(x, y) = {colour.r, colour.g, colour.b, 0};
                next.push_back({x, y});
            }
        }
        edge = std::move(next);
    }
}

void Place(const Pixels& picture, Pixels& page, int x, int y, int edge) {
    // On a page 100 high, a picture 20 high at y = 10 starts at row 70 and ends at row 89, with
    // ten rows above it.
    const int bottom = page.height - y - picture.height;      // rows run upwards
    // The page needs `edge` free pixels on each side of the place. Clamping maps positions outside
    // the picture to its nearest border pixel, so the picture mustn't be empty.
    for (int row = -edge; row < picture.height + edge; ++row)
        for (int column = -edge; column < picture.width + edge; ++column)
            page.At(x + column, bottom + row) =
                picture.At(std::clamp(column, 0, picture.width - 1), std::clamp(row, 0, picture.height - 1));
}

} // namespace content
