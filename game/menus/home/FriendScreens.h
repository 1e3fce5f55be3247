#pragma once
#include "game/menus/home/MenuGUI_FriendListBase.h"
#include "game/ui/lists/MenuGUI_MenuListBase.h"

namespace engine {
class InputField;
}

namespace game {

/// Leads to the four lists below.
class MenuGUI_Menu_MenuList_Friend : public MenuGUI_MenuListBase {
public:
    void fields(Fields& f) override;

protected:
    void RegisterListItems() override;

private:
    Ref<Sprite> m_SeachIcon, m_ApprovalPendingIcon, m_RequiestPendingIcon, m_ListIcon;
};

/// The player's friends.
class MenuGUI_Menu_MenuList_Friend_List : public MenuGUI_FriendListBase {
public:
    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;

protected:
    FrameTask FriendDetailLogicInternal(int result, FriendEntry entry) override;
};

/// Those who have asked the player.
class MenuGUI_Menu_MenuList_Friend_ApprovalPending : public MenuGUI_FriendListBase {
protected:
    void OnClickOptionButton(int buttonIndex, int itemIndex) override;
};

/// Those whom the player has asked.
class MenuGUI_Menu_MenuList_Friend_RequiestPending : public MenuGUI_FriendListBase {
protected:
    void OnClickOptionButton(int buttonIndex, int itemIndex) override;
};

/// Finds people to ask. Before the first search it proposes some.
class MenuGUI_Menu_MenuList_Friend_Search : public MenuGUI_FriendListBase {
public:
    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;
    void fields(Fields& f) override;

protected:
    void RegisterListItems() override;
    void OnClickOptionButton(int buttonIndex, int itemIndex) override;

private:
    FrameTask SearchFriends();

    Ref<Button> m_SearchButton;
    Ref<InputField> m_SearchDataInputField;
    bool m_HasProposed = false;
};

} // namespace game
