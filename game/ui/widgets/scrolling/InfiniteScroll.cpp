/*
 * Keeps a small ring of rows under a moving content and gives each row that falls behind a new
 * place at the other end. Every late update first adds rows if the window needs more, then
 * compares the scrolled distance with the first place held and refills the places that came in.
 * Filling positions the row, lets the controller on the same object choose the entry and raises
 * the signals. Controllers go the other way for a new count or a jump: they set the length, refill
 * or reposition through the scroll.
 */
#include "game/ui/widgets/scrolling/InfiniteScroll.h"
#include "engine/interface/controls/ScrollView.h"
#include "engine/values/Numbers.h"
#include "game/foundation/MathEx.h"

namespace game {

void InfiniteScrollItem::fields(Fields& f) {
    Component::fields(f);
    f("_overrideReturnSceneObject", _overrideReturnSceneObject);
}

float InfiniteScroll::itemScale() const {
    // Kept once it is positive. While the sample has no size yet, each call measures again, and
    // AddRows makes no rows until then.
    if (_itemScale <= 0) {
        const Ref<Area>& sample = itemPrototypeScale ? itemPrototypeScale : itemPrototype;
        if (sample) _itemScale = m_Direction == Direction::Vertical ? sample->height() : sample->width();
    }
    return _itemScale;
}

float InfiniteScroll::Margin() const {
    const Vector2 place = itemPrototype->anchoredPosition();
    return m_Direction == Direction::Vertical ? -place.y : place.x;
}

// The content moves up or to the left as the list advances, so the horizontal place is negated and
// both directions count forward as positive.
float InfiniteScroll::scrolled() const {
    const Vector2 place = AreaOf(object()).anchoredPosition();
    return m_Direction == Direction::Vertical ? place.y : -place.x;
}

Ref<ScrollView> InfiniteScroll::scrollRect() const { return object().GetAbove<ScrollView>(Inactive::Too); }

float InfiniteScroll::viewLength() const {
    const auto view = scrollRect();
    // The window is the view's viewport, else the view's own rectangle, and without a view that of
    // the parent.
    const Area& window = view && view->viewport ? *view->viewport : view ? AreaOf(view->object()) : *AreaOf(object()).parentArea();
    return m_Direction == Direction::Vertical ? window.height() : window.width();
}

float InfiniteScroll::length() const {
    const Area& area = AreaOf(object());
    return m_Direction == Direction::Vertical ? area.height() : area.width();
}

void InfiniteScroll::Reposition(float wanted) {
    Area& area = AreaOf(object());
    const auto view = scrollRect();
    // Only free movement may leave the ends. The outer max wins for a list shorter than its
    // window: length 300 in 800 gives -500, so 0.
    if (!view || view->movement != ScrollMovement::Free) wanted = std::max(0.f, std::min(wanted, length() - viewLength()));
    Vector2 place = area.anchoredPosition();
    if (m_Direction == Direction::Vertical) place.y = wanted;
    else place.x = -wanted;
    area.anchoredPosition(place);
    if (view) view->StopMoving();
    // Rows are exchanged here already, so a caller finds the right ones without waiting for the
    // late update.
    Recycle();
}

void InfiniteScroll::SetLength(int rows) {
    Area& area = AreaOf(object());
    // Ten rows of 140 with a margin of 30 make 1400 + 60 = 1460.
    const float length = itemScale() * float(rows) + Margin() * 2;
    if (m_Direction == Direction::Vertical) area.height(length);
    else area.width(length);
}

// --- rows -------------------------------------------------------------------------------------------------------------

void InfiniteScroll::OnStart() {
    if (const auto view = scrollRect()) {
        view->content = &AreaOf(object());
        view->vertical = m_Direction == Direction::Vertical;
        view->horizontal = !view->vertical;
        // Reposition reads this movement later to decide whether it keeps within the ends.
        if (const auto controller = Get<ItemControllerBase>()) view->movement = controller->movement();
    }
    // The prototype itself is not shown, but Margin and Place go on reading its position, so it
    // must stay where it is.
    itemPrototype->object().SetActive(false);
    AddRows();
    Recycle();
}

/// As many as cover the window wherever it stands between two exchanges of rows.
void InfiniteScroll::AddRows() {
    if (itemScale() <= 0) return;
    // The first place held may lag two rows behind the scroll, hence two more than fill the
    // window: 1000 / 140 gives 8 + 2 = 10.
    const size_t needed = size_t(std::max(instantateItemCount, Ceil(viewLength() / itemScale()) + 2));
    if (itemList.size() >= needed) return;
    while (itemList.size() < needed) {
        const Ref<SceneObject> row = Instantiate(Ref<SceneObject>(&itemPrototype->object()), Ref<SceneObject>(&object()));
        row->name = std::to_string(itemList.size());
        itemList.push_back(row);
    }
    // Another count changes which row serves which place, so all are filled anew, not just the
    // added ones.
    RefleshItems();
}

void InfiniteScroll::OnLateUpdate() {
    AddRows();
    Recycle();
}

void InfiniteScroll::Recycle() {
    // Rows exist only once the item scale is positive, so this also guards the division below.
    if (itemList.empty()) return;
    const int count = int(itemList.size()), before = currentItemNo;
    const float rows = scrolled() / itemScale();
    // The gap of two rows keeps small movements from swapping a row to and fro. From place 0, rows
    // = 2.3 leads to 3 - 2 = 1, and only below 1 does it go back.
    if (rows - float(before) > 2) currentItemNo = Ceil(rows) - 2;
    else if (rows < float(before)) currentItemNo = Floor(rows);
    // Those that come in, in their order on the way.
    if (currentItemNo > before)
        for (int p = std::max(before + count, currentItemNo); p < currentItemNo + count; ++p) Place(p);
    else
        for (int p = std::min(before, currentItemNo + count) - 1; p >= currentItemNo; --p) Place(p);
}

Ref<Area> InfiniteScroll::RowAt(int position) const {
    // With ten rows, place 12 is row 2. Rows must exist already.
    return &AreaOf(*itemList.at(size_t(MathEx::Loop(position, 0, int(itemList.size())))));
}

void InfiniteScroll::Place(int position) {
    const Ref<SceneObject> row = &RowAt(position)->object();
    Vector2 place = itemPrototype->anchoredPosition();
    const float way = float(position) * itemScale();
    if (m_Direction == Direction::Vertical) place.y -= way;
    else place.x += way;
    AreaOf(*row).anchoredPosition(place);
    // The controller decides whether the row is seen and fills it before the signal below goes
    // out; without one the row is simply shown.
    if (const auto controller = Get<ItemControllerBase>()) controller->OnUpdateItem(position, *row);
    else row->SetActive(true);
    onUpdateItem.Raise(position, *row);
}

void InfiniteScroll::RefleshItems() {
    // Does nothing before there are rows. AddRows calls it once they are made, so a count set
    // earlier still takes effect.
    for (int i = 0; i < int(itemList.size()); ++i) Place(currentItemNo + i);
}

void InfiniteScroll::fields(Fields& f) {
    Component::fields(f);
    f("itemPrototype", itemPrototype)("itemPrototypeScale", itemPrototypeScale)("instantateItemCount", instantateItemCount);
    f("direction", m_Direction)("onUpdateItem", onUpdateItem);
}

void ItemControllerBase::SetItem(int index, int realIndex, InfiniteScrollItem& item) {
    // Both numbers are written before the signal, since listeners read them from the item.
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
    // Must be set first, as the refill below asks OnUpdateItem, which reads it.
    m_Max = max;
    infiniteScroll()->SetLength(max);
    infiniteScroll()->RefleshItems();
}

void ItemControllerLimited::Reposition(int topItem) { infiniteScroll()->Reposition(float(topItem) * infiniteScroll()->itemScale()); }

std::pair<int, int> ItemControllerLimited::InView() const {
    const InfiniteScroll& scroll = *infiniteScroll();
    // At a pitch of 100, scrolled 260 in a window of 500 runs from 2.6 to 7.6, which rounds to 3
    // and 8: entries 3 to 7.
    const float from = scroll.scrolled() / scroll.itemScale(), to = from + scroll.viewLength() / scroll.itemScale();
    return {std::max(0, Round(from)), std::min(Round(to), m_Max)};
}

void ItemControllerLimited::OnUpdateItem(int position, SceneObject& row) {
    // Spare rows and elastic overshoot bring places outside the list, such as -1; their rows are
    // hidden.
    const bool isShown = position >= 0 && position < m_Max;
    row.SetActive(isShown);
    const auto item = row.Get<InfiniteScrollItem>();
    if (isShown && item) SetItem(position, position, *item);
}

// --- without ----------------------------------------------------------------------------------------------------------

void ItemControllerLoop::SetMaxItems(int max) {
    m_Max = max;
    // The length is left alone, because free movement is not held within it.
    infiniteScroll()->RefleshItems();
}

void ItemControllerLoop::Reposition(int item) { infiniteScroll()->Reposition(float(item) * infiniteScroll()->itemScale()); }

void ItemControllerLoop::Centering(int item) {
    const InfiniteScroll& scroll = *infiniteScroll();
    // Entry 10 at a pitch of 100 has its middle at 1050; a window of 500 must start at 1050 - 250
    // = 800.
    infiniteScroll()->Reposition((float(item) + 0.5f) * scroll.itemScale() - scroll.viewLength() / 2);
}

void ItemControllerLoop::OnUpdateItem(int position, SceneObject& row) {
    row.SetActive(m_Max > 0);
    const auto item = row.GetBelow<InfiniteScrollItem>(Inactive::Too);
    // With five entries, place 7 shows entry 2 while realIndex stays 7. No entries means no range
    // to wrap into, so nothing is set.
    if (item && m_Max > 0) SetItem(MathEx::Loop(position, 0, m_Max), position, *item);
}

void ItemControllerInfinite::OnUpdateItem(int position, SceneObject& row) {
    row.SetActive(true);
    // The index can be negative here, so listeners cannot use it directly to index an array.
    if (const auto item = row.GetBelow<InfiniteScrollItem>(Inactive::Too)) SetItem(position, position, *item);
}

void ItemControllerLimitedTableRow::SetActiveIcon(int index, bool isActive) {
    // A negative index becomes a huge one and fails both range checks; the two lists may also
    // differ in length.
    const size_t place = size_t(index);
    if (place < icons.size() && icons[place]) icons[place]->returnSceneObject().SetActive(isActive);
    if (place < dummys.size() && dummys[place]) dummys[place]->SetActive(!isActive);
}

void ItemControllerLimitedTableRow::fields(Fields& f) {
    Component::fields(f);
    f("icons", icons)("dummys", dummys);
}

int ItemControllerLimitedTable::Columns() const {
    // Inactive rows are searched too, since the prototype is switched off at the start. The result
    // is at least 1 because callers divide by it.
    const auto row = object().GetBelow<ItemControllerLimitedTableRow>(Inactive::Too);
    return row ? std::max(1, row->Length()) : 1;
}

void ItemControllerLimitedTable::SetMaxItems(int max) {
    // Entries are kept here and rows in the base, 10 entries in 4 columns making (10 + 3) / 4 = 3.
    // This comes first because the base refills at once.
    m_MaxIcons = max;
    ItemControllerLimited::SetMaxItems((max + Columns() - 1) / Columns());
}

void ItemControllerLimitedTable::Reposition(int topItem) { ItemControllerLimited::Reposition(topItem / Columns()); }

std::pair<int, int> ItemControllerLimitedTable::InView() const {
    const auto [first, end] = ItemControllerLimited::InView();
    // The last row may be partly filled: 3 rows of 4 would end at 12, but 10 entries end at 10.
    return {first * Columns(), std::min(end * Columns(), m_MaxIcons)};
}

void ItemControllerLimitedTable::OnUpdateItem(int position, SceneObject& row) {
    // max() counts rows here, m_MaxIcons entries.
    const bool isShown = position >= 0 && position < max();
    row.SetActive(isShown);
    const auto icons = row.Get<ItemControllerLimitedTableRow>();
    if (!isShown || !icons) return;
    for (int i = 0; i < icons->Length(); ++i) {
        // Row 2 with 4 icons holds entries 8 to 11; of 10 entries the last two icons give way to
        // their dummies.
        const int index = position * icons->Length() + i;
        const bool isThere = index < m_MaxIcons;
        icons->SetActiveIcon(i, isThere);
        if (isThere && icons->GetIcon(i)) SetItem(index, index, *icons->GetIcon(i));
    }
}

} // namespace game
