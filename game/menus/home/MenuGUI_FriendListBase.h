#pragma once
#include "engine/values/DateTime.h"
#include "game/gamedata/status/ExteriorCustomState.h"
#include "game/ui/dialogs/MenuGUIVerticalBasicDialog.h"
#include "game/ui/lists/MenuGUI_ListBase.h"

namespace game {

class AgentState;
class CharacterIconViewer;

/// Somebody who is the player's friend, or may become it.
struct FriendEntry {
    std::string name;
    int level = 0;
    std::shared_ptr<AgentState> mainAgent;
    std::string mainCarId;
    std::shared_ptr<ExteriorCustomState> mainExteriorState;
    DateTime lastLoginDate;
};

/// The row of such a person, with what the player can answer.
class MenuGUIFriendListItem : public MenuGUIListItem {
public:
    std::function<void(int buttonIndex, int itemIndex)> onClickOptionButton;

    void Show(const FriendEntry& entry);
    void OnCreated() override;
    void fields(Fields& f) override;

private:
    Ref<CharacterIconViewer> m_MainAgentIcon;
    Ref<Label> m_UserName, m_LastLoginDate, m_Level;
    std::vector<Ref<Button>> m_OptionButtons;
};

/// Base of the lists of friends. Nobody plays with anybody else yet: the people are made up, and answers change nothing.
class MenuGUI_FriendListBase : public MenuGUI_ListBase<FriendEntry> {
public:
    static constexpr int madeUpFriends = 10;

    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;

protected:
    void RegisterListItems() override;
    bool keepsListItems() const override { return true; }
    void UpdateItem(MenuGUIListItem& item) override;
    /// A tap on the row offers to see the agent or the car.
    void OnClickButton(int index) override;
    /// `result`: the pressed button of that offer.
    virtual FrameTask FriendDetailLogicInternal(int result, FriendEntry entry);
    /// One of the row's own buttons.
    virtual void OnClickOptionButton(int /*buttonIndex*/, int /*itemIndex*/) {}

    /// Asks first, says that it is done, and fills the list anew.
    FrameTask Confirm(std::string question, std::string done);
    FrameTask ReloadListItems() { return MenuGUI_ListBase::Initialize(false, false); }
    /// One at a time: a second tap starts nothing.
    void StartAlone(const std::function<FrameTask()>& begin);

    std::vector<MenuGUIVerticalBasicDialog::ButtonSetting> friendDetailDialogButtons;

private:
    FrameTask FriendDetailsLogic(FriendEntry entry);
    TaskHandle m_Running;
};

} // namespace game
