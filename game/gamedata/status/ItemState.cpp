#include "game/gamedata/status/ItemState.h"
#include "game/gamedata/status/ServerForm.h"

namespace game {

GachaTicketState& ItemState::GetGachaTicketState(GachaType type) {
    switch (type) {
    case GachaType::Agent: return agentGachaTickets;
    case GachaType::Parts: return performanceGachaTickets;
    case GachaType::Exterior: return exteriorGachaTickets;
    case GachaType::Limited: return limitedGachaTickets;
    }
    throw std::out_of_range("There is no such lottery.");
}

bool ItemState::IsEmpty() const {
    const int items = staminaRecoveryTicket() + powerUpItemS() + powerUpItemM() + powerUpItemL();
    return items == 0 && agentGachaTickets.isAllEmpty() && performanceGachaTickets.isAllEmpty() && exteriorGachaTickets.isAllEmpty()
        && limitedGachaTickets.isAllEmpty();
}

JsonNode ItemState::GetJson(const ItemState* earlier) const {
    JsonNode node;
    node.Set("exchange_points", exchangePoints());
    node.Set("stamina_recovery_ticket", staminaRecoveryTicket());
    node.Set("power_up_item_s", powerUpItemS());
    node.Set("power_up_item_m", powerUpItemM());
    node.Set("power_up_item_l", powerUpItemL());
    node.Set("agent_gacha_ticket_status", agentGachaTickets.GetJson());
    node.Set("performance_gacha_ticket_status", performanceGachaTickets.GetJson());
    node.Set("exterior_gacha_ticket_status", exteriorGachaTickets.GetJson());
    node.Set("limited_gacha_ticket_status", limitedGachaTickets.GetJson());
    return earlier ? ServerForm::Changes(node, earlier->GetJson()) : node;
}

void ItemState::SetJson(const JsonNode& node) {
    ServerForm::TakeInt(node, "exchange_points", exchangePoints);
    ServerForm::TakeInt(node, "stamina_recovery_ticket", staminaRecoveryTicket);
    ServerForm::TakeInt(node, "power_up_item_s", powerUpItemS);
    ServerForm::TakeInt(node, "power_up_item_m", powerUpItemM);
    ServerForm::TakeInt(node, "power_up_item_l", powerUpItemL);
    agentGachaTickets.SetJson(node["agent_gacha_ticket_status"]);
    performanceGachaTickets.SetJson(node["performance_gacha_ticket_status"]);
    exteriorGachaTickets.SetJson(node["exterior_gacha_ticket_status"]);
    limitedGachaTickets.SetJson(node["limited_gacha_ticket_status"]);
}

void ItemState::Reset() {
    for (ItemCount* count : {&staminaRecoveryTicket, &powerUpItemS, &powerUpItemM, &powerUpItemL}) (*count)(0);
    for (GachaTicketState* tickets : {&agentGachaTickets, &performanceGachaTickets, &exteriorGachaTickets, &limitedGachaTickets})
        tickets->Reset();
}

void ItemState::fields(Fields& f) {
    f("m_StaminaRecoveryTicket", *staminaRecoveryTicket);
    f("m_PowerUpItemS", *powerUpItemS)("m_PowerUpItemM", *powerUpItemM)("m_PowerUpItemL", *powerUpItemL);
    f("m_AgentGachaTickets", agentGachaTickets)("m_PerformanceGachaTickets", performanceGachaTickets);
    f("m_ExteriorGachaTickets", exteriorGachaTickets)("m_LimitedGachaTickets", limitedGachaTickets);
    f("m_ExchangePoints", *exchangePoints);
}

} // namespace game
