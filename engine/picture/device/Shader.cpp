#include "engine/picture/device/Shader.h"
#include "engine/assets/Resources.h"
#include "engine/picture/device/ShaderProgram.h"
#include "engine/picture/Pictures.h"

namespace engine {

Shader::Shader(ShaderText text) : m_Text(std::move(text)), m_Variants(size_t(1) << m_Text.keywords.size()), m_LitBit(KeywordBit("LIT")) {}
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
    for (uint32_t i = 0; i < m_Variants.size(); ++i) Variant(i);
}

ShaderProgram* Shader::Variant(uint32_t keywords) {
    auto& program = m_Variants.at(keywords);
    if (program && program->isAlive()) return program.get();
    Pictures* pictures = Engine::Try<Pictures>();
    if (m_IsBroken || !pictures || !pictures->draws()) return nullptr;
    try {
        program = std::make_unique<ShaderProgram>(m_Text, keywords, PackagedResources().Bytes("shaders/Common.glsl"));
        ++pictures->counts.compiledVariants;
    } catch (const std::exception& error) {
        m_IsBroken = true;
        Log(LogKind::Error, "The shader " + name + " cannot be used: " + error.what());
    }
    return program.get();
}

Ref<Shader> FindShader(std::string_view name) {
    const auto shader = PackagedResources().Get<Shader>(name);
    if (!shader) Log(LogKind::Error, "There is no shader " + std::string(name) + ".");
    return shader;
}

} // namespace engine
