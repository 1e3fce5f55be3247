#include "game/presentation/cameras/NaturalCamera.h"
#include "engine/core/Clock.h"

namespace game {

void NaturalCamera::InitCameraPosition() {
    if (!carContainerTransform || !mainCamera) return;
    object().worldPosition(m_Followed = carContainerTransform->worldPosition());
    m_CameraDefaulPos = mainCamera->position();
    OnLateUpdate();
}

void NaturalCamera::OnLateUpdate() {
    if (Time().frame() == 0 || !carContainerTransform || !mainCamera) return;
    if (!isDeltaMove) return FollowAtOnce();
    FollowSmoothly(Time().frame());
    Wander(Time().frame());
}

/// As with sixty pictures a second, between which the car drives on evenly. With one step for each picture the car would be nearer the
/// longer they last, and leap at the camera with every long one.
void NaturalCamera::FollowSmoothly(float seconds) {
    object().worldRotation(SlerpFree(object().worldRotation(), carContainerTransform->worldRotation(), 2 * seconds));
    const float steps = 60 * Time().realFrame();
    const float share = 10 * seconds / steps;                 // of the way to the car, in each step
    const Vector3 from = std::exchange(m_Followed, carContainerTransform->worldPosition());
    const Vector3 usual = (m_Followed - from) / steps * (1 / share - 1);      // so far the camera stays behind at this pace
    object().worldPosition(m_Followed - usual - (from - object().worldPosition() - usual) * std::pow(1 - share, steps));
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
