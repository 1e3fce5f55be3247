#include "game/words/GUIWordLocalize.h"
#include "engine/assets/Resources.h"
#include "engine/values/Text.h"
#include "game/words/Word.h"

namespace game {

static PerRun<std::optional<SystemLanguage>> languageOfWords;

std::string_view GUIWordLocalize::NameOf(SystemLanguage language) {
    switch (language) {
    case SystemLanguage::Japanese: return "Japanese";
    case SystemLanguage::English: return "English";
    case SystemLanguage::Chinese: return "Chinese";
    }
    return {};
}

/// The column with that language's name, else the first default one, else the first text.
static size_t FindColumn(const std::vector<std::string_view>& header, std::string_view language) {
    size_t fallback = 0;
    for (size_t column = 1; column < header.size(); ++column) {
        for (const std::string_view name : Split(header[column], ',')) {
            if (name == language) return column;
            if (name == GUIWordLocalize::defaultLanguage && !fallback) fallback = column;
        }
    }
    return fallback ? fallback : 1;
}

SystemLanguage GUIWordLocalize::currentLanguage() { return languageOfWords->value_or(ThisDevice().language()); }

void GUIWordLocalize::SetLanguageAndRefleshLocalize(SystemLanguage language) {
    *languageOfWords = language;
    SetWordFromSystemLanguage();
}

void GUIWordLocalize::SetWordFromSystemLanguage() {
    if (PackagedResources().HasFile(internalLocalizeFilePath))
        LoadAndRefleshLocalize(PackagedResources().Bytes(internalLocalizeFilePath), currentLanguage());
}

void GUIWordLocalize::LoadAndRefleshLocalize(std::string_view csvSource, SystemLanguage language) {
    const std::string source = Replace(std::string(csvSource), "\r", "\n");
    std::optional<size_t> column;
    for (const std::string_view line : Split(source, '\n')) {
        if (line.empty()) continue;
        const auto cells = Split(line, '\t');
        if (!column) column = FindColumn(cells, NameOf(language));
        else if (*column < cells.size()) SetWord(cells[0], Replace(std::string(cells[*column]), "\\n", "\n"));
    }
}

} // namespace game
