#pragma once
#include "game/ui/dialogs/MenuGUIDialogBase.h"

namespace game {

/// A text that scrolls.
class MenuGUILongMessageDialog : public MenuGUIDialogBase<DialogProgress> {
public:
    static std::shared_ptr<DialogProgress> LoadDialog(const std::function<void(MenuGUILongMessageDialog&)>& initialFunction,
                                                      const std::function<void(DialogProgress&)>& resultFunction = {});
    static std::shared_ptr<DialogProgress> LoadDialog(const std::string& message, const std::string& title,
                                                      const std::function<void()>& resultFunction = {});

    // For the initializer.
    std::string fieldText, titleText;
    std::optional<std::string> buttonTitle;                   // none: it says that it closes
    std::function<void()> onClickButton;                      // none: it closes

    void fields(Fields& f) override;

protected:
    void OnShowStarted() override;

private:
    Ref<Label> m_Title, m_TextField;
    TitleInButtonField m_CloseButton;
};

} // namespace game
