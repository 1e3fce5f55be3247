/*
 * Places children in cells of one size, filling row after row. `ColumnsFor` decides the number of
 * columns for both `Measure` and `Arrange`, which handle one axis at a time. With neither columns
 * nor rows fixed, that number follows from the width, so heights depend on it.
 */
#include "engine/interface/layout/GridLayout.h"
#include "engine/core/Fields.h"
#include "engine/interface/layout/LayoutQueue.h"

namespace engine {

void GridLayout::fields(Fields& f) {
    Layout::fields(f);
    f("cellSize", m_CellSize)("spacing", m_Spacing)("columns", m_Columns)("rows", m_Rows);
}

int GridLayout::ColumnsFor(size_t children) const {
    if (m_Columns > 0) return m_Columns;
    // Rounded up: 7 children in 3 rows need 3 columns.
    if (m_Rows > 0) return std::max(1, (int(children) + m_Rows - 1) / m_Rows);
    // The last cell needs no spacing, so one is added to the room: cells of 100 with spacing 10 in
    // 320 give 330 / 110 = 3. The small addition below keeps rounding errors from making that 2.
    const float step = m_CellSize.x + m_Spacing.x, room = area().size().x - PaddingOf(0) + m_Spacing.x;
    return step > 0 ? std::max(1, int(room / step + 0.001f)) : 1;
}

LayoutWish GridLayout::Measure(int axis) {
    const size_t children = Children().size();
    // At least 1 even without children, as it divides below.
    const int columns = std::min(ColumnsFor(children), std::max(1, int(children)));
    const int cells = axis == 0 ? columns : (int(children) + columns - 1) / columns;
    const float length = cells ? float(cells) * (m_CellSize[axis] + m_Spacing[axis]) - m_Spacing[axis] : 0;
    const bool canBeNarrow = axis == 0 && m_Columns == 0 && m_Rows == 0;
    return {PaddingOf(axis) + (canBeNarrow ? std::min(length, m_CellSize.x) : length), PaddingOf(axis) + length, 0};
}

void GridLayout::Arrange(int axis) {
    const auto& children = Children();
    const int columns = ColumnsFor(children.size());
    const int cells = axis == 0 ? std::min(columns, int(children.size())) : (int(children.size()) + columns - 1) / columns;
    const float step = m_CellSize[axis] + m_Spacing[axis];
    const float left = area().size()[axis] - PaddingOf(axis) - (float(cells) * step - m_Spacing[axis]);
    // When the cells need more than there is, they start at the padding and run over the far end.
    const float start = PaddingBefore(axis) + std::max(0.f, left) * AlignmentAlong(axis);
    for (int i = 0; i < int(children.size()); ++i) {
        const int cell = axis == 0 ? i % columns : i / columns;
        children[size_t(i)]->Give(axis, start + float(cell) * step, m_CellSize[axis]);
    }
}

void GridLayout::OnResized(bool width, bool height) {
    Layout::OnResized(width, height);
    // Another width may change the number of columns, and with it the rows.
    if (width && isActive() && m_Columns == 0 && m_Rows == 0) LayoutQueue::Mark(area(), LayoutQueue::Heights);
}

} // namespace engine
