#pragma once
#include "game/foundation/ISorting.h"
#include <algorithm>
#include <memory>

namespace game::SortingUtility {

/// Below 0 when x comes first. Equals fall through to a further key and in the end to their index, so an order never
/// depends on the one before. `sortingIndex` chooses among `intValue` or `floatValue`.
using Comparison = int (*)(const ISorting& x, const ISorting& y, int sortingIndex);

int CompareIndex(const ISorting& x, const ISorting& y, int sortingIndex = 0);
int CompareID(const ISorting& x, const ISorting& y, int sortingIndex = 0);
int CompareRarity(const ISorting& x, const ISorting& y, int sortingIndex = 0);      // then by identifier
int CompareName(const ISorting& x, const ISorting& y, int sortingIndex = 0);        // in Japanese order, then by rarity
int CompareIntValue(const ISorting& x, const ISorting& y, int sortingIndex);        // then by rarity
int CompareFloatValue(const ISorting& x, const ISorting& y, int sortingIndex);      // then by rarity

template <class T> void Sort(std::vector<std::shared_ptr<T>>& list, Comparison comparison, int sortingIndex = 0, bool invert = false) {
    std::stable_sort(list.begin(), list.end(), [&](const std::shared_ptr<T>& x, const std::shared_ptr<T>& y) {
        return (invert ? comparison(*y, *x, sortingIndex) : comparison(*x, *y, sortingIndex)) < 0;
    });
}

/// For comparisons that need no value. Without this one, `true` would pass for a value's index.
template <class T> void Sort(std::vector<std::shared_ptr<T>>& list, Comparison comparison, bool invert) {
    Sort(list, comparison, 0, invert);
}

} // namespace game::SortingUtility
