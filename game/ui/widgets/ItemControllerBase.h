#pragma once
#include "engine/interface/ScrollView.h"
#include "game/ui/widgets/InfiniteScroll.h"
#include "game/ui/widgets/InfiniteScrollItem.h"

namespace game {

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

} // namespace game
