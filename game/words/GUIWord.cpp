#include "game/words/GUIWord.h"
#include <array>
#include <bit>

namespace game {

std::vector<Word> AllWords() {
    // Nothing but words stands in there.
    const auto words = std::bit_cast<std::array<Word, sizeof(GUIWord) / sizeof(Word)>>(GUIWord{});
    return {words.begin(), words.end()};
}

} // namespace game
