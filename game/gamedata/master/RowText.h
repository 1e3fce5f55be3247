#pragma once
#include "game/gamedata/master/MultiString.h"

namespace game {

/// A text of a row in several languages: `car.name()` reads it in the current one, `car.name("韋駄")` replaces that,
/// `*name` is what the row stores.
class RowText {
public:
    RowText() : m_Texts(MultiStringUtility::JapaneseAndEnglish()) {}
    explicit RowText(MultiStrings texts) : m_Texts(std::move(texts)) {}

    std::string operator()() const { return MultiStringUtility::GetValue(m_Texts); }
    void operator()(std::string text) { MultiStringUtility::SetValue(m_Texts, std::move(text)); }
    void operator()(std::string text, SystemLanguage language) { MultiStringUtility::SetValue(m_Texts, std::move(text), language); }
    MultiStrings& operator*() { return m_Texts; }

private:
    MultiStrings m_Texts;
};

} // namespace game
