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

    /// Compiles all variants, so that none is compiled at first sight. Software drivers compile again at first sight whatever was
    /// done before, and keep a lot of memory for each variant: there it does nothing.
    void Prepare();
    /// Null if it could not be compiled. `facts`: see `ShaderFact`.
    ShaderProgram* Variant(uint32_t keywords, uint32_t facts);
    /// Gives back the variants that were not drawn after that picture, until they are drawn again.
    void Rest(uint64_t picture);

private:
    ShaderText m_Text;
    std::vector<std::pair<uint32_t, std::unique_ptr<ShaderProgram>>> m_Variants;      // by the bits of keywords and facts
    uint32_t m_LitBit = 0, m_Facts = 0;                       // the facts that count for it
    bool m_IsBroken = false;                                  // said so once
};

/// None, with an error in the log, when there is no such shader.
Ref<Shader> FindShader(std::string_view name);

} // namespace engine
