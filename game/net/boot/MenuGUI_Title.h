#pragma once
#include "game/ui/base/MenuGUIBehaviour.h"

namespace engine {
class Button;
class Label;
class Toggle;
}

namespace game {

class TextAutoFormat;

/// The title. A tap leads into the menu, for new players by way of the terms and the choice of a name.
class MenuGUI_Title : public MenuGUIBehaviour {
public:
    /// Once the music plays, for which the master data is needed.
    bool isLoadCompleted() const override { return MenuGUIBehaviour::isLoadCompleted() && isLoadCompletedInternal; }
    void fields(Fields& f) override;

protected:
    void AwakeAfter() override;

private:
    FrameTask LoadedMasterPlayBGM();
    FrameTask IntroAnimation();
    FrameTask OnClickGoMenu();
    FrameTask StartTutorialLogic();
    static void GoMenu();

    FrameTask OnClickSupport();
    FrameTask ShowAccountMenu();

    Ref<Toggle> m_GoMenuButton;
    Ref<Button> m_SupportButton;
    Ref<Label> m_Credit, m_SupportText;
    Ref<TextAutoFormat> m_Version;
    TaskHandle m_GoingMenu;
    bool isLoadCompletedInternal = false;
};

} // namespace game
