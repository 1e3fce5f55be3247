/*
 * Keeps the compiled programs of one shader, each under a number made of keyword bits and fact
 * bits. Variant looks the number up and compiles on a miss; Prepare fills the list beforehand
 * through it. Each program handed out is stamped with the number of the current picture, by which
 * Rest later picks what to drop.
 */
#include "engine/picture/device/Shader.h"
#include "engine/assets/Resources.h"
#include "engine/picture/device/ShaderProgram.h"
#include "engine/picture/Pictures.h"

namespace engine {

// Without a keyword LIT only fog counts. The members are set in their declared order: m_Text must
// be there before m_LitBit, and that before m_Facts.
Shader::Shader(ShaderText text) : m_Text(std::move(text)), m_LitBit(KeywordBit("LIT")), m_Facts(m_LitBit ? AllFacts : FactFog) {}
Shader::~Shader() = default;

const ShaderProperty* Shader::Find(NameId id) const {
    for (const ShaderProperty& property : m_Text.properties)
        if (property.id == id) return &property;
    return nullptr;
}

uint32_t Shader::KeywordBit(std::string_view keyword) const {
    for (size_t i = 0; i < m_Text.keywords.size(); ++i)
        if (m_Text.keywords[i] == keyword) return 1u << i;
    return 0;
}

void Shader::Prepare() {
    const Pictures* pictures = Engine::Try<Pictures>();
    if (!pictures || pictures->isSoftware()) return;
    // With the keywords STRIPES LIT, i runs from 0 to 3, and only 0 and 1 are compiled, as 2 is
    // the bit of LIT.
    for (uint32_t i = 0; i >> m_Text.keywords.size() == 0; ++i)
        if (!(i & m_LitBit)) Variant(i, AllFacts);
}

ShaderProgram* Shader::Variant(uint32_t keywords, uint32_t facts) {
    Pictures* pictures = Engine::Try<Pictures>();
    if (m_IsBroken || !pictures || !pictures->draws()) return nullptr;
    // A graphics card ignores the given facts. On a software driver an unlit shader with keywords
    // 1 and facts 0x300 (fog and sun) gets variant 0x101.
    const uint32_t variant = keywords | ((pictures->isSoftware() ? facts : AllFacts) & m_Facts);
    auto found = std::ranges::find(m_Variants, variant, [](const auto& entry) { return entry.first; });
    if (found == m_Variants.end()) found = m_Variants.insert(found, {variant, nullptr});
    auto& program = found->second;
    if (program && program->isAlive()) {
        program->drawnIn = pictures->number();
        return program.get();
    }
    try {
        program = std::make_unique<ShaderProgram>(m_Text, variant, PackagedResources().Bytes("shaders/Common.glsl"));
        program->drawnIn = pictures->number();
        ++pictures->counts.compiledVariants;
    } catch (const std::exception& error) {
        // One variant that fails ends the whole shader: later calls return null without compiling
        // or logging again.
        m_IsBroken = true;
        Log(LogKind::Error, "The shader " + name + " cannot be used: " + error.what());
    }
    return program.get();
}

// Destroys the programs, so a pointer from Variant must not be used after its program was dropped
// here.
void Shader::Rest(uint64_t picture) {
    std::erase_if(m_Variants, [picture](const auto& entry) { return entry.second && entry.second->drawnIn <= picture; });
}

Ref<Shader> FindShader(std::string_view name) {
    const auto shader = PackagedResources().Get<Shader>(name);
    if (!shader) Log(LogKind::Error, "There is no shader " + std::string(name) + ".");
    return shader;
}

} // namespace engine
