#pragma once
#include "game/ui/screens/MenuGUIContentBase.h"

namespace game {

class InfiniteScrollItem;
class ItemControllerLimited;

/// What all screens with a list have in common, whatever their rows hold. Each time the screen is shown, the rows are made anew
/// and the list begins at its top; only the way back finds it scrolled as it was left.
class MenuGUI_ListScreen : public MenuGUIContentBase {
public:
    bool showCommonUI() const override { return true; }
    bool showScreenTitleBar() const override { return true; }
    bool hideCommonBackground() const override { return false; }

    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;
    /// Shows changed entries, without scrolling.
    void Reflesh();
    const Ref<ItemControllerLimited>& itemController() const { return m_ItemController; }

    void fields(Fields& f) override;

protected:
    /// The list of entries is empty when they are called.
    virtual void RegisterListItems() = 0;
    /// For entries that have to be fetched; runs after `RegisterListItems`.
    virtual FrameTask registerListItemAsync() { return {}; }
    /// True for entries that come from the server: the way back asks for them no second time.
    virtual bool keepsListItems() const { return false; }

    virtual void ClearListItems() = 0;
    virtual int CountListItems() const = 0;
    virtual void UpdateItemInternal(InfiniteScrollItem& item) = 0;

private:
    FrameTask Fill();
    Ref<ItemControllerLimited> m_ItemController;
    Ref<SceneObject> m_EmptyPlaceholder;                      // seen while there is no entry
    bool m_IsOutdated = false;                                // its texts are in another language
};

} // namespace game
