#pragma once
#include "engine/interface/canvas/Graphic.h"

namespace engine {

/// Shows any texture, also one that a camera draws into, or a part of it; nothing once that is destroyed.
class TextureImage final : public Graphic {
public:
    Ref<Texture> texture() const override { return m_Texture; }
    void texture(const Ref<Texture>& value);

    void BuildMesh(std::vector<CanvasVertex>& vertices) override;
    void fields(Fields& f) override;

protected:
    bool NeedsMeshFor(float) const override { return m_HadTexture && !m_Texture && !mesh().empty(); }

private:
    Ref<Texture> m_Texture;
    Rect m_Part{0, 0, 1, 1};                                  // in fractions of the texture from its lower left
    bool m_HadTexture = false;                                // it has shown the one that was last set
};

} // namespace engine
