#pragma once
#include "engine/interface/layout/Layout.h"

namespace engine {

/// Cells of one size, filled row by row from the upper left.
class GridLayout final : public Layout {
public:
    Vector2 cellSize() const { return m_CellSize; }
    void cellSize(Vector2 value);
    Vector2 spacing() const { return m_Spacing; }
    void spacing(Vector2 value);
    /// A fixed count of columns or of rows; 0 and 0: as many columns as fit.
    int columns() const { return m_Columns; }
    void columns(int count);
    int rows() const { return m_Rows; }
    void rows(int count);

    void fields(Fields& f) override;
    void OnResized(bool width, bool height) override;

protected:
    LayoutWish Measure(int axis) override;
    void Arrange(int axis) override;

private:
    int ColumnsFor(size_t children) const;
    Vector2 m_CellSize{100}, m_Spacing{0};
    int m_Columns = 0, m_Rows = 0;
};

} // namespace engine
