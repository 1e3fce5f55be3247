#pragma once
#include "engine/picture/drawers/MeshDrawer.h"
#include "game/car/Forward.h"
#include "game/foundation/Game.h"

namespace game {

/// Lets a lamp glow over the shade that the picture puts into gaps: its surface once more, drawn on top. Empty for a lamp
/// without a drawer.
class CarLightSSAO {
public:
    /// Whether such shade is drawn at all, as the player's settings say.
    static bool OnSSAO();
    static void OnSSAO(bool on);

    static CarLightSSAO Generate(const MeshOnMaterial& mesh);
    static std::vector<CarLightSSAO> Generate(const std::vector<MeshOnMaterial>& meshOnMaterials);

    float lighting() const;
    void lighting(float value);
    void color(Colour value);
    bool enabled() const { return cachedMeshRenderer && cachedMeshRenderer->enabled(); }
    void enabled(bool on);
    void Dispose();

private:
    Ref<Material> cachedMaterial;
    Ref<MeshDrawer> cachedMeshRenderer;
    Ref<Mesh> cachedMesh;
};

} // namespace game
