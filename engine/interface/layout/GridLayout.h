#pragma once
#include "engine/interface/layout/Layout.h"

namespace engine {

/// Cells of one size, filled row by row from the upper left.
class GridLayout final : public Layout {
public:
    void fields(Fields& f) override;
    void OnResized(bool width, bool height) override;

protected:
    LayoutWish Measure(int axis) override;
    void Arrange(int axis) override;

private:
    int ColumnsFor(size_t children) const;
    Vector2 m_CellSize{100}, m_Spacing{0};
    int m_Columns = 0, m_Rows = 0;                            // how many of either; 0 and 0: as many columns as fit
};

} // namespace engine
