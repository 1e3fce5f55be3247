#pragma once
#include "engine/picture/drawers/MeshDrawer.h"

namespace engine {

/// Shows a mesh whose corners move towards its blend shapes.
class SkinnedDrawer : public MeshDrawer {
public:
    /// 0..100. Missing shapes read 0 and cannot be set.
    float weight(size_t shape) const { return shape < m_Weights.size() ? m_Weights[shape] : 0; }
    void weight(size_t shape, float weight);

    /// Local; used instead of the mesh's when it has a size.
    Bounds fixedBounds;

    Bounds bounds() const override;
    void Gather(DrawList& list) override;
    void OnDestroyed() override;
    void fields(Fields& f) override;

private:
    void Blend();

    std::vector<float> m_Weights;
    std::vector<float> m_Shown;                               // weights of `m_Blended`
    Ref<Mesh> m_Blended, m_Source;
    uint32_t m_SourceVersion = 0;
};

} // namespace engine
