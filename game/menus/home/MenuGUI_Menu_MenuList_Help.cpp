#include "game/menus/home/MenuGUI_Menu_MenuList_Help.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/dialogs/DialogPreset.h"
#include "game/words/CommonWords.h"
#include "game/words/MenuListWords.h"

namespace game {

void MenuGUI_Menu_MenuList_Help::RegisterListItems() {
    const auto& words = MenuListWord.MenuGUI_Menu_MenuList_Help;
    const std::pair<Word, Word> themes[] = {
        {words.overView_txt, words.overView_Message}, {words.exp_txt, words.exp_Message},
        {words.gasolien_txt, words.gasoline_Message}, {words.ticket_txt, words.ticket_Message},
        {words.cash_txt, words.cash_Message},         {words.agent_txt, words.agent_Message},
        {words.machine_txt, words.machine_Message},   {words.race_txt, words.race_Message},
        {words.gacha_txt, words.gacha_Message},       {words.shop_txt, words.shop_Message},
        {words.custom_txt, words.custom_Message},     {words.synthetic_txt, words.synthetic_Message},
    };
    for (const auto& [title, message] : themes) listItems().emplace_back(title, m_HelpIcon, [this, message] { openWindow(message); });
}

void MenuGUI_Menu_MenuList_Help::click_ChangeData() { openWindow(MenuListWord.MenuGUI_Menu_MenuList_Help.changeData_Message); }

void MenuGUI_Menu_MenuList_Help::openWindow(const std::string& helpMessage) {
    PresetAudio::PlayPositiveSE();
    Start(DialogPreset::ShowExternalAssignButtonsDialog(helpMessage,
                                                        {{CommonWord.Buttons.buttonClose, MenuGUIDialogBasic::ButtonMode::Positive}}));
}

void MenuGUI_Menu_MenuList_Help::operations(Operations& o) {
    MenuGUI_MenuListBase::operations(o);
    o("click_ChangeData", [this] { click_ChangeData(); });
}

void MenuGUI_Menu_MenuList_Help::fields(Fields& f) {
    MenuGUI_MenuListBase::fields(f);
    f("m_HelpIcon", m_HelpIcon);
}

} // namespace game
