/*
 * Finds where a line of text may begin, by ICU's strict Japanese line rules.
 */
#include "engine/interface/LineBreaks.h"
#include <memory>
#include <stdexcept>
#include <unicode/brkiter.h>

namespace engine {

static icu::BreakIterator& StrictRules() {
    static const std::unique_ptr<icu::BreakIterator> rules = [] {
        UErrorCode error = U_ZERO_ERROR;
        std::unique_ptr<icu::BreakIterator> made(icu::BreakIterator::createLineInstance(icu::Locale("ja@lb=strict"), error));
        // A throw leaves the static unset, so the next call tries again.
        if (U_FAILURE(error)) throw std::runtime_error("line breaking is missing on this machine");
        return made;
    }();
    return *rules;
}

std::vector<char> FindLineBreaks(std::u32string_view text) {
    const auto units = icu::UnicodeString::fromUTF32(reinterpret_cast<const UChar32*>(text.data()), int32_t(text.size()));
    icu::BreakIterator& rules = StrictRules();
    rules.setText(units);
    // ICU also reports the end of the text; the extra entry takes it and is dropped afterwards.
    std::vector<char> canBreak(text.size() + 1);
    int32_t unit = 0;
    size_t character = 0;
    for (int32_t next = rules.first(); next != icu::BreakIterator::DONE; next = rules.next()) {
        // ICU counts UTF-16 units: after one emoji of two units, boundary 2 is character 1.
        for (; unit < next; ++character) unit = units.moveIndex32(unit, 1);
        canBreak[character] = true;
    }
    canBreak.pop_back();
    return canBreak;
}

} // namespace engine
