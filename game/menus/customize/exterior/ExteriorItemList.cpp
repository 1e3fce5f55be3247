/*
 * Shows a list of exterior choices in a scroll controller that reuses its rows. Show stores the
 * content and tells the controller how many rows there are; the controller then has
 * OnUpdateItemCommon fill a row by its index. A click moves the selection, refreshes the rows and
 * calls the content's own onClick. LateUpdate takes the new mark off parts that have come into
 * view. They all share m_Content, whose size has to match the count given to the controller.
 */
#include "game/menus/customize/exterior/ExteriorItemList.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/text/Label.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/lists/MenuGUIListItem.h"
#include "game/ui/widgets/viewers/ComponentSkinner.h"
#include "game/ui/widgets/viewers/IconViewers.h"
#include "game/words/CarWords.h"

namespace game {

ExteriorItem ExteriorItem::OfPart(const std::string& category, const std::string& id) {
    // The identifier must have a row in the master data. The player need not own the part; it then
    // simply isn't new.
    const auto row = MasterDataManager::exteriors()[id];
    const auto part = StatusDataBase::current()->exteriorState[id];
    const std::string& format = CarWord.MenuGUI_Menu_Customize_Exterior.customizeExteriorRarityAndTitle;
    return {.name = Format(format, row->rarity(), category, row->shortName()),
            .partId = id,
            .logo = row->isUseAfterMarketLogo() ? AssetListManager::afterMarketLogo->GetDataAsync(row->afterMarketLogoId()) : nullptr,
            .isNew = part && part->isNew()};
}

void ExteriorItemList::Show(Content content, int top) {
    m_Content = std::move(content);
    // Show is called again for each new list, and a listener left from before would fill every row
    // twice.
    controller->onUpdateItem.RemoveAll();
    controller->onUpdateItem.Add(controller, [this](InfiniteScrollItem& item) { OnUpdateItemCommon(item); });
    const int count = int(m_Content.items.size());
    controller->SetMaxItems(count);
    // A `top` of -1, meaning nothing is selected, becomes 0.
    controller->Reposition(std::clamp(top, 0, count));
}

void ExteriorItemList::OnUpdateItemCommon(InfiniteScrollItem& item) {
    // A row beyond the end of the content is left as it is.
    if (item.index >= int(m_Content.items.size())) return;
    const ExteriorItem& entry = m_Content.items[size_t(item.index)];
    auto& row = dynamic_cast<MenuGUIListItem&>(item);
    const ComponentsPackage& parts = row.componentPackage();
    const bool isSelected = m_Content.isHighlighted && item.index == m_Content.selected;

    // Installed wins over selected: a row that is both gets skin 2, yet its button is still
    // disabled, as that depends on the selection alone.
    parts.GetComponentSkinner("Selectable")->SetSkins(item.index == m_Content.installed ? 2 : isSelected ? 1 : 0);
    parts.GetText("Name")->text(entry.name);
    parts.GetButton("Button")->interactable(!isSelected);
    parts.GetSceneObjects("New")->SetActive(entry.isNew);
    parts.GetSceneObjects("Logo")->SetActive(bool(entry.logo));
    if (entry.logo) parts.GetViewerRelay<GenericIconViewer>("Logo")->SetThumbnailAsync(entry.logo);
    row.onClick = [this](int index) { OnClickItemCommon(index); };
}

/// More rows are filled than can be seen.
void ExteriorItemList::LateUpdate() {
    if (!controller->object().isActive()) return;
    const auto [first, end] = controller->InView();
    for (int i = first; i < end; ++i) {
        const ExteriorItem& entry = m_Content.items[size_t(i)];
        // Only the player's part loses the mark. The entry keeps its own copy, so the row goes on
        // showing it until new content is built.
        if (const auto part = entry.isNew ? StatusDataBase::current()->exteriorState[entry.partId] : nullptr) part->isNew(false);
    }
}

void ExteriorItemList::OnClickItemCommon(int index) {
    PresetAudio::PlaySelectButtonSE();
    // Set before the refresh, which reads it to give the rows their skins.
    m_Content.selected = index;
    controller->infiniteScroll()->RefleshItems();
    // Calling Show from the callback replaces m_Content and the function stored in it; the copy
    // keeps the running one alive.
    const auto onClick = m_Content.onClick;                   // it may show another list
    onClick(index);
}

} // namespace game
