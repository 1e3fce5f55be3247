#pragma once
#include "game/ui/lists/MenuGUI_MenuListBase.h"

namespace game {

/// Leads to everything that is neither race nor garage: records, settings, help, and back to the title.
class MenuGUI_Menu_MenuList : public MenuGUI_MenuListBase {
public:
    void RegisterPreloadScreenContents(std::vector<std::string>& preloadScreenContents) override;

    /// Asks first.
    static FrameTask GoBackTitleLogic();
    /// Asks first, then plays the tutorial. Nothing happens when the content has none.
    static FrameTask StartTutorialLogic();

    void operations(Operations& o) override;
    void fields(Fields& f) override;

protected:
    void RegisterListItems() override;

private:
    Ref<Sprite> m_ProfileSettingIcon, m_ItemIcon, m_JukeBoxIcon, m_PlayListIcon, m_VolumeSettingIcon;
    Ref<Sprite> m_EnviromentSettingIcon, m_HelpIcon, m_CreditIcon, m_LisenceIcon, m_GoBackTitleIcon;
};

} // namespace game
