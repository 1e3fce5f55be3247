/*
 * Holds the friend menu and the four lists it opens. The lists share the rows, the detail dialog
 * and the confirmation of MenuGUI_FriendListBase, and add their own questions and buttons. A tap
 * goes through StartAlone, which begins a dialog unless one is still running. The search screen
 * also looks after its input field and decides when the list is filled with proposals.
 */
#include "game/menus/home/FriendScreens.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/controls/InputField.h"
#include "engine/values/Format.h"
#include "game/ui/dialogs/DialogPreset.h"
#include "game/words/MenuListWords.h"
#include "game/words/ScreenWords.h"

namespace game {

// Assigning the whole list replaces the former entries, so a repeated call doesn't double them.
// The names given to Opens are those of the screen classes without the leading MenuGUI_, odd
// spelling included.
void MenuGUI_Menu_MenuList_Friend::RegisterListItems() {
    const auto& titles = ScreenWord.ScreenTitles;
    listItems() = {
        {titles.menuList_FriendSearch, m_SeachIcon, Opens("Menu_MenuList_Friend_Search")},
        {titles.menuList_FriendApproval, m_ApprovalPendingIcon, Opens("Menu_MenuList_Friend_ApprovalPending")},
        {titles.menuList_FriendApplication, m_RequiestPendingIcon, Opens("Menu_MenuList_Friend_RequiestPending")},
        {titles.menuList_FriendList, m_ListIcon, Opens("Menu_MenuList_Friend_List")},
    };
}

void MenuGUI_Menu_MenuList_Friend::fields(Fields& f) {
    MenuGUI_MenuListBase::fields(f);
    f("m_SeachIcon", m_SeachIcon)("m_ApprovalPendingIcon", m_ApprovalPendingIcon);
    f("m_RequiestPendingIcon", m_RequiestPendingIcon)("m_ListIcon", m_ListIcon);
}

// --- friends --------------------------------------------------------------------------------------------------------

FrameTask MenuGUI_Menu_MenuList_Friend_List::Initialize(bool isStart, bool isTriggerBackButton) {
    // The base must be called first, although its task is returned last: it is no coroutine, so it
    // sets the two common buttons during this call. A button pushed earlier would be overwritten.
    FrameTask fill = MenuGUI_FriendListBase::Initialize(isStart, isTriggerBackButton);
    // Becomes the third button and so reports result 2, which FriendDetailLogicInternal checks. It
    // is added at the start only, or each return to the screen would add another.
    if (isStart) friendDetailDialogButtons.push_back({MenuListWord.MenuGUI_Menu_MenuList_Friend_List.friendOut});
    return fill;
}

// Takes result 2 for itself and leaves the rest, including a closed dialog, to the base. Both
// texts are finished strings before entry goes away.
FrameTask MenuGUI_Menu_MenuList_Friend_List::FriendDetailLogicInternal(int result, FriendEntry entry) {
    const auto& words = MenuListWord.MenuGUI_Menu_MenuList_Friend_List;
    if (result == 2)
        return Confirm(Format(words.friendRemoveConfirm.text(), entry.name), Format(words.friendRemoveConfirmYes.text(), entry.name));
    return MenuGUI_FriendListBase::FriendDetailLogicInternal(result, std::move(entry));
}

// --- requests -------------------------------------------------------------------------------------------------------

void MenuGUI_Menu_MenuList_Friend_ApprovalPending::OnClickOptionButton(int buttonIndex, int) {
    // The position of the button in the row: 1 approves, and another position rejects.
    constexpr int approve = 1;
    const auto& words = MenuListWord.MenuGUI_Menu_MenuList_Friend_ApprovalPending;
    // Capturing by reference is enough, because StartAlone calls the function before it returns
    // and doesn't keep it.
    StartAlone([&] {
        return buttonIndex == approve ? Confirm(words.friendApprovalPendingApprovalConfirm, words.friendApprovalPendingApprovalConfirmYes)
                                      : Confirm(words.friendApprovalPendingRegectConfirm, words.friendApprovalPendingRegectConfirmYes);
    });
}

void MenuGUI_Menu_MenuList_Friend_RequiestPending::OnClickOptionButton(int, int) {
    const auto& words = MenuListWord.MenuGUI_Menu_MenuList_Friend_RequiestPending;
    StartAlone([&] { return Confirm(words.friendRequiestPendingCancelConfirm, words.friendRequiestPendingCancelConfirmYes); });
}

// --- search ---------------------------------------------------------------------------------------------------------

FrameTask MenuGUI_Menu_MenuList_Friend_Search::Initialize(bool isStart, bool isTriggerBackButton) {
    // The listeners are added once. Added again on each visit, they would play the sound several
    // times for one tap.
    if (isStart) {
        m_SearchDataInputField->onEndEdit.Add(this, [this](const std::string& text) { m_SearchButton->interactable(!text.empty()); });
        m_SearchButton->onClick.Add(this, [this] {
            PresetAudio::PlayPositiveSE();
            StartAlone([this] { return SearchFriends(); });
        });
    }
    // Coming back with the back button keeps the typed text; another way in clears it. The button
    // is switched off here directly instead of relying on onEndEdit.
    if (isStart || !isTriggerBackButton) {
        m_SearchDataInputField->text("");
        m_SearchButton->interactable(false);
    }
    return MenuGUI_FriendListBase::Initialize(isStart, isTriggerBackButton);
}

// std::exchange returns the old value while setting the flag: the first call gets false and fills
// the list, later ones get true and add nothing. The flag is not reset, so one screen object
// proposes once.
void MenuGUI_Menu_MenuList_Friend_Search::RegisterListItems() {
    if (!std::exchange(m_HasProposed, true)) MenuGUI_FriendListBase::RegisterListItems();
}

static FrameTask Communication() { co_await RealSeconds(2); }

FrameTask MenuGUI_Menu_MenuList_Friend_Search::SearchFriends() {
    co_await DialogPreset::ShowCommunicationDialog(Communication());
    // Goes straight to MenuGUI_ListBase and so past Initialize above, which would clear the text
    // the player has just searched for.
    co_await ReloadListItems();
}

void MenuGUI_Menu_MenuList_Friend_Search::OnClickOptionButton(int, int) {
    const auto& words = MenuListWord.MenuGUI_Menu_MenuList_Friend_Search;
    StartAlone([&] { return Confirm(words.friendSearchSendRequiestConfirm, words.friendSearchSendRequiestConfirmYes); });
}

void MenuGUI_Menu_MenuList_Friend_Search::fields(Fields& f) {
    MenuGUI_FriendListBase::fields(f);
    f("m_SearchButton", m_SearchButton)("m_SearchDataInputField", m_SearchDataInputField);
}

} // namespace game
