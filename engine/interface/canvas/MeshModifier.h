#pragma once
#include "engine/core/Component.h"
#include "engine/interface/canvas/FieldWatch.h"
#include "engine/picture/CanvasGeometry.h"

namespace engine {

/// Changes the mesh of the graphic beside it before it is drawn; several work in their order on the object. Six vertices make
/// a quad, of which 6k and 6k + 3 are opposite corners. Positions are in the object's own units, y upwards.
class MeshModifier : public Component {
public:
    virtual void ModifyMesh(std::vector<CanvasVertex>& vertices) = 0;

    void OnEnabled() override { Mark(); }
    void OnDisabled() override { Mark(); }
    void OnAnimationApplied() override;

protected:
    /// The mesh has to be built again.
    void Mark();

private:
    FieldWatch m_Watch;
};

} // namespace engine
