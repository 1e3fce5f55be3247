#include "game/menus/home/MenuGUI_Menu_MenuList.h"
#include "game/foundation/ScreenTransition.h"
#include "game/foundation/sound/PresetAudio.h"
#include "game/ui/dialogs/DialogPreset.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "game/ui/words/GUIWord.h"

namespace game {

void MenuGUI_Menu_MenuList::RegisterListItems() {
    const auto& titles = GUIWord.ScreenTitles;
    listItems() = {
        MoveScreen(titles.menuList_Profile, m_ProfileSettingIcon, "Menu_MenuList_Profile"),
        MoveScreen(titles.menuList_ItemList, m_ItemIcon, "Menu_MenuList_Item"),
        MoveScreen(titles.menuList_JukeBox, m_JukeBoxIcon, "Menu_MenuList_JukeBox"),
        MoveScreen(titles.menuList_playList, m_PlayListIcon, "Menu_MenuList_PlayList"),
        MoveScreen(titles.menuList_Volume, m_VolumeSettingIcon, "Menu_MenuList_Volume"),
        MoveScreen(titles.menuList_Enviroments, m_EnviromentSettingIcon, "Menu_MenuList_Enviroments"),
        MoveScreen(titles.menuList_Help, m_HelpIcon, "Menu_MenuList_Help"),
        MoveScreen(titles.menuList_Credit, m_CreditIcon, "Menu_MenuList_Credit"),
        MoveScreen(titles.menuList_License, m_LisenceIcon, "Menu_MenuList_License"),
    };
    listItems().emplace_back(titles.menuList_GoBackTitle, m_GoBackTitleIcon, [this] {
        PresetAudio::PlayPositiveSE();
        Start(GoBackTitleLogic());
    });
}

MenuGUI_MenuListBase::GUIListItem MenuGUI_Menu_MenuList::MoveScreen(const std::string& title, const Ref<Sprite>& icon,
                                                                    const std::string& screenName) const {
    return {title, icon, [screenName] { menuGuiRoot()->LoadScreenContent(screenName); }};
}

void MenuGUI_Menu_MenuList::RegisterPreloadScreenContents(std::vector<std::string>& preloadScreenContents) {
    for (const char* screen : {"Profile", "Item", "Friend", "JukeBox", "PlayList", "Volume", "Enviroments", "Help", "Credit", "License"})
        preloadScreenContents.push_back(std::string("Menu_MenuList_") + screen);
}

static FrameTask LoadSceneAfterYes(const std::string& question, const std::string& sceneName) {
    return DialogPreset::ShowYesNoDialog(question, [sceneName](bool isYes) {
        if (isYes) ScreenTransition::LoadScene(sceneName);
    });
}

FrameTask MenuGUI_Menu_MenuList::GoBackTitleLogic() {
    return LoadSceneAfterYes(GUIWord.MenuGUI_Menu_Home.goBackTitleMessage, "Title");
}

FrameTask MenuGUI_Menu_MenuList::StartTutorialLogic() {
    return LoadSceneAfterYes(GUIWord.MenuGUI_Menu_MenuList.playTutorial, "TutorialLoader");
}

void MenuGUI_Menu_MenuList::operations(Operations& o) {
    MenuGUI_MenuListBase::operations(o);
    o("StartTutorialLogic", [this] { Start(StartTutorialLogic()); });
}

void MenuGUI_Menu_MenuList::fields(Fields& f) {
    MenuGUI_MenuListBase::fields(f);
    f("m_ProfileSettingIcon", m_ProfileSettingIcon)("m_ItemIcon", m_ItemIcon)("m_JukeBoxIcon", m_JukeBoxIcon);
    f("m_PlayListIcon", m_PlayListIcon)("m_VolumeSettingIcon", m_VolumeSettingIcon)("m_EnviromentSettingIcon", m_EnviromentSettingIcon);
    f("m_HelpIcon", m_HelpIcon)("m_CreditIcon", m_CreditIcon)("m_LisenceIcon", m_LisenceIcon)("m_GoBackTitleIcon", m_GoBackTitleIcon);
}

} // namespace game
