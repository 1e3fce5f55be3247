#include "game/ui/dialogs/MenuGUIInputTypeDialog.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/controls/InputField.h"
#include "game/gamedata/status/ServerSaveData.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/sound/PresetAudio.h"
#include "game/words/CommonWords.h"

namespace game {

std::shared_ptr<DialogProgressBasic> MenuGUIInputTypeDialog::LoadDialog(const std::function<void(MenuGUIInputTypeDialog&)>& initialFunction,
                                                                        const std::function<void(DialogProgressBasic&)>& resultFunction) {
    return MenuGUIDialogBase::LoadDialog<MenuGUIInputTypeDialog>("Dialog_InputType", initialFunction, resultFunction);
}

std::shared_ptr<DialogProgressBasic> MenuGUIInputTypeDialog::LoadDialog(const std::string& vectolName) {
    return LoadDialog([&](MenuGUIInputTypeDialog& dialog) { dialog.fieldText = vectolName; });
}

void MenuGUIInputTypeDialog::OnShowStarted() {
    m_TitleText->text(CommonWord.InputCommand.pleaseName);
    m_Placeholder->text(CommonWord.InputCommand.pleaseInput);
    m_ButtonText->text(CommonWord.Buttons.buttonDecision);

    m_InputField->onChanged.Add(this, [this](const std::string& text) { m_CloseButton->interactable(PlayerState::IsName(text)); });
    m_InputField->text(fieldText);
    m_CloseButton->interactable(PlayerState::IsName(m_InputField->text()));
    m_InputAreaButton->onClick.Add(this, [this] { m_InputField->Focus(); });
    m_CloseButton->onClick.Add(this, [this] {
        PresetAudio::PlayPositiveSE();
        status()->savedata->playerState.name(m_InputField->text());
        Close();
    });
}

void MenuGUIInputTypeDialog::fields(Fields& f) {
    MenuGUIDialogBase::fields(f);
    f("m_TitleText", m_TitleText)("m_Placeholder", m_Placeholder)("m_TextField", m_TextField)("m_ButtonText", m_ButtonText);
    f("m_InputField", m_InputField)("m_InputAreaButton", m_InputAreaButton)("m_CloseButton", m_CloseButton);
}

} // namespace game
