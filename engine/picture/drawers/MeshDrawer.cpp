/*
 * Adds each section of a mesh that has triangles to the camera's list, placed by the object's
 * world matrix.
 */
#include "engine/picture/drawers/MeshDrawer.h"
#include "engine/core/Fields.h"
#include "engine/core/SceneObject.h"

namespace engine {

Bounds MeshDrawer::bounds() const { return mesh ? mesh->bounds().Moved(object().worldMatrix()) : Bounds(); }

void MeshDrawer::Gather(DrawList& list) {
    if (mesh) GatherSections(list, *mesh);
}

void MeshDrawer::GatherSections(DrawList& list, Mesh& shown) {
    // Without slots, `slotCount() - 1` would wrap round to a huge index. With 2 slots, sections 0,
    // 1, 2 take slots 0, 1, 1.
    if (slotCount() == 0) return;
    for (size_t section = 0; section < shown.sectionCount(); ++section)
        if (!shown.triangles(section).empty())
            list.Add(*this, shown, section, material(std::min(section, slotCount() - 1)), object().worldMatrix());
}

void MeshDrawer::fields(Fields& f) {
    Drawer::fields(f);
    f("mesh", mesh);
}

} // namespace engine
