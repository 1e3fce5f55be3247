#include "game/gamedata/master/RewardMasters.h"
#include "game/gamedata/status/RewardStates.h"

namespace game {

static DateTime ReadPeriodDate(std::string text) {
    constexpr size_t beforeTime = 10;
    if (text.size() != std::string_view("2017/01/01/00:00:00").size() || text[beforeTime] != '/' || text[4] != '/')
        throw std::invalid_argument("Not a date of the form " + std::string(PeriodMaster::EventDurationDateFormat) + ": " + text);
    text[beforeTime] = ' ';
    return DateTime::Parse(text);
}

DateTime PeriodMaster::startEventDuration() const { return ReadPeriodDate(_startEventDuration); }
void PeriodMaster::startEventDuration(DateTime date) { _startEventDuration = date.Text(EventDurationDateFormat); }
DateTime PeriodMaster::endEventDuration() const { return ReadPeriodDate(_endEventDuration); }
void PeriodMaster::endEventDuration(DateTime date) { _endEventDuration = date.Text(EventDurationDateFormat); }

void PeriodMaster::fields(Fields& f) {
    BaseMaster::fields(f);
    f("_startEventDuration", _startEventDuration)("_endEventDuration", _endEventDuration);
}

void EventMaster::fields(Fields& f) {
    PeriodMaster::fields(f);
    f("_themeColor", *themeColor);
}

int PointRewardMaster::GetRequiredEventPoints(int, int acquisitionsCount) const {
    return isInitialAchievement() ? achievedPoint() : achievedPoint() + acquisitionsCount * repeatedReceovePoint();
}

bool PointRewardMaster::IsPossibleGetReward(int currentEventPoint, const PointRewardState* rewardState, bool isGotReturnFalse) const {
    if (rewardState && isGotReturnFalse && rewardState->isGot()) return false;
    return currentEventPoint >= GetRequiredEventPoints(currentEventPoint, rewardState ? rewardState->acquisitionsCount() : 0);
}

void PointRewardMaster::fields(Fields& f) {
    BaseMaster::fields(f);
    f("_achievedPoint", *achievedPoint)("_repeatedReceovePoint", *repeatedReceovePoint);
    f("_nextEventRewardId", *nextEventRewardId)("_ignoreShowRewardList", *ignoreShowRewardList);
    f("_description", _description)("_rewards", *rewards);
}

void RankingRewardMaster::fields(Fields& f) {
    BaseMaster::fields(f);
    f("m_MinRank", *minRank)("m_MaxRank", *maxRank)("m_Rewards", *rewards);
}

void ExchangeRewardMaster::fields(Fields& f) {
    BaseMaster::fields(f);
    f("_reward", *reward)("_requiredExchangePoint", *requiedExchangePoint);
    f("_exchangeCountLimit", *exchangeCountLimit)("_isResetByMonth", *isResetByMonth);
}

std::optional<FixedRewardData> AdRewardMaster::TryGetNextReward(int gettedCount) const {
    if (IsCompletedGetRewards(gettedCount)) return {};
    return rewards().at(size_t(gettedCount));
}

void AdRewardMaster::fields(Fields& f) {
    BaseMaster::fields(f);
    f("m_Rewards", *rewards)("m_ShopImageId", *shopImageId);
}

void BannerMaster::fields(Fields& f) {
    BaseMaster::fields(f);
    f("m_ImageId", *imageId)("m_TransitionType", *transitionType)("m_TransitionParameters", *transitionParameters);
    f("m_ShowStartDate", _showStartDate)("m_ShowFinishDate", _showFinishDate);
}

} // namespace game
