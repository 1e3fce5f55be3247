#pragma once
#include "game/ui/dialogs/MenuGUIDialogBase.h"

namespace engine {
class Sprite;
}

namespace game {

class ComponentsPackage;

/// What the player has chosen; up to date while the dialog is open.
class SwitchSelectDialogProgress : public DialogProgress {
public:
    using DialogProgress::DialogProgress;
    std::map<std::string, bool> switchStatus;                 // by key
    int selectorStatus = 0;                                   // key of the chosen entry
};

/// Some switches, and a choice of one among several. Every touch counts at once; the only way out is to close it.
class MenuGUISwitchSelectDialog : public MenuGUIDialogBase<SwitchSelectDialogProgress> {
public:
    template <class T> struct ToggleSetting {
        T key;
        std::string title;
        bool initialIsOn = false;
        Ref<Sprite> icon = {};
    };

    static std::shared_ptr<SwitchSelectDialogProgress> LoadDialog(
        const std::function<void(MenuGUISwitchSelectDialog&)>& initialFunction,
        const std::function<void(SwitchSelectDialogProgress&)>& resultFunction = {});

    // For the initializer. A field without entries is not shown.
    std::string switchTitle, selectorTitle;
    void SetSwitchToggleSettings(std::vector<ToggleSetting<std::string>> settings) { switchSettings = std::move(settings); }
    /// The first one that is on counts, else the first.
    void SetSelectorToggleSettings(std::vector<ToggleSetting<int>> settings) { selectorSettings = std::move(settings); }

    void fields(Fields& f) override;

protected:
    void OnShowStarted() override;

private:
    struct SelectorField {
        Ref<SceneObject> m_Root;
        Ref<Label> m_Title;
        Ref<ComponentsPackage> m_ButtonObject;                // the first toggle; the others are copies

        /// All are made before the first is switched on: a copy of one that is on would take its place.
        std::vector<Ref<ComponentsPackage>> Show(const std::string& title, size_t buttonCount) const;
        static void Fill(const ComponentsPackage& button, const std::string& text, const Ref<Sprite>& icon, bool isOn,
                         std::function<void(bool)> function);
        void fields(Fields& f);
    };

    SelectorField m_SwitchField, m_SelectorField;
    TitleInButtonField m_CloseButton;
    std::vector<ToggleSetting<std::string>> switchSettings;
    std::vector<ToggleSetting<int>> selectorSettings;
};

} // namespace game
