#include "game/presentation/cameras/CameraFollowing.h"
#include "engine/picture/cameras/Camera.h"
#include "game/presentation/cameras/CameraFollowingTarget.h"

namespace game {

void CameraFollowingBase::OnLateUpdate() {
    currentTarget = CameraFollowingTarget::GetActiveTarget();
    if (!currentTarget) return;
    object().worldPosition(currentTarget->GetWorldPosition());
    object().worldRotation(currentTarget->GetWorldRotation());
    if (const auto lens = camera()) lens->fieldOfView = currentTarget->fieldOfView();
}

void CameraFollowing::OnStart() { camera(Get<Camera>()); }

void CameraFollowingManualy::fields(Fields& f) {
    CameraFollowingBase::fields(f);
    f("_manualyCamera", _manualyCamera);
}

void CameraFieldOfViewController::OnEnabled() { Start(GiveBackAfterEachPicture()); }

FrameTask CameraFieldOfViewController::GiveBackAfterEachPicture() {
    for (;; GiveBack()) co_await EndOfFrame();
}

void CameraFieldOfViewController::GiveBack() {
    if (m_CameraFollowing) m_CameraFollowing->fieldOfView(m_CachedFOV);
    m_CameraFollowing = nullptr;
}

void CameraFieldOfViewController::OnLateUpdate() {
    GiveBack();
    m_CameraFollowing = CameraFollowingTarget::GetActiveTarget();
    if (!m_CameraFollowing) return;
    m_CachedFOV = m_CameraFollowing->fieldOfView();
    m_CameraFollowing->fieldOfView(std::clamp(m_CachedFOV + additionalFieldOfView, 1.f, 179.f));
}

void CameraFieldOfViewController::fields(Fields& f) {
    Component::fields(f);
    f("additionalFieldOfView", additionalFieldOfView);
}

} // namespace game
