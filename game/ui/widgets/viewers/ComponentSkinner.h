#pragma once
#include "engine/interface/canvas/Graphic.h"
#include "engine/picture/things/Sprite.h"
#include "game/foundation/Game.h"

namespace game {

/// Gives a group of things one of several prepared looks:
///
///     <ComponentSkinner>
///         <m_SkinnerObjects>
///             <parts kind="colour" objects="@Name" colour="#F6F2E7"/> <parts kind="active" objects="@Crown" on="false"/>
///         </m_SkinnerObjects>
///         <m_SkinnerObjects>
///             <parts kind="colour" objects="@Name" colour="#D6FF2E"/> <parts kind="active" objects="@Crown"/>
///         </m_SkinnerObjects>
///     </ComponentSkinner>
class ComponentSkinner : public Component {
public:
    enum class SkinnerPartsType {
        ObjectsSetActives,
        GraphicColor,
        CanvasGroupAlpha,
        ImageSprite,
        RawImageTexture,
        GraphicMaterial,
        ShadowColor,
        OutlineColor,
        BaseMeshEffectEnable,
        GraphicEnable,
    };

    /// What a skin does to some objects. Those without a component of the kind are left out.
    struct SkinnerObjectParts {
        SkinnerPartsType kind = SkinnerPartsType::ObjectsSetActives;
        std::vector<Ref<SceneObject>> objects;
        bool on = true;
        Colour colour{1, 1, 1, 1};
        float alpha = 1;
        Ref<Sprite> sprite;
        Ref<Sprite> pressed;                                  // with `sprite`: of the control on the same object; none: it keeps its own
        Ref<Texture> texture;
        Ref<Material> material;

        void ApplySkin() const;
        void fields(Fields& f);

    private:
        void ApplyTo(SceneObject& object) const;
    };
    struct SkinnerObject {
        std::vector<SkinnerObjectParts> parts;
        void fields(Fields& f);
    };

    int currentSkin() const { return m_CurrentSkin; }
    int Length() const { return int(m_SkinnerObjects.size()); }
    /// While locked, the skin stays.
    bool isLock() const { return m_IsLock; }
    void isLock(bool locked) { m_IsLock = locked; }

    /// An index beyond the skins gives the nearest one.
    void SetSkins(int currentSkin);
    void ApplySkins() const;

    void operations(Operations& o) override;
    void fields(Fields& f) override;

private:
    int m_CurrentSkin = 0;
    bool m_IsLock = false;
    std::vector<SkinnerObject> m_SkinnerObjects;
};
constexpr std::array<std::string_view, 10> EnumWords(ComponentSkinner::SkinnerPartsType) {
    return {"active", "colour", "alpha", "sprite", "texture", "material", "shadow", "outline", "effect", "graphic"};
}

} // namespace game
