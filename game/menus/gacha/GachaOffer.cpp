/*
 * Turns a lottery into its five ways to pay and carries out the chosen one. Of joins prices, draw
 * counts and rarity limits; isOffered decides whether an offer can be shown, and PayAndPlay
 * checks, pays, draws and saves in that order. Balances are read from the current save at each
 * call, so an offer can be kept while they change.
 */
#include "game/menus/gacha/GachaOffer.h"
#include "game/gamedata/ConfigDatas.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/menus/gacha/GachaLogic.h"

namespace game {

/// By offer.
static std::array<int, GachaOffer::Count> PricesOf(GachaType type) {
    using namespace ConfigDatas;
    // Each list has the order in which Of reads it: one draw, ten draws, then the normal,
    // four-star and five-star tickets. Swapped entries would still compile and charge the wrong
    // price.
    switch (type) {
    case GachaType::Agent:
        return {agentBillingCurrencyGachaCost, agentBillingCurrencyGacha10Cost, agentTicketGachaCost, agentTicketRarity4GachaCost,
                agentTicketRarity5GachaCost};
    case GachaType::Parts:
        return {performanceBillingCurrencyGachaCost, performanceBillingCurrencyGacha10Cost, performanceTicketGachaCost,
                performanceTicketRarity4GachaCost, performanceTicketRarity5GachaCost};
    case GachaType::Exterior:
        return {exteriorBillingCurrencyGachaCost, exteriorBillingCurrencyGacha10Cost, exteriorTicketGachaCost,
                exteriorTicketRarity4GachaCost, exteriorTicketRarity5GachaCost};
    case GachaType::Limited: break;
    }
    return {limitedBillingCurrencyGachaCost, limitedBillingCurrencyGacha10Cost, limitedTicketGachaCost, limitedTicketRarity4GachaCost,
            limitedTicketRarity5GachaCost};
}

std::array<GachaOffer, GachaOffer::Count> GachaOffer::Of(GachaType type) {
    const auto prices = PricesOf(type);
    constexpr int any = GachaLogic::minRarity;
    return {{{type, {}, prices[0], 1, any},
             {type, {}, prices[1], 10, any},
             {type, TicketType::Normal, prices[2], 1, any},
             {type, TicketType::RarityOver4, prices[3], 1, 4},
             {type, TicketType::RarityOver5, prices[4], 1, 5}}};
}

// An offer for currency stays visible to a player who cannot pay it; one for tickets needs enough
// of them.
bool GachaOffer::isOffered() const { return (!ticket || held() >= price) && GachaLogic::IsPossible(type, minRarity); }

int GachaOffer::held() const {
    auto& save = *StatusDataBase::current();
    return ticket ? save.itemState.GetGachaTicketState(type).GetGachaTicketCount(*ticket) : save.playerState.totalBillingCurrency();
}

void GachaOffer::Pay() const {
    auto& save = *StatusDataBase::current();
    if (!ticket) return save.playerState.UseForBillingCurrency(price, false);
    // Indexed by the value of TicketType, so the members must keep the order of its enumerators.
    constexpr ItemCount GachaTicketState::* kinds[] = {&GachaTicketState::normal, &GachaTicketState::rarity4Confirm,
                                                       &GachaTicketState::rarity5Confirm};
    (save.itemState.GetGachaTicketState(type).*kinds[size_t(*ticket)]).Add(-price);
}

bool GachaOffer::PayAndPlay() const {
    // Asked before paying, because Play throws when nothing can come. A five-star ticket without
    // any five-star row gives false and is not spent.
    if (held() < price || !GachaLogic::IsPossible(type, minRarity)) return false;
    Pay();
    GachaLogic::Play(type, playCount, minRarity);
    MainManagements::GetStatusDataBase()->ForceSave();        // else whoever ends the game at a bad result could draw anew
    return true;
}

} // namespace game
