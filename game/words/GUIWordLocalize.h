#pragma once
#include "engine/device/Device.h"
#include "game/foundation/Game.h"

namespace game {

/// Fills the words of the interface from the packaged table, in one language at a time.
///
/// Each line of the table is a key and its texts, with tabs between them. The first line names the languages of the columns,
/// several of them with commas between; "Default" serves all others. `\n` in a text is a line break.
class GUIWordLocalize {
public:
    static constexpr std::string_view internalLocalizeFilePath = "words/Localize.tsv";
    static constexpr std::string_view defaultLanguage = "Default";

    /// The language of the texts loaded last; before that the device's.
    static SystemLanguage currentLanguage();
    /// As columns are called.
    static std::string_view NameOf(SystemLanguage language);

    static void SetLanguageAndRefleshLocalize(SystemLanguage language);
    static void SetWordFromSystemLanguage();
    /// Lines that make no sense are left out.
    static void LoadAndRefleshLocalize(std::string_view csvSource, SystemLanguage language);
};

} // namespace game
