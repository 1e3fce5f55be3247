#include "engine/picture/cameras/CameraDirector.h"
#include "engine/core/Clock.h"
#include "engine/core/Fields.h"
#include "engine/picture/cameras/Camera.h"
#include "engine/picture/drawers/EachActive.h"
#include "engine/values/Numbers.h"

namespace engine {

void CameraDirector::OnLateUpdate() {
    VirtualCamera* latest = nullptr;
    EachActive<VirtualCamera>([&](VirtualCamera& camera) {
        if (!latest || camera.activation() > latest->activation()) latest = &camera;
    });
    const auto lens = Get<Camera>();
    if (!latest || !lens) return;
    if (m_Live != Ref(latest)) {
        m_From = {object().worldPosition(), object().worldRotation(), lens->fieldOfView, lens->near, lens->far};
        m_Left = blendSeconds;
        m_Live = latest;
    }
    if (std::exchange(m_Cut, false)) m_Left = 0;
    m_Left = std::max(m_Left - Time().frame(), 0.f);

    const float old = m_Left > 0 ? 1 - SmoothStep(0, 1, 1 - m_Left / blendSeconds) : 0;
    const SceneObject& to = latest->object();
    object().worldPosition(LerpFree(to.worldPosition(), m_From.position, old));
    object().worldRotation(Slerp(to.worldRotation(), m_From.rotation, old));
    lens->fieldOfView = LerpFree(latest->fieldOfView, m_From.fieldOfView, old);
    lens->near = LerpFree(latest->near, m_From.near, old);
    lens->far = LerpFree(latest->far, m_From.far, old);
}

void CameraDirector::fields(Fields& f) {
    Component::fields(f);
    f("blendSeconds", blendSeconds);
}

} // namespace engine
