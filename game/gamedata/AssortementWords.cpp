#include "game/gamedata/Assortement.h"
#include "game/words/CarWords.h"
#include "game/words/CommonWords.h"
#include "game/words/RewardWords.h"
#include "game/words/ScreenWords.h"

namespace game::Assortement {

std::string GetName(Difficulty difficulty) {
    const auto& words = CommonWord.Difficulty;
    switch (difficulty) {
    case Difficulty::Easy: return words.easy;
    case Difficulty::Normal: return words.normal;
    case Difficulty::Hard: return words.hard;
    default: return words.extra;
    }
}

std::string GetName(RewardType type) {
    const auto& words = RewardWord.RewardType.Name;
    switch (type) {
    case RewardType::Cache: return words.cache;
    case RewardType::Car: return words.car;
    case RewardType::Agent: return words.agent;
    case RewardType::Performance: return words.performance;
    case RewardType::Exterior: return words.exterior;
    case RewardType::PowerUpItemS: return words.powerUpItemS;
    case RewardType::PowerUpItemM: return words.powerUpItemM;
    case RewardType::PowerUpItemL: return words.powerUpItemL;
    case RewardType::AgentGachaTicketNormal: return words.agentGachaTicket;
    case RewardType::AgentGachaTicketRarity4: return words.agentGachaTicketRarity4;
    case RewardType::AgentGachaTicketRarity5: return words.agentGachaTicketRarity5;
    case RewardType::PerformanceGachaTicketNormal: return words.performanceGachaTicket;
    case RewardType::PerformanceGachaTicketRarity4: return words.performanceGachaTicketRarity4;
    case RewardType::PerformanceGachaTicketRarity5: return words.performanceGachaTicketRarity5;
    case RewardType::ExteriorGachaTicketNormal: return words.exteriorGachaTicket;
    case RewardType::ExteriorGachaTicketRarity4: return words.exteriorGachaTicketRarity4;
    case RewardType::ExteriorGachaTicketRarity5: return words.exteriorGachaTicketRarity5;
    case RewardType::LimitedGachaTicketNormal: return words.limitedGachaTicket;
    case RewardType::LimitedGachaTicketRarity4: return words.limitedGachaTicketRarity4;
    case RewardType::LimitedGachaTicketRarity5: return words.limitedGachaTicketRarity5;
    case RewardType::BGM: return words.bgm;
    case RewardType::StaminaRecovery: return words.staminaRecovery;
    case RewardType::Garage: return words.garage;
    case RewardType::StaminaRecoveryDirect: return words.staminaRecoveryDirect;
    default: return words.billingCurrency;
    }
}

std::string GetUnit(RewardType type) {
    const auto& words = RewardWord.RewardType.Unit;
    if (type >= RewardType::PowerUpItemS && type <= RewardType::PowerUpItemL) return words.powerUpItems;
    if (type >= RewardType::AgentGachaTicketNormal && type <= RewardType::LimitedGachaTicketRarity5) return words.gachaTickets;
    switch (type) {
    case RewardType::BillingCurrency: return words.billingCurrency;
    case RewardType::Cache: return words.cache;
    case RewardType::Car: return words.car;
    case RewardType::Agent: return words.agent;
    case RewardType::Performance: return words.performance;
    case RewardType::Exterior: return words.exterior;
    case RewardType::BGM: return words.bgm;
    case RewardType::StaminaRecovery: return words.staminaRecovery;
    case RewardType::Garage: return words.garage;
    case RewardType::StaminaRecoveryDirect: return words.staminaRecoveryDirect;
    default: return "{0}";
    }
}

std::string GetCategoryName(RewardType type) {
    const auto& words = RewardWord.RewardType.Category;
    switch (type) {
    case RewardType::Car: return words.car;
    case RewardType::Agent: return words.agent;
    case RewardType::Performance: return words.performance;
    case RewardType::Exterior: return words.exterior;
    case RewardType::BGM: return words.bgm;
    case RewardType::Garage: return words.garage;
    default: return {};
    }
}

std::string GetDescription(RewardDescriptionType type, bool& isFormat) {
    const auto& words = RewardWord.RewardGet;
    isFormat = type == RewardDescriptionType::StageClearReward || type == RewardDescriptionType::StageCompletedReward;
    switch (type) {
    case RewardDescriptionType::StageClearReward: return words.stageClearReward;
    case RewardDescriptionType::StageCompletedReward: return words.stageCompletedRewardLite;
    case RewardDescriptionType::EventAchievedReward: return words.eventAchievedReward;
    case RewardDescriptionType::PvAiReward: return words.pvAiReward;
    case RewardDescriptionType::ExchangeRaremetal: return words.exchangeRaremetal;
    default: return {};
    }
}

std::string ToWord(InfomationType type) {
    const auto& words = CommonWord.InfomationViewer;
    switch (type) {
    case InfomationType::Update: return words.update;
    case InfomationType::Mentenance: return words.mentenance;
    case InfomationType::Campain: return words.campain;
    case InfomationType::Event: return words.eventText;
    default: return ScreenWord.ScreenTitles.menuList_Information;
    }
}

std::string ToGUIWord(PartsType type) {
    const auto& words = CarWord.CarPartsName;
    switch (type) {
    case PartsType::BodyKit: return words.body_BodyKitText;
    case PartsType::Hood: return words.body_HoodText;
    case PartsType::HeadLight: return words.body_HeadLightText;
    case PartsType::TailLight: return words.body_TailLightText;
    case PartsType::RearSpoiler: return words.body_RearSpoilerText;
    case PartsType::Roofscoup: return words.body_RoofscoupText;
    case PartsType::TirePattern: return words.visual_TirePatternText;
    case PartsType::Vinyls: return words.visual_VinylsText;
    case PartsType::Wheel: return words.body_WheelText;
    case PartsType::Decal: return words.visual_DecalText;
    case PartsType::Neon: return words.visual_NeonText;
    case PartsType::LightColor: return words.visual_LightColorText;
    case PartsType::NumberPlate: return words.visual_NumberPlateText;
    case PartsType::Exhaust: return words.body_ExhaustText;
    case PartsType::BodyPaint: return words.visual_BodyPaintText;
    case PartsType::WheelPaint: return words.visual_WheelPaintText;
    case PartsType::WheelRimDecal: return words.visual_WheelRimDecalText;
    case PartsType::Engine: return words.performance_EngineText;
    case PartsType::AirFilter: return words.performance_AirFilter_Text;
    case PartsType::Turbo: return words.performance_Turbo_Text;
    case PartsType::Transmission: return words.performance_Transmission_Text;
    case PartsType::Suspention: return words.performance_Suspenstion_Text;
    case PartsType::CustomTire: return words.performance_CustomTire_Text;
    default: return {};
    }
}

} // namespace game::Assortement
