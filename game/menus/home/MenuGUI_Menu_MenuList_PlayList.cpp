#include "game/menus/home/MenuGUI_Menu_MenuList_PlayList.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/controls/Toggle.h"
#include "game/gamedata/master/OtherMasters.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/dialogs/DialogPreset.h"
#include "game/ui/lists/MenuGUIListItem.h"
#include "game/ui/widgets/viewers/ComponentSkinner.h"
#include "game/words/CommonWords.h"
#include "game/words/MenuListWords.h"

namespace game {

bool MenuGUI_Menu_MenuList_PlayList::Row::isChanged() const {
    return isEnabledMenu != owned->isPlayMenu() || isEnabledRace != owned->isPlayRace();
}

FrameTask MenuGUI_Menu_MenuList_PlayList::Initialize(bool isStart, bool isTriggerBackButton) {
    if (isStart) {
        m_ApplyPlayEnabled.SetField(CommonWord.Buttons.buttonDecision, [this] { ApplyPlayEnabled(); });
        const auto change = [this](PlayListCategory category) { return [this, category] { ChangePlayMode(category); }; };
        m_ChangeMenuPlayModeButton.SetField(m_PlayModeInOrderIcon, change(PlayListCategory::Menu));
        m_ChangeRacePlayModeButton.SetField(m_PlayModeInOrderIcon, change(PlayListCategory::Race));
    }
    SetPlayModeIcon(PlayListCategory::Menu);
    SetPlayModeIcon(PlayListCategory::Race);
    m_ApplyPlayEnabled.m_Button->interactable(false);
    return MenuGUI_ListScreen::Initialize(isStart, isTriggerBackButton);
}

// --- rows -----------------------------------------------------------------------------------------------------------

void MenuGUI_Menu_MenuList_PlayList::RegisterListItems() {
    for (const auto& owned : status()->savedata->bgmState)
        if (const auto music = owned->GetMaster()) m_ListItems.push_back({owned, Song(music), owned->isPlayMenu(), owned->isPlayRace()});
}

void MenuGUI_Menu_MenuList_PlayList::UpdateItemInternal(InfiniteScrollItem& scrollItem) {
    auto& item = dynamic_cast<MultiButtonMenuGUIListItem&>(scrollItem);
    const Row& entry = m_ListItems.at(size_t(item.index));
    const ComponentsPackage& row = item.componentPackage();
    entry.song.ShowOn(row);
    row.GetToggle("CheckBoxMenu")->isOn(entry.isEnabledMenu);
    row.GetToggle("CheckBoxRace")->isOn(entry.isEnabledRace);
    row.GetComponentSkinner("Selection")->SetSkins(entry.isEnabledMenu || entry.isEnabledRace);
    item.onClick = {[this](int index) { OnClickToggle(m_ListItems.at(size_t(index)).isEnabledMenu); },
                    [this](int index) { OnClickToggle(m_ListItems.at(size_t(index)).isEnabledRace); }};
}

void MenuGUI_Menu_MenuList_PlayList::OnClickToggle(bool& isEnabled) {
    PresetAudio::PlaySelectButtonSE();
    isEnabled = !isEnabled;
    Reflesh();
    m_ApplyPlayEnabled.m_Button->interactable(std::ranges::any_of(m_ListItems, &Row::isChanged));
}

/// Neither the menus nor a race stay silent.
void MenuGUI_Menu_MenuList_PlayList::ApplyPlayEnabled() {
    PresetAudio::PlayPositiveSE();
    if (std::ranges::none_of(m_ListItems, &Row::isEnabledMenu) || std::ranges::none_of(m_ListItems, &Row::isEnabledRace)) {
        Start(DialogPreset::ShowOKDialog(MenuListWord.MenuGUI_Menu_MenuList_PlayList.playListOneGreaterSelectSong));
        return;
    }
    for (const Row& row : m_ListItems) {
        row.owned->isPlayMenu(row.isEnabledMenu);
        row.owned->isPlayRace(row.isEnabledRace);
    }
    m_ApplyPlayEnabled.m_Button->interactable(false);
}

// --- order ----------------------------------------------------------------------------------------------------------

void MenuGUI_Menu_MenuList_PlayList::ChangePlayMode(PlayListCategory category) {
    PresetAudio::PlayPositiveSE();
    BgmListState& owned = status()->savedata->bgmState;
    const bool isRandom = owned.GetBgmPlayType(category) == BGMPlayType::Random;
    owned.SetBgmPlayType(isRandom ? BGMPlayType::OrderOfThing : BGMPlayType::Random, category);
    SetPlayModeIcon(category);
}

void MenuGUI_Menu_MenuList_PlayList::SetPlayModeIcon(PlayListCategory category) const {
    const bool isRandom = status()->savedata->bgmState.GetBgmPlayType(category) == BGMPlayType::Random;
    const IconInButtonField& button = category == PlayListCategory::Menu ? m_ChangeMenuPlayModeButton : m_ChangeRacePlayModeButton;
    button.SetIcon(isRandom ? m_PlayModeRandomIcon : m_PlayModeInOrderIcon);
}

void MenuGUI_Menu_MenuList_PlayList::fields(Fields& f) {
    MenuGUI_ListScreen::fields(f);
    f("m_ApplyPlayEnabled", m_ApplyPlayEnabled)("m_ChangeMenuPlayModeButton", m_ChangeMenuPlayModeButton);
    f("m_ChangeRacePlayModeButton", m_ChangeRacePlayModeButton)("m_PlayModeInOrderIcon", m_PlayModeInOrderIcon);
    f("m_PlayModeRandomIcon", m_PlayModeRandomIcon);
}

} // namespace game
