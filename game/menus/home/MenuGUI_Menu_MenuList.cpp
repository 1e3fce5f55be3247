#include "game/menus/home/MenuGUI_Menu_MenuList.h"
#include "game/flow/ScreenTransition.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/dialogs/DialogPreset.h"
#include "game/words/MenuListWords.h"
#include "game/words/ScreenWords.h"

namespace game {

void MenuGUI_Menu_MenuList::RegisterListItems() {
    const auto& titles = ScreenWord.ScreenTitles;
    const auto goBackTitle = [this] {
        PresetAudio::PlayPositiveSE();
        Start(GoBackTitleLogic());
    };
    listItems() = {
        {titles.menuList_Profile, m_ProfileSettingIcon, Opens("Menu_MenuList_Profile")},
        {titles.menuList_ItemList, m_ItemIcon, Opens("Menu_MenuList_Item")},
        {titles.menuList_JukeBox, m_JukeBoxIcon, Opens("Menu_MenuList_JukeBox")},
        {titles.menuList_playList, m_PlayListIcon, Opens("Menu_MenuList_PlayList")},
        {titles.menuList_Volume, m_VolumeSettingIcon, Opens("Menu_MenuList_Volume")},
        {titles.menuList_Enviroments, m_EnviromentSettingIcon, Opens("Menu_MenuList_Enviroments")},
        {titles.menuList_Help, m_HelpIcon, Opens("Menu_MenuList_Help")},
        {titles.menuList_Credit, m_CreditIcon, Opens("Menu_MenuList_Credit")},
        {titles.menuList_License, m_LisenceIcon, Opens("Menu_MenuList_License")},
        {titles.menuList_GoBackTitle, m_GoBackTitleIcon, goBackTitle},
    };
}

void MenuGUI_Menu_MenuList::RegisterPreloadScreenContents(std::vector<std::string>& preloadScreenContents) {
    preloadScreenContents = {
        "Menu_MenuList_Profile", "Menu_MenuList_Item",        "Menu_MenuList_Friend", "Menu_MenuList_JukeBox", "Menu_MenuList_PlayList",
        "Menu_MenuList_Volume",  "Menu_MenuList_Enviroments", "Menu_MenuList_Help",   "Menu_MenuList_Credit",  "Menu_MenuList_License",
    };
}

static FrameTask LoadSceneAfterYes(const std::string& question, const std::string& sceneName) {
    return DialogPreset::ShowYesNoDialog(question, [sceneName](bool isYes) {
        if (isYes) ScreenTransition::LoadScene(sceneName);
    });
}

FrameTask MenuGUI_Menu_MenuList::GoBackTitleLogic() {
    return LoadSceneAfterYes(MenuListWord.MenuGUI_Menu_Home.goBackTitleMessage, "Title");
}

FrameTask MenuGUI_Menu_MenuList::StartTutorialLogic() {
    if (!MasterDataManager::tutorialUser()) return {};
    return LoadSceneAfterYes(MenuListWord.MenuGUI_Menu_MenuList.playTutorial, "TutorialLoader");
}

void MenuGUI_Menu_MenuList::operations(Operations& o) {
    MenuGUI_MenuListBase::operations(o);
    o("StartTutorialLogic", [this] {
        PresetAudio::PlayButtonSE();
        Start(StartTutorialLogic());
    });
}

void MenuGUI_Menu_MenuList::fields(Fields& f) {
    MenuGUI_MenuListBase::fields(f);
    f("m_ProfileSettingIcon", m_ProfileSettingIcon)("m_ItemIcon", m_ItemIcon)("m_JukeBoxIcon", m_JukeBoxIcon);
    f("m_PlayListIcon", m_PlayListIcon)("m_VolumeSettingIcon", m_VolumeSettingIcon)("m_EnviromentSettingIcon", m_EnviromentSettingIcon);
    f("m_HelpIcon", m_HelpIcon)("m_CreditIcon", m_CreditIcon)("m_LisenceIcon", m_LisenceIcon)("m_GoBackTitleIcon", m_GoBackTitleIcon);
}

} // namespace game
