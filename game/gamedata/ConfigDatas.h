#pragma once
#include "game/gamedata/ConfigIds.h"
#include <array>

/// The rules of the game in numbers. Rates and factors are shares of 1 unless told otherwise; prices are in neon, the
/// premium currency.
namespace game::ConfigDatas {

// ---------------------------------------------------------------------------------------------------- player and stamina

inline constexpr int maxPlayerLevel = 300;
inline constexpr int maxStamina = 999;                        // including what gifts add above the player's own limit
inline constexpr int staminaRecoveryIntervalSeconds = 180;
inline constexpr int staminaRecoveryBillingCurrencyCount = 100;     // price of a full tank
inline constexpr int dailyRaceFreeStaminaPlayCount = 3;       // a day

/// What the player can hold by recovery alone.
int GetPlayerMaxStaminaFromLevel(int level);
/// Experience that leads from the level before to this one.
int GetPlayerRequireExpFromLevel(int level);
int GetPlayerFriendsCountFromLevel(int level);

// ------------------------------------------------------------------------------------------------- most that can be held

inline constexpr int maxHaveBillingCurrencyCount = 999'999'999;
inline constexpr int maxHaveCacheCount = 999'999'999;
inline constexpr int maxHaveGeneralicCountmaxHaveCacheCount = 999'999'999;      // points for exchange, event and rewards
inline constexpr int maxEventPoint = 999'999'999;
inline constexpr int maxPvAIPoint = 999'999'999;
inline constexpr int maxHavePowerUpItemCount = 999;           // of each item and each kind of ticket
inline constexpr int maxExchangeCount = 99;                   // at once, where the row sets no limit

// ---------------------------------------------------------------------------------------------- agents, parts, synthesis

inline constexpr int agentDeckLength = 5;
inline constexpr int maxSkillLevel = 10;
inline constexpr int maxSellAgentCount = 30;                  // at once
inline constexpr int warningRarityThreshold = 3;              // from here on, using one up asks the player first
inline constexpr int syntheticMaxSelectingItemCount = 999;

inline constexpr int defaultAgentBoxCount = 30;
inline constexpr int agentBoxEnhancedBoxCount = 5;            // places gained each time
inline constexpr int agentBoxEnhanceBillingCurrencyCount = 100;
inline constexpr int maxAgentBoxEnhanceCount = 100;           // places, not times

/// Eleven values in percent: what each plus value adds, the last one for all beyond the tenth.
using PlusValues = std::array<float, 11>;
const PlusValues& GetPlusValueOfEachRarity(int rarity);
/// Worth of a material before its level counts.
int GetRarityCorrectBasedExp(int rarity);
/// Price of a sold one before its level counts.
int GetRarityCorrectBasedCache(int rarity);
int GetPowerUpItemExp(PowerUpItemType type);

// ------------------------------------------------------------------------------------------------- patterns of a car

inline constexpr int defaultExteriorPatternLength = 5;        // made for a new car
inline constexpr int defaultPerformancePatternLength = 5;
inline constexpr int defaultExteriorPatternCount = 2;         // that a new player may use
inline constexpr int exteriorPatternEnhancedCount = 1;        // gained each time
inline constexpr int exteriorPatternEnhanceBillingCurrencyCount = 100;
inline constexpr int maxExteriorPatternEnhanceCount = 10;     // patterns, not times

// ----------------------------------------------------------------------------------------------------------- lotteries

inline constexpr bool agentGachaEnabled = true;
inline constexpr int agentBillingCurrencyGachaCost = 300;
inline constexpr int agentBillingCurrencyGacha10Cost = 2700;
inline constexpr int agentTicketGachaCost = 1;
inline constexpr int agentTicketRarity4GachaCost = 1;
inline constexpr int agentTicketRarity5GachaCost = 1;

inline constexpr bool performanceGachaEnabled = true;
inline constexpr int performanceBillingCurrencyGachaCost = 300;
inline constexpr int performanceBillingCurrencyGacha10Cost = 2700;
inline constexpr int performanceTicketGachaCost = 1;
inline constexpr int performanceTicketRarity4GachaCost = 1;
inline constexpr int performanceTicketRarity5GachaCost = 1;

inline constexpr bool exteriorGachaEnabled = true;
inline constexpr int exteriorBillingCurrencyGachaCost = 100;
inline constexpr int exteriorBillingCurrencyGacha10Cost = 900;
inline constexpr int exteriorTicketGachaCost = 1;
inline constexpr int exteriorTicketRarity4GachaCost = 1;
inline constexpr int exteriorTicketRarity5GachaCost = 1;

inline constexpr bool limitedGachaEnabled = false;
inline constexpr int limitedBillingCurrencyGachaCost = 300;
inline constexpr int limitedBillingCurrencyGacha10Cost = 2700;
inline constexpr int limitedTicketGachaCost = 1;
inline constexpr int limitedTicketRarity4GachaCost = 1;
inline constexpr int limitedTicketRarity5GachaCost = 1;

// ---------------------------------------------------------------------------------------------------------------- race

inline constexpr int idleEngineRpm = 1500;
inline constexpr int maxEngineRpm = 10000;
inline constexpr float noActionAccelerate = 0.15f;            // throttle that keeps the engine alive

// Added acceleration by the engine speed at the start.
inline constexpr float rocketStartBonusRate = 0.5f;           // in the car's sweet spot
inline constexpr float superRocketStartBonusRate = 0.7f;      // in its last eighth
inline constexpr float overrevStartBonusRate = -0.1f;         // above it
inline constexpr float rocketStartTime = 1;                   // seconds that its effect shows

inline constexpr float playerCarMinEngineBurnInRate = 0;      // engine temperature
inline constexpr float playerCarMaxEngineBurnInRate = 100;
inline constexpr float overheatAbilityDownRate = 0.8f;

inline constexpr float attributeAffinityEffect = 0.5f;        // of an agent's colour on a course that suits it or doesn't

// Factors on the rival's top speed.
inline constexpr float maxSpeedCorrectionEasy = 0.75f;
inline constexpr float maxSpeedCorrectionNormal = 1;
inline constexpr float maxSpeedCorrectionHard = 1.25f;
inline constexpr float maxSpeedCorrectionExtra = 1.5f;

// Battles against generated rivals.
inline constexpr int challengingUpperLimitPlayCount = 5;
inline constexpr int challengePointRecoveryIntervalSecond = 600;

float GetEventPointDifficultyFactor(Difficulty difficulty);

// ---------------------------------------------------------------------------------------------------------------- home

inline constexpr int autoChangeBannerWaitInterval = 5;        // seconds

} // namespace game::ConfigDatas
