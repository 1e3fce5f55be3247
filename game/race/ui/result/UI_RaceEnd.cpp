#include "game/race/ui/result/UI_RaceEnd.h"
#include "engine/animation/Animator.h"
#include "engine/values/Format.h"
#include "engine/values/Numbers.h"
#include "game/gamedata/GameMath.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/RewardUtility.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/race/driver/LevelGameManager.h"
#include "game/race/driver/RaceTutorial.h"
#include "game/race/ui/LevelUIManager.h"
#include "game/race/ui/result/MenuGUI_ClearResult_Basic.h"
#include "game/race/ui/result/MenuGUI_ClearResult_RegularBattle.h"
#include "game/sound/PresetAudio.h"
#include "game/sound/SoundManager.h"
#include "game/ui/dialogs/DialogPreset.h"
#include "game/ui/dialogs/MenuGUIEventPointDialog.h"
#include "game/ui/dialogs/MenuGUILevelUpDialog.h"
#include "game/ui/widgets/viewers/GUIDataRelayUtility.h"
#include "game/words/RewardWords.h"

namespace game {

void UI_RaceEnd::SetRaceResult(bool isWIn) {
    if (_winLoseResultAnimator) _winLoseResultAnimator->SetTrigger(isWIn ? "ShowWin" : "ShowLose");
}

void UI_RaceEnd::ShowUI(float Goal_Time, bool WinDecision) { Start(ShowResult(WinDecision, Goal_Time)); }

FrameTask UI_RaceEnd::ShowResult(bool WinDecision, float Goal_Time) {
    if (const auto music = MasterDataManager::bgms()[WinDecision ? PresetAudio::RaceWinnedBgmId : PresetAudio::RaceLosedBgmId])
        SoundManager::PlayBGM(music->audioClipId());
    if (ConfigDatas::GetRaceTypeFromId(currentData()->CurrentStageList) == RaceType::PvAI) co_await ShowBattleResult(WinDecision);
    else co_await ShowCourseResult(WinDecision, Goal_Time);

    const PlayerState& player = status()->savedata->playerState;
    if (outcome.isLevelUp)
        co_await MenuGUILevelUpDialog::ShowLevelUpDialog(outcome.fromLevel, player.level(), outcome.fromMaxStamina, player.maxStamina());
    if (!currentData()->isDailyRace()) co_await GetCompleteReword();
    co_await RaceTutorial::Tell(&RaceTutorial::automaticSynthetic);
    if (outcome.isGetEventPoint) co_await EventLogic();
    if (const auto ui = LevelUIManager::instance()) ui->UIEvent_ExitRace();
}

// --- the result -----------------------------------------------------------------------------------------------------

FrameTask UI_RaceEnd::ShowCourseResult(bool isWin, float goalTime) {
    std::vector<GUIDataRelayUtility::SpriteRequiest> thumbnails;
    std::vector<SwapSourceType> frames;
    std::vector<int> numbers;
    for (const FixedRewardData& reward : outcome.gotRewards) {
        numbers.push_back(reward.isUsingId() ? 0 : reward.rewardNumber());
        thumbnails.push_back(GUIDataRelayUtility::GetTypeIDToThumbnailAsync(reward.rewardType(), reward.rewardId()));
        frames.push_back(GUIDataRelayUtility::GetTypeIDToFrameType(reward.rewardType(), reward.rewardId()));
    }
    std::vector<Ref<Sprite>> icons;
    for (const auto& thumbnail : thumbnails) {
        co_await Finished(thumbnail);
        icons.push_back(thumbnail ? thumbnail->asset() : nullptr);
    }

    co_await Finished(MenuGUI_ClearResult_Basic::LoadDialog([&](MenuGUI_ClearResult_Basic& dialog) {
        const CurrentDatas& current = *currentData();
        const auto stage = status()->savedata->stageState[current.currentStageData];
        const auto race = LevelGameManager::instance();
        dialog.isFailed = !isWin;
        if (const auto row = MasterDataManager::stages()[current.currentStageData]) dialog.courseName = row->name();
        dialog.trophy = outcome.trophy;
        dialog.clearRecordTime = race->raceTime();
        dialog.rivalTime = race->raceFinishTime();
        dialog.bestRecordTime = stage ? stage->GetBestTime(current.currentStageDifficulty) : goalTime;
        dialog.flickLevel = "SABCDE"[size_t(race->resultFlickRank())];
        dialog.isNewRecord = dialog.isUpdateBestRecord = outcome.isNewRecord;
        dialog.playerLevel = outcome.fromLevel;
        dialog.playerExp = outcome.fromExp;
        dialog.gettedExp = current.CurrentStageEXP;
        dialog.gettedCache = current.CurrentStageCash;
        dialog.SetIcons(std::move(icons));
        dialog.SetFrames(std::move(frames));
        dialog.SetNumbers(std::move(numbers));
    }));
}

FrameTask UI_RaceEnd::ShowBattleResult(bool isWin) {
    co_await Finished(MenuGUI_ClearResult_RegularBattle::LoadDialog([&](MenuGUI_ClearResult_RegularBattle& dialog) {
        const ServerSaveData& save = *status()->savedata;
        const Agents& deck = LevelGameManager::instance()->currentDeck;
        const PvAiHistoryState& rival = *currentData()->pvAiRival;
        dialog.isPlayerWin = isWin;
        if (const auto row = MasterDataManager::stages()[currentData()->currentStageData]) dialog.courseName = row->name();
        dialog.afterBattlePoint = outcome.fromExp;
        dialog.beforeTotalBattlePoint = outcome.fromTotalExp;
        dialog.afterTotalBattlePoint = save.pvAIState.myPoint();
        dialog.winningStrikeCount = save.pvAIState.winningStreak();
        dialog.playerName = save.playerState.name();
        dialog.playerLevel = save.playerState.level();
        dialog.playerComprehensivePower = Round(GameMath::GetRoundedValue(GameMath::GetTotalAbilityValue(deck)));
        dialog.playerMainAgent = deck.empty() ? nullptr : deck.front();
        dialog.enemyName = rival.userName();
        dialog.enemyLevel = rival.userLevel();
        dialog.enemyComprehensivePower = rival.comprehensivePower();
        dialog.enemyMainAgent = rival.mainAgent;
    }));
    co_await ShowRewards(RewardWord.RewardGet.pvAiReward, outcome.gotRewards);
    if (!outcome.campainRewards.empty()) co_await PointRewardResult(RewardWord.RewardGet.pvAiReward, outcome.campainRewards);
}

// --- further rewards ------------------------------------------------------------------------------------------------

FrameTask UI_RaceEnd::ShowReward(std::string title, std::string name, std::string note, FixedRewardData reward) {
    co_await DialogPreset::ShowGetRewardDialog(std::move(title), std::move(name), std::move(note),
                                               GUIDataRelayUtility::GetTypeIDToThumbnailAsync(reward.rewardType(), reward.rewardId()),
                                               GUIDataRelayUtility::GetTypeIDToFrameType(reward.rewardType(), reward.rewardId()));
}

FrameTask UI_RaceEnd::ShowRewards(std::string title, std::vector<FixedRewardData> rewards) {
    for (const FixedRewardData& reward : rewards)
        co_await ShowReward(title, RewardUtility::GetRewardName(reward, true), Assortement::GetCategoryName(reward.rewardType()), reward);
}

FrameTask UI_RaceEnd::GetCompleteReword() {
    const auto& words = RewardWord.RewardGet;
    const auto group = MasterDataManager::stageParents()[currentData()->CurrentStageList];
    const std::string name = group ? group->name() : std::string();
    co_await ShowRewards(Format(words.stageClearRewardLite.text(), name), outcome.clearFirstRewards);
    co_await ShowRewards(Format(words.stageCompletedRewardLite.text(), name), outcome.clearAllDifficultyRewards);
}

/// These wait in the present box.
FrameTask UI_RaceEnd::PointRewardResult(std::string rewardTitle, std::vector<Ref<PointRewardMaster>> rewards) {
    const Word& place = RewardWord.MenuGUIExchangeCompleteDialog.onSendItemsForPresentBox;
    for (const Ref<PointRewardMaster>& row : rewards) {
        const std::string category = Assortement::GetCategoryName(row->reward().rewardType());
        co_await ShowReward(rewardTitle, row->name(), category.empty() ? place.text() : category + "　" + place.text(), row->reward());
    }
}

FrameTask UI_RaceEnd::EventLogic() {
    const auto event = MasterDataManager::eventMain();
    const auto& words = RewardWord.MenuGUIEventPointDialog;
    co_await MenuGUIEventPointDialog::ShowEventPointDialog(words.eventPointTitle, words.eventPoint, outcome.getEventPoint,
                                                           outcome.preEventPoint, status()->savedata->eventState.eventPoint(),
                                                           event ? Colour(event->themeColor()) : Colour::White);
    co_await PointRewardResult(RewardWord.RewardGet.eventAchievedReward, outcome.campainRewards);
}

void UI_RaceEnd::fields(Fields& f) {
    GameUIBehaviour::fields(f);
    f("_winLoseResultAnimator", _winLoseResultAnimator);
}

} // namespace game
