#include "game/gamedata/status/ItemStates.h"
#include "engine/values/Random.h"
#include "game/gamedata/RewardUtility.h"
#include "game/gamedata/status/ServerWords.h"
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

void GachaTicketState::serverWords(ServerWords& w) {
    w("normal", normal)("rarity4_confirm", rarity4Confirm)("rarity5_confirm", rarity5Confirm);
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
    const bool hasItems = staminaRecoveryTicket() || powerUpItemS() || powerUpItemM() || powerUpItemL();
    return !hasItems && agentGachaTickets.isAllEmpty() && performanceGachaTickets.isAllEmpty() && exteriorGachaTickets.isAllEmpty() &&
           limitedGachaTickets.isAllEmpty();
}

void ItemState::serverWords(ServerWords& w) {
    w("exchange_points", exchangePoints)("stamina_recovery_ticket", staminaRecoveryTicket);
    w("power_up_item_s", powerUpItemS)("power_up_item_m", powerUpItemM)("power_up_item_l", powerUpItemL);
    w("agent_gacha_ticket_status", agentGachaTickets)("performance_gacha_ticket_status", performanceGachaTickets);
    w("exterior_gacha_ticket_status", exteriorGachaTickets)("limited_gacha_ticket_status", limitedGachaTickets);
}

JsonNode ItemState::GetJson(const ItemState* earlier) const { return ServerWords::Write(*this, earlier); }
void ItemState::SetJson(const JsonNode& node) { ServerWords::Read(*this, node); }

void ItemState::Reset() {
    const int points = exchangePoints();
    *this = ItemState();
    exchangePoints(points);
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
