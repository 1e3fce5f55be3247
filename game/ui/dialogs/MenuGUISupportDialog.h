#pragma once
#include "game/ui/dialogs/MenuGUIDialogBase.h"

namespace engine {
class InputField;
}

namespace game {

/// Base of the dialogs about the player's account: some lines to write in, and what is checked when the player confirms. Each
/// check tells its outcome in a dialog of its own, and the form stays open. Nothing is sent.
class MenuGUISupportDialog : public MenuGUIDialogBase<DialogProgressBasic> {
public:
    struct InputFieldExtra {
        Ref<InputField> m_Field;
        Ref<Button> m_Button;                                 // over the line
        Ref<Label> m_Title, m_Placeholder;

        const std::string& text() const;
        void SetTexts(const std::string& title, const std::string& placeholder) const;
        void fields(Fields& f);
    };
    using ButtonField = TitleInButtonField;

    static bool CheckMailAdressFormat(const std::string& inputAddress);       // true: it is none

    FrameTask CreateAccountTrace(std::string inputMailAddress, std::string inputPassword, std::string confirmationPassword);
    /// Stores the new password once its dialog has closed.
    FrameTask ChangePasswordTrace(std::string inputNowPassword, std::string inputNewPassword, std::string confirmationPassword);
    FrameTask ResetPasswordSendMail(std::string inputMailAddress);
    FrameTask differLoginAccount(std::string inputID, std::string inputPassword);
    FrameTask PasswordFogot();

    void fields(Fields& f) override;

protected:
    /// A press on that line lets the player write in it.
    void Initialize(int index);
    bool isLoginActive() const;

    Ref<Label> m_TitleText, m_WarningText;
    std::vector<InputFieldExtra> m_InputArea;
    ButtonField m_RegistrationButton, m_CancelButton;
};

} // namespace game
