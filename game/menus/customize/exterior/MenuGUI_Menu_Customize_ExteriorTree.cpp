/*
 * Takes the player from key to key. Moves go through SlideViewMove, which leaves the old key and
 * starts a slide; midway, ScreenInitializeInternal asks DescribeKey for the new view and fills the
 * panel that fits it. Install, GoUpperDirectory, ChangePage and AllReset first change or reset
 * m_Edit, and the slide waits until that work is done. m_View and m_CurrentKey hold the key on
 * show and are read by the button handlers, so they have to change together.
 */
#include "engine/animation/Animator.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/text/Label.h"
#include "game/gamedata/ConfigIds.h"
#include "game/menus/customize/exterior/keys/Keys.h"
#include "game/menus/customize/exterior/MenuGUI_Menu_Customize_Exterior.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/base/InputBlock.h"
#include "game/ui/dialogs/DialogPreset.h"
#include "game/ui/widgets/fields/SlideTitleField.h"
#include "game/words/CarWords.h"
#include "game/words/CommonWords.h"

namespace game {

// Cuts at the last underscore: "BD_a_b" gives "BD_a", and "BD", the top of a page, gives an empty
// key.
std::string MenuGUI_Menu_Customize_Exterior::GetParentKey(const std::string& key) {
    const size_t end = key.rfind('_');
    return end == std::string::npos ? "" : key.substr(0, end);
}

// --- what a key shows -------------------------------------------------------------------------------------------------

void MenuGUI_Menu_Customize_Exterior::ScreenInitializeInternal(std::string key) {
    m_View = DescribeKey(m_Edit, key);
    // Fits and goes on until a key has something to choose. The fitting comes before the next
    // DescribeKey, which reads m_Edit. Keys that led round in a circle by `instead` would never
    // end this.
    while (!m_View.instead.empty()) {
        m_Edit.SetDirtyExteriorState();
        key = m_View.instead;
        m_View = DescribeKey(m_Edit, key);
    }
    m_CurrentKey = key;
    ShowPanel();
    m_SetDirtyButton->interactable(!m_View.next.empty());
    NameInstallButton();
    m_GoUpperDirectoryButton->interactable(key != pageKey());
    LookAtKey();
}

/// Where no colour or material is left to choose, the part is fitted at once.
void MenuGUI_Menu_Customize_Exterior::NameInstallButton() {
    // The next key is described just to read its `instead`; nothing of it is kept. For a
    // committing view it isn't asked at all, as `next` may be empty there.
    const bool isFitting = m_View.isCommitting || !DescribeKey(m_Edit, m_View.next).instead.empty();
    m_SetDirtyTitle->text(isFitting ? CommonWord.Buttons.buttonInstall : CarWord.MenuGUI_Menu_Customize_Exterior.customizeExteriorGoOn);
}

void MenuGUI_Menu_Customize_Exterior::ShowPanel() {
    // In the order of the variant's types, since the index of the panel picks the root: a PartList
    // has index 1 and shows m_CommonListRoot.
    const std::array roots = {m_CommonDirectoryRoot, m_CommonListRoot, m_CommonColorRoot, m_CommonValueRoot};
    for (size_t i = 0; i < roots.size(); ++i) roots[i]->SetActive(i == m_View.panel.index());
    m_ColorField.Hide();
    if (const auto* const directory = std::get_if<KeyView::Directory>(&m_View.panel)) ShowDirectory(*directory);
    else if (const auto* const parts = std::get_if<KeyView::PartList>(&m_View.panel)) ShowParts(*parts);
    else if (const auto* const colors = std::get_if<KeyView::ColorField>(&m_View.panel)) m_ColorField.Show(*colors);
    else m_ValueField.Show(std::get<KeyView::ValueField>(m_View.panel));
}

void MenuGUI_Menu_Customize_Exterior::ShowDirectory(const KeyView::Directory& directory) {
    ExteriorItemList::Content list{.isHighlighted = false};
    for (const KeyView::Row& row : directory.rows) list.items.push_back({.name = row.title});
    // The rows are copied, as the view that holds them is replaced when the next key is shown.
    list.onClick = [this, rows = directory.rows](int index) {
        m_PreSelectedHistory[m_CurrentKey] = index;
        SlideViewMove(rows[size_t(index)].key, SlideDirection::Bottom);
    };
    // A directory not yet visited gets 0 from the map and opens at its first row.
    m_Directory.Show(std::move(list), m_PreSelectedHistory[m_CurrentKey]);
}

/// The row of the part; of one that the list lacks, the row that stands for the car's own part.
static int FindIndexExterior(const std::vector<std::string>& ids, const std::string& id) {
    // Tried in this order, and 0 if none is there: with rows for default, A and B, B gives 2 and
    // an unknown C gives 0.
    for (const std::string& wanted :
         {id, std::string(ConfigDatas::ID::reservationKey_Default), std::string(ConfigDatas::ID::reservationKey_None)}) {
        const auto found = std::find(ids.begin(), ids.end(), wanted);
        if (found != ids.end()) return int(found - ids.begin());
    }
    return 0;
}

void MenuGUI_Menu_Customize_Exterior::ShowParts(const KeyView::PartList& parts) {
    ExteriorItemList::Content list;
    std::vector<std::string> ids;
    for (const KeyView::Reserved& reserved : parts.reserved) {
        const std::string& format = CarWord.MenuGUI_Menu_Customize_Exterior.customizeExteriorTitleOnly;
        list.items.push_back({.name = Format(format, parts.category, reserved.word)});
        ids.push_back(reserved.id);
    }
    for (const std::string& id : parts.owned) {
        list.items.push_back(ExteriorItem::OfPart(parts.category, id));
        ids.push_back(id);
    }
    m_NoParts->SetActive(parts.owned.empty() && parts.choose);
    list.installed = FindIndexExterior(ids, parts.installed);
    list.selected = FindIndexExterior(ids, parts.confirmed);
    list.onClick = [ids, choose = parts.choose](int index) {
        if (choose) choose(ids[size_t(index)]);
    };
    // Moving the list leaves its int as it was, so it doesn't matter which argument is made first.
    m_Parts.Show(std::move(list), list.selected);
}

// --- from key to key --------------------------------------------------------------------------------------------------

void MenuGUI_Menu_Customize_Exterior::LeaveKey() {
    // Emptied before the call, so a second LeaveKey, as when ChangePage goes on to SlideViewMove,
    // does nothing.
    if (const auto leave = std::exchange(m_View.leave, nullptr)) leave();
}

void MenuGUI_Menu_Customize_Exterior::SlideViewMove(const std::string& key, SlideDirection direction) {
    LeaveKey();
    // A slide still under way is dropped; the last key asked for wins.
    m_Slide.Stop();
    m_Slide = Start(SlideViewMoveInternal(key, direction));
}

/// What a key offers depends on what the car wears, so the car is ready first.
FrameTask MenuGUI_Menu_Customize_Exterior::SlideViewMoveInternal(std::string key, SlideDirection direction) {
    const InputBlock block;
    animator()->SetInteger("ViewStateDirection", int(direction));
    animator()->SetBool("SlideLoad", true);
    animator()->SetTrigger("ChangeViewState");
    // The animator needs a frame to take up the trigger; asked sooner, IsPlaying could still tell
    // of the old state and end the wait at once.
    co_await EndOfFrame();
    co_await Until([this] { return !m_SlideViewAnimation.IsPlaying() && !m_Edit.isWorking(); });
    ScreenInitializeInternal(key);
    animator()->SetBool("SlideLoad", false);
    co_await EndOfFrame();
    co_await Until([this] { return !m_SlideViewAnimation.IsPlaying(); });
}

void MenuGUI_Menu_Customize_Exterior::InitializeOnSlideView() {
    const auto& names = CarWord.CarPartsName;
    m_SlideListItems = {{names.bodyText, "BD"}, {names.visualText, "VS"}, {names.settingText, "ST"}};
    m_SlideTitle->Initialize({
        .GetIndex = [this] { return m_CurrentPage; },
        .SetIndex = [this](int index) { m_CurrentPage = index; },
        .GetMax = [this] { return int(m_SlideListItems.size()); },
        .GetTitle = [this](int index) { return m_SlideListItems.at(size_t(index)).title; },
        .ExternalFunction = [this](int step) { ChangePage(step); },
    });
}

/// What was not fitted stays behind.
void MenuGUI_Menu_Customize_Exterior::ChangePage(int step) {
    m_PreSelectedHistory.clear();
    LeaveKey();
    // Not awaited here: the slide holds back the new panel until m_Edit has stopped working.
    Start(m_Edit.TotalResetInternal());
    // `step` only picks the side; the page comes from m_CurrentPage, which the title moves through
    // SetIndex.
    SlideViewMove(pageKey(), step < 0 ? SlideDirection::Right : SlideDirection::Left);
}

// --- buttons ----------------------------------------------------------------------------------------------------------

void MenuGUI_Menu_Customize_Exterior::ListenToButtons() {
    const auto& words = CarWord.MenuGUI_Menu_Customize_Exterior;
    m_GoUpperDirectoryTitle->text(words.customizeExteriorGoUpDirectory);
    m_AllResetTitle->text(words.customizeExteriorAllReset);
    m_SetDirtyButton->onClick.Add(this, [this] { Install(); });
    m_GoUpperDirectoryButton->onClick.Add(this, [this] { GoUpperDirectory(); });
    m_AllResetButton->onClick.Add(this, [this] { Start(AskAllReset()); });
}

void MenuGUI_Menu_Customize_Exterior::Install() {
    PresetAudio::PlayPositiveSE();
    if (std::holds_alternative<KeyView::ColorField>(m_View.panel)) m_ColorField.OnSaveUserPalette();
    if (m_View.isCommitting) {
        m_Edit.SetDirtyExteriorState();
    } else {
        // Not fitted yet: the list is remembered, so that GoUpperDirectory can tell a step back to
        // it from a step beyond.
        m_Edit.Confirm();
        m_OpenChoice = m_CurrentKey;
    }
    SlideViewMove(m_View.next, SlideDirection::Bottom);
}

/// Back from the colours of a part to the list of parts, the part stays chosen; any higher, and it was never there.
void MenuGUI_Menu_Customize_Exterior::GoUpperDirectory() {
    PresetAudio::PlayNegativeSE();
    const std::string parent = GetParentKey(m_CurrentKey);
    // With the list at "VS_a" and its colours at "VS_a_b", the first step up passes false and the
    // next, to "VS", passes true.
    m_Edit.ResetFunction(m_View.undo, parent != m_OpenChoice);
    SlideViewMove(parent, SlideDirection::Top);
}

FrameTask MenuGUI_Menu_Customize_Exterior::AskAllReset() {
    using Mode = MenuGUIDialogBasic::ButtonMode;
    const auto& words = CarWord.MenuGUI_Menu_Customize_Exterior;
    PresetAudio::PlayNegativeSE();
    int answer = 0;
    co_await DialogPreset::ShowExternalAssignButtonsDialog(words.customizeExteriorAllResetMessage,
                                                           {{CommonWord.Buttons.buttonCancel, Mode::Negative},
                                                            {words.resetAllCategory, Mode::Positive},
                                                            {words.resetThisCategory, Mode::Positive}},
                                                           Into(answer));
    // By the order of the buttons above, 0 cancels, 1 resets all pages and 2 just this one.
    if (answer > 0) co_await AllReset(answer == 2);
}

FrameTask MenuGUI_Menu_Customize_Exterior::AllReset(bool isThisPage) {
    // On the visual page a reset of this page alone gives false, true, false. The root keys in
    // m_SlideListItems must equal the ExteriorKey names for that, or nothing is reset.
    const auto isReset = [&](std::string_view page) { return !isThisPage || pageKey() == page; };
    co_await m_Edit.AllReset(isReset(ExteriorKey::Body), isReset(ExteriorKey::Visual), isReset(ExteriorKey::Setting));
    m_PreSelectedHistory.clear();
    // At the top of the page there is nowhere to slide, so the panel is filled again in place.
    if (m_CurrentKey == pageKey()) ScreenInitializeInternal(m_CurrentKey);
    else SlideViewMove(pageKey(), SlideDirection::Top);
}

} // namespace game
