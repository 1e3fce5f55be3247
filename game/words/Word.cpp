#include "game/words/Word.h"
#include "engine/core/PerRun.h"
#include "game/words/GUIWord.h"
#include <map>

namespace game {

using TextsOfWords = std::map<std::string_view, std::string>;     // by key, one for each word

static engine::PerRun<TextsOfWords> textsOfWords([] {
    TextsOfWords texts;
    for (const Word& word : AllWords()) texts.emplace(word.key, std::string());
    return texts;
});

const std::string& Word::text() const { return textsOfWords->at(key); }

bool SetWord(std::string_view key, std::string text) {
    const auto word = textsOfWords->find(key);
    if (word == textsOfWords->end()) return false;
    word->second = std::move(text);
    return true;
}

std::string WordOrText(const std::string& keyOrText) {
    const auto word = textsOfWords->find(keyOrText);
    return word == textsOfWords->end() ? keyOrText : word->second;
}

} // namespace game
