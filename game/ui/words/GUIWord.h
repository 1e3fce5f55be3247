#pragma once
#include "game/ui/words/Word.h"
#include <vector>

namespace game {

/// All words of the interface, by the screen or theme to which they belong: `GUIWord.Difficulty.easy`.
struct GUIWords {
    struct {
        Word update{"InfomationViewer.update"};
        Word mentenance{"InfomationViewer.mentenance"};
        Word campain{"InfomationViewer.campain"};
        Word eventText{"InfomationViewer.eventText"};
    } InfomationViewer;

    struct {
        Word stageClearReward{"RewardGet.stageClearReward"};                   // {0} stage group, {1} stage
        Word stageCompletedRewardLite{"RewardGet.stageCompletedRewardLite"};   // {0} stage group
        Word eventAchievedReward{"RewardGet.eventAchievedReward"};
        Word pvAiReward{"RewardGet.pvAiReward"};
        Word exchangeRaremetal{"RewardGet.exchangeRaremetal"};
    } RewardGet;

    struct {
        Word body_BodyKitText{"CarPartsName.body_BodyKitText"};
        Word body_HoodText{"CarPartsName.body_HoodText"};
        Word body_HeadLightText{"CarPartsName.body_HeadLightText"};
        Word body_TailLightText{"CarPartsName.body_TailLightText"};
        Word body_RearSpoilerText{"CarPartsName.body_RearSpoilerText"};
        Word body_RoofscoupText{"CarPartsName.body_RoofscoupText"};
        Word body_WheelText{"CarPartsName.body_WheelText"};
        Word body_ExhaustText{"CarPartsName.body_ExhaustText"};
        Word visual_TirePatternText{"CarPartsName.visual_TirePatternText"};
        Word visual_VinylsText{"CarPartsName.visual_VinylsText"};
        Word visual_DecalText{"CarPartsName.visual_DecalText"};
        Word visual_NeonText{"CarPartsName.visual_NeonText"};
        Word visual_LightColorText{"CarPartsName.visual_LightColorText"};
        Word visual_NumberPlateText{"CarPartsName.visual_NumberPlateText"};
        Word visual_BodyPaintText{"CarPartsName.visual_BodyPaintText"};
        Word visual_WheelPaintText{"CarPartsName.visual_WheelPaintText"};
        Word visual_WheelRimDecalText{"CarPartsName.visual_WheelRimDecalText"};
        Word performance_EngineText{"CarPartsName.performance_EngineText"};
        Word performance_AirFilter_Text{"CarPartsName.performance_AirFilter_Text"};
        Word performance_Turbo_Text{"CarPartsName.performance_Turbo_Text"};
        Word performance_Transmission_Text{"CarPartsName.performance_Transmission_Text"};
        Word performance_Suspenstion_Text{"CarPartsName.performance_Suspenstion_Text"};
        Word performance_CustomTire_Text{"CarPartsName.performance_CustomTire_Text"};
    } CarPartsName;

    struct {
        Word menuList_Information{"ScreenTitles.menuList_Information"};
    } ScreenTitles;

    struct {
        Word easy{"Difficulty.easy"};
        Word normal{"Difficulty.normal"};
        Word hard{"Difficulty.hard"};
        Word extra{"Difficulty.extra"};
    } Difficulty;

    struct {
        struct {
            Word billingCurrency{"RewardType.Name.billingCurrency"};
            Word cache{"RewardType.Name.cache"};
            Word car{"RewardType.Name.car"};
            Word agent{"RewardType.Name.agent"};
            Word performance{"RewardType.Name.performance"};
            Word exterior{"RewardType.Name.exterior"};
            Word powerUpItemS{"RewardType.Name.powerUpItemS"};
            Word powerUpItemM{"RewardType.Name.powerUpItemM"};
            Word powerUpItemL{"RewardType.Name.powerUpItemL"};
            Word agentGachaTicket{"RewardType.Name.agentGachaTicket"};
            Word agentGachaTicketRarity4{"RewardType.Name.agentGachaTicketRarity4"};
            Word agentGachaTicketRarity5{"RewardType.Name.agentGachaTicketRarity5"};
            Word performanceGachaTicket{"RewardType.Name.performanceGachaTicket"};
            Word performanceGachaTicketRarity4{"RewardType.Name.performanceGachaTicketRarity4"};
            Word performanceGachaTicketRarity5{"RewardType.Name.performanceGachaTicketRarity5"};
            Word exteriorGachaTicket{"RewardType.Name.exteriorGachaTicket"};
            Word exteriorGachaTicketRarity4{"RewardType.Name.exteriorGachaTicketRarity4"};
            Word exteriorGachaTicketRarity5{"RewardType.Name.exteriorGachaTicketRarity5"};
            Word limitedGachaTicket{"RewardType.Name.limitedGachaTicket"};
            Word limitedGachaTicketRarity4{"RewardType.Name.limitedGachaTicketRarity4"};
            Word limitedGachaTicketRarity5{"RewardType.Name.limitedGachaTicketRarity5"};
            Word bgm{"RewardType.Name.bgm"};
            Word staminaRecovery{"RewardType.Name.staminaRecovery"};
            Word garage{"RewardType.Name.garage"};
            Word staminaRecoveryDirect{"RewardType.Name.staminaRecoveryDirect"};
        } Name;
        struct {
            Word car{"RewardType.Category.car"};
            Word agent{"RewardType.Category.agent"};
            Word performance{"RewardType.Category.performance"};
            Word exterior{"RewardType.Category.exterior"};
            Word bgm{"RewardType.Category.bgm"};
            Word garage{"RewardType.Category.garage"};
        } Category;
        struct {                                              // {0} an amount
            Word agent{"RewardType.Unit.agent"};
            Word billingCurrency{"RewardType.Unit.billingCurrency"};
            Word cache{"RewardType.Unit.cache"};
            Word powerUpItems{"RewardType.Unit.powerUpItems"};
            Word gachaTickets{"RewardType.Unit.gachaTickets"};
            Word staminaRecovery{"RewardType.Unit.staminaRecovery"};
            Word staminaRecoveryDirect{"RewardType.Unit.staminaRecoveryDirect"};
            Word car{"RewardType.Unit.car"};
            Word performance{"RewardType.Unit.performance"};
            Word exterior{"RewardType.Unit.exterior"};
            Word bgm{"RewardType.Unit.bgm"};
            Word garage{"RewardType.Unit.garage"};
        } Unit;
    } RewardType;

    struct {
        Word communicationError{"InterruptMessage.communicationError"};
        Word causeUnknown{"InterruptMessage.causeUnknown"};
    } InterruptMessage;
};
inline constexpr GUIWords GUIWord{};

/// In the order above. The table of words is checked against it.
std::vector<Word> AllWords();

} // namespace game
