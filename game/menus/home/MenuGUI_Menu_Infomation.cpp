#include "game/menus/home/MenuGUI_Menu_Infomation.h"
#include "engine/interface/canvas/Image.h"
#include "engine/interface/text/Label.h"
#include "game/menus/home/MenuGUI_Menu_Infomation_Detail.h"
#include "game/net/InfomationUtility.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "game/ui/widgets/images/MenuGUIConstDatas.h"
#include "game/ui/widgets/viewers/ComponentSkinner.h"
#include "game/words/CommonWords.h"

namespace game {

void MenuGUI_Menu_Infomation::RegisterListItems() {
    listItems() = InfomationUtility::LoadInfomationCaches();
    std::reverse(listItems().begin(), listItems().end());
}

void MenuGUI_Menu_Infomation::UpdateItem(MenuGUIListItem& item) {
    const InfomationItem& info = listItems().at(size_t(item.index));
    const ComponentsPackage& parts = item.componentPackage();
    parts.GetImage("TypeBG")->colour(MenuGUIConstDatas::GetInfomationColor(info.type));
    parts.GetText("Type")->text(Assortement::ToWord(info.type));
    parts.GetText("Date")->text(info.date().Text(CommonWord.InfomationViewer.infomationDate.text()));
    parts.GetText("InfoTitle")->text(info.title);
    parts.GetComponentSkinner("New")->SetSkins(info.isNew ? 1 : 0);
}

void MenuGUI_Menu_Infomation::OnClickButton(int index) {
    InfomationItem& info = listItems().at(size_t(index));
    InfomationItem shown = info;                              // still marked as new, this once
    if (info.isNew) {
        info.OnReaded();
        InfomationUtility::OverrideInfomationCache(info);
    }
    menuGuiRoot()->LoadScreenContent<MenuGUI_Menu_Infomation_Detail>(
        "Menu_Infomation_Detail", [shown](MenuGUI_Menu_Infomation_Detail& detail, bool) { detail.item = shown; });
}

} // namespace game
