#include "game/menus/agent/MenuGUI_AgentSelectBase.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/text/Label.h"
#include "engine/values/Format.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/lists/MenuGUIListItem.h"
#include "game/ui/widgets/viewers/ComponentSkinner.h"
#include "game/words/CommonWords.h"

namespace game {

void MenuGUI_AgentSelectBase::RegisterIgnoreItems() {
    for (const auto& deck : status()->savedata->agentDeckState)
        for (const int index : deck->GetIdToIndexArray()) ignoreItems().push_back(index);
    const AgentListState& agents = status()->savedata->agentState;
    for (int i = 0; i < agents.Length(); ++i)
        if (agents[i]->isLock()) ignoreItems().push_back(i);
}

void MenuGUI_AgentSelectBase::JustBeforeReloadAndSort(bool isStart, bool isTriggerBackButton) {
    MenuGUI_AgentListBase::JustBeforeReloadAndSort(isStart, isTriggerBackButton);
    if (isStart)
        m_DecideButton.SetField(CommonWord.Buttons.buttonDecision, [this] {
            PresetAudio::PlayButtonSE();
            OnClickDecideButton(std::vector(m_SelectingItems));
        });
    if (isStart || !isTriggerBackButton) m_SelectingItems = initialSelectingItems();
    // Somebody may have been locked meanwhile.
    std::erase_if(m_SelectingItems, [this](int index) { return std::ranges::find(ignoreItems(), index) != ignoreItems().end(); });
    OnChanged();
}

void MenuGUI_AgentSelectBase::ClearSelectingItems() {
    m_SelectingItems.clear();
    OnChanged();
}

void MenuGUI_AgentSelectBase::OnChanged() {
    RefleshInterface();
    m_DecideButton.m_Button->interactable(isActiveDecideButton());
}

void MenuGUI_AgentSelectBase::OnClickIcon(int num) {
    PresetAudio::PlaySelectButtonSE();
    const int index = IndexOfIcon(num);
    if (std::erase(m_SelectingItems, index) == 0 && !isSelectingMax()) m_SelectingItems.push_back(index);
    Reflesh();
    OnChanged();
}

void MenuGUI_AgentSelectBase::ApplyIcon(MenuGUIListItem& item) {
    MenuGUI_AgentListBase::ApplyIcon(item);
    const auto place = std::ranges::find(m_SelectingItems, IndexOfIcon(item.index));
    const bool isSelected = place != m_SelectingItems.end();
    const ComponentsPackage& parts = item.componentPackage();
    parts.GetComponentSkinner("Blackout")->SetSkins(isSelected || isSelectingMax() ? 1 : 0);
    parts.GetText("SelectNumber")->text(isSelected ? ToText(int(place - m_SelectingItems.begin()) + 1) : "");
    parts.GetButton("Icon")->interactable(isSelected || !isSelectingMax());
}

void MenuGUI_AgentSelectBase::fields(Fields& f) {
    MenuGUI_AgentListBase::fields(f);
    f("m_DecideButton", m_DecideButton);
}

} // namespace game
