#pragma once
#include "engine/values/Colour.h"
#include <string>

namespace game {

using namespace engine;

// Save data, master rows and server messages hold these as numbers: a value keeps its number for ever.

enum class AttributeType : int { Empty, Blue, Red, Yellow, Green, White, Everyone };
enum class SkillType : int {
    Empty,
    StartDash,
    AccelerationUp,
    MaxSpeedUp,
    AccelAndMaxSpeedUp,
    SpeedUpAfterDrift,
    SuppressHeating,
    IncreaseMaxSpeed,
    IncreaseAccelMaxSpeed,
    IncreaseAcceleration,
    Restore,
    GradualSpeedDown,
    CoolDown,
    SlipStream,
    BackFire,
};
enum class SkillCondition : int {
    AtStart,
    Overwork,
    IWin,
    ILose,
    FirstStage,
    MiddleStage,
    LaterStage,
    WithinRange,
    OnStraight,
    GoIntoCurve,
    PassCurve,
    EngineTempLower,
    UnderDrift,
    LoseWithinRange,
};
enum class LevelUpTrendType : int { Ballance, AttackPower, AttackPossibleEnergy };

enum class RaceType : int { Normal, Daily, Event, Tutorial, PvAI };
enum class Difficulty : int { Easy, Normal, Hard, Extra };
enum class TrophyType : int { None, Bronz, Silver, Gold };
enum class FlickRank : int { S, A, B, C, D, E };              // of a whole race
enum class FlickEvaluation : int { Amazing, Awesome, Cool, Good, Poor, None };      // of one curve

enum class RewardType : int {
    None = -1,
    BillingCurrency,
    Cache,
    Car,
    Agent,
    Performance,
    Exterior,
    PowerUpItemS,
    PowerUpItemM,
    PowerUpItemL,
    AgentGachaTicketNormal,
    AgentGachaTicketRarity4,
    AgentGachaTicketRarity5,
    PerformanceGachaTicketNormal,
    PerformanceGachaTicketRarity4,
    PerformanceGachaTicketRarity5,
    ExteriorGachaTicketNormal,
    ExteriorGachaTicketRarity4,
    ExteriorGachaTicketRarity5,
    LimitedGachaTicketNormal,
    LimitedGachaTicketRarity4,
    LimitedGachaTicketRarity5,
    BGM,
    StaminaRecovery,
    Garage,
    StaminaRecoveryDirect,
};
enum class RewardDescriptionType : int {
    Default,
    StageClearReward,
    StageCompletedReward,
    EventAchievedReward,
    PvAiReward,
    ExchangeRaremetal,
};
enum class GachaType : int { Agent, Parts, Exterior, Limited };
enum class TicketType : int { Normal, RarityOver4, RarityOver5 };
enum class PowerUpItemType : int { Small, Middle, Large };

/// Up to 100 for the looks of a car, above for its performance.
enum class PartsType : int {
    Empty,
    BodyKit,
    Hood,
    HeadLight,
    TailLight,
    RearSpoiler,
    Roofscoup,
    TirePattern,
    Vinyls,
    Wheel,
    Decal,
    Neon,
    LightColor,
    NumberPlate,
    Exhaust,
    Stance,
    BodyPaint,
    WheelPaint,
    BodyMaterial,
    WheelRimDecal,
    Emblem,
    RearHatch,
    Engine = 101,
    AirFilter,
    Turbo,
    Transmission,
    Suspention,
    CustomTire,
};

enum class InfomationType : int { Update, Mentenance, Campain, Event, News };
enum class BannerTransitionType : int { None, Event, AgentGacha, PerformanceGacha, ExteriorGacha, LimitedGacha, Shop, Stages };
enum class BGMPlayType : int { OrderOfThing, Random };
enum class PlayListCategory : int { Menu = 1, Race };

namespace Assortement {

inline constexpr char RewardDescriptionSeparater = '#';       // between the parts of a stored reward description
inline constexpr int MaxRarity = 5, MinRarity = 1;

template <class T> constexpr int ToInt(T value) { return int(value); }
constexpr bool IsBoosting(FlickEvaluation evaluation) { return evaluation <= FlickEvaluation::Good; }
constexpr BGMPlayType GetLastBgmPlayType() { return BGMPlayType::Random; }
RewardType ToRewardType(PowerUpItemType type);
/// Performance kinds count from 1 with `isPerformanceStart`.
int ToNumber(PartsType type, bool isPerformanceStart);
/// Factor on the rival's top speed.
float GetMaxSpeedCorrection(Difficulty difficulty);

// What the player sees and reads. A text is empty when there is no word.

Colour GetOperatorColor(AttributeType type);
std::string GetName(Difficulty difficulty);
std::string GetName(RewardType type);
/// A pattern that shows an amount: "{0}".
std::string GetUnit(RewardType type);
std::string GetCategoryName(RewardType type);
/// `isFormat`: the caller fills in the names of the stage group and the stage.
std::string GetDescription(RewardDescriptionType type, bool& isFormat);
std::string ToWord(InfomationType type);
std::string ToGUIWord(PartsType type);

} // namespace Assortement
} // namespace game
