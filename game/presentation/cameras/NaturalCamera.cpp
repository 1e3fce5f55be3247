#include "game/presentation/cameras/NaturalCamera.h"
#include "engine/core/Clock.h"

namespace game {

void NaturalCamera::InitCameraPosition() {
    if (!carContainerTransform || !mainCamera) return;
    object().worldPosition(carContainerTransform->worldPosition());
    m_CameraDefaulPos = mainCamera->position();
    OnLateUpdate();
}

void NaturalCamera::OnLateUpdate() {
    if (Time().scale() == 0 || !carContainerTransform || !mainCamera) return;
    if (!isDeltaMove) return FollowAtOnce();
    FollowSmoothly(Time().frame());
    Wander(Time().frame());
}

void NaturalCamera::FollowSmoothly(float seconds) {
    object().worldRotation(SlerpFree(object().worldRotation(), carContainerTransform->worldRotation(), 2 * seconds));
    object().worldPosition(LerpFree(object().worldPosition(), carContainerTransform->worldPosition(), 10 * seconds));
}

void NaturalCamera::FollowAtOnce() {
    object().worldRotation(LookRotation(carContainerTransform->forward()));
    object().worldPosition(LerpFree(object().worldPosition(), carContainerTransform->worldPosition(), 0.5f));
}

void NaturalCamera::Wander(float seconds) {
    const auto pull = [&](float& towards, float chance, float reach, float back) {
        if (m_Dice.Value() > chance) towards = m_Dice.Range(-1.f, 1.f) * reach;
        towards += towards * seconds * back;
    };
    pull(m_New.z, 0.5f, 0.2f, -0.1f);
    pull(m_New.y, 0.9f, 1, -0.1f);
    pull(m_New.x, 0.9f, 0.1f, -0.3f);
    const Vector3 place = mainCamera->position(), goal = m_CameraDefaulPos + m_New - Vector3(0, 0, 0.2f);
    mainCamera->position(place + (goal - place) * Vector3(0.3f, 0.1f, 0.1f) * seconds);
}

void NaturalCamera::fields(Fields& f) {
    Component::fields(f);
    f("mainCamera", mainCamera)("carContainerTransform", carContainerTransform)("isDeltaMove", isDeltaMove);
}

} // namespace game
