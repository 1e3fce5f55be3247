#include "game/foundation/SortingUtility.h"
#include "engine/values/Collator.h"
#include <compare>

namespace game::SortingUtility {

static int SignOf(std::weak_ordering order) { return order < 0 ? -1 : order > 0 ? 1 : 0; }

int CompareIndex(const ISorting& x, const ISorting& y, int) { return SignOf(x.index() <=> y.index()); }

int CompareID(const ISorting& x, const ISorting& y, int) {
    const int order = SignOf(x.id() <=> y.id());
    return order != 0 ? order : CompareIndex(x, y);
}

int CompareRarity(const ISorting& x, const ISorting& y, int) {
    const int order = SignOf(x.rarity() <=> y.rarity());
    return order != 0 ? order : CompareID(x, y);
}

int CompareName(const ISorting& x, const ISorting& y, int) {
    const int order = engine::CompareJapanese(x.name(), y.name());
    return order != 0 ? order : CompareRarity(x, y);
}

int CompareIntValue(const ISorting& x, const ISorting& y, int sortingIndex) {
    const int order = SignOf(x.intValue().at(size_t(sortingIndex)) <=> y.intValue().at(size_t(sortingIndex)));
    return order != 0 ? order : CompareRarity(x, y);
}

int CompareFloatValue(const ISorting& x, const ISorting& y, int sortingIndex) {
    // A weak order, so that what is not a number has its place too.
    const int order = SignOf(std::weak_order(x.floatValue().at(size_t(sortingIndex)), y.floatValue().at(size_t(sortingIndex))));
    return order != 0 ? order : CompareRarity(x, y);
}

} // namespace game::SortingUtility
