#include "game/menus/customize/LookCameraTransitionManager.h"
#include "engine/animation/ValueTween.h"
#include "engine/picture/cameras/Camera.h"
#include "engine/picture/cameras/VirtualCamera.h"
#include "engine/values/Text.h"
#include "game/car/body/CarManager.h"
#include "game/car/body/ExteriorSpaces.h"
#include "game/presentation/cameras/Camera360.h"

namespace game {

static constexpr float secondsOfGlide = 1;

bool LookCameraTransitionManager::LookCameraTarget::FindTag(std::string_view tag) const {
    const auto tags = Split(m_Tags, ';');
    return !tag.empty() && std::find(tags.begin(), tags.end(), tag) != tags.end();
}

void LookCameraTransitionManager::Initialize() {
    if (std::exchange(isInitialized, true)) return;
    for (LookCameraTarget& target : m_LookTargets) {
        lookTargets.emplace(target.m_Key, &target);
        target.defaultFieldOfView = target.m_TargetCamera->fieldOfView;
    }
}

void LookCameraTransitionManager::SetTargetCar(const CarManager& carManager) {
    exteriorSpace = carManager.exteriorSpaces;
    UpdatePositions();
}

// --- where to look --------------------------------------------------------------------------------------------------

LookCameraTransitionManager::LookCameraTarget* LookCameraTransitionManager::GetTarget(std::string_view key) {
    Initialize();
    const auto found = lookTargets.find(key);
    if (found != lookTargets.end()) return found->second;
    Log(LogKind::Warning, "Not Find Key : " + std::string(key));
    return nullptr;
}

void LookCameraTransitionManager::SetActiveTarget(std::string_view key) {
    LookCameraTarget* const target = isInitialized ? GetTarget(key) : nullptr;
    if (!target) return;
    if (currentActiveTarget) currentActiveTarget->m_RootSceneObject->SetActive(false);
    currentActiveTarget = target;
    UpdatePosition(*target);
    target->m_RootSceneObject->SetActive(true);
}

void LookCameraTransitionManager::AllDeactiveTarget() {
    Initialize();
    for (LookCameraTarget& target : m_LookTargets) target.m_RootSceneObject->SetActive(false);
}

// --- where the rigs stand -------------------------------------------------------------------------------------------

static void Glide(SceneObject& object, Vector3 from) {
    KillTweens(object);
    Tween<Vector3>(&object, from, object.position(), secondsOfGlide, [moved = Ref(&object)](Vector3 place) { moved->position(place); });
}

void LookCameraTransitionManager::UpdatePositions() {
    Initialize();
    for (LookCameraTarget& target : m_LookTargets) {
        SceneObject &root = *target.m_RootSceneObject, &aim = *target.m_TargetTransform, &camera = target.m_TargetCamera->object();
        const Vector3 rootFrom = root.position(), aimFrom = aim.position(), cameraFrom = camera.position();
        UpdatePosition(target);
        Glide(root, rootFrom);
        Glide(aim, aimFrom);
        Glide(camera, cameraFrom);
    }
}

void LookCameraTransitionManager::OnLateUpdate() {
    if (!currentActiveTarget) return;
    VirtualCamera& eye = *currentActiveTarget->m_TargetCamera;
    eye.object().LookAt(currentActiveTarget->m_TargetTransform->worldPosition());
    if (m_Camera) eye.fieldOfView = Camera360::FitWidth(currentActiveTarget->defaultFieldOfView, m_Camera->aspect(), m_Aspect);
}

void LookCameraTransitionManager::UpdatePosition(LookCameraTarget& c) const {
    if (!exteriorSpace) return;
    if (c.FindTag("WL") && c.FindTag("FANDR")) exteriorSpace->SetWheelPosition(c.m_RootSceneObject, c.FindTag("R"));
    else if (c.FindTag("WL")) exteriorSpace->SetWheelPosition(c.m_RootSceneObject, c.FindTag("RONLY"), c.FindTag("R"));
    else if (c.FindTag("BD")) PlaceAtBody(c);
}

void LookCameraTransitionManager::PlaceAtBody(LookCameraTarget& c) const {
    const ExteriorSpaces& spaces = *exteriorSpace;
    const auto& root = c.m_RootSceneObject;
    if (c.FindTag("BK")) spaces.SetBodyKitPosition(root);
    else if (c.FindTag("EX")) PlaceAtExhaust(c);
    else if (c.FindTag("HD")) spaces.SetHoodPosition(root);
    else if (c.FindTag("RO")) spaces.SetRoofscoopPosition(root);
    else if (c.FindTag("HL")) spaces.SetHeadLightPosition(root);
    else if (c.FindTag("TL")) spaces.SetTailLightPosition(root);
    else if (c.FindTag("WD") && c.FindTag("F")) spaces.SetFWindowPosition(root);
    else if (c.FindTag("WD") && c.FindTag("R")) spaces.SetRWindowPosition(root);
    else if (c.FindTag("WD")) spaces.SetAllWindowPosition(root);
    else if (c.FindTag("RH")) spaces.SetRearHatchPosition(root);
    else if (c.FindTag("NP")) spaces.SetNumberPlatePosition(root, true);
    else if (c.FindTag("EM") && c.FindTag("WORO")) spaces.SetEmblemPosition(root, false, true);
    else if (c.FindTag("EM")) spaces.SetEmblemPosition(root, c.FindTag("REO"), false);
    else if (c.FindTag("RS")) spaces.SetRearSpoilerPosition(root);
    else if (c.FindTag("SM")) spaces.SetSideMirrorPosition(root);
}

/// The pipe's size pushes the camera away, each time from the same place.
void LookCameraTransitionManager::PlaceAtExhaust(LookCameraTarget& c) const {
    SceneObject& camera = c.m_TargetCamera->object();
    if (!c.defaultCameraPosition) c.defaultCameraPosition = camera.position();
    camera.position(*c.defaultCameraPosition);
    exteriorSpace->SetExhaustPosition(c.m_RootSceneObject, c.m_TargetTransform, &camera);
}

// --- fields ---------------------------------------------------------------------------------------------------------

void LookCameraTransitionManager::LookCameraTarget::fields(Fields& f) {
    f("m_Key", m_Key)("m_RootSceneObject", m_RootSceneObject)("m_TargetTransform", m_TargetTransform)("m_TargetCamera", m_TargetCamera);
    f("m_Tags", m_Tags);
}

void LookCameraTransitionManager::fields(Fields& f) {
    Component::fields(f);
    f("m_LookTargets", m_LookTargets)("m_Camera", m_Camera)("m_Aspect", m_Aspect);
}

} // namespace game
