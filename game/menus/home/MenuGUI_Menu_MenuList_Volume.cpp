#include "game/menus/home/MenuGUI_Menu_MenuList_Volume.h"
#include "game/gamedata/status/OptionState.h"

namespace game {

FrameTask MenuGUI_Menu_MenuList_Volume::Initialize(bool, bool) {
    m_Volumes.Show();
    co_return;
}

void MenuGUI_Menu_MenuList_Volume::LateUpdateAfter() {
    if (isScreenControlPossible()) m_Volumes.Update();
}

void MenuGUI_Menu_MenuList_Volume::OnHideStarted() {
    m_Volumes.Hide();
    OptionState::SavePrefs();
}

void MenuGUI_Menu_MenuList_Volume::fields(Fields& f) {
    MenuGUIContentBase::fields(f);
    m_Volumes.fields(f);
}

} // namespace game
