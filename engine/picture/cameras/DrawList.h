#pragma once
#include "engine/picture/things/Material.h"
#include "engine/picture/things/Mesh.h"

namespace engine {

class Camera;
class Drawer;

/// What one camera draws. Drawers add to it; it lives only while that camera's picture is made.
class DrawList {
public:
    static constexpr int firstTransparentQueue = 2500;

    struct Item {
        Mesh* mesh;
        Material* material;
        Matrix4 toWorld;
        const Drawer* drawer;
        uint32_t section;
        int queue, order;
        Bounds bounds;                                        // in the world
        float nearest, distance;                              // of the box and its middle, along the camera's axis
        uint32_t number;                                      // in the order of adding
    };

    explicit DrawList(const Camera& camera);
    ~DrawList();
    DrawList(const DrawList&) = delete;

    const Camera& camera() const { return m_Camera; }
    Vector3 eye() const { return m_Eye; }
    /// One section of a mesh. Dead or missing materials are not drawn. Particles and ribbons that face the camera are put
    /// into a mesh of their drawer, in world space, just before.
    void Add(const Drawer& drawer, Mesh& mesh, size_t section, const Ref<Material>& material, const Matrix4& toWorld);

    /// Solid things from near to far, so that few pixels are drawn that others cover; transparent ones from far to near.
    void Sort();
    const std::vector<Item>& items() const { return m_Items; }

private:
    const Camera& m_Camera;
    Vector3 m_Eye, m_Axis;
    std::vector<Item> m_Items;                                // its memory goes on to the next list: a still picture allocates nothing
};

} // namespace engine
