#pragma once
#include "engine/picture/drawers/MeshDrawer.h"
#include "engine/picture/drawers/SpriteDrawer.h"
#include "game/foundation/Game.h"

namespace game {

/// The design of an emblem.
class EmblemTextureSet {
public:
    static const EmblemTextureSet Nothing;                    // hides emblems
    static const EmblemTextureSet Default;                    // leaves the car its own

    EmblemTextureSet() = default;
    explicit EmblemTextureSet(bool useDefault) : useDefault(useDefault) {}

    Ref<Sprite> m_Sprite;
    Ref<Texture> m_BumpMap;
    bool useDefault = false;

    void fields(Fields& f) { f("m_Sprite", m_Sprite)("m_BumpMap", m_BumpMap)("useDefault", useDefault); }
};
inline const EmblemTextureSet EmblemTextureSet::Nothing;
inline const EmblemTextureSet EmblemTextureSet::Default(true);

/// A place for an emblem on a part.
class EmblemMesh {
public:
    const Ref<SpriteDrawer>& renderer() const { return _renderer; }
    bool isPossibleReplace() const { return _isPossibleReplace; }

    void Initialize();
    void SetTextures(const EmblemTextureSet& textureSet);
    void SetColor(Colour color);
    void Destroy();

    /// Null takes all emblems away.
    static void SetDefaultEmblems(std::span<EmblemMesh> meshes, const std::vector<EmblemTextureSet>* textureSets);
    static void SetReplaceEmblems(std::span<EmblemMesh> meshes, const EmblemTextureSet& textureSet);
    // The first that fits, or null.
    static const EmblemMesh* IsContainEmblems(std::span<const EmblemMesh> meshes, bool isReplaceOnly);
    static const EmblemMesh* IsContainEmblemsWithoutReplaceOnly(std::span<const EmblemMesh> meshes);

    void fields(Fields& f);

private:
    static constexpr int IsCustomEmblemIndex = -1;

    Ref<SpriteDrawer> _renderer;
    int _emblemIndex = IsCustomEmblemIndex;                   // among the car's own designs
    bool _isPossibleReplace = false;                          // shows the design that the player chose
    Ref<Material> instancedMaterial;
};

/// A place for a number plate on a part; it may be empty.
class NumberPlateMesh {
public:
    const Ref<MeshDrawer>& renderer() const { return _renderer; }
    bool isRenderNull() const { return !_renderer; }

    void Initialize();
    void SetNumberMaterial(const Ref<Material>& material);
    void SetActivePlate(bool isActive);

    void fields(Fields& f) { f("_renderer", _renderer); }

private:
    Ref<MeshDrawer> _renderer;
};

} // namespace game
