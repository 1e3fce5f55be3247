#include "game/menus/home/MenuGUI_Menu_Present.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/text/Label.h"
#include "engine/values/Format.h"
#include "game/gamedata/RewardUtility.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/lists/MenuGUIListItem.h"
#include "game/ui/widgets/scrolling/InfiniteScroll.h"
#include "game/ui/widgets/viewers/IconViewers.h"
#include "game/ui/widgets/viewers/TextAutoFormat.h"
#include "game/words/CommonWords.h"

namespace game {

FrameTask MenuGUI_Menu_Present::Initialize(bool isStart, bool isTriggerBackButton) {
    if (isStart) {
        m_ItemController->onUpdateItem.Add(this, [this](InfiniteScrollItem& item) { UpdateItem(dynamic_cast<MenuGUIListItem&>(item)); });
        m_ListSlideLeftButton->onClick.Add(this, [this] { MovePage(-1); });
        m_ListSlideRightButton->onClick.Add(this, [this] { MovePage(1); });
        m_CollectiveReceiptButton->onClick.Add(this, [this] {
            PresetAudio::PlayButtonSE();
            Start(GetAllPresentLogic());
        });
    }
    const bool isReturn = isTriggerBackButton && !isStart;
    if (!isReturn) currentViewNumber = 0;
    ReadListItems();
    if (!isReturn) m_ItemController->Reposition(0);
    co_return;
}

// --- pages ----------------------------------------------------------------------------------------------------------

void MenuGUI_Menu_Present::ReadListItems() {
    m_ListItems = status()->savedata->presentState.ToList();
    RefleshListItems();
}

void MenuGUI_Menu_Present::RefleshListItems() {
    PickupCurrentViewListItems();
    m_ItemController->SetMaxItems(int(m_CurrentViewListItems.size()));
    CheckAndRefleshButtonInteractable();
}

void MenuGUI_Menu_Present::MovePage(int way) {
    PresetAudio::PlayButtonSE();
    currentViewNumber += way * maxViewItemCount;
    RefleshListItems();
}

/// After the last present of the last page, the page before it is shown.
void MenuGUI_Menu_Present::PickupCurrentViewListItems() {
    const int count = int(m_ListItems.size());
    while (currentViewNumber >= count && currentViewNumber > 0) currentViewNumber -= maxViewItemCount;
    currentViewNumber = std::max(currentViewNumber, 0);
    const auto first = m_ListItems.begin() + currentViewNumber;
    m_CurrentViewListItems.assign(first, first + std::min(maxViewItemCount, count - currentViewNumber));
}

void MenuGUI_Menu_Present::CheckAndRefleshButtonInteractable() {
    const int count = int(m_ListItems.size());
    m_ListSlideLeftButton->interactable(currentViewNumber > 0);
    m_ListSlideRightButton->interactable(currentViewNumber + maxViewItemCount < count);
    m_CollectiveReceiptButton->interactable(count > 0);
    m_CurrentSelectListNumber->object().SetActive(count > 0);
    m_CurrentSelectListNumber->format(CommonWord.PresentViewer.presentCurrentSelectViewFormat);
    m_CurrentSelectListNumber->SetValue(0, currentViewNumber / maxViewItemCount + 1);
    m_CurrentSelectListNumber->SetValue(1, (count - 1) / maxViewItemCount + 1);
    m_EmptyItemPlaceholder->SetActive(count == 0);
}

void MenuGUI_Menu_Present::UpdateItem(MenuGUIListItem& item) {
    const auto present = m_CurrentViewListItems.at(size_t(item.index));
    const auto& words = CommonWord.PresentViewer;
    const ComponentsPackage& parts = item.componentPackage();
    parts.GetText("Title")->text(present->title());
    parts.GetText("Description")->text(RewardUtility::GetRewardDescriptionName(*present));
    parts.GetText("GettedDate")->text(Format(words.presentDateTitle.text(), present->receiptDate().Text(words.presentDate.text())));
    parts.GetText("Deadline")
        ->text(present->isUnlimited() ? words.presentDeadlineUnlimited.text()
                                      : Format(words.presentDeadlineLimited.text(), present->deadlineDate()));

    parts.GetViewerRelay<GenericIconViewer>("Icon")->SetReward(present->reward());

    item.onClick = [this](int index) {
        PresetAudio::PlayButtonSE();
        Start(GetOnePresentLogic(m_CurrentViewListItems.at(size_t(index))));
    };
}

void MenuGUI_Menu_Present::fields(Fields& f) {
    MenuGUIContentBase::fields(f);
    f("m_ItemController", m_ItemController)("m_CurrentSelectListNumber", m_CurrentSelectListNumber);
    f("m_CollectiveReceiptButton", m_CollectiveReceiptButton)("m_ListSlideLeftButton", m_ListSlideLeftButton);
    f("m_ListSlideRightButton", m_ListSlideRightButton)("m_EmptyItemPlaceholder", m_EmptyItemPlaceholder);
}

} // namespace game
