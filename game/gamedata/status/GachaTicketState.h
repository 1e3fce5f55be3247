#pragma once
#include "game/foundation/Assortement.h"
#include "game/foundation/Limited.h"
#include "game/gamedata/ConfigDatas.h"
#include "game/gamedata/status/StatePrimitive.h"

namespace engine {
class JsonNode;
}

namespace game {

/// How many the player can have of one item or one kind of ticket.
using ItemCount = Limited<0, ConfigDatas::maxHavePowerUpItemCount>;

/// Tickets for one of the lotteries.
class GachaTicketState : public StatePrimitive {
public:
    ItemCount normal;
    ItemCount rarity4Confirm;                                 // gives at least four stars
    ItemCount rarity5Confirm;

    bool isAllEmpty() const { return normal() + rarity4Confirm() + rarity5Confirm() == 0; }
    int GetGachaTicketCount(TicketType type) const;

    JsonNode GetJson() const;
    void SetJson(const JsonNode& node);

    void Reset() override;
    void fields(Fields& f);
};

} // namespace game
