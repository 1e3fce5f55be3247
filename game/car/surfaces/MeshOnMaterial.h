#pragma once
#include "engine/picture/drawers/Drawer.h"
#include "game/foundation/Game.h"

namespace game {

/// One material slot of a drawer. Whatever is written goes into a copy of the slot's own, so that shared materials stay as
/// they are. A missing drawer or slot, and properties that the shader lacks, are passed over.
class MeshOnMaterial {
public:
    enum class RenderQueue : int { Default = -1, Opaque = 1000, Transparent = 3000 };

    MeshOnMaterial() = default;
    explicit MeshOnMaterial(const Ref<Drawer>& renderer, int materialIndex = 0) : _renderer(renderer), _materialIndex(materialIndex) {}

    const Ref<Drawer>& renderer() const { return _renderer; }
    int materialIndex() const { return _materialIndex; }
    bool isNullOrIndexOutOfRange() const;
    Ref<Material> GetMaterial() const;

    /// The slot's own copy, which it shows from now on; none without a slot.
    Ref<Material> IfNonInstancedCloneMaterial();
    /// Shows the shared material itself, or takes over all it says into the own copy.
    void SetMaterial(const Ref<Material>& setMaterial, bool isApplyPropertyOnly);

    void SetMaterialFloat(NameId name, float value) { Write(name, value); }
    void SetMaterialTexture(NameId name, const Ref<Texture>& value) { Write(name, value); }
    void SetMaterialColor(NameId name, Colour value) { Write(name, value); }
    void SetMaterialBool(NameId name, bool value) { Write(name, value ? 1.f : 0.f); }
    void SetMaterialTextureScale(NameId name, Vector2 scale);
    void SetMaterialRenderQueue(RenderQueue queue) { SetMaterialRenderQueue(int(queue)); }
    void SetMaterialRenderQueue(int renderQueue);
    void SetShader(const Ref<Shader>& shader);

    /// The next write makes a new copy.
    void DestroyInstancedMaterial();

    void fields(Fields& f);

private:
    template <class T> void Write(NameId name, const T& value) {
        if (const auto own = IfNonInstancedCloneMaterial()) own->Set(name, value);
    }

    Ref<Drawer> _renderer;
    int _materialIndex = 0;
    Ref<Material> instancedMaterial;
};

/// A slot with shadows painted beforehand.
class MeshOnMaterialShadow : public MeshOnMaterial {
public:
    using MeshOnMaterial::MeshOnMaterial;
    void ApplyShadowTexture();
    void fields(Fields& f);

private:
    Ref<Texture> _shadowTexture;
};

} // namespace game
