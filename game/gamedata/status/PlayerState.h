#pragma once
#include "game/foundation/Limited.h"
#include "game/foundation/Property.h"
#include "game/gamedata/ConfigDatas.h"
#include "game/gamedata/status/ListStates.h"
#include "game/gamedata/status/RecoveryClock.h"
#include "game/gamedata/status/TutorialState.h"
#include <climits>

namespace engine {
class JsonNode;
}

namespace game {

class ServerWords;

/// The player: name and account, money, stamina, level and what was counted over time.
class PlayerState : public StatePrimitive {
public:
    PlayerState();
    PlayerState(const PlayerState& other);
    PlayerState& operator=(const PlayerState&) = default;

    Property<std::string> id;                                 // shown on the profile; a copy has none
    Property<std::string> name;
    /// Blanks alone are none, in either width.
    static bool IsName(std::string_view text);

    // The account, if the player made one. The device keeps the password; the save data never holds it.
    Property<bool> loginActive;
    Property<std::string> loginId;
    std::string loginPassword() const;
    void loginPassword(const std::string& password);

    // ----------------------------------------------------------------------------------------------------- money

    Limited<0, ConfigDatas::maxHaveCacheCount> Cash;
    using Neon = Limited<0, ConfigDatas::maxHaveBillingCurrencyCount>;
    Neon freeBillingCurrency;                                 // was given
    Neon compensationBillingCurrency;                         // was paid for
    int totalBillingCurrency() const { return freeBillingCurrency() + compensationBillingCurrency(); }
    /// What was given goes first; with `isPuchased` only what was paid for. Whoever calls has made sure that it is enough.
    void UseForBillingCurrency(int needBillingCurrencyCount, bool isPuchased);

    // -------------------------------------------------------------------------------------------------- experience

    int level() const { return m_Level(); }
    void level(int level);
    bool isMaxLevel() const { return level() >= ConfigDatas::maxPlayerLevel; }
    Property<int> exp;                                        // within the level
    int maxExp() const { return ConfigDatas::GetPlayerRequireExpFromLevel(level() + 1); }
    /// Leads through as many levels as it is enough for. Each one fills up the stamina; at the highest level the rest is
    /// lost. True when a new level was reached.
    bool AddExp(int exp);

    // ----------------------------------------------------------------------------------------------------- stamina

    int Stamina() const { return m_Stamina; }
    /// Gifts may bring it above what the level allows, up to 999.
    void Stamina(int stamina);
    int maxStamina() const { return ConfigDatas::GetPlayerMaxStaminaFromLevel(level()); }
    bool isMaxStamina() const { return m_Stamina >= maxStamina(); }
    bool isOverStamina() const { return m_Stamina > maxStamina(); }
    /// Until the next point comes back: -1 when there is nothing to recover; otherwise negative when it is due.
    float GetRemaingStaminaRecoverySeconds() const { return isMaxStamina() ? -1 : m_StaminaRecovery.secondsLeft(); }
    /// Gives back one point if it is due.
    bool UpdateStaminaManager();
    DateTime lastRecoverStaminaDate() const { return m_StaminaRecovery.last(); }
    void lastRecoverStaminaDate(DateTime date) { m_StaminaRecovery.last(date); }

    // ------------------------------------------------------------------------------------------------------- room

    Property<int> MaxAgentBox{ConfigDatas::defaultAgentBoxCount};           // agents that the player can have
    bool isMaxAgentPossibleEnhanceBox() const { return MaxAgentBox() >= ConfigDatas::maxAgentBoxEnhanceCount; }
    Property<int> MaxExteriorPattern{ConfigDatas::defaultExteriorPatternCount};         // looks of each car
    bool isMaxExteriorPossibleEnhanceBox() const { return MaxExteriorPattern() >= ConfigDatas::maxExteriorPatternEnhanceCount; }

    // --------------------------------------------------------------------------------------------------- tutorial

    Property<TutorialState> tutorialState;
    bool isTutorial() const { return tutorialState() != TutorialState::OnFinishedTutorial; }
    void SetTutorialClear(bool isClear) { tutorialState(isClear ? TutorialState::OnFinishedTutorial : TutorialState::FirstPhase); }

    // ------------------------------------------------------------------------------------------------------ counted

    Property<int> continuousLoginDays{1}, totalLoginDays{1};
    Limited<0, INT_MAX> totalGettedCash;
    Property<uint32_t> totalGettedExp;
    Property<int> gettedTrophies;
    Property<int> totalWinCount, totalLoseCount;
    bool hasRaced() const { return totalWinCount() + totalLoseCount() > 0; }
    Property<int> adRewardGetCount;                           // today

    DateTime lastGetAdRewardDate() const { return m_LastGetAdRewardDate().date(); }
    void lastGetAdRewardDate(DateTime date) { m_LastGetAdRewardDate(date.date()); }
    StoredDate lastAppRunDate;

    /// What the server is told: all, or what differs from an earlier state. None when nothing does.
    JsonNode GetJson(const PlayerState* earlier = nullptr) const;
    void SetJson(const JsonNode& node);
    void serverWords(ServerWords& w);

    void Reset() override;
    void DeSerializedReflesh() override;
    void fields(Fields& f);

private:
    template <class Change> void ChangeStamina(Change change);

    Limited<1, ConfigDatas::maxPlayerLevel> m_Level;
    int m_Stamina = 0;
    RecoveryClock m_StaminaRecovery{ConfigDatas::staminaRecoveryIntervalSeconds};
    StoredDate m_LastGetAdRewardDate;
    std::string m_LoginPassword;                              // only in data of older versions
    int m_MaxExteriorPattern = 0;                             // stored, but means nothing
};

} // namespace game
