#pragma once
#include <vector>

namespace content {

struct PlaceOnPage {
    int page = 0, x = 0, y = 0;
};

struct PageSize {
    int width = 0, height = 0;
};

struct Packed {
    std::vector<PlaceOnPage> places;                          // in the order of the sizes given
    std::vector<PageSize> pages;
};

/// Lays rectangles out in rows on as few pages as it can. No side of a page is longer than `limit`, and no rectangle may be.
Packed Pack(const std::vector<PageSize>& sizes, int limit);

} // namespace content
