#pragma once
#include "game/gamedata/status/GachaTicketState.h"

namespace game {

/// What the player uses up: fuel, power-up items, lottery tickets, exchange points.
class ItemState : public StatePrimitive {
public:
    ItemCount staminaRecoveryTicket;
    ItemCount powerUpItemS, powerUpItemM, powerUpItemL;

    GachaTicketState agentGachaTickets, performanceGachaTickets, exteriorGachaTickets, limitedGachaTickets;
    GachaTicketState& GetGachaTicketState(GachaType type);

    /// Stay when the items are reset.
    Limited<0, ConfigDatas::maxHaveGeneralicCountmaxHaveCacheCount> exchangePoints;

    /// Exchange points are no items.
    bool IsEmpty() const;

    /// What the server is told: all, or what differs from an earlier state. None when nothing does.
    JsonNode GetJson(const ItemState* earlier = nullptr) const;
    void SetJson(const JsonNode& node);

    void Reset() override;
    void fields(Fields& f);
};

} // namespace game
