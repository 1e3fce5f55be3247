#pragma once
#include "engine/core/Component.h"
#include "engine/picture/cameras/DrawList.h"

namespace engine {

/// A component that shows something in the scene. Its kinds say where it lies and add their meshes to a camera's list.
class Drawer : public Component {
public:
    bool castsShadow = true, receivesShadow = true;
    bool usesProbes = true;                                   // mirrors the scene's surroundings
    int sortingOrder = 0;                                     // among what is equally far in the queue: higher is drawn later

    /// One slot for each section of the mesh. The list is a copy; writing replaces all.
    std::vector<Ref<Material>> materials() const { return m_Materials; }
    void materials(std::vector<Ref<Material>> materials);
    size_t slotCount() const { return m_Materials.size(); }
    /// None for a missing slot.
    Ref<Material> material(size_t slot = 0) const { return slot < m_Materials.size() ? m_Materials[slot] : nullptr; }
    void SetMaterial(const Ref<Material>& material, size_t slot = 0);
    /// A private copy, made at first use and freed with the drawer: what is written to it changes nothing else.
    Ref<Material> ownMaterial(size_t slot = 0);

    /// In the world. A drawer without size is never drawn.
    virtual Bounds bounds() const = 0;
    /// By any camera in the last picture.
    bool isVisible() const;

    /// Adds what this camera shall see.
    virtual void Gather(DrawList& list) = 0;

    void OnDestroyed() override;
    void fields(Fields& f) override;

protected:
    /// That of the first slot. Where it is empty: one with this shader, made at first use and freed with the drawer.
    Ref<Material> MaterialOr(const char* shader);

private:
    friend class SceneRenderer;
    /// Frees own copies that nobody shows any more.
    void FreeUnused();
    std::vector<Ref<Material>> m_Materials, m_Own;
    Ref<Material> m_Standard;                                 // for an empty slot
    uint64_t m_SeenIn = 0;                                    // number of the last picture that shows it
};

} // namespace engine
