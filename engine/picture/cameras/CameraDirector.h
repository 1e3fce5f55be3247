#pragma once
#include "engine/picture/cameras/VirtualCamera.h"
#include "engine/values/Vectors.h"

namespace engine {

/// Beside a drawing camera: lets it follow the virtual camera that was activated last.
class CameraDirector : public Component {
public:
    static constexpr int order = 10000;                       // after all that moves virtual cameras

    float blendSeconds = 2;                                   // game time from one virtual camera to the next
    Ref<SceneObject> around;                                  // it circles this on the way; none: it goes straight

    Ref<VirtualCamera> live() const { return m_Live; }
    /// The next picture shows the live camera's pose without a blend.
    void Cut() { m_Cut = true; }

    void OnLateUpdate() override;
    void fields(Fields& f) override;

private:
    struct Shot {
        Vector3 position;
        Quaternion rotation = NoRotation;
        float fieldOfView = 60, near = 0.1f, far = 500;
    };
    void Circle(const SceneObject& to, float old);

    Ref<VirtualCamera> m_Live;
    Shot m_From;                                              // where the blend began
    float m_Left = 0;                                         // seconds of the blend
    bool m_Cut = true;
};

} // namespace engine
