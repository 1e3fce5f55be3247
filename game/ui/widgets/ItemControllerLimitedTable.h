#pragma once
#include "game/ui/widgets/ItemControllerBase.h"

namespace game {

/// Stands on a row that holds several entries.
class ItemControllerLimitedTableRow : public Component {
public:
    int Length() const { return int(icons.size()); }
    Ref<InfiniteScrollItem> GetIcon(int num) const { return icons.at(size_t(num)); }
    /// What stands in for a missing icon, if the template has it, is seen instead of it.
    void SetActiveIcon(int index, bool isActive);
    void fields(Fields& f) override;

private:
    std::vector<Ref<InfiniteScrollItem>> icons;
    std::vector<Ref<SceneObject>> dummys;
};

/// A list with two ends and several entries in each row. Places and counts are those of entries.
class ItemControllerLimitedTable : public ItemControllerLimited {
public:
    void SetMaxItems(int max) override;
    void Reposition(int topItem) override;
    void OnUpdateItem(int position, SceneObject& row) override;

private:
    int Columns() const;
    int m_MaxIcons = 0;
};

} // namespace game
