/*
 * Draws a mesh bent by weighted blend shapes. While all weights are 0, `Gather` lists the shared
 * mesh itself; otherwise `Blend` brings a private copy up to date and that is listed instead. The
 * shared mesh is never written to.
 */
#include "engine/picture/drawers/SkinnedDrawer.h"
#include "engine/core/Fields.h"
#include "engine/core/SceneObject.h"

namespace engine {

void SkinnedDrawer::weight(size_t shape, float weight) {
    if (!mesh || shape >= mesh->blendShapes().size()) return;
    if (m_Weights.size() <= shape) m_Weights.resize(shape + 1);
    m_Weights[shape] = std::clamp(weight, 0.f, 100.f);
}

Bounds SkinnedDrawer::bounds() const {
    return fixedBounds.extents != Vector3(0) ? fixedBounds.Moved(object().worldMatrix()) : MeshDrawer::bounds();
}

void SkinnedDrawer::Gather(DrawList& list) {
    if (!mesh) return;
    const bool isPlain = std::all_of(m_Weights.begin(), m_Weights.end(), [](float weight) { return weight == 0; });
    if (!isPlain) Blend();
    GatherSections(list, isPlain ? *mesh : *m_Blended);
}

void SkinnedDrawer::Blend() {
    if (m_Blended && m_Source == mesh && m_SourceVersion == mesh->version() && m_Shown == m_Weights) return;
    // A new copy is needed only for another mesh or version; when just the weights differ, the old
    // copy gets new corners.
    if (!m_Blended || m_Source != mesh || m_SourceVersion != mesh->version()) {
        Destroy(m_Blended);
        m_Blended = Copy(mesh);
        m_Blended->changesOften = true;
        m_Source = mesh;
        m_SourceVersion = mesh->version();
    }
    // Starts from the source each time, as moves added to the last result would pile up.
    std::vector<Vector3> vertices = mesh->vertices(), normals = mesh->normals();
    // There may be more weights than shapes once `mesh` has been replaced by one with fewer.
    for (size_t i = 0; i < std::min(m_Weights.size(), mesh->blendShapes().size()); ++i) {
        const Mesh::BlendShape& shape = mesh->blendShapes()[i];
        // A weight of 50 adds half of each move.
        const float share = m_Weights[i] / 100;
        if (share == 0) continue;
        for (size_t corner = 0; corner < shape.moves.size(); ++corner) vertices[corner] += shape.moves[corner] * share;
        const size_t turned = std::min(shape.normalMoves.size(), normals.size());
        for (size_t corner = 0; corner < turned; ++corner) normals[corner] += shape.normalMoves[corner] * share;
    }
    // The added moves change the length of normals.
    for (Vector3& normal : normals) normal = Normalized(normal);
    m_Blended->vertices(std::move(vertices));
    m_Blended->normals(std::move(normals));
    m_Shown = m_Weights;
}

void SkinnedDrawer::OnDestroyed() {
    MeshDrawer::OnDestroyed();
    Destroy(m_Blended);
}

void SkinnedDrawer::fields(Fields& f) {
    MeshDrawer::fields(f);
    f("weights", m_Weights)("fixedBounds", fixedBounds);
}

} // namespace engine
