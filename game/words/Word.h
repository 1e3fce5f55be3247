#pragma once
#include <string>
#include <string_view>

namespace game {

/// A text of the interface in the language that the player reads. It stands in the table of words under its key.
class Word {
public:
    constexpr explicit Word(std::string_view key) : key(key) {}

    /// Empty until the table is loaded.
    const std::string& text() const;
    operator const std::string&() const { return text(); }

    std::string_view key;                                     // "Difficulty.easy"
};

/// Gives the word of that key its text; false when there is none.
bool SetWord(std::string_view key, std::string text);
/// For texts that templates write: the word's text if this is the key of one, else the text itself.
std::string WordOrText(const std::string& keyOrText);

} // namespace game
