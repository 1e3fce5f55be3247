#pragma once
#include "engine/picture/cameras/Camera.h"
#include "engine/picture/cameras/Painter.h"
#include "engine/picture/things/Light.h"

namespace engine {

/// What one directional light sees of the things near a camera.
class ShadowMap {
public:
    /// Fills in the shadow's values. Without anything that casts one, its strength is 0; false when it never has any.
    bool Draw(Painter& painter, const Camera& camera, const Light& light, ViewValues& values);
    /// Gives its memory back if the last pictures had none.
    void Rest();
    uint32_t texture() const { return m_Distances.get(); }

private:
    void Fit(int size);
    void DrawDistances(Painter& painter, const class DrawList& list, const Matrix4& toMap);

    GpuName m_Frame{GpuName::Kind::Framebuffer}, m_Distances{GpuName::Kind::Texture};
    int m_Size = 0;
    uint64_t m_DrawnIn = 0;                                   // number of the last picture
    uint64_t m_Contents = 0;                                  // what it shows; it is drawn anew only when that changes
    Ref<Material> m_Caster;
};

} // namespace engine
