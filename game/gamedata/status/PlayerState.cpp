#include "game/gamedata/status/PlayerState.h"
#include "engine/device/Device.h"
#include "engine/values/Text.h"
#include "game/gamedata/status/ServerWords.h"

namespace game {

static constexpr const char* PasswordName = "loginPassword";

PlayerState::PlayerState() : m_Stamina(maxStamina()) { lastGetAdRewardDate(DateTimeUtility::Now()); }

PlayerState::PlayerState(const PlayerState& other) : StatePrimitive(other) {
    *this = other;
    id("");
}

void PlayerState::Reset() {
    const std::string own = id();
    *this = PlayerState();
    id(own);
}

bool PlayerState::IsName(std::string_view text) { return !Trim(Replace(std::string(text), "　", "")).empty(); }

// ----------------------------------------------------------------------------------------------------------- account

std::string PlayerState::loginPassword() const { return ThisDevice().Credential(PasswordName); }
void PlayerState::loginPassword(const std::string& password) { ThisDevice().Credential(PasswordName, password); }

// ------------------------------------------------------------------------------------------------------------- money

void PlayerState::UseForBillingCurrency(int needBillingCurrencyCount, bool isPuchased) {
    const int given = isPuchased ? 0 : std::min(needBillingCurrencyCount, freeBillingCurrency());
    freeBillingCurrency(freeBillingCurrency() - given);
    compensationBillingCurrency(compensationBillingCurrency() - (needBillingCurrencyCount - given));
}

// ------------------------------------------------------------------------------------------- experience and stamina

bool PlayerState::AddExp(int added) {
    exp(exp() + added);
    totalGettedExp(totalGettedExp() + uint32_t(added));
    const int before = level();
    while (!isMaxLevel() && exp() >= maxExp()) {
        exp(exp() - maxExp());
        level(level() + 1);
        if (!isMaxStamina()) Stamina(maxStamina());
    }
    const bool isLevelUp = level() > before;
    if (isLevelUp && isMaxLevel()) exp(0);
    return isLevelUp;
}

/// The clock starts when the stamina falls below what the level allows.
template <class Change> void PlayerState::ChangeStamina(Change change) {
    const bool wasMax = isMaxStamina();
    change();
    if (wasMax && !isMaxStamina()) lastRecoverStaminaDate(DateTimeUtility::Now());
}

void PlayerState::level(int level) {
    ChangeStamina([&] { m_Level(level); });
}

void PlayerState::Stamina(int stamina) {
    ChangeStamina([&] { m_Stamina = std::min(stamina, ConfigDatas::maxStamina); });
}

bool PlayerState::UpdateStaminaManager() {
    if (isMaxStamina() || !m_StaminaRecovery.Step()) return false;
    ++m_Stamina;
    return true;
}

// ------------------------------------------------------------------------------------------------------------ server

void PlayerState::serverWords(ServerWords& w) {
    w("name", name)("cash", Cash);
    w("free_billing_currency", freeBillingCurrency)("compensation_billing_currency", compensationBillingCurrency);
    w("stamina", m_Stamina, [this](int value) { Stamina(value); });
    w("exp", exp)("max_agent_box", MaxAgentBox);
    w.Told("tutorial_state", int(tutorialState()));
    w("level", level(), [this](int value) { level(value); });
    w("total_getted_cash", totalGettedCash)("total_getted_exp", totalGettedExp)("getted_trophies", gettedTrophies);
    w("total_win_count", totalWinCount)("total_lose_count", totalLoseCount);
    w("last_ad_reward_date", lastGetAdRewardDate(), [this](DateTime date) { lastGetAdRewardDate(date); });
    w("last_stamina_date", m_StaminaRecovery.last)("last_start_date", lastAppRunDate);
}

JsonNode PlayerState::GetJson(const PlayerState* earlier) const { return ServerWords::Write(*this, earlier); }
void PlayerState::SetJson(const JsonNode& node) { ServerWords::Read(*this, node); }

// ----------------------------------------------------------------------------------------------------------- storing

void PlayerState::DeSerializedReflesh() {
    m_LastGetAdRewardDate.Mend();
    m_StaminaRecovery.last.Mend();
    lastAppRunDate.Mend();
    if (!m_LoginPassword.empty()) loginPassword(m_LoginPassword);
    m_LoginPassword.clear();
}

void PlayerState::fields(Fields& f) {
    f("m_Id", *id)("m_Name", *name, {"name"})("m_LoginActive", *loginActive);
    f("m_Cash", *Cash, {"cash"});
    f("m_FreeBillingCurrency", *freeBillingCurrency, {"billingCurrency"});
    f("m_CompensationBillingCurrency", *compensationBillingCurrency);
    f("m_Stamina", m_Stamina)("m_Exp", *exp, {"exp"});
    f("m_MaxAgentBox", *MaxAgentBox, {"MaxAgentBox"});
    f("m_MaxExteriorPattern", m_MaxExteriorPattern)("m_MaxExteriorPatten", *MaxExteriorPattern);
    f("m_TutorialState", *tutorialState, {"tutorialState"});
    f("m_Level", *m_Level, {"level"});
    f("m_LoginId", *loginId, {"loginId"})("m_LoginPassword", m_LoginPassword, {"loginPassword"});
    f("m_ContinuousLoginDays", *continuousLoginDays, {"continuousLoginDays"});
    f("m_TotalLoginDays", *totalLoginDays, {"totalLoginDays"});
    f("m_TotalGettedCash", *totalGettedCash, {"totalGettedCash"});
    f("m_TotalGettedExp", *totalGettedExp, {"totalGettedExp"});
    f("m_GettedTrophies", *gettedTrophies, {"gettedTrophies"});
    f("m_TotalWinCount", *totalWinCount, {"totalWinCount"});
    f("m_TotalLoseCount", *totalLoseCount, {"totalLoseCount"});
    f("m_AdRewardGetCount", *adRewardGetCount);
    f("m_LastGetAdRewardDate", *m_LastGetAdRewardDate);
    f("m_LastRecoverStaminaDate", *m_StaminaRecovery.last);
    f("m_LastAppRunDate", *lastAppRunDate);
}

} // namespace game
