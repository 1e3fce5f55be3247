/*
 * Lists the words of the interface and keeps a text for each key. Texts start empty; SetWord fills
 * them and Word::text reads them.
 */
#include "game/ui/words/GUIWord.h"
#include "engine/core/PerRun.h"
#include <array>
#include <bit>
#include <map>

namespace game {

std::vector<Word> AllWords() {
    // Nothing but words stands in there.
    const auto words = std::bit_cast<std::array<Word, sizeof(GUIWords) / sizeof(Word)>>(GUIWord);
    return {words.begin(), words.end()};
}

static std::map<std::string_view, std::string> EmptyTextsOfWords() {
    std::map<std::string_view, std::string> texts;
    for (const Word& word : AllWords()) texts.emplace(word.key, std::string());
    return texts;
}
static engine::PerRun<std::map<std::string_view, std::string>> textsOfWords(EmptyTextsOfWords);

// Throws std::out_of_range for a key that AllWords doesn't list.
const std::string& Word::text() const { return textsOfWords->at(key); }

// Only replaces texts of known keys; an unknown one returns false and adds nothing.
bool SetWord(std::string_view key, std::string text) {
    const auto word = textsOfWords->find(key);
    if (word == textsOfWords->end()) return false;
    word->second = std::move(text);
    return true;
}

} // namespace game
