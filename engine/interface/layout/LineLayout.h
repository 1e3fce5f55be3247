#pragma once
#include "engine/interface/layout/Layout.h"

namespace engine {

/// Which way children grow beyond the size they prefer.
enum class Stretch { None, Across, Along, Both };
constexpr std::array<std::string_view, 4> EnumWords(Stretch) { return {"none", "across", "along", "both"}; }

/// One child after the other. Space goes to their least sizes first, then evenly towards the preferred ones; the rest by their
/// flexible shares, or equally if the layout stretches along its line and nobody is flexible.
class LineLayout : public Layout {
public:
    void fields(Fields& f) override;

protected:
    explicit LineLayout(int along) : m_Along(along) {}
    LayoutWish Measure(int axis) override;
    void Arrange(int axis) override;

private:
    void ArrangeAlong();
    void ArrangeAcross();
    const int m_Along;                                        // 0 rows, 1 columns
    float m_Spacing = 0;
    Stretch m_Stretch = Stretch::None;
};

/// From left to right.
class RowLayout final : public LineLayout {
public:
    RowLayout() : LineLayout(0) {}
};

/// From top to bottom.
class ColumnLayout final : public LineLayout {
public:
    ColumnLayout() : LineLayout(1) {}
};

} // namespace engine
