#pragma once
#include "game/foundation/Game.h"

namespace game {

/// What the navigator tells in the tutorial, from a packaged table.
///
/// The table describes itself: the second cells of its first eight lines give the number of the first page's line and of the line
/// with the columns' names, then the names of the columns with identifiers, voices, emotions and the text for all languages without
/// one of their own, the characters that part an identifier, and what stands for the player's name.
class TutorialMasterManager {
public:
    static constexpr std::string_view tablePath = "words/TutorialMaster.tsv";

    /// A page of a message.
    struct TutorialMasterStore {
        std::string planetext;                                // with the player's name still to be filled in
        std::string voice;
        std::string emotion;

        std::string text() const;
    };
    using Pages = std::vector<TutorialMasterStore>;

    static void LoadFromLocalMaster();
    /// A table that makes no sense throws, and what was loaded before stays.
    static void LoadMasters(std::string_view csv);
    static void ClearStores();

    /// In the order of their numbers; none for an unknown message.
    static Pages GetMasterStoresOnParent(std::string_view id);
    static std::vector<std::string> ToText(const Pages& pages);
    static std::vector<std::string> ToVoiceId(const Pages& pages);
    /// Of the save in force.
    static std::string playerName();
};

} // namespace game
