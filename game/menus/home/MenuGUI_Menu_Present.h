#pragma once
#include "game/ui/screens/MenuGUIContentBase.h"

namespace engine {
class Button;
}

namespace game {

class ItemControllerLimited;
class MenuGUIListItem;
class PresentState;
class TextAutoFormat;

/// The presents that wait for the player, a page of them at a time. One is received by a tap, a page by its button.
class MenuGUI_Menu_Present : public MenuGUIContentBase {
public:
    static constexpr int maxViewItemCount = 10;               // on a page

    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;
    void fields(Fields& f) override;

private:
    using Presents = std::vector<std::shared_ptr<PresentState>>;

    // --- pages ------------------------------------------------------------------------------------------------------
    /// Reads the box anew; the page stays.
    void ReadListItems();
    /// Shows the page as the lists have it.
    void RefleshListItems();
    void MovePage(int way);
    void PickupCurrentViewListItems();
    void CheckAndRefleshButtonInteractable();
    void UpdateItem(MenuGUIListItem& item);

    // --- receiving --------------------------------------------------------------------------------------------------
    FrameTask GetOnePresentLogic(std::shared_ptr<PresentState> present);
    FrameTask GetAllPresentLogic();
    bool IsAgentAndNewGet(const Presents& presents) const;
    FrameTask Receive(Presents presents);

    Ref<ItemControllerLimited> m_ItemController;
    Ref<TextAutoFormat> m_CurrentSelectListNumber;            // the page, and how many there are
    Ref<Button> m_CollectiveReceiptButton, m_ListSlideLeftButton, m_ListSlideRightButton;
    Ref<SceneObject> m_EmptyItemPlaceholder;

    Presents m_ListItems;                                     // all that is in the box
    Presents m_CurrentViewListItems;
    int currentViewNumber = 0;                                // the page's first present in the box
};

} // namespace game
