/*
 * Sends materials, meshes and view values to OpenGL and skips settings that are already in force.
 * View comes first, then Use for a material, then Replace and Shine, which need its program, then
 * Draw. Fill does its own Use and covers the target without a mesh. The remembered state holds
 * only while nobody else changes the driver's settings; otherwise Forget must follow.
 */
#include "engine/picture/cameras/Painter.h"
#include "engine/picture/device/ShaderProgram.h"
#include "engine/picture/Pictures.h"
#include <epoxy/gl.h>
#include <glm/gtc/type_ptr.hpp>

namespace engine {

Painter::Painter()
    : m_White(NewAsset<Texture>(Pixels(1, 1, {255, 255, 255, 255}))), m_Clear(NewAsset<Texture>(Pixels(1, 1, {0, 0, 0, 0}))) {
    glBindBuffer(GL_UNIFORM_BUFFER, m_View.Make());
    glBufferData(GL_UNIFORM_BUFFER, sizeof(ViewValues), nullptr, GL_STREAM_DRAW);
    // Core OpenGL draws nothing without a vertex array bound, even if the shader reads no
    // attributes, as in Fill.
    m_Nothing.Make();
    glVertexAttrib4f(2, 1, 1, 1, 1);                          // meshes without colours are white
}

void Painter::Forget() {
    // A null material fails the first comparison in Use, so version and facts need no reset. The
    // value -1 equals neither 0 nor 1, so the next Draw sets the front face.
    m_Material = nullptr;
    m_Program = nullptr;
    m_IsMirrored = -1;
}

void Painter::View(const ViewValues& values) {
    glBindBufferBase(GL_UNIFORM_BUFFER, 0, m_View.get());
    // New storage for each view lets draws that are still waiting keep the values they were given.
    glBufferData(GL_UNIFORM_BUFFER, sizeof values, &values, GL_STREAM_DRAW);
    m_Prepared = 0;
    Forget();
}

void Painter::Bind(int unit, uint32_t texture) {
    glActiveTexture(GLenum(GL_TEXTURE0 + unit));
    glBindTexture(GL_TEXTURE_2D, texture);
    // Unit 0 is left active, so code that binds a texture to upload it does not disturb a higher
    // unit.
    glActiveTexture(GL_TEXTURE0);
}

uint32_t Painter::NameOf(const Ref<Texture>& texture, bool white) {
    const uint32_t name = texture ? texture->Upload() : 0;
    return name ? name : (white ? m_White : m_Clear)->Upload();
}

void Painter::Apply(const ShaderText& text) {
    using Blend = ShaderText::Blend;
    const auto enable = [](GLenum what, bool on) { on ? glEnable(what) : glDisable(what); };
    enable(GL_BLEND, text.blend != Blend::None);
    if (text.blend == Blend::Alpha) glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);              // colours come multiplied by alpha
    // Adding and multiplying leave the target's alpha as it was: the source counts zero there and
    // the target one.
    if (text.blend == Blend::Add) glBlendFuncSeparate(GL_ONE, GL_ONE, GL_ZERO, GL_ONE);
    if (text.blend == Blend::Multiply) glBlendFuncSeparate(GL_DST_COLOR, GL_ZERO, GL_ZERO, GL_ONE);
    enable(GL_CULL_FACE, text.cull != ShaderText::Cull::None);
    glCullFace(text.cull == ShaderText::Cull::Front ? GL_FRONT : GL_BACK);
    enable(GL_DEPTH_TEST, text.depth != ShaderText::Depth::None);
    glDepthMask(text.depth == ShaderText::Depth::Write);
}

ShaderProgram* Painter::Use(const Material& material, uint32_t facts) {
    // The version tells a changed material from the same one used again. When null is returned
    // below, the program before stays remembered, so the caller must skip its Draw.
    if (&material == m_Material && material.version() == m_MaterialVersion && facts == m_Facts) return m_Program;
    const Ref<Shader> shader = material.shader();
    ShaderProgram* program = shader ? shader->Variant(material.variant(), facts) : nullptr;
    if (!program) return nullptr;
    if (program != m_Program) {
        program->Use();
        Apply(shader->text());
    }
    m_Program = program;
    m_Material = &material;
    m_MaterialVersion = material.version();
    m_Facts = facts;

    const auto& numbers = material.numbers();
    const auto& matrices = material.matrices();
    if (program->numbers >= 0) glUniform4fv(program->numbers, GLsizei(numbers.size()), glm::value_ptr(numbers[0]));
    if (program->matrices >= 0) glUniformMatrix4fv(program->matrices, GLsizei(matrices.size()), false, glm::value_ptr(matrices[0]));
    if (!material.textures().empty()) UseTextures(material, *program);
    return program;
}

void Painter::UseTextures(const Material& material, const ShaderProgram& program) {
    static constexpr float madeFor = 1080;                    // pixels across the screen, with the camera as close as it comes
    const float sharpness = ThePictures().size().x / madeFor;
    std::array<uint32_t, ShaderProgram::UnitReflections> names;
    const auto& textures = material.textures();
    // Textures past this count are left out, so the unit of the reflection, bound once for the
    // whole view, is not overwritten.
    const size_t count = std::min(textures.size(), names.size());
    for (const ShaderProperty& property : material.shader()->text().properties) {
        if (property.kind != ShaderProperty::Kind::Texture || property.slot >= count) continue;
        const Ref<Texture>& texture = textures[property.slot].texture;
        if (texture) texture->SeenAt(sharpness);
        names[property.slot] = NameOf(texture, property.firstIsWhite);
    }
    for (size_t slot = 0; slot < count; ++slot) {             // only now: bringing a texture to the driver binds it
        Bind(int(slot), names[slot]);
        if (program.places >= 0) glUniform4fv(program.places + int(slot), 1, glm::value_ptr(textures[slot].place));
    }
}

void Painter::Replace(const Material& material, NameId name, const Ref<Texture>& texture) {
    const ShaderProperty* property = material.shader()->Find(name);
    // Only the binding changes, not the remembered material. A following Use of the same material
    // returns early and leaves this texture in place.
    if (property && property->kind == ShaderProperty::Kind::Texture) Bind(int(property->slot), NameOf(texture, property->firstIsWhite));
}

void Painter::TurnRound(bool isTurned) {
    m_IsTurned = isTurned;
    m_IsMirrored = -1;
}

void Painter::Shine(std::span<const Lamp> lamps) {
    if (!m_Program || m_Program->lamps < 0) return;
    static const Lamp dark{};                                 // shaders read at least one
    if (lamps.empty()) lamps = {&dark, 1};
    // A lamp is sent as three vectors of four numbers, starting at place, so two lamps make six.
    // The order of the fields in Lamp must match the shader.
    glUniform4fv(m_Program->lamps, GLsizei(lamps.size() * 3), glm::value_ptr(lamps[0].place));
    glUniform1i(m_Program->lampCount, GLint(lamps.size()));
}

void Painter::Draw(Mesh& mesh, size_t section, const Matrix4& toWorld, Vector2 object) {
    if (!m_Program) return;
    MeshBuffer& buffer = mesh.buffer();
    // A negative determinant means that the matrix turns triangles round, as a scale of (-1, 1, 1)
    // does. In a mirrored view the two turns cancel out.
    const int isMirrored = (glm::determinant(glm::mat3(toWorld)) < 0) != m_IsTurned;
    if (isMirrored != m_IsMirrored) glFrontFace(isMirrored ? GL_CCW : GL_CW);
    m_IsMirrored = isMirrored;
    if (m_Program->model >= 0) glUniformMatrix4fv(m_Program->model, 1, false, glm::value_ptr(toWorld));
    if (m_Program->object >= 0) glUniform2fv(m_Program->object, 1, glm::value_ptr(object));
    buffer.Draw(section);
    // Without a graphics card other cores draw what has been handed over, while this one prepares more.
    constexpr uint32_t most = 24000, ofDraw = 100;            // triangles; each draw costs as much as some
    // Forty draws of 500 triangles count 40 * 600 = 24000, which is enough to hand the work over.
    m_Prepared += ofDraw + uint32_t(mesh.triangles(section).size() / 3);
    if (m_Prepared < most || !ThePictures().isSoftware()) return;
    m_Prepared = 0;
    glFlush();
}

void Painter::Fill(const Material& material) {
    if (!Use(material)) return;
    glBindVertexArray(m_Nothing.get());
    glFrontFace(GL_CCW);
    m_IsMirrored = -1;
    // Three vertices without data: the shader has to place them by their number.
    glDrawArrays(GL_TRIANGLES, 0, 3);
    ++ThePictures().counts.draws;
}

} // namespace engine
