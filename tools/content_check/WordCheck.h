#pragma once
#include <string>
#include <string_view>
#include <vector>

namespace content {

struct Source;

struct PlacedText {
    int line = 0;                                             // from 1; 0: the file as a whole
    std::string text;
};

/// Mistakes in the table of words: words of the game without a Japanese text, texts that no word shows.
std::vector<PlacedText> CheckWordTable(std::string_view table);

/// What a template or scene writes as the key of a word ("Buttons.buttonOK") but no word has.
std::vector<PlacedText> FindUnknownWords(const Source& source);

} // namespace content
