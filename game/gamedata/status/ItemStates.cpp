#include "game/gamedata/status/ItemStates.h"
#include "engine/values/Random.h"
#include "game/gamedata/RewardUtility.h"
#include "game/gamedata/status/ServerForm.h"
#include <climits>

namespace game {

int GachaTicketState::GetGachaTicketCount(TicketType type) const {
    switch (type) {
    case TicketType::Normal: return normal();
    case TicketType::RarityOver4: return rarity4Confirm();
    case TicketType::RarityOver5: return rarity5Confirm();
    }
    return 0;
}

JsonNode GachaTicketState::GetJson() const {
    JsonNode node;
    node.Set("normal", normal());
    node.Set("rarity4_confirm", rarity4Confirm());
    node.Set("rarity5_confirm", rarity5Confirm());
    return node;
}

void GachaTicketState::SetJson(const JsonNode& node) {
    ServerForm::TakeInt(node, "normal", normal);
    ServerForm::TakeInt(node, "rarity4_confirm", rarity4Confirm);
    ServerForm::TakeInt(node, "rarity5_confirm", rarity5Confirm);
}

void GachaTicketState::Reset() {
    normal(0);
    rarity4Confirm(0);
    rarity5Confirm(0);
}

void GachaTicketState::fields(Fields& f) {
    f("m_Normal", *normal)("m_Rarity4Confirm", *rarity4Confirm)("m_Rarity5Confirm", *rarity5Confirm);
}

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
    return items == 0 && agentGachaTickets.isAllEmpty() && performanceGachaTickets.isAllEmpty() && exteriorGachaTickets.isAllEmpty() &&
           limitedGachaTickets.isAllEmpty();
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

PresentState::PresentState(FixedRewardData reward, RewardDescriptionType descriptionType, const std::vector<std::string>& descriptionTexts)
    : reward(std::move(reward)), descriptionType(descriptionType), m_Id(GetInternalHash()) {
    std::string joined;
    for (const std::string& text : descriptionTexts) {
        if (&text != &descriptionTexts.front()) joined += Assortement::RewardDescriptionSeparater;
        joined += text;
    }
    descriptionExtend(std::move(joined));
}

std::string PresentState::GetInternalHash() {
    const std::string text = DateTimeUtility::ToSerializedString(DateTimeUtility::Now()) + std::to_string(Dice().Range(INT_MIN, INT_MAX));
    return std::to_string(int32_t(std::hash<std::string>()(text)));
}

std::string PresentState::title() const { return RewardUtility::GetRewardName(reward(), true); }

void PresentState::Reset() { *this = PresentState(m_Id); }

void PresentState::DeSerializedReflesh() {
    receiptDate.Mend();
    deadlineDate.Mend();
}

void PresentState::fields(Fields& f) {
    f("m_Id", m_Id)("m_Reward", *reward)("m_ReceiptDate", *receiptDate)("m_DeadlineDate", *deadlineDate);
    f("m_DescriptionType", *descriptionType)("m_DescriptionExtend", *descriptionExtend);
}

void ExchangedItemState::fields(Fields& f) {
    StateBase::fields(f);
    f("m_ExchangedCount", *exchangedCount);
}

int GarageListState::currentSelectGarageIndex() const {
    if (Length() == 0) return -1;
    return m_CurrentSelectGarageId.empty() ? 0 : IdOfIndex(m_CurrentSelectGarageId);
}

void GarageListState::fields(Fields& f) {
    ListStateBase::fields(f);
    f("m_CurrentSelectGarageId", m_CurrentSelectGarageId);
}

void PictureBookState::Reset() {
    m_IsNew = true;
    isUnlock(false);
    isUnlockDescription(false);
}

void PictureBookState::fields(Fields& f) {
    StateBase::fields(f);
    f("m_IsNew", m_IsNew)("_isUnlock", *isUnlock)("_isUnlockDescription", *isUnlockDescription);
}

} // namespace game
