#pragma once
#include "game/menus/agent/MenuGUI_AgentListBase.h"

namespace game {

/// The player parts with agents for cash.
class MenuGUI_Menu_Agent_Sell : public MenuGUI_AgentSelectBase {
public:
    void fields(Fields& f) override;

protected:
    int maxSelectingCount() const override;
    void RefleshInterface() override;
    void OnClickDecideButton(const std::vector<int>& selectingItems) override;

private:
    using Agents = std::vector<Item>;
    Agents SelectingAgents() const;
    FrameTask SellLogic(Agents agents);
    static void Sell(const Agents& agents);

    Ref<Label> m_TotalCache;
    TaskHandle m_Selling;
};

} // namespace game
