#pragma once
#include "engine/assets/Asset.h"
#include "engine/picture/device/ShaderText.h"
#include "engine/values/NameId.h"
#include <memory>

namespace engine {

class ShaderProgram;

/// How a surface is drawn: read from `content/shaders`, described in `ShaderText.h`.
class Shader : public Asset {
public:
    explicit Shader(ShaderText text);
    ~Shader() override;

    const ShaderText& text() const { return m_Text; }
    const ShaderProperty* Find(NameId name) const;
    /// The bit of a keyword in the number of a variant; 0 for an unknown one.
    uint32_t KeywordBit(std::string_view keyword) const;

    /// Of the keyword that the engine sets where lamps shine; 0 when the shader does without.
    uint32_t litBit() const { return m_LitBit; }
    /// Compiles all variants, so that none is compiled at first sight. Software drivers compile again at first sight whatever was
    /// done before, and keep a lot of memory for each variant: there it does nothing.
    void Prepare();
    /// Null if it could not be compiled.
    ShaderProgram* Variant(uint32_t keywords);

private:
    ShaderText m_Text;
    std::vector<std::unique_ptr<ShaderProgram>> m_Variants;   // by keyword bits
    uint32_t m_LitBit = 0;
    bool m_IsBroken = false;                                  // said so once
};

/// None, with an error in the log, when there is no such shader.
Ref<Shader> FindShader(std::string_view name);

} // namespace engine
