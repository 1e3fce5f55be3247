/*
 * Fills the running event's screen with its dates, the player's points, the next reward and the
 * banner pictures. Initialize writes the texts first and waits for the pictures last, so the
 * figures don't depend on image loading. The data comes from the saved event state, the reward
 * tables and EventUtility, and is read anew on each call. Two buttons lead on to the stage and
 * reward screens. The reward screen's lookups and the field bindings follow at the end.
 */
#include "game/menus/event/MenuGUI_Menu_Event.h"
#include "engine/interface/canvas/Image.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/text/Label.h"
#include "engine/values/Format.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/EventUtility.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/RewardMasters.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/ui/screens/MenuGUICommons.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "game/ui/widgets/fields/ValueFields.h"
#include "game/ui/widgets/viewers/ComponentSkinner.h"
#include "game/ui/widgets/viewers/IconViewers.h"
#include "game/words/StageWords.h"

namespace game {

FrameTask MenuGUI_Menu_Event::Initialize(bool isStart, bool) {
    // Handlers are added on the first start alone; adding them on later calls as well would make
    // one click act several times.
    if (isStart) ListenToButtons();
    ShowDuration();
    ShowPoints();
    ShowNextReward();
    co_await ShowPictures();
}

void MenuGUI_Menu_Event::RegisterPreloadScreenContents(std::vector<std::string>& preloadScreenContents) {
    // These are the two screens the buttons below open. The assignment replaces whatever the list
    // held before.
    preloadScreenContents = {"Menu_Event_Reward", "Menu_Stage_L"};
}

void MenuGUI_Menu_Event::ListenToButtons() {
    m_StageSelect->onClick.Add(this, [] {
        // A true result ends the click here, with neither the sound nor the change of screen.
        if (menuGuiCommon()->ShowFullestAgentBoxDialog()) return;
        PresetAudio::PlayPositiveSE();
        menuGuiRoot()->LoadScreenContent("Menu_Stage_L");
    });
    m_Reward->onClick.Add(this, [] {
        PresetAudio::PlayPositiveSE();
        menuGuiRoot()->LoadScreenContent("Menu_Event_Reward");
    });
}

// --- what is shown --------------------------------------------------------------------------------------------------

void MenuGUI_Menu_Event::ShowDuration() {
    const auto& words = StageWord.MenuGUI_Menu_Event;
    const auto event = EventUtility::eventMain();
    // A missing event counts as over, and the test for it comes first so the holding period isn't
    // asked about. The screen then has an empty duration, a disabled stage button and skin 1.
    const bool isOver = !event || EventUtility::IsFinishedEventHolding();
    m_EventDuration->text(event ? Format(words.holdingDuration.text(), event->startEventDuration().Text(words.holdingDurationFormat.text()),
                                         event->endEventDuration().Text(words.holdingDurationFormat.text()))
                                : "");
    m_StageSelect->interactable(!isOver);
    m_FinishedEventSkinner->SetSkins(isOver ? 1 : 0);
}

void MenuGUI_Menu_Event::ShowPoints() {
    WriteAmount(*m_CumulativeAcquisitionEventPointValue, Format(StageWord.MenuGUI_Menu_Event.cumulativeAcquisitionEventPointValue.text(),
                                                                status()->savedata->eventState.eventPoint()));
}

/// Who has the points for it already gets it with the next race.
void MenuGUI_Menu_Event::ShowNextReward() {
    const auto& words = StageWord.MenuGUI_Menu_Event;
    const EventState& event = status()->savedata->eventState;
    const auto next = MasterDataManager::pointReward()[event.nextRewardId()];
    // The total needed, not the remainder: with 500 needed and 320 collected the text says 180,
    // while the reward's own line says 500.
    const int needed = event.GetNextRewardEventPoint();
    // Points can pass the threshold before the reward is handed out: 520 of 500 would give -20, so
    // the remainder stops at 0.
    m_NextRewardRemaingEventPoint->text(Format(words.nextRewardRemaingEventPoint.text(), std::max(0, needed - event.eventPoint())));
    m_NextRewardSkinner->SetSkins(next ? 0 : 1);
    // With no further reward the skin is already switched to 1, and the reward's icon, name and
    // fee keep their former content.
    if (!next) return;
    m_NextReward.m_Icon->SetReward(next->reward());
    m_NextReward.m_ItemName->text(next->name());
    m_NextReward.m_AchievementFee->text(Format(words.achievementFee.text(), needed));
}

FrameTask MenuGUI_Menu_Event::ShowPictures() {
    // Both pictures are requested before the first wait, so the background's request isn't held
    // back by the banner. The banner is put into all its images as soon as it arrives, without
    // waiting for the background.
    const auto picture = AssetListManager::eventBannerImage->GetDataAsync(ConfigDatas::ID::eventBannerId);
    const auto ground = AssetListManager::eventBannerImage->GetDataAsync(ConfigDatas::ID::eventBannerBgId);
    co_await Finished(picture);
    for (const Ref<Image>& image : m_EventInfomationImage) image->sprite(picture->asset());
    co_await Finished(ground);
    m_EventInfomationBgImage->sprite(ground->asset());
}

// --- rewards --------------------------------------------------------------------------------------------------------

bool MenuGUI_Menu_Event_Reward::IsShowListReward(const std::string& id) const {
    // The events marker may stand anywhere in the id, not just at its start.
    return id.find(ConfigDatas::ID::Header::events) != std::string::npos;
}

std::shared_ptr<PointRewardState> MenuGUI_Menu_Event_Reward::GetPointReward(const std::string& id) const {
    return status()->savedata->eventState.rewards[id];
}

// --- fields ---------------------------------------------------------------------------------------------------------

void MenuGUI_Menu_Event::RewardIconItemField::fields(Fields& f) {
    f("m_Icon", m_Icon)("m_ItemName", m_ItemName)("m_AchievementFee", m_AchievementFee);
}

void MenuGUI_Menu_Event::fields(Fields& f) {
    // The base class binds its fields first. The strings are separate from the member names, so
    // renaming a member leaves its key as it was.
    MenuGUIContentBase::fields(f);
    f("m_StageSelect", m_StageSelect)("m_Reward", m_Reward)("m_EventInfomationImage", m_EventInfomationImage);
    f("m_EventInfomationBgImage", m_EventInfomationBgImage)("m_EventDuration", m_EventDuration);
    f("m_CumulativeAcquisitionEventPointValue", m_CumulativeAcquisitionEventPointValue);
    f("m_NextRewardRemaingEventPoint", m_NextRewardRemaingEventPoint)("m_NextReward", m_NextReward);
    f("m_NextRewardSkinner", m_NextRewardSkinner)("m_FinishedEventSkinner", m_FinishedEventSkinner);
}

} // namespace game
