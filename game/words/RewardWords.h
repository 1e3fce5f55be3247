#pragma once
#include "game/words/Word.h"

namespace game {

/// What the player earns, and the dialogs that say so.
struct RewardWords {
    struct {
        Word stageClearReward{"RewardGet.stageClearReward"};          // {0} stage group, {1} stage
        Word stageClearRewardLite{"RewardGet.stageClearRewardLite"};
        Word stageCompletedRewardLite{"RewardGet.stageCompletedRewardLite"}; // {0} stage group
        Word eventAchievedReward{"RewardGet.eventAchievedReward"};
        Word pvAiReward{"RewardGet.pvAiReward"};
        Word exchangeRaremetal{"RewardGet.exchangeRaremetal"};
    } RewardGet;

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
        struct {                                                      // {0} an amount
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

    struct {                                                          // {0} the name of the points
        Word eventPointTitle{"MenuGUIEventPointDialog.eventPointTitle"};
        Word eventPoint{"MenuGUIEventPointDialog.eventPoint"};
        Word gettedPoint{"MenuGUIEventPointDialog.gettedPoint"};
        Word totalPoint{"MenuGUIEventPointDialog.totalPoint"};
    } MenuGUIEventPointDialog;

    struct {
        Word levelUpTitle{"MenuGUILevelUpDialog.levelUpTitle"};
        Word levelUpMessage{"MenuGUILevelUpDialog.levelUpMessage"};
        Word playerLevel{"MenuGUILevelUpDialog.playerLevel"};
        Word maxStamina{"MenuGUILevelUpDialog.maxStamina"};
    } MenuGUILevelUpDialog;

    struct {
        Word exchangePointCountFormat{"ExchangeCommon.exchangePointCountFormat"};
        Word exchangeItemCountFormat{"ExchangeCommon.exchangeItemCountFormat"};
        Word onExchange{"ExchangeCommon.onExchange"};
    } ExchangeCommon;

    struct {
        Word exchangeSpecifiedOfItems{"MenuGUIExchangeSpecifyDialog.exchangeSpecifiedOfItems"};
        Word hasExchangePoint{"MenuGUIExchangeSpecifyDialog.hasExchangePoint"};
        Word requiredExchangePoint{"MenuGUIExchangeSpecifyDialog.requiredExchangePoint"};
    } MenuGUIExchangeSpecifyDialog;

    struct {
        Word confirmItemExchange{"MenuGUIExchangeConfirmDialog.confirmItemExchange"};
        Word exchangeItemCount{"MenuGUIExchangeConfirmDialog.exchangeItemCount"};
        Word expenseExchangePoint{"MenuGUIExchangeConfirmDialog.expenseExchangePoint"};
    } MenuGUIExchangeConfirmDialog;

    struct {
        Word onSendItemsForPresentBox{"MenuGUIExchangeCompleteDialog.onSendItemsForPresentBox"};
        Word exchangedItemCount{"MenuGUIExchangeCompleteDialog.exchangedItemCount"};
    } MenuGUIExchangeCompleteDialog;

    struct {                                                          // {0} the battle, {1} the rank
        Word congratulation{"PvAIRewordDialog.congratulation"};
        Word achievement{"PvAIRewordDialog.achievement"};
    } PvAIRewordDialog;
};
inline constexpr RewardWords RewardWord{};

} // namespace game
