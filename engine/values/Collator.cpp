/*
 * Compares two UTF-8 strings through one ICU collator, built by the first call and shared by later
 * ones; if building it throws, the next call tries again.
 */
#include "engine/values/Collator.h"
#include <memory>
#include <stdexcept>
#include <string>
#include <unicode/coll.h>

namespace engine {

static std::unique_ptr<icu::Collator> JapaneseCollator() {
    UErrorCode status = U_ZERO_ERROR;
    std::unique_ptr<icu::Collator> collator(icu::Collator::createInstance(icu::Locale::getJapanese(), status));
    if (U_FAILURE(status)) throw std::runtime_error(std::string("No Japanese order: ") + u_errorName(status));
    collator->setStrength(icu::Collator::TERTIARY);           // the kind of kana is the fourth difference
    return collator;
}

int CompareJapanese(std::string_view a, std::string_view b) {
    static const std::unique_ptr<icu::Collator> collator = JapaneseCollator();
    UErrorCode status = U_ZERO_ERROR;
    // The sizes are passed along, so neither text needs a closing zero.
    return collator->compareUTF8({a.data(), int32_t(a.size())}, {b.data(), int32_t(b.size())}, status);
}

} // namespace engine
