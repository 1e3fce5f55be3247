#pragma once
#include "engine/interface/controls/ScrollView.h"
#include "game/foundation/Game.h"

namespace engine {
class Area;
class ScrollView;
}

namespace game {

class ItemControllerBase;

/// Stands on a row of a recycling list, or on an icon of such a row, and knows which entry it shows now.
class InfiniteScrollItem : public Component {
public:
    int index = 0;                                            // of the entry
    int realIndex = 0;                                        // its place in the list; in a loop it counts on
    /// The object that is the row, if this one is only a part of it.
    SceneObject& returnSceneObject() const { return _overrideReturnSceneObject ? *_overrideReturnSceneObject : object(); }

    void fields(Fields& f) override;

private:
    Ref<SceneObject> _overrideReturnSceneObject;
};

/// The content of a scroll view whose rows are few, whatever the length of the list: what leaves the view comes back at its
/// other end with another entry. An item controller on the same object says what a place of the list shows.
///
///     <object name="List" rect="fill"> <ScrollView content="@Rows"/> <ClipArea/>
///         <object name="Rows" rect="wide-top 0 0"> <InfiniteScroll itemPrototype="@Row" itemPrototypeScale="@Pitch"/>
///         <ItemControllerLimited/>
///             <object name="Pitch" rect="top 0 0 0 140"/> <use template="widgets/Row" name="Row" rect="wide-top -30 124"/>
///         </object>
///     </object>
///
/// How far the first row lies inside is the margin at both ends.
class InfiniteScroll : public Component {
public:
    static constexpr int order = 10001;                       // after the scroll view has moved
    enum class Direction { Vertical, Horizontal };

    Signal<int, SceneObject&> onUpdateItem;                   // a row now stands at that place of the list

    /// From one row to the next.
    float itemScale() const;
    /// How far the list is scrolled.
    float scrolled() const;
    /// Scrolls it there at once. A list with ends stays within them.
    void Reposition(float scrolled);
    /// The content becomes as long as so many rows.
    void SetLength(int rows);
    /// Fills all rows anew, where they are.
    void RefleshItems();
    /// What shows that place of the list now, or would if it were in view.
    Ref<Area> RowAt(int position) const;
    Direction direction() const { return m_Direction; }
    /// Of the window behind which it moves.
    float viewLength() const;
    /// Of all rows.
    float length() const;
    Ref<ScrollView> scrollRect() const;

    void OnStart() override;
    void OnLateUpdate() override;
    void fields(Fields& f) override;

private:
    float Margin() const;
    void AddRows();
    void Recycle();
    void Place(int position);

    Ref<Area> itemPrototype;                                  // an object below this one
    Ref<Area> itemPrototypeScale;                             // as large as the space that a row takes; none: the row itself
    int instantateItemCount = 9;                              // rows at the least; a higher window gets more
    Direction m_Direction = Direction::Vertical;

    std::vector<Ref<SceneObject>> itemList;                   // place p of the list is row p modulo their count
    int currentItemNo = 0;                                    // the place that the first of them shows
    mutable float _itemScale = -1;
};
constexpr std::array<std::string_view, 2> EnumWords(InfiniteScroll::Direction) { return {"vertical", "horizontal"}; }

/// Decides what each place of a recycling list shows. Screens fill a row when they hear of it:
///
///     m_ItemController->onUpdateItem.Add(this, [this](InfiniteScrollItem& item) { Show(m_Entries[item.index], item); });
class ItemControllerBase : public Component {
public:
    Signal<InfiniteScrollItem&> onUpdateItem;

    Ref<InfiniteScroll> infiniteScroll() const { return Get<InfiniteScroll>(); }
    virtual ScrollMovement movement() const = 0;
    /// A row has come to that place.
    virtual void OnUpdateItem(int position, SceneObject& row) = 0;

    void fields(Fields& f) override;

protected:
    void SetItem(int index, int realIndex, InfiniteScrollItem& item);
};

/// A list with two ends.
class ItemControllerLimited : public ItemControllerBase {
public:
    int max() const { return m_Max; }
    /// The entries changed: all rows are filled anew.
    virtual void SetMaxItems(int max);
    /// Scrolls to an entry.
    virtual void Reposition(int topItem);
    /// The first entry that is in view now, and the one after the last. Rows at the edge count when half of them can be seen.
    virtual std::pair<int, int> InView() const;

    ScrollMovement movement() const override { return ScrollMovement::Elastic; }
    void OnUpdateItem(int position, SceneObject& row) override;

private:
    int m_Max = 0;
};

/// Runs round: after the last entry comes the first.
class ItemControllerLoop : public ItemControllerBase {
public:
    int max() const { return m_Max; }
    void SetMaxItems(int max);
    void Reposition(int item);
    /// Brings an entry into the middle of the view.
    void Centering(int item);

    ScrollMovement movement() const override { return ScrollMovement::Free; }
    void OnUpdateItem(int position, SceneObject& row) override;

private:
    int m_Max = 0;
};

/// Goes on for ever, also below 0.
class ItemControllerInfinite : public ItemControllerBase {
public:
    ScrollMovement movement() const override { return ScrollMovement::Free; }
    void OnUpdateItem(int position, SceneObject& row) override;
};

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
    std::pair<int, int> InView() const override;
    void OnUpdateItem(int position, SceneObject& row) override;

private:
    int Columns() const;
    int m_MaxIcons = 0;
};

} // namespace game
