#pragma once
#include <filesystem>
#include <memory>
#include <string>

struct FT_FaceRec_;
struct FT_LibraryRec_;
struct hb_font_t;

namespace engine {

/// One weight of a family, read from its file at first use. Lengths are fractions of the letter size.
class FontFace {
public:
    FontFace(FT_LibraryRec_* library, std::filesystem::path file, int weight);
    ~FontFace();
    FontFace(const FontFace&) = delete;

    int weight() const { return m_Weight; }
    /// False for a file that cannot be read; the reason is logged once.
    bool Load();
    bool Has(char32_t character);
    float lineHeight();
    /// From the middle of a line down to the letters' foot, so that capitals and numbers stand exactly in the middle.
    float footBelowMiddle();

    FT_FaceRec_* outlines();                                  // null if it could not be read
    hb_font_t* shaper();                                      // scaled so that a letter size is `ShaperUnits`
    static constexpr int ShaperUnits = 1 << 16;

private:
    FT_LibraryRec_* m_Library;
    std::filesystem::path m_File;
    int m_Weight;
    bool m_Tried = false;
    FT_FaceRec_* m_Outlines = nullptr;
    hb_font_t* m_Shaper = nullptr;
    float m_LineHeight = 1.45f, m_CapHeight = 0.73f;
};

} // namespace engine
