#pragma once
#include "game/ui/screens/MenuGUIContentBase.h"

namespace game {

class AgentState;
class ComponentsPackage;
class ExteriorPartsState;
class PerformancePartsState;

/// What a draw gave, and what of it is new.
template <class T> class MenuGUI_GachaResultBase : public MenuGUIContentBase {
public:
    /// In the order in which they came; true: the player knew it before.
    std::vector<std::pair<std::shared_ptr<T>, bool>> resultItems;

    std::string screenTitle() const override;
    std::string screenDescription() const override;
    float contentLength() const override { return resultItems.size() > 1 ? MenuGUIContentBase::contentLength() : 0; }
    void OnPreInitialize(bool isStart, bool isTriggerBackButton) override;
    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;
    FrameTask CallBackTutorialSettings() override;
    void OnClickBackButton() override;
    void fields(Fields& f) override;

protected:
    /// The name of the lottery.
    virtual const std::string& resultTitleName() const = 0;
    virtual void SetIconView(const std::shared_ptr<T>& item, const ComponentsPackage& package) = 0;
    /// The player wants to know more about one.
    virtual void ShowDescription(int num) = 0;

private:
    Ref<SceneObject> m_ResultRoot;                            // with the way back: the guide lights it
    std::vector<Ref<ComponentsPackage>> m_Icons;              // a place for each result of the longest draw
};

class MenuGUI_Menu_Gacha_Result_Agent : public MenuGUI_GachaResultBase<AgentState> {
protected:
    const std::string& resultTitleName() const override;
    void SetIconView(const std::shared_ptr<AgentState>& item, const ComponentsPackage& package) override;
    void ShowDescription(int num) override;
};

class MenuGUI_Menu_Gacha_Result_Exterior : public MenuGUI_GachaResultBase<ExteriorPartsState> {
public:
    std::string screenDescription() const override;

protected:
    const std::string& resultTitleName() const override;
    void SetIconView(const std::shared_ptr<ExteriorPartsState>& item, const ComponentsPackage& package) override;
    void ShowDescription(int num) override;
};

class MenuGUI_Menu_Gacha_Result_Performance : public MenuGUI_GachaResultBase<PerformancePartsState> {
protected:
    const std::string& resultTitleName() const override;
    void SetIconView(const std::shared_ptr<PerformancePartsState>& item, const ComponentsPackage& package) override;
    void ShowDescription(int num) override;
};

} // namespace game
