/*
 * Opens a font file at first use, with FreeType for the outlines and with HarfBuzz for shaping,
 * and keeps both handles. Each getter that needs the file calls Load first; if that fails, the
 * handles stay null and the default heights serve.
 */
#include "engine/interface/text/FontFace.h"
#include "engine/core/Log.h"
#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_TRUETYPE_TABLES_H
#include <hb.h>

namespace engine {

FontFace::FontFace(FT_Library library, std::filesystem::path file, int weight)
    : m_Library(library), m_File(std::move(file)), m_Weight(weight) {}

FontFace::~FontFace() {
    if (m_Shaper) hb_font_destroy(m_Shaper);
    if (m_Outlines) FT_Done_Face(m_Outlines);
}

bool FontFace::Load() {
    // Set before the attempt, so a broken file is neither opened nor logged a second time.
    if (std::exchange(m_Tried, true)) return m_Outlines != nullptr;
    if (FT_New_Face(m_Library, m_File.c_str(), 0, &m_Outlines) != 0) {
        m_Outlines = nullptr;
        Log(LogKind::Error, "the font " + m_File.string() + " cannot be read");
        return false;
    }
    hb_blob_t* bytes = hb_blob_create_from_file(m_File.c_str());
    hb_face_t* face = hb_face_create(bytes, 0);
    m_Shaper = hb_font_create(face);
    hb_font_set_scale(m_Shaper, ShaperUnits, ShaperUnits);
    // The font holds its own reference to the face, and the face to the bytes.
    hb_face_destroy(face);
    hb_blob_destroy(bytes);

    const float unit = 1.f / float(m_Outlines->units_per_EM);
    // Descenders are normally negative: 880 and -120 at 1000 units per em give 1.
    m_LineHeight = float(m_Outlines->ascender - m_Outlines->descender) * unit;
    const auto* measures = static_cast<const TT_OS2*>(FT_Get_Sfnt_Table(m_Outlines, FT_SFNT_OS2));
    // The table has a capital height only from version 2 on; otherwise the default stays.
    if (measures && measures->version >= 2 && measures->sCapHeight > 0) m_CapHeight = float(measures->sCapHeight) * unit;
    return true;
}

bool FontFace::Has(char32_t character) { return Load() && FT_Get_Char_Index(m_Outlines, character) != 0; }

float FontFace::lineHeight() {
    Load();
    return m_LineHeight;
}

float FontFace::footBelowMiddle() {
    Load();
    return m_CapHeight / 2;
}

FT_Face FontFace::outlines() {
    Load();
    return m_Outlines;
}

hb_font_t* FontFace::shaper() {
    Load();
    return m_Shaper;
}

} // namespace engine
