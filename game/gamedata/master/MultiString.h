#pragma once
#include "engine/core/Fields.h"

namespace engine {
enum class SystemLanguage : int;
}

namespace game {

using namespace engine;

/// One text in one language.
class MultiString {
public:
    MultiString();                                            // Japanese
    explicit MultiString(SystemLanguage language, std::string value = {});

    SystemLanguage language() const { return _language; }
    const std::string& value() const { return _value; }
    void value(std::string text) { _value = std::move(text); }

    void fields(Fields& f);

private:
    SystemLanguage _language;
    std::string _value;
};

/// The same text in several languages.
using MultiStrings = std::vector<MultiString>;

namespace MultiStringUtility {

/// The language in which the game reads; English at first.
SystemLanguage currentLangage();
void currentLangage(SystemLanguage language);

/// An empty text in Japanese and one in English.
MultiStrings JapaneseAndEnglish();

/// The text in the current language, else in English, else the first, even when that one is empty.
std::string GetValue(const MultiStrings& texts);
/// Replaces the text in the current language, else the first.
void SetValue(MultiStrings& texts, std::string text);
/// Adds the language if it is missing.
void SetValue(MultiStrings& texts, std::string text, SystemLanguage language);

} // namespace MultiStringUtility
} // namespace game
