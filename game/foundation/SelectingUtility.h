#pragma once
#include "game/foundation/ISorting.h"
#include <memory>

/// Several rows selected at once: their `index` in the order of selection.
namespace game::SelectingUtility {

inline constexpr int maxSelectingCount = 8;

/// Which one it was; -1 if it is not selected.
int IndexOf(const std::vector<int>& selection, const ISorting& item);
bool Contains(const std::vector<int>& selection, const ISorting& item);
void Add(std::vector<int>& selection, const ISorting& item);
/// False if it was not selected.
bool Remove(std::vector<int>& selection, const ISorting& item);

/// Where the shown list has the row of that index; -1 if nowhere.
template <class T> int SelectingIndexOf(const std::vector<std::shared_ptr<T>>& sortingItems, int selectingItemIndex) {
    for (size_t place = 0; place < sortingItems.size(); ++place)
        if (sortingItems[place]->index() == selectingItemIndex) return int(place);
    return -1;
}

} // namespace game::SelectingUtility
