/*
 * Presents entries as a grid on top of a base class that is given rows. Counts and places of
 * entries are divided by Columns() on the way in, and OnUpdateItem multiplies a row's position
 * back into entry indices. Both directions agree only while the rows have the same Length().
 */
#include "game/ui/widgets/ItemControllerLimitedTable.h"

namespace game {

void ItemControllerLimitedTableRow::SetActiveIcon(int index, bool isActive) {
    const size_t place = size_t(index);
    if (place < icons.size() && icons[place]) icons[place]->returnSceneObject().SetActive(isActive);
    if (place < dummys.size() && dummys[place]) dummys[place]->SetActive(!isActive);
}

void ItemControllerLimitedTableRow::fields(Fields& f) {
    Component::fields(f);
    f("icons", icons)("dummys", dummys);
}

int ItemControllerLimitedTable::Columns() const {
    const auto row = object().GetBelow<ItemControllerLimitedTableRow>(Inactive::Too);
    return row ? std::max(1, row->Length()) : 1;
}

void ItemControllerLimitedTable::SetMaxItems(int max) {
    m_MaxIcons = max;
    // Rounds up, so a part-filled row counts: 7 entries in 3 columns give (7 + 2) / 3 = 3 rows.
    ItemControllerLimited::SetMaxItems((max + Columns() - 1) / Columns());
}

void ItemControllerLimitedTable::Reposition(int topItem) { ItemControllerLimited::Reposition(topItem / Columns()); }

void ItemControllerLimitedTable::OnUpdateItem(int position, SceneObject& row) {
    const bool isShown = position >= 0 && position < max();
    row.SetActive(isShown);
    const auto icons = row.Get<ItemControllerLimitedTableRow>();
    if (!isShown || !icons) return;
    for (int i = 0; i < icons->Length(); ++i) {
        const int index = position * icons->Length() + i;
        // Blanks the rest of the last row: with 7 entries in 3 columns, row 2 covers 6, 7 and 8,
        // and only 6 is there.
        const bool isThere = index < m_MaxIcons;
        icons->SetActiveIcon(i, isThere);
        if (isThere && icons->GetIcon(i)) SetItem(index, index, *icons->GetIcon(i));
    }
}

} // namespace game
