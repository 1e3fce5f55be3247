#include "game/gamedata/status/PlayerState.h"
#include "engine/device/Device.h"
#include "game/gamedata/status/ApiUtility.h"
#include "game/gamedata/status/ServerForm.h"

namespace game {

static constexpr const char* PasswordName = "loginPassword";

PlayerState::PlayerState() { Reset(); }

PlayerState::PlayerState(const PlayerState& other) : StatePrimitive(other) {
    *this = other;
    id("");
}

void PlayerState::Reset() {
    name("");
    loginActive(false);
    loginId("");
    m_LoginPassword.clear();
    Cash(0);
    freeBillingCurrency(0);
    compensationBillingCurrency(0);
    m_Level(1);
    exp(0);
    m_Stamina = maxStamina();
    MaxAgentBox(ConfigDatas::defaultAgentBoxCount);
    MaxExteriorPattern(ConfigDatas::defaultExteriorPatternCount);
    tutorialState(TutorialState::FirstPhase);
    continuousLoginDays(1);
    totalLoginDays(1);
    totalGettedCash(0);
    totalGettedExp(0);
    gettedTrophies(0);
    totalWinCount(0);
    totalLoseCount(0);
    adRewardGetCount(0);
    const DateTime now = DateTimeUtility::Now();
    lastGetAdRewardDate(now);
    lastRecoverStaminaDate(now);
    lastAppRunDate(now);
}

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

JsonNode PlayerState::GetJson(const PlayerState* earlier) const {
    JsonNode node;
    node.Set("name", name());
    node.Set("cash", Cash());
    node.Set("free_billing_currency", freeBillingCurrency());
    node.Set("compensation_billing_currency", compensationBillingCurrency());
    node.Set("stamina", m_Stamina);
    node.Set("exp", exp());
    node.Set("max_agent_box", MaxAgentBox());
    node.Set("tutorial_state", int(tutorialState()));
    node.Set("level", level());
    node.Set("total_getted_cash", totalGettedCash());
    node.Set("total_getted_exp", int64_t(totalGettedExp()));
    node.Set("getted_trophies", gettedTrophies());
    node.Set("total_win_count", totalWinCount());
    node.Set("total_lose_count", totalLoseCount());
    node.Set("last_ad_reward_date", ApiUtility::DateTimeToString(lastGetAdRewardDate(), true));
    node.Set("last_stamina_date", ApiUtility::DateTimeToString(lastRecoverStaminaDate(), true));
    node.Set("last_start_date", ApiUtility::DateTimeToString(lastAppRunDate(), true));
    return earlier ? ServerForm::Changes(node, earlier->GetJson()) : node;
}

void PlayerState::SetJson(const JsonNode& node) {
    using namespace ServerForm;
    TakeText(node, "name", name);
    TakeInt(node, "cash", Cash);
    TakeInt(node, "free_billing_currency", freeBillingCurrency);
    TakeInt(node, "compensation_billing_currency", compensationBillingCurrency);
    TakeInt(node, "stamina", [&](int value) { Stamina(value); });
    TakeInt(node, "exp", exp);
    TakeInt(node, "max_agent_box", MaxAgentBox);
    TakeInt(node, "level", [&](int value) { level(value); });
    TakeInt(node, "total_getted_cash", totalGettedCash);
    if (node.Has("total_getted_exp")) totalGettedExp(uint32_t(node["total_getted_exp"].asLong()));
    TakeInt(node, "getted_trophies", gettedTrophies);
    TakeInt(node, "total_win_count", totalWinCount);
    TakeInt(node, "total_lose_count", totalLoseCount);
    TakeDate(node, "last_ad_reward_date", [&](DateTime date) { lastGetAdRewardDate(date); });
    TakeDate(node, "last_stamina_date", [&](DateTime date) { lastRecoverStaminaDate(date); });
    TakeDate(node, "last_start_date", lastAppRunDate);
}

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
