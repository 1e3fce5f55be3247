#include "game/ui/widgets/viewers/ComponentSkinner.h"
#include "engine/interface/canvas/CanvasGroup.h"
#include "engine/interface/canvas/Image.h"
#include "engine/interface/canvas/Outline.h"
#include "engine/interface/canvas/TextureImage.h"
#include "engine/interface/controls/Selectable.h"

namespace game {

void ComponentSkinner::SetSkins(int currentSkin) {
    if (m_IsLock || m_SkinnerObjects.empty()) return;
    m_CurrentSkin = std::clamp(currentSkin, 0, Length() - 1);
    ApplySkins();
}

void ComponentSkinner::ApplySkins() const {
    if (m_CurrentSkin >= 0 && m_CurrentSkin < Length())
        for (const SkinnerObjectParts& parts : m_SkinnerObjects[size_t(m_CurrentSkin)].parts) parts.ApplySkin();
}

void ComponentSkinner::SkinnerObjectParts::ApplySkin() const {
    for (const auto& object : objects)
        if (object) ApplyTo(*object);
}

void ComponentSkinner::SkinnerObjectParts::ApplyTo(SceneObject& object) const {
    const auto with = [&]<class T>(T*, auto&& apply) {
        if (const auto component = object.Get<T>()) apply(*component);
    };
    switch (kind) {
    case SkinnerPartsType::ObjectsSetActives: return object.SetActive(on);
    case SkinnerPartsType::GraphicColor: return with((Graphic*)nullptr, [&](Graphic& graphic) { graphic.colour(colour); });
    case SkinnerPartsType::CanvasGroupAlpha: return with((CanvasGroup*)nullptr, [&](CanvasGroup& group) { group.alpha = alpha; });
    case SkinnerPartsType::ImageSprite:
        if (pressed) with((Selectable*)nullptr, [&](Selectable& control) { control.pressedSprite = pressed; });
        return with((Image*)nullptr, [&](Image& image) { image.sprite(sprite); });
    case SkinnerPartsType::RawImageTexture: return with((TextureImage*)nullptr, [&](TextureImage& image) { image.texture(texture); });
    case SkinnerPartsType::GraphicMaterial: return with((Graphic*)nullptr, [&](Graphic& graphic) { graphic.material(material); });
    case SkinnerPartsType::ShadowColor:
    case SkinnerPartsType::OutlineColor: return with((Shadow*)nullptr, [&](Shadow& shadow) { shadow.colour(colour); });
    case SkinnerPartsType::BaseMeshEffectEnable: return with((MeshModifier*)nullptr, [&](MeshModifier& effect) { effect.enabled(on); });
    case SkinnerPartsType::GraphicEnable: return with((Graphic*)nullptr, [&](Graphic& graphic) { graphic.enabled(on); });
    }
}

void ComponentSkinner::SkinnerObjectParts::fields(Fields& f) {
    f("kind", kind)("objects", objects)("on", on)("colour", colour)("alpha", alpha)("sprite", sprite)("pressed", pressed);
    f("texture", texture)("material", material);
}

void ComponentSkinner::SkinnerObject::fields(Fields& f) { f("parts", parts); }

void ComponentSkinner::operations(Operations& o) {
    o("SetSkins", [this](int skin) { SetSkins(skin); });
}

void ComponentSkinner::fields(Fields& f) {
    Component::fields(f);
    f("m_CurrentSkin", m_CurrentSkin)("m_IsLock", m_IsLock)("m_SkinnerObjects", m_SkinnerObjects);
}

} // namespace game
