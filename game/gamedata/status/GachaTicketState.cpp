#include "game/gamedata/status/GachaTicketState.h"
#include "game/gamedata/status/ServerForm.h"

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

} // namespace game
