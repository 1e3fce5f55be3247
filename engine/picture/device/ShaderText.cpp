/*
 * Reads the written form of a shader and makes the GLSL that stands before its code. A reader goes
 * through the lines once: statements set the drawing state and collect properties, and what
 * follows a part mark is gathered as code. Used files run through the same reader and so add to
 * the same result. Header later turns the collected properties, with the slots given while
 * reading, into names for places in shared uniform arrays.
 */
#include "engine/picture/device/ShaderText.h"
#include "engine/values/Colour.h"
#include "engine/values/Text.h"
#include <array>
#include <stdexcept>

namespace engine {

namespace {

// Serves one text only, since Read moves the result out. It keeps a reference to the function that
// opens files, which must outlive it.
class ShaderReader {
public:
    using Open = std::function<std::string(std::string_view name)>;
    explicit ShaderReader(const Open& open) : m_Open(open) {}

    ShaderText Read(std::string_view text) {
        ReadLines(text);
        // This check must come before m_Both is put in front, which would hide that the part is
        // missing. A vertex part that is missing stays empty, and ShaderProgram then supplies its
        // own main.
        if (m_Text.fragment.empty()) Complain("the part fragment is missing");
        m_Text.vertex = m_Text.vertex.empty() ? "" : m_Both + m_Text.vertex;
        m_Text.fragment = m_Both + m_Text.fragment;
        return std::move(m_Text);
    }

private:
    void ReadLines(std::string_view text) {
        // Each file begins among the statements, also a used one; after it the outer file goes on
        // with its own part.
        std::string* part = nullptr;
        for (const std::string_view line : Split(text, '\n')) {
            ++m_Line;
            if (line.starts_with("--- ")) {
                const std::string_view name = Trim(line.substr(4));
                part = name == "vertex" ? &m_Text.vertex : name == "fragment" ? &m_Text.fragment : name == "both" ? &m_Both : nullptr;
                if (!part) Complain("there is no part " + std::string(name));
                *part += "#line " + std::to_string(m_Line + 1) + "\n";
            } else if (part) {
                part->append(line).append("\n");
            } else if (const auto words = Words(line.substr(0, line.find("//"))); !words.empty()) {
                Statement(words);
            }
        }
    }

    [[noreturn]] void Complain(const std::string& what) const { throw std::runtime_error("line " + std::to_string(m_Line) + ": " + what); }

    // The index of the word becomes the value, so the choices must stand in the order of the enum:
    // "multiply" is at 3, which is Blend::Multiply.
    template <class T, size_t N> T Choose(std::string_view word, const std::array<std::string_view, N>& choices) const {
        for (size_t i = 0; i < N; ++i)
            if (choices[i] == word) return T(i);
        Complain("unknown word " + std::string(word));
    }

    void Statement(const std::vector<std::string_view>& words) {
        const std::string_view what = words[0];
        // Comes before the check for a value, so a line without words is allowed and clears the
        // list. A later line replaces an earlier one, also one from a used file.
        if (what == "keywords") {
            m_Text.keywords.assign(words.begin() + 1, words.end());
            // Five switches make up to 32 variants, and their bits stay below FactFog at bit 8.
            if (m_Text.keywords.size() > 5) Complain("more than 5 keywords make too many variants");
            return;
        }
        if (words.size() < 2) Complain(std::string(what) + " needs a value");
        if (what == "uses") {
            const std::string used = m_Open ? m_Open(words[1]) : "";
            if (used.empty()) Complain("there is no " + std::string(words[1]));
            // Lines count from 1 in the used file, so a mistake there is told with its own line;
            // afterwards the outer count goes on.
            const int line = std::exchange(m_Line, 0);
            ReadLines(used);
            m_Line = line;
        } else if (what == "queue") {
            if (!ParseNumber(words[1], m_Text.queue)) Complain("the queue is no number");
        } else if (what == "blend") {
            m_Text.blend = Choose<ShaderText::Blend, 4>(words[1], {"none", "alpha", "add", "multiply"});
        } else if (what == "cull") {
            m_Text.cull = Choose<ShaderText::Cull, 3>(words[1], {"back", "front", "none"});
        } else if (what == "depth") {
            m_Text.depth = Choose<ShaderText::Depth, 3>(words[1], {"write", "read", "none"});
        } else if (what == "shadow") {
            m_Text.castsShadow = Choose<int, 2>(words[1], {"none", "cast"}) == 1;
        } else {
            // What is no other statement must be a kind of property; anything else ends here as an
            // unknown word.
            Property(Choose<ShaderProperty::Kind, 5>(what, {"number", "colour", "vector", "matrix", "texture"}), words);
        }
    }

    // Slots are counted apart for textures, matrices and the rest; number, colour and vector share
    // one count. A number, a texture and a colour in this order get the slots 0, 0 and 1.
    void Property(ShaderProperty::Kind kind, const std::vector<std::string_view>& words) {
        ShaderProperty property{std::string(words[1]), words[1], kind, 0};
        if (kind == ShaderProperty::Kind::Texture) {
            property.slot = m_Textures++;
            // A texture without a third word begins white.
            property.firstIsWhite = words.size() < 3 || Choose<int, 2>(words[2], {"none", "white"}) == 1;
        } else if (kind == ShaderProperty::Kind::Matrix) {
            property.slot = m_Matrices++;
        } else {
            property.slot = m_Numbers++;
            if (kind == ShaderProperty::Kind::Colour && words.size() > 2) {
                const auto colour = ParseColour(words[2]);
                if (!colour) Complain(std::string(words[2]) + " is no colour");
                property.first = {colour->r, colour->g, colour->b, colour->a};
            } else {
                // Word i sets component i - 2. Components not given stay 0, and words after the
                // fourth value are ignored.
                for (size_t i = 2; i < words.size() && i < 6; ++i)
                    if (!ParseNumber(words[i], property.first[int(i) - 2])) Complain(std::string(words[i]) + " is no number");
            }
        }
        m_Text.properties.push_back(std::move(property));
    }

    const Open& m_Open;
    ShaderText m_Text;
    std::string m_Both;
    int m_Line = 0;
    size_t m_Numbers = 0, m_Matrices = 0, m_Textures = 0;
};

} // namespace

ShaderText ShaderText::Read(std::string_view text, const std::function<std::string(std::string_view name)>& open) {
    return ShaderReader(open).Read(text);
}

std::string ShaderText::Header(uint32_t variant) const {
    using Kind = ShaderProperty::Kind;
    std::string names, samplers;
    // Read gives the slots without gaps, so the count of a group is also the length its array
    // needs.
    size_t numbers = 0, matrices = 0, textures = 0;
    for (const ShaderProperty& property : properties) {
        const std::string slot = "[" + std::to_string(property.slot) + "]";
        if (property.kind == Kind::Texture) {
            samplers += "uniform sampler2D " + property.name + ";\n";
            names += "#define " + property.name + "_Place _Places" + slot + "\n";
            ++textures;
        } else if (property.kind == Kind::Matrix) {
            names += "#define " + property.name + " _Matrices" + slot + "\n";
            ++matrices;
        } else {
            // Each takes a whole vec4, also a single number, which is therefore read through .x:
            // _Roughness in slot 0 becomes _Numbers[0].x.
            names += "#define " + property.name + " _Numbers" + slot + (property.kind == Kind::Number ? ".x\n" : "\n");
            ++numbers;
        }
    }
    std::string header;
    for (size_t i = 0; i < keywords.size(); ++i)
        if (variant >> i & 1) header += "#define " + keywords[i] + "\n";
    static constexpr std::pair<uint32_t, const char*> facts[] = {
        {FactFog, "FOG"}, {FactSun, "SUN"}, {FactShadow, "SHADOW"}, {FactLamps, "LAMPS"}, {FactMirrors, "MIRRORS"}};
    for (const auto& [fact, name] : facts)
        if (variant & fact) header += std::string("#define ") + name + "\n";
    // GLSL has no arrays of length 0, so an empty group is not declared at all.
    if (numbers) header += "uniform vec4 _Numbers[" + std::to_string(numbers) + "];\n";
    if (matrices) header += "uniform mat4 _Matrices[" + std::to_string(matrices) + "];\n";
    if (textures) header += "uniform vec4 _Places[" + std::to_string(textures) + "];\n";
    return header + names + samplers;
}

} // namespace engine
