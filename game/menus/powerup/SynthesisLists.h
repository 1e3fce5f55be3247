#pragma once
#include "game/menus/agent/MenuGUI_AgentListBase.h"
#include "game/menus/customize/MenuGUI_PerformanceListBase.h"

namespace game {

// A power-up has three screens: the list of what can be powered up, "…_SourceView" where it is put together, and "…_MaterialSelect".
// What is chosen lasts while the player walks among them; whoever leaves by a tab or returns to the list begins anew.

/// What can be powered up: all but what has reached its highest level. A tap asks, then leads on.
///
/// Its cells have a skinner "Organizing" (1: in use now).
template <class ListBase> class SynthesisBaseList : public ListBase {
public:
    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;
    FrameTask OnMoveScreenTriggeredCommon(std::string commonKey) override;
    void OnClickBackButton() override;

protected:
    using typename ListBase::Item;
    /// Shows it in full; `answer` gets true when the player wants this one.
    virtual FrameTask Ask(Item item, std::function<void(bool)> answer) = 0;
    virtual bool isInUse(const Item& item) const = 0;

    void RegisterIgnoreItems() override;
    void ApplyIcon(MenuGUIListItem& item) override;
    void OnClickIcon(int num) override;

private:
    FrameTask AskAndGoOn(Item item);
    TaskHandle m_Asking;
    bool m_IsBack = false;
};

class MenuGUI_Menu_Agent_Synthetic : public SynthesisBaseList<MenuGUI_AgentListBase> {
public:
    void RegisterPreloadScreenContents(std::vector<std::string>& preloadScreenContents) override;

protected:
    FrameTask Ask(Item item, std::function<void(bool)> answer) override;
    bool isInUse(const Item& item) const override;
};

class MenuGUI_Menu_Performance_Syntetic : public SynthesisBaseList<MenuGUI_PerformanceListBase> {
public:
    void RegisterPreloadScreenContents(std::vector<std::string>& preloadScreenContents) override;

protected:
    FrameTask Ask(Item item, std::function<void(bool)> answer) override;
    bool isInUse(const Item& item) const override;
};

/// What can be used up for it.
template <class ListBase> class SynthesisMaterialList : public MenuGUI_SelectBase<ListBase> {
public:
    FrameTask OnMoveScreenTriggeredCommon(std::string commonKey) override;
    void fields(Fields& f) override;

protected:
    std::vector<int> initialSelectingItems() const override;
    void RegisterIgnoreItems() override;
    void RefleshInterface() override;
    void OnClickDecideButton(const std::vector<int>& selectingItems) override;

private:
    Ref<Label> m_GetExp, m_NeedCache;
};

class MenuGUI_Menu_Agent_Synthetic_MaterialSelect : public SynthesisMaterialList<MenuGUI_AgentListBase> {};
class MenuGUI_Menu_Performance_Syntetic_MaterialSelect : public SynthesisMaterialList<MenuGUI_PerformanceListBase> {};

} // namespace game
