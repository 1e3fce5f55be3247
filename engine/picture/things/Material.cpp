/*
 * Keeps a material's values in three lists, for numbers, textures and matrices, where a property's
 * slot is its index in the list of its kind. Getters and setters look the name up in the shader
 * first, so the lists must always fit the current shader. Writes that take effect raise the
 * version, which lets a user of the material notice a change; the queue's setter stands apart from
 * that.
 */
#include "engine/picture/things/Material.h"

namespace engine {

// `this->` is needed because the parameter hides the method. The setter fills the lists with the
// shader's first values.
Material::Material(const Ref<Shader>& shader) { this->shader(shader); }

void Material::shader(const Ref<Shader>& shader) {
    using Kind = ShaderProperty::Kind;
    const Ref<Shader> old = m_Shader;
    const auto numbers = std::exchange(m_Numbers, {});
    const auto textures = std::exchange(m_Textures, {});
    const auto matrices = std::exchange(m_Matrices, {});
    std::vector<std::string> keywords;
    // A keyword's bit is its position in its own shader's list, so the set ones are carried over
    // by name. A word at bit 0 in the old shader may be at bit 2 in the new one.
    for (size_t i = 0; old && i < old->text().keywords.size(); ++i)
        if (m_Keywords >> i & 1) keywords.push_back(old->text().keywords[i]);

    m_Shader = shader;
    m_Keywords = 0;
    ++m_Version;
    // Without a shader the lists stay empty. The old values are gone by then, so a shader set
    // later starts from its own first values.
    if (!shader) return;
    for (const std::string& word : keywords) keyword(word, true);
    for (const ShaderProperty& property : shader->text().properties) {
        const ShaderProperty* before = old ? old->Find(property.id) : nullptr;
        // A slot of another kind may point into another list, so a property that changed its kind
        // starts afresh.
        if (before && before->kind != property.kind) before = nullptr;
        if (property.kind == Kind::Texture) m_Textures.push_back(before ? textures[before->slot] : PlacedTexture());
        else if (property.kind == Kind::Matrix) m_Matrices.push_back(before ? matrices[before->slot] : Matrix4(1));
        else m_Numbers.push_back(before ? numbers[before->slot] : property.first);
    }
}

bool Material::Has(NameId name) const { return Find(name) != nullptr; }

void Material::SetVector(NameId name, Vector4 value) {
    const ShaderProperty* property = Find(name);
    // Slots count within one list, so that of a texture or matrix must not be used on the numbers.
    // Such names and unknown ones are ignored, and the version stays.
    if (!property || property->kind == ShaderProperty::Kind::Texture || property->kind == ShaderProperty::Kind::Matrix) return;
    m_Numbers[property->slot] = value;
    ++m_Version;
}

Vector4 Material::GetVector(NameId name) const {
    const ShaderProperty* property = Find(name);
    if (!property || property->kind == ShaderProperty::Kind::Texture || property->kind == ShaderProperty::Kind::Matrix) return Vector4(0);
    return m_Numbers[property->slot];
}

void Material::Set(NameId name, const Matrix4& value) {
    const ShaderProperty* property = Find(name);
    if (!property || property->kind != ShaderProperty::Kind::Matrix) return;
    m_Matrices[property->slot] = value;
    ++m_Version;
}

// The pointer leads into `m_Textures`, so it holds only until the shader is changed or `CopyFrom`
// runs.
Material::PlacedTexture* Material::FindTexture(NameId name) {
    const ShaderProperty* property = Find(name);
    return property && property->kind == ShaderProperty::Kind::Texture ? &m_Textures[property->slot] : nullptr;
}

void Material::Set(NameId name, const Ref<Texture>& value) {
    if (auto* placed = FindTexture(name)) {
        placed->texture = value;
        ++m_Version;
    }
}

void Material::SetOffset(NameId name, Vector2 offset) {
    if (auto* placed = FindTexture(name)) {
        // Scale lies in x and y, offset in z and w: scale (2, 2) with offset (0.5, 0) is {2, 2,
        // 0.5, 0}.
        placed->place = {placed->place.x, placed->place.y, offset};
        ++m_Version;
    }
}

void Material::SetScale(NameId name, Vector2 scale) {
    if (auto* placed = FindTexture(name)) {
        placed->place = {scale, placed->place.z, placed->place.w};
        ++m_Version;
    }
}

Vector2 Material::GetOffset(NameId name) const {
    const auto* placed = const_cast<Material*>(this)->FindTexture(name);
    return placed ? Vector2(placed->place.z, placed->place.w) : Vector2(0);
}

Vector2 Material::GetScale(NameId name) const {
    const auto* placed = const_cast<Material*>(this)->FindTexture(name);
    // An unknown texture has scale 1, the same as one that was never scaled.
    return placed ? Vector2(placed->place) : Vector2(1);
}

template <> float Material::Get(NameId name) const { return GetVector(name).x; }
template <> Vector4 Material::Get(NameId name) const { return GetVector(name); }
template <> Colour Material::Get(NameId name) const {
    const Vector4 value = GetVector(name);
    return {value.x, value.y, value.z, value.w};
}
template <> Ref<Texture> Material::Get(NameId name) const {
    const auto* placed = const_cast<Material*>(this)->FindTexture(name);
    return placed ? placed->texture : nullptr;
}

bool Material::keyword(std::string_view name) const { return m_Shader && m_Keywords & m_Shader->KeywordBit(name); }

void Material::keyword(std::string_view name, bool on) {
    const uint32_t bit = m_Shader ? m_Shader->KeywordBit(name) : 0, keywords = on ? m_Keywords | bit : m_Keywords & ~bit;
    // Raises the version only if a bit changed; switching on a keyword twice counts once.
    if (std::exchange(m_Keywords, keywords) != keywords) ++m_Version;
}

// 0 is a valid queue; a negative one means the shader's, or 2000 without a shader.
int Material::queue() const { return m_Queue >= 0 ? m_Queue : m_Shader ? m_Shader->text().queue : 2000; }

void Material::CopyFrom(const Material& other) {
    m_Shader = other.m_Shader;
    m_Numbers = other.m_Numbers;
    m_Textures = other.m_Textures;
    m_Matrices = other.m_Matrices;
    m_Keywords = other.m_Keywords;
    m_Queue = other.m_Queue;
    // Counts on from its own version instead of taking the other's, which could equal the old
    // number and hide the change.
    ++m_Version;
}

Ref<Material> Copy(const Ref<Material>& material) {
    // Starts without a shader, since `CopyFrom` brings the shader and the lists that fit it
    // together.
    auto copy = NewAsset<Material>(Ref<Shader>());
    copy->CopyFrom(*material);
    copy->name = material->name + "(Clone)";
    return copy;
}

} // namespace engine
