/*
 * Finds where lines of Japanese text may begin, using ICU's line breaking rules. ICU reports
 * places in UTF-16 units, which are counted back into characters. For phrases the result is then
 * corrected in three steps, which mostly take breaks away where a word or name would be torn.
 */
#include "engine/interface/text/LineBreaks.h"
#include <algorithm>
#include <memory>
#include <stdexcept>
#include <unicode/brkiter.h>
#include <utility>

namespace engine {

static std::unique_ptr<icu::BreakIterator> MakeRules(const char* locale) {
    UErrorCode error = U_ZERO_ERROR;
    std::unique_ptr<icu::BreakIterator> made(icu::BreakIterator::createLineInstance(icu::Locale(locale), error));
    if (U_FAILURE(error)) throw std::runtime_error("line breaking is missing on this machine");
    return made;
}

static icu::BreakIterator& Rules(bool phrases) {
    // Both iterators are made at the first call and shared from then on. Setting a text changes
    // them, so two threads must not look for breaks at the same time.
    static const auto strict = MakeRules("ja@lb=strict"), byPhrases = MakeRules("ja@lb=strict;lw=phrase");
    return phrases ? *byPhrases : *strict;
}

/// The rules take these for a phrase's end and the next one's beginning.
static void JoinHalves(std::u32string_view text, std::vector<char>& canBreak) {
    // Only breaks inside the word go: found at 3, ください clears 4, 5 and 6, and a line may still
    // begin with it.
    for (const std::u32string_view word : {U"ください", U"満タン"})
        for (size_t at = text.find(word); at != text.npos; at = text.find(word, at + 1))
            std::fill_n(canBreak.begin() + ptrdiff_t(at) + 1, word.size() - 1, false);
}

/// They also see phrases end within words: なり|ました, や|ぶった, ずれて|いる, 申請|中, もう一度お|試し.
static void JoinWords(std::u32string_view text, std::vector<char>& canBreak) {
    static constexpr std::u32string_view particles = U"をはがにでとへのもてか";
    const auto isHiragana = [](char32_t letter) { return letter >= U'ぁ' && letter <= U'ゖ'; };
    const auto isKanji = [](char32_t letter) { return letter >= U'一' && letter <= U'鿿'; };
    for (size_t i = 1; i < text.size(); ++i) {
        const char32_t before = text[i - 1], after = text[i];
        const bool isVerb = before == U'て' && after == U'い';
        // Between two hiragana a break is set after を, kept after the other particles and removed
        // elsewhere. ている is held together although て is a particle.
        if (isHiragana(before) && isHiragana(after))
            canBreak[i] = before == U'を' || (canBreak[i] && !isVerb && particles.find(before) != particles.npos);
        if (isKanji(before) && after == U'中') canBreak[i] = false;
        const bool isPolite = i > 1 && isKanji(text[i - 2]) && (before == U'お' || before == U'ご') && isKanji(after);
        // Moves the break in front of the polite prefix: in もう一度お試し from 5, before 試, to 4, before
        // お.
        if (isPolite && std::exchange(canBreak[i], false)) canBreak[i - 1] = true;
    }
}

/// Short names in brackets stay whole: 「白文字」.
static void JoinNames(std::u32string_view text, std::vector<char>& canBreak) {
    static constexpr size_t longest = 9;                      // with the opening bracket
    for (size_t first = text.find(U'「'); first != text.npos; first = text.find(U'「', first + 1)) {
        const size_t last = text.find(U'」', first);
        // For 「白文字」 at 0 this clears 1 to 4, so the closing bracket stays attached too. A bracket
        // that is never closed changes nothing.
        if (last != text.npos && last - first <= longest) std::fill_n(canBreak.begin() + ptrdiff_t(first) + 1, last - first, false);
    }
}

std::vector<char> FindLineBreaks(std::u32string_view text, bool phrases) {
    const auto units = icu::UnicodeString::fromUTF32(reinterpret_cast<const UChar32*>(text.data()), int32_t(text.size()));
    icu::BreakIterator& rules = Rules(phrases);
    rules.setText(units);
    // One entry more than there are characters, because ICU also reports the end of the text; it
    // is dropped after the loop.
    std::vector<char> canBreak(text.size() + 1);
    int32_t unit = 0;
    size_t character = 0;
    for (int32_t next = rules.first(); next != icu::BreakIterator::DONE; next = rules.next()) {
        // A character beyond U+FFFF takes two units, so after one such character unit 2 is
        // character 1.
        for (; unit < next; ++character) unit = units.moveIndex32(unit, 1);
        canBreak[character] = true;
    }
    canBreak.pop_back();
    if (phrases) {
        // The order matters: JoinWords can also set breaks, which the later steps must be able to
        // clear inside their words and brackets.
        JoinWords(text, canBreak);
        JoinHalves(text, canBreak);
        JoinNames(text, canBreak);
    }
    return canBreak;
}

} // namespace engine
