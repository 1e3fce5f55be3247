#pragma once
#include "engine/core/Component.h"
#include "engine/core/Layers.h"
#include "engine/picture/device/SkyTexture.h"

namespace engine {

/// Takes the surroundings of its object as a picture that shining surfaces mirror.
class ReflectionProbe : public Component {
public:
    LayerMask layers;
    int resolution = 128;                                     // pixels of one side of the cube
    float near = 0.1f, far = 200;
    bool refreshOnStart = true;

    /// The next picture takes the surroundings anew and puts them in force.
    void Refresh() { m_IsDue = true; }
    bool isDue() const { return m_IsDue; }
    Ref<SkyTexture> texture() const { return m_Texture; }

    void OnCreated() override;
    void OnStart() override;
    void fields(Fields& f) override;

    // For the engine.
    void Taken(const Ref<SkyTexture>& texture);

private:
    bool m_IsDue = false;
    Ref<SkyTexture> m_Texture;
};

} // namespace engine
