#pragma once
#include "game/foundation/Game.h"
#include "game/menus/customize/exterior/KeyView.h"

namespace engine {
class Camera;
class Material;
class MeshDrawer;
}

namespace game {

/// A sample that wears the material of a choice, before a camera of its own. Paints are shown in grey, what cars are made of as it is.
class MenuGUIMaterialPreview : public Component {
public:
    /// The sample changes when the material is loaded, unless another was asked for meanwhile.
    void UpdatePreviewMaterial(const KeyView::MaterialChoice& choice, const std::string& id);

    const Ref<Camera>& camera() const { return m_Camera; }

    void OnCreated() override;
    void fields(Fields& f) override;

private:
    using MaterialType = KeyView::MaterialType;

    FrameTask UpdatePreviewMaterialInternal(MaterialType type, std::string id, std::string paintId, Colour paintColor);
    void Wear(const Ref<Material>& material, std::optional<Colour> color);

    Ref<Camera> m_Camera;
    Ref<MeshDrawer> m_Renderer;
    float m_PatternScale = 1;                                 // pictures that cover a whole car are cut so small for the sample
    TaskHandle m_Update;
};

} // namespace game
