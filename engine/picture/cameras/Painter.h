#pragma once
#include "engine/picture/device/ViewValues.h"
#include "engine/picture/things/Material.h"
#include "engine/picture/things/Mesh.h"
#include <span>

namespace engine {

class ShaderProgram;

/// Draws meshes with materials and remembers what the driver is set to, so that equal settings are not sent again.
class Painter {
public:
    Painter();

    /// For all that follows.
    void View(const ViewValues& values);
    void Bind(int unit, uint32_t texture);

    /// Null when the material cannot be drawn now. `facts`: what counts for all that follows, see `ShaderFact`.
    ShaderProgram* Use(const Material& material, uint32_t facts = 0);
    /// Another texture in place of the material's own, until the next `Use` of another material.
    void Replace(const Material& material, NameId name, const Ref<Texture>& texture);
    /// Fronts become backs, for pictures that are mirrored.
    void TurnRound(bool isTurned);
    /// The lamps that reach what follows.
    void Shine(std::span<const Lamp> lamps);
    /// `object`: see `_Object` in `Common.glsl`.
    void Draw(Mesh& mesh, size_t section, const Matrix4& toWorld, Vector2 object);
    /// Fills the target with the material.
    void Fill(const Material& material);
    /// After others have talked to the driver.
    void Forget();

private:
    void Apply(const ShaderText& text);
    void UseTextures(const Material& material, const ShaderProgram& program);
    uint32_t NameOf(const Ref<Texture>& texture, bool white);

    GpuName m_View{GpuName::Kind::Buffer}, m_Nothing{GpuName::Kind::VertexArray};
    Ref<Texture> m_White, m_Clear;
    const Material* m_Material = nullptr;
    uint32_t m_MaterialVersion = 0;
    uint32_t m_Facts = 0;
    ShaderProgram* m_Program = nullptr;
    int m_IsMirrored = -1;
    bool m_IsTurned = false;
    uint32_t m_Prepared = 0;                                  // work that has not been handed over
};

} // namespace engine
