/*
 * Packs rectangles in rows, the highest first, so that little height is wasted within a row.
 * RowWidth picks one width for all pages, then Pack fills rows from left to right and opens a page
 * when the next row would pass the limit. No rectangles give no pages.
 */
#include "tools/content/PagePacker.h"
#include <algorithm>
#include <numeric>
#include <stdexcept>

namespace content {

// The narrowest power of two that gives a page about as wide as high.
static int RowWidth(const std::vector<PageSize>& sizes, int limit) {
    long area = 0;
    int widest = 1;
    for (const PageSize& size : sizes) {
        if (size.width > limit || size.height > limit) throw std::invalid_argument("a rectangle is larger than a page");
        area += long(size.width) * size.height;
        widest = std::max(widest, size.width);
    }
    // Three squares of 100 have an area of 30000: 128 * 128 is too little, so the width becomes
    // 256. Two fit in the first row, the third starts a second one at y = 100, and the page ends
    // up 200 high.
    int width = 64;
    while (width < limit && (width < widest || long(width) * width < area)) width *= 2;
    // Doubling can overshoot a limit that is no power of two: with 1000, 512 becomes 1024 and is
    // cut back.
    return std::min(width, limit);
}

Packed Pack(const std::vector<PageSize>& sizes, int limit) {
    std::vector<size_t> order(sizes.size());
    std::iota(order.begin(), order.end(), 0);
    // Equal heights keep the order given, so the same sizes lead to the same pages.
    std::sort(order.begin(), order.end(),
              [&](size_t a, size_t b) { return sizes[a].height != sizes[b].height ? sizes[a].height > sizes[b].height : a < b; });

    Packed packed;
    packed.places.resize(sizes.size());
    const int width = RowWidth(sizes, limit);
    int x = 0, y = 0, rowHeight = 0;
    for (size_t index : order) {
        const PageSize& size = sizes[index];
        if (x + size.width > width) {
            x = 0;
            y += rowHeight;
            rowHeight = 0;
        }
        if (packed.pages.empty() || y + size.height > limit) {
            packed.pages.push_back({width, 0});
            x = 0;
            y = 0;
            rowHeight = 0;
        }
        // Stored under the original index, which undoes the sorting for the caller.
        packed.places[index] = {int(packed.pages.size()) - 1, x, y};
        x += size.width;
        rowHeight = std::max(rowHeight, size.height);         // the first of a row is the highest
        packed.pages.back().height = std::max(packed.pages.back().height, y + size.height);
    }
    return packed;
}

} // namespace content
