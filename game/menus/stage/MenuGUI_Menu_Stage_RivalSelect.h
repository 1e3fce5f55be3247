#pragma once
#include "game/ui/lists/MenuGUI_ListBase.h"

namespace game {

class AgentState;
class CarState;
class CharacterIconViewer;

/// Somebody to race against, made up.
struct RivalEntry {
    std::string userName;
    int userLevel = 0;
    int comprehensivePower = 0;
    std::shared_ptr<AgentState> mainAgent;
    float goalTime = 0;                                       // seconds
    std::shared_ptr<CarState> carState;
};

class MenuGUIStage_RivalSelect_ListItem : public MenuGUIListItem {
public:
    void Show(const RivalEntry& rival);
    void fields(Fields& f) override;

private:
    Ref<Label> _userName, _userLevel, _comprehensiveStrength;
    Ref<CharacterIconViewer> _characterIconViewer;
};

/// Three rivals for a battle that is paid already. The way back finds the same ones; who leaves by a tab is asked first.
class MenuGUI_Menu_Stage_RivalSelect : public MenuGUI_ListBase<RivalEntry> {
public:
    static constexpr int rivalCount = 3;

    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;
    FrameTask OnMoveScreenTriggeredCommon(std::string commonKey) override;
    void fields(Fields& f) override;

protected:
    void RegisterListItems() override;
    bool keepsListItems() const override { return true; }
    void UpdateItem(MenuGUIListItem& item) override;
    void OnClickButton(int index) override;

private:
    FrameTask GiveUp();
    FrameTask Accept(RivalEntry rival);

    Ref<Button> m_GiveUpButton;
    TaskHandle m_Asking;
};

} // namespace game
