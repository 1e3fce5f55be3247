#pragma once
#include "engine/picture/device/Shader.h"
#include "engine/picture/device/Texture.h"

namespace engine {

/// A shader with values for its properties. What the shader lacks cannot be set and reads as zero.
class Material : public Asset {
public:
    explicit Material(const Ref<Shader>& shader);
    explicit Material(std::string_view shader) : Material(FindShader(shader)) {}

    Ref<Shader> shader() const { return m_Shader; }
    /// Values of properties that both have are kept.
    void shader(const Ref<Shader>& shader);

    bool Has(NameId name) const;
    void Set(NameId name, float value) { SetVector(name, Vector4(value, 0, 0, 0)); }
    void Set(NameId name, int value) { Set(name, float(value)); }
    void Set(NameId name, Colour value) { SetVector(name, {value.r, value.g, value.b, value.a}); }
    void Set(NameId name, Vector2 value) { SetVector(name, {value, 0, 0}); }
    void Set(NameId name, Vector3 value) { SetVector(name, {value, 0}); }
    void Set(NameId name, Vector4 value) { SetVector(name, value); }
    void Set(NameId name, const Matrix4& value);
    void Set(NameId name, const Ref<Texture>& value);
    /// T: float, Vector4, Colour, Ref<Texture>.
    template <class T> T Get(NameId name) const;

    /// Where a texture lies on the surface.
    void SetOffset(NameId texture, Vector2 offset);
    void SetScale(NameId texture, Vector2 scale);
    Vector2 GetOffset(NameId texture) const;
    Vector2 GetScale(NameId texture) const;

    bool keyword(std::string_view name) const;
    void keyword(std::string_view name, bool on);

    /// The shader's own unless it was written; -1 gives that back.
    int queue() const;
    void queue(int queue) { m_Queue = queue; }

    /// Shader, values, keywords and queue.
    void CopyFrom(const Material& other);

    // For the engine: values in the order of their slots.
    struct PlacedTexture {
        Ref<Texture> texture;
        Vector4 place{1, 1, 0, 0};                            // scale, offset
    };
    const std::vector<Vector4>& numbers() const { return m_Numbers; }
    const std::vector<PlacedTexture>& textures() const { return m_Textures; }
    const std::vector<Matrix4>& matrices() const { return m_Matrices; }
    uint32_t variant() const { return m_Keywords; }
    uint32_t version() const { return m_Version; }

private:
    const ShaderProperty* Find(NameId name) const { return m_Shader ? m_Shader->Find(name) : nullptr; }
    PlacedTexture* FindTexture(NameId name);
    void SetVector(NameId name, Vector4 value);
    Vector4 GetVector(NameId name) const;

    Ref<Shader> m_Shader;
    std::vector<Vector4> m_Numbers;
    std::vector<PlacedTexture> m_Textures;
    std::vector<Matrix4> m_Matrices;
    uint32_t m_Keywords = 0, m_Version = 1;
    int m_Queue = -1;
};

template <> float Material::Get(NameId name) const;
template <> Vector4 Material::Get(NameId name) const;
template <> Colour Material::Get(NameId name) const;
template <> Ref<Texture> Material::Get(NameId name) const;

/// Named after its source with `(Clone)`.
Ref<Material> Copy(const Ref<Material>& material);

} // namespace engine
