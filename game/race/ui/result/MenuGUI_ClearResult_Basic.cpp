/*
 * Fills the result dialog of a course race from the values its initializer has set, then lets the
 * animator and the counters reveal them. Texts, record times, level gauge and reward row are
 * prepared once when the dialog starts to show. After that, clips drive the gauge through
 * m_LevelUpGaugeAnimation, and the reward places enter one after the other. isTweenCompleted
 * separates the time when places still play their entrance from the time when they simply stand at
 * its end.
 */
#include "game/race/ui/result/MenuGUI_ClearResult_Basic.h"
#include "engine/interface/canvas/Area.h"
#include "engine/interface/canvas/Image.h"
#include "engine/interface/controls/ScrollView.h"
#include "engine/interface/text/Label.h"
#include "engine/values/Format.h"
#include "game/gamedata/ConfigDatas.h"
#include "game/ui/base/MenuGUIUtility.h"
#include "game/ui/widgets/fields/LevelProgressField.h"
#include "game/ui/widgets/images/MenuGUIConstDatas.h"
#include "game/ui/widgets/images/RGBSwapImage.h"
#include "game/ui/widgets/motion/Tweens.h"
#include "game/ui/widgets/scrolling/InfiniteScroll.h"
#include "game/ui/widgets/viewers/ComponentsPackage.h"
#include "game/words/CommonWords.h"
#include "game/words/RaceWords.h"

namespace game {

std::shared_ptr<DialogProgress> MenuGUI_ClearResult_Basic::LoadDialog(
    const std::function<void(MenuGUI_ClearResult_Basic&)>& initialFunction, const std::function<void()>& resultFunction) {
    return MenuGUIDialogBase::LoadDialog<MenuGUI_ClearResult_Basic>("ClearResult_Basic", initialFunction, WithoutProgress(resultFunction));
}

void MenuGUI_ClearResult_Basic::SetIcons(std::vector<Ref<Sprite>> icons) {
    // The count follows the pictures, so frames and numbers may be shorter lists; UpdateItem fills
    // the gaps. Without this call the default of five places stays.
    itemCount = int(icons.size());
    m_Icons = std::move(icons);
}

void MenuGUI_ClearResult_Basic::OnShowStarted() {
    // The base sets its phase counter back to before the first phase and connects the buttons,
    // ahead of anything this dialog shows.
    MenuGUIClearResultBase::OnShowStarted();
    animator()->SetBool("IsFailed", isFailed);
    ShowWords();
    ShowRecords();
    InitializeLevel();
    InitializeItems();
}

void MenuGUI_ClearResult_Basic::ShowWords() {
    const auto& words = RaceWord.Race_Normal;
    m_CourseName->text(courseName);
    m_ClearRecordTitle->text(words.clearResult_Clear_Record);
    m_BestRecordTitle->text(words.clearResult_Best_Record);
    m_WorldRecordTitle->text(words.clearResult_World_Record);
    m_RivalRecord->text(Format(words.clearResult_Rival_Record.text(), MenuGUIUtility::GetFormattedTime(rivalTime)));
    m_FlickLevelTitle->text(words.clearResult_Flick_Level);
    m_GettedRewardTitle->text(words.clearResult_GetItem);
    m_GettedExpTitle->text(words.clearResult_GotExp);
    m_GettedCacheTitle->text(words.clearResult_GotCash);
    m_LevelField->levelFormat(words.clearResult_Lv);
    m_LevelField->remainExpFormat(words.clearResult_RemainExp);
}

// Sets format and target first, then puts the counter at its start, so that the final time is not
// seen before its phase.
static void SetTime(const Ref<TweenTimeIncrement>& counter, float seconds) {
    counter->format = CommonWord.ETC.timeFormat;
    counter->to = seconds;
    counter->SetCurrentValueToStart();
}

void MenuGUI_ClearResult_Basic::ShowRecords() {
    SetTime(m_ClearRecordTime, clearRecordTime);
    SetTime(m_BestRecordTime, bestRecordTime);
    SetTime(m_WorldRecordTime, worldRecordTime);
    // Without a trophy the dialog's own picture for failure is used, and no icon is looked up.
    m_TrophyImage->sprite(trophy == TrophyType::None ? m_FailedTrophy : MenuGUIConstDatas::GetTrophyIcon(trophy));
    m_FlickLevel->text(flickLevel);
    m_GettedExp->to = gettedExp;
    m_GettedCache->to = gettedCache;
    for (const auto& counter : {m_GettedExp, m_GettedCache}) counter->SetCurrentValueToStart();

    // The flags reach the animator as numbers: false becomes 0 and true becomes 1.
    animator()->SetFloat("NewRecord", isNewRecord);
    animator()->SetFloat("BestRecord", isUpdateBestRecord);
    animator()->SetFloat("WorldRecord", isUpdateWorldRecord);
    animator()->SetFloat("BestFlickLevel", isUpdateBestFlickLevel);
}

// --- level ----------------------------------------------------------------------------------------------------------

void MenuGUI_ClearResult_Basic::InitializeLevel() {
    constexpr int highest = ConfigDatas::maxPlayerLevel;
    // The level and experience are those from before the race, with the gain handed over
    // separately. The function gives what the next level requires: for level 7 it asks for level
    // 8. At the highest level there is no next one, so it answers 0.
    m_LevelField->Initialize(playerLevel, playerExp, gettedExp, highest,
                             [](int level) { return level < highest ? ConfigDatas::GetPlayerRequireExpFromLevel(level + 1) : 0; });
    // The gauge runs from 0 to 1, so -1 differs from any value in that range and the first
    // LateUpdateAfter passes the progress on even when it is 0.
    preLevelUpGaugeAnimation = -1;
}

void MenuGUI_ClearResult_Basic::LateUpdateAfter() {
    // An exact comparison is enough, since the remembered value is a plain copy; the field is
    // touched only when a clip has moved the gauge.
    if (m_LevelUpGaugeAnimation == preLevelUpGaugeAnimation) return;
    preLevelUpGaugeAnimation = m_LevelUpGaugeAnimation;
    m_LevelField->SetProgress(m_LevelUpGaugeAnimation);
}

// --- rewards --------------------------------------------------------------------------------------------------------

void MenuGUI_ClearResult_Basic::InitializeItems() {
    m_ItemController->onUpdateItem.Add(this, [this](InfiniteScrollItem& item) { UpdateItem(item); });
    m_ItemController->Reposition(0);
    m_ItemController->SetMaxItems(itemCount);
    // Five rewards fit and stand still; from six on the row can be scrolled. The bar itself waits
    // for CompleteTween.
    m_ItemScrollRect->enabled(itemCount > fixedScrollItemCount);
    m_ItemScrollbar->SetActive(false);
    constexpr float emptyRow = 150;                           // units; more of the car is seen above a lower sheet
    if (itemCount == 0 && !isFailed) m_Sheet->height(m_Sheet->height() - emptyRow);
}

void MenuGUI_ClearResult_Basic::UpdateItem(InfiniteScrollItem& item) {
    const auto parts = item.returnSceneObject().Get<ComponentsPackage>();
    // A negative index turns into a huge one here and fails the size checks below, so such a place
    // gets the clear picture, the generic frame and no number.
    const size_t index = size_t(item.index);
    parts->GetImage("Thumbnail")->sprite(index < m_Icons.size() ? m_Icons[index] : MenuGUIConstDatas::clear());
    // The cast gives null when the frame is another kind of image, and its colours are then left
    // alone.
    if (const auto frame = dynamic_cast<RGBSwapImage*>(parts->GetImage("Frame").object()))
        frame->swapSourceType(index < m_Frames.size() ? m_Frames[index] : MenuGUIUtility::GenericSwapSourceType);
    const int number = index < m_Numbers.size() ? m_Numbers[index] : 0;
    parts->GetText("Number")->text(number > 0 ? Format("{0:N0}", number) : std::string());

    const auto entrance = parts->GetTweener("Tween");
    // A place can be updated more than once; without this an earlier handler would stay and
    // CompleteTween could run again for it.
    entrance->onFinished.RemoveAll();
    if (isTweenCompleted) {
        if (const auto play = entrance->Get<TweenerActivePlay>()) play->enabled(false);
        FinishCounter(entrance);
        return;
    }
    // Each place waits for the entrances of those before it. With a duration of 0.2 seconds, index
    // 0 starts at once and index 3 after 0.6.
    entrance->delay = entrance->duration * float(item.index);
    if (item.index == hiddenItemCount) entrance->onFinished.Add(this, [this] { CompleteTween(); });
}

void MenuGUI_ClearResult_Basic::CompleteTween() {
    // Set before the refresh, because UpdateItem reads it to put a place at the end of its
    // entrance instead of delaying it again.
    isTweenCompleted = true;
    m_ItemController->infiniteScroll()->RefleshItems();
    m_ItemScrollbar->SetActive(itemCount > fixedScrollItemCount);
}

// --- a tap ----------------------------------------------------------------------------------------------------------

void MenuGUI_ClearResult_Basic::OnClickSkipButton(int resultProgress) {
    // The numbers are the phases counted by the base class; those without a case have no counter
    // to bring to its end.
    switch (resultProgress) {
    case 1: FinishCounter(m_ClearRecordTime); break;
    case 2:
        FinishCounter(m_BestRecordTime);
        FinishCounter(m_WorldRecordTime);
        break;
    case 5:
        FinishCounter(m_GettedExp);
        FinishCounter(m_GettedCache);
        break;
    case 6:
        if (!isFailed) CompleteTween();
        break;
    default: break;
    }
}

void MenuGUI_ClearResult_Basic::fields(Fields& f) {
    MenuGUIClearResultBase::fields(f);
    f("m_CourseName", m_CourseName)("m_ClearRecordTitle", m_ClearRecordTitle)("m_NewRecordTitle", m_NewRecordTitle);
    f("m_BestRecordTitle", m_BestRecordTitle)("m_WorldRecordTitle", m_WorldRecordTitle)("m_RivalRecord", m_RivalRecord);
    f("m_FlickLevelTitle", m_FlickLevelTitle);
    f("m_FlickLevel", m_FlickLevel)("m_GettedRewardTitle", m_GettedRewardTitle)("m_GettedExpTitle", m_GettedExpTitle);
    f("m_GettedCacheTitle", m_GettedCacheTitle)("m_TrophyImage", m_TrophyImage)("m_FailedTrophy", m_FailedTrophy);
    f("m_ClearRecordTime", m_ClearRecordTime)("m_BestRecordTime", m_BestRecordTime)("m_WorldRecordTime", m_WorldRecordTime);
    f("m_GettedExp", m_GettedExp)("m_GettedCache", m_GettedCache)("m_LevelField", m_LevelField);
    f("m_LevelUpGaugeAnimation", m_LevelUpGaugeAnimation)("m_ItemController", m_ItemController)("m_ItemScrollbar", m_ItemScrollbar);
    f("m_ItemScrollRect", m_ItemScrollRect)("m_Sheet", m_Sheet);
}

} // namespace game
