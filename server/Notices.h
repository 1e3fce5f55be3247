#pragma once
#include "engine/data/JsonNode.h"
#include <filesystem>

namespace server {

/// News for the players, each in a text file:
///
///     date: 2026-12-24 18:00:00
///     type: event                    (update, campaign, maintenance, event or news)
///     title: 週末イベント開催中
///
///     The text, which may show pictures: <img="Welcome">
///
/// The file's name is the notice's identifier: letters, digits, "_" and "-". A notice appears once its date has come.
class Notices {
public:
    /// Throws `std::runtime_error` for a file that makes no sense.
    explicit Notices(const std::filesystem::path& folder);

    /// The answer to a player who has all notices up to that date; empty: none.
    engine::JsonNode Since(const std::string& lastUpdateDate) const;

private:
    struct Notice {
        std::string id, date, title, text;                    // dates as yyyy-MM-dd HH:mm:ss, so that they sort like texts
        int type = 0;                                         // the number that the game knows
    };
    static Notice Read(const std::filesystem::path& file);

    std::vector<Notice> m_Notices;
};

} // namespace server
