#pragma once
#include <string>

namespace game {

/// By what the game server knows the player. None of it may appear in a log.
class ApiData {
public:
    /// Sent with every request of a player who is logged in. The device keeps it apart from the preferences.
    static std::string loginToken();
    static void loginToken(const std::string& token);
    /// Whether the server's login tokens are kept.
    static bool loginFlag();
    static void loginFlag(bool isKept);

    // For this run alone.
    static const std::string& sessionToken();
    static void sessionToken(const std::string& token);
    static const std::string& raceToken();                    // of the race under way
    static void raceToken(const std::string& token);

    /// The server's number for the language that the player reads: a word of the interface's own table.
    static int infomationLanguageIndex();
};

} // namespace game
