#pragma once
#include "game/foundation/Game.h"

namespace engine {
class Area;
class ScrollView;
}

namespace game {

class ItemControllerBase;

/// The content of a scroll view whose rows are few, whatever the length of the list: what leaves the view comes back at its
/// other end with another entry. An item controller on the same object says what a place of the list shows.
///
///     <object name="List" rect="fill"> <ScrollView content="@Rows"/> <ClipArea/>
///         <object name="Rows" rect="wide-top 0 0"> <InfiniteScroll itemPrototype="@Row" itemPrototypeScale="@Pitch"/> <ItemControllerLimited/>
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
    Direction direction() const { return m_Direction; }
    /// Of the window behind which it moves.
    float viewLength() const;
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

} // namespace game
