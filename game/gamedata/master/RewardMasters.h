#pragma once
#include "engine/values/Colour.h"
#include "engine/values/DateTime.h"
#include "game/gamedata/Assortement.h"
#include "game/gamedata/FixedRewardData.h"
#include "game/gamedata/master/BaseMaster.h"
#include <optional>

namespace game {

class PointRewardState;

/// Something that runs from one date to another, local time.
class PeriodMaster : public BaseMaster {
public:
    static constexpr const char* EventDurationDateFormat = "yyyy/MM/dd/HH:mm:ss";

    // Reading throws `std::invalid_argument` when the content holds no date of that form.
    DateTime startEventDuration() const;
    void startEventDuration(DateTime date);
    DateTime endEventDuration() const;
    void endEventDuration(DateTime date);

    void fields(Fields& f) override;

protected:
    PeriodMaster() = default;

private:
    std::string _startEventDuration = "2017/01/01/00:00:00";
    std::string _endEventDuration = "2019/12/31/23:59:59";
};

/// The running event.
class EventMaster : public PeriodMaster {
public:
    Property<Colour8> themeColor = Colour8(0, 255, 0);

    void fields(Fields& f) override;
};

/// The season of battles against generated rivals.
class PvAIMaster : public PeriodMaster {};

/// A reward for gathered points. Each names the next; the last names itself.
class PointRewardMaster : public BaseMaster, public IDescription {
public:
    Property<int> achievedPoint;                              // for the first time
    Property<int> repeatedReceovePoint = -1;                  // more for each further time; -1: it comes once
    bool isInitialAchievement() const { return repeatedReceovePoint() == -1; }
    /// For the time after `acquisitionsCount` receipts.
    int GetRequiredEventPoints(int currentEventPoint, int acquisitionsCount) const;
    /// `rewardState` may be none. With `isGotReturnFalse` one that was received is never possible.
    bool IsPossibleGetReward(int currentEventPoint, const PointRewardState* rewardState, bool isGotReturnFalse) const;

    Property<std::string> nextEventRewardId;
    Property<bool> ignoreShowRewardList;
    std::string description() const override { return _description; }

    Property<std::vector<FixedRewardData>> rewards = std::vector<FixedRewardData>(1);
    const FixedRewardData& reward() const { return rewards().at(0); }

    void fields(Fields& f) override;

private:
    std::string _description;
};

class RankingRewardMaster : public BaseMaster {
public:
    static constexpr int JoinRewardMinRank = -1;              // as lowest rank: for taking part

    // Both ranks belong to it.
    Property<int> minRank;
    Property<int> maxRank;
    bool IsContainRank(int rank) const { return minRank() <= rank && rank <= maxRank(); }

    Property<std::vector<FixedRewardData>> rewards = {{{RewardType::BillingCurrency, 0}, {RewardType::Cache, 0}}};

    void fields(Fields& f) override;
};

/// What the exchange shop sells.
class ExchangeRewardMaster : public BaseMaster {
public:
    static constexpr int UnlimitedExchangeCount = -1;

    Property<FixedRewardData> reward;
    Property<int> requiedExchangePoint;                       // price of one
    Property<int> exchangeCountLimit = UnlimitedExchangeCount;
    bool isUnlimitedExchangeCount() const { return exchangeCountLimit() == UnlimitedExchangeCount; }
    Property<bool> isResetByMonth;                            // the limit

    void fields(Fields& f) override;
};

/// Rewards for watched adverts, one after the other.
class AdRewardMaster : public BaseMaster {
public:
    Property<std::vector<FixedRewardData>> rewards;
    Property<std::string> shopImageId;

    // `gettedCount`: how many the player has had.
    bool IsCompletedGetRewards(int gettedCount) const { return gettedCount >= int(rewards().size()); }
    std::optional<FixedRewardData> TryGetNextReward(int gettedCount) const;

    void fields(Fields& f) override;
};

/// A picture that slides by on the home screen and leads somewhere.
class BannerMaster : public BaseMaster {
public:
    static constexpr const char* NoTransitionLogic = "";

    Property<std::string> imageId;
    Property<BannerTransitionType> transitionType;
    Property<std::vector<std::string>> transitionParameters;

    // Reading throws `std::invalid_argument` when the content holds no date.
    DateTime showStartDate() const { return DateTime::Parse(_showStartDate); }
    void showStartDate(DateTime date) { _showStartDate = date.Text(); }
    DateTime showFinishDate() const { return DateTime::Parse(_showFinishDate); }
    void showFinishDate(DateTime date) { _showFinishDate = date.Text(); }
    /// The dates do not hide a banner: what the content brings is shown.
    bool isActiveDate() const { return true; }

    void fields(Fields& f) override;

private:
    std::string _showStartDate;
    std::string _showFinishDate;
};

} // namespace game
