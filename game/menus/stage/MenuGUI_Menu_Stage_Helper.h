#pragma once
#include "game/ui/lists/MenuGUI_ListBase.h"

namespace game {

class AgentState;
class CharacterIconViewer;
class ParameterViewer;

/// Somebody who lends an agent. All of them are made up.
struct HelperEntry {
    std::shared_ptr<AgentState> agentState;
    std::string name;
    int level = 0;
    bool friendFlg = false;
};

class MenuGUIStage_Helper_ListItem : public MenuGUIListItem {
public:
    /// `isParameters`: what the agent can do, in place of names and levels.
    void Show(const HelperEntry& helper, bool isParameters);
    void fields(Fields& f) override;

private:
    Ref<Label> _userName, _userLevel, _agentName, _agentLevel;
    Ref<SceneObject> _friendIcon;
    Ref<CharacterIconViewer> _characterIconViewer;
    Ref<ParameterViewer> _parameterViewer;
    Ref<SceneObject> _helperPage1, _helperPage2;
};

/// The player borrows an agent for the next race. The way back finds the same ones.
class MenuGUI_Menu_Stage_Helper : public MenuGUI_ListBase<HelperEntry> {
public:
    static constexpr int showFriendLength = 10;

    void OnPreInitialize(bool isStart, bool isTriggerBackButton) override;
    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;
    FrameTask CallBackTutorialSettings() override;
    void ChangeHelperPage(bool activeHelper_2);
    void fields(Fields& f) override;

protected:
    void RegisterListItems() override;
    bool keepsListItems() const override { return true; }
    void UpdateItem(MenuGUIListItem& item) override;
    void OnClickButton(int index) override;

private:
    std::vector<HelperEntry> m_Helpers;                       // drawn anew for each visit
    Ref<Button> helperStateChangeButton;
    Ref<SceneObject> m_PageMarks[2];                          // on the button, under the name of each page
    bool helperPage = false;                                  // the second one
};

} // namespace game
