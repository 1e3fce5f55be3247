#pragma once
#include "engine/core/Engine.h"
#include "engine/interface/text/FontFace.h"
#include "engine/interface/text/GlyphAtlas.h"

namespace engine {

/// The families that `fonts/fonts.json` of the packaged resources lists. Without such a list (tests and tools that run without
/// built content) the same fonts serve as installed on the machine.
class Fonts : public Service {
public:
    explicit Fonts(const std::filesystem::path& folder);
    ~Fonts() override;

    /// The face of the nearest weight; an unknown family gives the first one.
    FontFace& Find(std::string_view family, int weight);
    /// `wanted` if it has the character, else the first fall-back family that does, in the nearest weight.
    FontFace& FaceFor(char32_t character, FontFace& wanted);

    GlyphAtlas& glyphs() { return m_Glyphs; }

private:
    struct Family {
        std::string name;
        std::vector<std::unique_ptr<FontFace>> faces;
    };
    void AddFamily(std::string name, const std::vector<std::pair<std::filesystem::path, int>>& faces);
    void UseInstalledFonts();
    static FontFace& Nearest(Family& family, int weight);
    Family* FindFamily(std::string_view name);

    FT_LibraryRec_* m_Library = nullptr;
    std::vector<Family> m_Families;
    std::vector<std::string> m_Fallbacks;
    GlyphAtlas m_Glyphs;
};
/// The running engine's.
Fonts& TheFonts();

} // namespace engine
