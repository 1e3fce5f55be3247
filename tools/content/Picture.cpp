#include "tools/content/Picture.h"

#include <algorithm>
#include <cstring>

namespace content {

Picture::Picture(int width, int height)
    : width(width), height(height), pixels(static_cast<std::size_t>(width) * static_cast<std::size_t>(height) * 4) {}

std::uint8_t* Picture::At(int x, int y) {
    return pixels.data() + (static_cast<std::size_t>(y) * static_cast<std::size_t>(width) + static_cast<std::size_t>(x)) * 4;
}

const std::uint8_t* Picture::At(int x, int y) const { return const_cast<Picture*>(this)->At(x, y); }

void BleedColours(Picture& picture) {
    struct Spot {
        int x, y;
    };
    std::vector<Spot> edge;
    std::vector<char> coloured(picture.pixels.size() / 4);
    auto isColoured = [&](int x, int y) -> char& { return coloured[static_cast<std::size_t>(y * picture.width + x)]; };
    for (int y = 0; y < picture.height; ++y) {
        for (int x = 0; x < picture.width; ++x) {
            if (picture.At(x, y)[3] > 0) {
                isColoured(x, y) = true;
                edge.push_back({x, y});
            }
        }
    }
    while (!edge.empty()) {
        std::vector<Spot> next;
        for (const Spot& spot : edge) {
            const std::uint8_t* colour = picture.At(spot.x, spot.y);
            for (const Spot& step : {Spot{-1, 0}, Spot{1, 0}, Spot{0, -1}, Spot{0, 1}}) {
                int x = spot.x + step.x;
                int y = spot.y + step.y;
                if (x < 0 || y < 0 || x >= picture.width || y >= picture.height || isColoured(x, y)) {
                    continue;
                }
                isColoured(x, y) = true;
                std::memcpy(picture.At(x, y), colour, 3);
                next.push_back({x, y});
            }
        }
        edge = std::move(next);
    }
}

void Place(const Picture& picture, Picture& page, int x, int y, int edge) {
    for (int row = -edge; row < picture.height + edge; ++row) {
        int from = std::clamp(row, 0, picture.height - 1);
        std::memcpy(page.At(x, y + row), picture.At(0, from), static_cast<std::size_t>(picture.width) * 4);
        for (int i = 1; i <= edge; ++i) {
            std::memcpy(page.At(x - i, y + row), picture.At(0, from), 4);
            std::memcpy(page.At(x + picture.width - 1 + i, y + row), picture.At(picture.width - 1, from), 4);
        }
    }
}

}
