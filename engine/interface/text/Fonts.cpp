/*
 * Holds the font families and finds a face for a name, a weight and a character. The constructor
 * fills families and fall-backs from the packaged list or, where that is missing, from fixed paths
 * on the machine. A FontFace reads its file only when first asked, so an unreadable font shows up
 * later, not here. Find gives the wanted face, and FaceFor replaces it for characters it lacks.
 */
#include "engine/interface/text/Fonts.h"
#include "engine/core/Log.h"
#include "engine/data/JsonNode.h"
#include <fstream>
#include <ft2build.h>
#include FT_FREETYPE_H

namespace engine {

Fonts& TheFonts() { return Engine::Get<Fonts>(); }

Fonts::Fonts(const std::filesystem::path& folder) {
    if (FT_Init_FreeType(&m_Library) != 0) throw std::runtime_error("fonts cannot be read on this machine");
    const auto list = folder / "fonts.json";
    if (!std::filesystem::exists(list)) {
        UseInstalledFonts();
        return;
    }
    std::ifstream file(list, std::ios::binary);
    const JsonNode fonts = JsonNode::ParseObject(std::string(std::istreambuf_iterator<char>(file), {}));
    for (const auto& [familyKey, family] : fonts["families"].items()) {
        std::vector<std::pair<std::filesystem::path, int>> faces;
        for (const auto& [faceKey, face] : family["faces"].items())
            faces.emplace_back(folder / face["file"].asText(), face["weight"].asInt());
        AddFamily(family["name"].asText(), faces);
    }
    for (const auto& [key, name] : fonts["fallbacks"].items()) m_Fallbacks.push_back(name.asText());
    // Find resorts to the first family, so there has to be one.
    if (m_Families.empty()) throw std::runtime_error("the packaged list of fonts is empty");
}

Fonts::~Fonts() {
    // The faces release their FreeType handles in their destructors, which has to happen while the
    // library is alive.
    m_Families.clear();
    FT_Done_FreeType(m_Library);
}

void Fonts::AddFamily(std::string name, const std::vector<std::pair<std::filesystem::path, int>>& faces) {
    // A family without faces is left out, since Nearest dereferences the smallest element and
    // needs at least one.
    if (faces.empty()) return;
    Family& family = m_Families.emplace_back();
    family.name = std::move(name);
    // Held by pointer, so that a FontFace& handed out stays valid when m_Families grows.
    for (const auto& [file, weight] : faces) family.faces.push_back(std::make_unique<FontFace>(m_Library, file, weight));
}

void Fonts::UseInstalledFonts() {
    const std::filesystem::path mplus = "/usr/share/fonts/opentype/mplus", noto = "/usr/share/fonts/opentype/noto";
    AddFamily("M PLUS 1", {{mplus / "Mplus1-Medium.otf", 500}, {mplus / "Mplus1-Bold.otf", 700}, {mplus / "Mplus1-Black.otf", 900}});
    AddFamily("Noto Sans CJK JP", {{noto / "NotoSansCJK-Regular.ttc", 500}, {noto / "NotoSansCJK-Bold.ttc", 700}});
    m_Fallbacks = {"M PLUS 1", "Noto Sans CJK JP"};
}

Fonts::Family* Fonts::FindFamily(std::string_view name) {
    const auto found = std::find_if(m_Families.begin(), m_Families.end(), [&](const Family& family) { return family.name == name; });
    return found == m_Families.end() ? nullptr : &*found;
}

FontFace& Fonts::Nearest(Family& family, int weight) {
    // Among equally near weights the first in the list wins: 600 between 500 and 700 gives 500.
    return **std::min_element(family.faces.begin(), family.faces.end(), [&](const auto& a, const auto& b) {
        return std::abs(a->weight() - weight) < std::abs(b->weight() - weight);
    });
}

FontFace& Fonts::Find(std::string_view name, int weight) {
    Family* family = FindFamily(name);
    return Nearest(family ? *family : m_Families.front(), weight);
}

// Fall-backs are tried in their listed order, and names without a family are skipped. If none has
// the character, the wanted face comes back, so the caller gets a face in either case.
FontFace& Fonts::FaceFor(char32_t character, FontFace& wanted) {
    if (wanted.Has(character)) return wanted;
    for (const std::string& name : m_Fallbacks) {
        Family* family = FindFamily(name);
        if (!family) continue;
        FontFace& face = Nearest(*family, wanted.weight());
        if (face.Has(character)) return face;
    }
    return wanted;
}

} // namespace engine
