#pragma once
#include "game/gamedata/Assortement.h"
#include <array>
#include <optional>

namespace game {

/// One way to draw from a lottery: what it costs, and what it gives.
struct GachaOffer {
    GachaType type = GachaType::Agent;
    std::optional<TicketType> ticket;                         // none: costs premium currency
    int price = 0;
    int playCount = 1;
    int minRarity = 2;

    static constexpr size_t Count = 5;
    /// One draw and ten draws for premium currency, then one for each kind of ticket.
    static std::array<GachaOffer, Count> Of(GachaType type);

    /// Something can come, and of tickets the player has enough.
    bool isOffered() const;
    /// What the player could pay with.
    int held() const;
    /// Takes the price, draws, and keeps both on the device: all of it or nothing. False: nothing, for there is not enough to pay
    /// with, or nothing can come.
    bool PayAndPlay() const;

private:
    void Pay() const;
};

} // namespace game
