#include "game/ui/dialogs/MenuGUISwitchSelectDialog.h"
#include "engine/interface/canvas/Image.h"
#include "engine/interface/controls/Toggle.h"
#include "engine/interface/text/Label.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/widgets/viewers/ComponentsPackage.h"

namespace game {

std::shared_ptr<SwitchSelectDialogProgress> MenuGUISwitchSelectDialog::LoadDialog(
    const std::function<void(MenuGUISwitchSelectDialog&)>& initialFunction,
    const std::function<void(SwitchSelectDialogProgress&)>& resultFunction) {
    return MenuGUIDialogBase::LoadDialog<MenuGUISwitchSelectDialog>("Dialog_SwitchSelect", initialFunction, resultFunction);
}

void MenuGUISwitchSelectDialog::OnShowStarted() {
    CloseWith(m_CloseButton);
    SwitchSelectDialogProgress& chosen = dialogProgress();

    const auto switches = m_SwitchField.Show(switchTitle, switchSettings.size());
    for (size_t i = 0; i < switchSettings.size(); ++i) {
        const auto& setting = switchSettings[i];
        bool& status = chosen.switchStatus[setting.key] = setting.initialIsOn;
        SelectorField::Fill(*switches[i], setting.title, setting.icon, setting.initialIsOn, [&status](bool isOn) { status = isOn; });
    }

    const auto choices = m_SelectorField.Show(selectorTitle, selectorSettings.size());
    const auto isOn = [](const auto& setting) { return setting.initialIsOn; };
    const auto first = std::find_if(selectorSettings.begin(), selectorSettings.end(), isOn);
    const size_t selected = first == selectorSettings.end() ? 0 : size_t(first - selectorSettings.begin());
    for (size_t i = 0; i < selectorSettings.size(); ++i) {
        const auto& setting = selectorSettings[i];
        if (i == selected) chosen.selectorStatus = setting.key;
        SelectorField::Fill(*choices[i], setting.title, setting.icon, i == selected, [&chosen, key = setting.key](bool isOn) {
            if (isOn) chosen.selectorStatus = key;
        });
    }
}

std::vector<Ref<ComponentsPackage>> MenuGUISwitchSelectDialog::SelectorField::Show(const std::string& title, size_t buttonCount) const {
    m_Title->text(title);
    m_Root->SetActive(buttonCount > 0);
    std::vector<Ref<ComponentsPackage>> buttons{m_ButtonObject};
    while (buttons.size() < buttonCount) buttons.push_back(Instantiate(m_ButtonObject, m_ButtonObject->object().parent()));
    return buttons;
}

void MenuGUISwitchSelectDialog::SelectorField::Fill(const ComponentsPackage& button, const std::string& text, const Ref<Sprite>& icon,
                                                    bool isOn, std::function<void(bool)> function) {
    button.GetText("Title")->text(icon ? "" : text);
    button.GetImage("Icon")->overrideSprite(icon);
    button.GetImage("Icon")->enabled(bool(icon));
    const auto toggle = button.GetToggle("Toggle");
    toggle->isOn(isOn);
    toggle->onChanged.Add([function = std::move(function), isOneOfMany = bool(toggle->group())](bool on) {
        if (on || !isOneOfMany) PresetAudio::PlaySelectButtonSE();
        function(on);
    });
}

void MenuGUISwitchSelectDialog::SelectorField::fields(Fields& f) {
    f("m_Root", m_Root)("m_Title", m_Title)("m_ButtonObject", m_ButtonObject);
}

void MenuGUISwitchSelectDialog::fields(Fields& f) {
    MenuGUIDialogBase::fields(f);
    f("m_SwitchField", m_SwitchField)("m_SelectorField", m_SelectorField)("m_CloseButton", m_CloseButton);
}

} // namespace game
