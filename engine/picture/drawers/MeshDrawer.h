#pragma once
#include "engine/picture/drawers/Drawer.h"

namespace engine {

/// Shows a mesh, each section with the material of its slot; sections beyond the last slot take that one's.
class MeshDrawer : public Drawer {
public:
    Ref<Mesh> mesh;

    Bounds bounds() const override;
    void Gather(DrawList& list) override;
    void fields(Fields& f) override;

protected:
    void GatherSections(DrawList& list, Mesh& shown);
};

} // namespace engine
