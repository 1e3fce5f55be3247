#pragma once
#include "engine/run/FullEngine.h"
#include "engine/run/Pilot.h"
#include "game/foundation/Game.h"
#include "server/GameServer.h"

using namespace game;
using server::GameServer;

/// The whole game as the program starts it, with a player that a test moves. What the player has lies in `device`.
class GameRun {
public:
    explicit GameRun(const std::filesystem::path& device, Wait wait = Wait::ForArrivals, DisplayMode display = DisplayMode::None,
                     SoundMode sound = SoundMode::None, bool tools = false);
    /// A device of a new player that has the content already: it is downloaded once for all tests.
    static const std::filesystem::path& DeviceWithContent();

    /// Taps through the warning.
    GameRun& PassSplash();
    GameRun& ReachTitle();
    /// From the title, as a new player: agrees to the terms, takes the name that is offered, and begins with the tutorial or without.
    GameRun& EnterMenu(bool practises = false);
    GameRun& ReachMenu(bool practises = false) { return ReachTitle().EnterMenu(practises); }

    /// Waits until the screen is there and can be touched.
    template <class T> GameRun& Arrive(double limit = patience) {
        player.WaitFor<T>(limit);
        return Settle();
    }
    /// The same for a screen of the menu.
    GameRun& ArriveAt(const std::string& key);
    GameRun& Settle();

    /// The message of the dialog on top; empty when there is none.
    std::string message() const;
    /// Waits for a dialog that says so, and presses one of its buttons.
    GameRun& Answer(const std::string& message, int button = 1);
    GameServer& server() const;

    static constexpr double patience = 600;                   // seconds of the game: enough for every download

    FullEngine engine;
    Pilot player;
};
