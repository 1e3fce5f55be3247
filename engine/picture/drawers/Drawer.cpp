/*
 * Keeps a drawer's material slots and the private copies made of them. A slot holds a shared
 * material until `ownMaterial` puts a copy in its place; that copy is also listed in `m_Own`, so
 * that it can be destroyed once nothing but the list refers to it.
 */
#include "engine/picture/drawers/Drawer.h"
#include "engine/core/Fields.h"
#include "engine/picture/Pictures.h"

namespace engine {

void Drawer::materials(std::vector<Ref<Material>> materials) { m_Materials = std::move(materials); }

void Drawer::SetMaterial(const Ref<Material>& material, size_t slot) {
    if (slot >= m_Materials.size()) m_Materials.resize(slot + 1);
    m_Materials[slot] = material;
}

Ref<Material> Drawer::ownMaterial(size_t slot) {
    const Ref<Material> shown = material(slot);
    // An empty or missing slot ends here, so the write to `m_Materials[slot]` below is within
    // range. A copy made earlier is returned as it is.
    if (!shown || std::find(m_Own.begin(), m_Own.end(), shown) != m_Own.end()) return shown;
    FreeUnused();                                             // another material may have taken an earlier copy's place
    const Ref<Material> copy = Copy(shown);
    m_Own.push_back(copy);
    m_Materials[slot] = copy;
    return copy;
}

Ref<Material> Drawer::MaterialOr(const char* shader) {
    if (const Ref<Material> given = material()) return given;
    if (!m_Standard) m_Standard = NewAsset<Material>(shader);
    return m_Standard;
}

void Drawer::FreeUnused() {
    std::erase_if(m_Own, [](const Ref<Material>& material) {
        // The list itself holds one reference.
        if (material && material->references() > 1) return false;     // a copy of this object may show it too
        Destroy(material);
        return true;
    });
}

// 0 means never shown.
bool Drawer::isVisible() const { return m_SeenIn != 0 && m_SeenIn == ThePictures().number(); }

void Drawer::OnDestroyed() {
    // Must come first: references held by the slots would keep the copies from being freed.
    m_Materials.clear();
    FreeUnused();
    Destroy(m_Standard);
}

void Drawer::fields(Fields& f) {
    Component::fields(f);
    f("castsShadow", castsShadow)("receivesShadow", receivesShadow)("usesProbes", usesProbes)("sortingOrder", sortingOrder)("materials",
                                                                                                                            m_Materials);
}

} // namespace engine
