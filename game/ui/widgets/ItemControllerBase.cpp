#include "game/ui/widgets/ItemControllerBase.h"
#include "game/foundation/MathEx.h"

namespace game {

void ItemControllerBase::SetItem(int index, int realIndex, InfiniteScrollItem& item) {
    item.index = index;
    item.realIndex = realIndex;
    onUpdateItem.Raise(item);
}

void ItemControllerBase::fields(Fields& f) {
    Component::fields(f);
    f("_onUpdateItem", onUpdateItem);
}

// --- with ends --------------------------------------------------------------------------------------------------------

void ItemControllerLimited::SetMaxItems(int max) {
    m_Max = max;
    infiniteScroll()->SetLength(max);
    infiniteScroll()->RefleshItems();
}

void ItemControllerLimited::Reposition(int topItem) { infiniteScroll()->Reposition(float(topItem) * infiniteScroll()->itemScale()); }

void ItemControllerLimited::OnUpdateItem(int position, SceneObject& row) {
    const bool isShown = position >= 0 && position < m_Max;
    row.SetActive(isShown);
    const auto item = row.Get<InfiniteScrollItem>();
    if (isShown && item) SetItem(position, position, *item);
}

// --- without ----------------------------------------------------------------------------------------------------------

void ItemControllerLoop::SetMaxItems(int max) {
    m_Max = max;
    infiniteScroll()->RefleshItems();
}

void ItemControllerLoop::Reposition(int item) { infiniteScroll()->Reposition(float(item) * infiniteScroll()->itemScale()); }

void ItemControllerLoop::Centering(int item) {
    const InfiniteScroll& scroll = *infiniteScroll();
    infiniteScroll()->Reposition((float(item) + 0.5f) * scroll.itemScale() - scroll.viewLength() / 2);
}

void ItemControllerLoop::OnUpdateItem(int position, SceneObject& row) {
    row.SetActive(m_Max > 0);
    const auto item = row.GetBelow<InfiniteScrollItem>(Inactive::Too);
    if (item && m_Max > 0) SetItem(MathEx::Loop(position, 0, m_Max), position, *item);
}

void ItemControllerInfinite::OnUpdateItem(int position, SceneObject& row) {
    row.SetActive(true);
    if (const auto item = row.GetBelow<InfiniteScrollItem>(Inactive::Too)) SetItem(position, position, *item);
}

} // namespace game
