#pragma once
#include "engine/interface/controls/Button.h"
#include "engine/interface/text/Label.h"
#include "engine/values/Format.h"
#include "game/gamedata/status/OwnedItems.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/lists/MenuGUIListItem.h"
#include "game/ui/widgets/fields/ValueFields.h"
#include "game/ui/widgets/viewers/ComponentSkinner.h"
#include "game/words/CommonWords.h"

namespace game {

/// A list of owned things from which the player chooses several, who then leave; the icons show in which order. What must stay is not
/// offered. They are named by their positions in the list of the owned.
///
/// Its cells have a skinner "Blackout" (1: no more can be chosen, 2: chosen), a label "SelectNumber" and a button "Icon".
template <class ListBase> class MenuGUI_SelectBase : public ListBase {
public:
    void fields(Fields& f) override {
        ListBase::fields(f);
        f("m_DecideButton", m_DecideButton);
    }

protected:
    virtual int maxSelectingCount() const { return 8; }
    /// Those chosen already when the screen opens; the way back from the details of one keeps the present ones.
    virtual std::vector<int> initialSelectingItems() const { return {}; }
    /// After each change.
    virtual void RefleshInterface() {}
    virtual bool isActiveDecideButton() const { return !m_SelectingItems.empty(); }
    virtual void OnClickDecideButton(const std::vector<int>& selectingItems) = 0;

    const std::vector<int>& selectingItems() const { return m_SelectingItems; }
    bool isSelectingMax() const { return int(m_SelectingItems.size()) >= maxSelectingCount(); }

    /// Before some leave: positions are only good for the list from which they were taken.
    void ClearSelectingItems() {
        m_SelectingItems.clear();
        OnChanged();
    }

    void RegisterIgnoreItems() override;
    void JustBeforeReloadAndSort(bool isStart, bool isTriggerBackButton) override;
    void ApplyIcon(MenuGUIListItem& item) override;
    void OnClickIcon(int num) override;
    void OnLongClickIcon(int num) override { this->ShowDetail(num, false); }

private:
    void OnChanged();

    TitleInButtonField m_DecideButton;
    std::vector<int> m_SelectingItems;                        // in the order of choice
};

template <class ListBase> void MenuGUI_SelectBase<ListBase>::RegisterIgnoreItems() {
    ListBase::RegisterIgnoreItems();
    for (const int index : KeptItems<typename ListBase::State>()) this->ignoreItems().push_back(index);
}

template <class ListBase> void MenuGUI_SelectBase<ListBase>::JustBeforeReloadAndSort(bool isStart, bool isTriggerBackButton) {
    ListBase::JustBeforeReloadAndSort(isStart, isTriggerBackButton);
    if (isStart)
        m_DecideButton.SetField(CommonWord.Buttons.buttonDecision, [this] {
            PresetAudio::PlayButtonSE();
            OnClickDecideButton(std::vector(m_SelectingItems));
        });
    if (isStart || !isTriggerBackButton) m_SelectingItems = initialSelectingItems();
    // Some may have been locked or hidden meanwhile.
    const std::vector<int>& hidden = this->ignoreItems();
    std::erase_if(m_SelectingItems, [&](int index) { return std::ranges::find(hidden, index) != hidden.end(); });
    OnChanged();
}

template <class ListBase> void MenuGUI_SelectBase<ListBase>::OnChanged() {
    RefleshInterface();
    m_DecideButton.m_Button->interactable(isActiveDecideButton());
}

template <class ListBase> void MenuGUI_SelectBase<ListBase>::OnClickIcon(int num) {
    PresetAudio::PlaySelectButtonSE();
    const int index = this->IndexOfIcon(num);
    if (std::erase(m_SelectingItems, index) == 0 && !isSelectingMax()) m_SelectingItems.push_back(index);
    this->Reflesh();
    OnChanged();
}

template <class ListBase> void MenuGUI_SelectBase<ListBase>::ApplyIcon(MenuGUIListItem& item) {
    ListBase::ApplyIcon(item);
    const auto place = std::ranges::find(m_SelectingItems, this->IndexOfIcon(item.index));
    const bool isSelected = place != m_SelectingItems.end();
    const ComponentsPackage& parts = item.componentPackage();
    parts.GetComponentSkinner("Blackout")->SetSkins(isSelected ? 2 : isSelectingMax() ? 1 : 0);
    parts.GetText("SelectNumber")->text(isSelected ? ToText(int(place - m_SelectingItems.begin()) + 1) : "");
    parts.GetButton("Icon")->interactable(isSelected || !isSelectingMax());
}

} // namespace game
