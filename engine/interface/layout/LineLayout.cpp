/*
 * Measures and places children in one line, where m_Along is the line's axis and the other one
 * lies across. Along the line the wishes add up, across it the largest counts. Arrange asks the
 * children again through WishesOf and hands each its start and length with Give.
 */
#include "engine/interface/layout/LineLayout.h"
#include "engine/core/Fields.h"
#include "engine/values/Numbers.h"

namespace engine {

void LineLayout::fields(Fields& f) {
    Layout::fields(f);
    f("spacing", m_Spacing)("stretch", m_Stretch);
}

LayoutWish LineLayout::Measure(int axis) {
    LayoutWish sum{0, 0, 0};
    const auto& children = Children();
    for (const Area* child : children) {
        const LayoutWish wish = WishesOf(*child, axis);
        if (axis == m_Along) {
            sum = {sum.least + wish.least, sum.preferred + wish.preferred, sum.flexible + wish.flexible};
        } else {
            sum = {std::max(sum.least, wish.least), std::max(sum.preferred, wish.preferred), std::max(sum.flexible, wish.flexible)};
        }
    }
    float fixed = PaddingOf(axis);
    // Three children have two gaps. Padding and gaps add to the least and preferred sizes, not to
    // the flexible shares.
    if (axis == m_Along && children.size() > 1) fixed += m_Spacing * float(children.size() - 1);
    return {sum.least + fixed, sum.preferred + fixed, sum.flexible};
}

void LineLayout::Arrange(int axis) {
    if (axis == m_Along) ArrangeAlong();
    else ArrangeAcross();
}

void LineLayout::ArrangeAlong() {
    const auto& children = Children();
    // With no children, size() - 1 below would wrap around to a huge number.
    if (children.empty()) return;
    std::vector<LayoutWish> wishes;
    LayoutWish sum{0, 0, 0};
    for (const Area* child : children) {
        const LayoutWish& wish = wishes.emplace_back(WishesOf(*child, m_Along));
        sum = {sum.least + wish.least, sum.preferred + wish.preferred, sum.flexible + wish.flexible};
    }
    const float room = area().size()[m_Along] - PaddingOf(m_Along) - m_Spacing * float(children.size() - 1);
    // With least sizes 20 and 40, preferred sizes 50 and 100 and a room of 105, this is 45 / 90 =
    // 0.5, and the lengths become 35 and 70.
    const float towardsPreferred = InverseLerp(sum.least, sum.preferred, room);
    float left = std::max(0.f, room - sum.preferred);
    const bool stretches = m_Stretch == Stretch::Along || m_Stretch == Stretch::Both;
    const bool allAlike = sum.flexible == 0 && stretches;
    const float shares = allAlike ? float(children.size()) : sum.flexible;
    const float share = shares > 0 ? left / shares : 0;
    if (shares > 0) left = 0;

    float start = PaddingBefore(m_Along) + left * AlignmentAlong(m_Along);
    for (size_t i = 0; i < children.size(); ++i) {
        const LayoutWish& wish = wishes[i];
        const float length = Lerp(wish.least, wish.preferred, towardsPreferred) + share * (allAlike ? 1 : wish.flexible);
        children[i]->Give(m_Along, start, length);
        start += length + m_Spacing;
    }
}

void LineLayout::ArrangeAcross() {
    const int axis = 1 - m_Along;
    const float room = std::max(0.f, area().size()[axis] - PaddingOf(axis));
    const bool stretches = m_Stretch == Stretch::Across || m_Stretch == Stretch::Both;
    for (Area* child : Children()) {
        const LayoutWish wish = WishesOf(*child, axis);
        const float most = stretches || wish.flexible > 0 ? room : std::min(room, wish.preferred);
        // The least size wins even over the room: 130 in a room of 100, centred, starts 15 before
        // the padding's inner edge.
        const float length = std::max(wish.least, most);
        child->Give(axis, PaddingBefore(axis) + (room - length) * AlignmentAlong(axis), length);
    }
}

} // namespace engine
