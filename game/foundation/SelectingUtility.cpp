#include "game/foundation/SelectingUtility.h"
#include <algorithm>

namespace game::SelectingUtility {

int IndexOf(const std::vector<int>& selection, const ISorting& item) {
    const auto found = std::find(selection.begin(), selection.end(), item.index());
    return found == selection.end() ? -1 : int(found - selection.begin());
}

bool Contains(const std::vector<int>& selection, const ISorting& item) { return IndexOf(selection, item) >= 0; }
void Add(std::vector<int>& selection, const ISorting& item) { selection.push_back(item.index()); }

bool Remove(std::vector<int>& selection, const ISorting& item) {
    const int place = IndexOf(selection, item);
    if (place < 0) return false;
    selection.erase(selection.begin() + place);
    return true;
}

} // namespace game::SelectingUtility
