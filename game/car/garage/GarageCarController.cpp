/*
 * Presents a car in the garage: it moves to the car's place, steers the animator and the sounds,
 * and keeps a smoke at each tyre. SetCarManager supplies the wheels, without which OnLateUpdate
 * does nothing. StartBurnout and StopBurnout set just an animator flag; the smoke itself follows
 * m_OnBurnout, which OnLateUpdate compares with a threshold in each frame.
 */
#include "game/car/garage/GarageCarController.h"
#include "game/car/assembler/SetParts.h"
#include "game/car/body/AnimationCarController.h"
#include "game/car/body/BodyManager.h"
#include "game/car/body/CarManager.h"
#include "game/car/effects/BurnoutSmoke.h"
#include "game/car/garage/CarNameBoard.h"
#include "game/car/surfaces/SetPartsResources.h"
#include "game/car/wheels/TirePropety.h"
#include "game/car/wheels/WheelController.h"
#include "game/car/wheels/WheelManager.h"
#include "game/foundation/SceneObjectEx.h"
#include "game/gamedata/MainManagements.h"

namespace game {

const Ref<Animator>& GarageCarController::animator() const {
    if (!m_Animator) m_Animator = Get<Animator>();
    return m_Animator;
}

void GarageCarController::OnStart() {
    // Without this template the slots stay empty, and the loops over them skip empty slots.
    if (const auto smoke = SetPartsResources::instance()->effects.tireBurnoutSmoke.Get())
        for (auto& slot : burnoutSmokes) slot = SceneObjectEx::InstanceAndSetParent<BurnoutSmoke>(smoke, &object());
    // Must come after the smokes are made, since the colour reaches only those that exist.
    SetTireSmokeColor(m_TireSmokeColor);
    // A car that was already set gets the full setup here, with its pose, animator and name board.
    if (m_CarManager) SetCarManager(m_CarManager);
}

void GarageCarController::SetCarManager(const Ref<CarManager>& carManager) {
    // The pose is taken once; a car that moves later is not followed.
    object().worldPosition(carManager->object().worldPosition());
    object().worldRotation(carManager->object().worldRotation());
    m_CarManager = carManager;
    carManager->AnimCarController = m_AnimatonCarController;
    if (m_CarAudioSource && carManager->BodyManager) m_CarAudioSource->object().worldPosition(carManager->BodyManager->GetEnginePosition());
    wheelManager = carManager->WheelManager;
    if (wheelManager) animator()->SetFloat("DriveSystemType", float(wheelManager->driveType));
    animator()->SetTrigger("OnGenerated");
    // The name comes from the current set of parts, not from the car handed in, so that set must
    // already be the new car's.
    if (const auto setParts = MainManagements::GetSetParts()) CarNameBoard::ShowCar(setParts->Res.carId);
}

// ------------------------------------------------------------------------------------------------------------- sounds

void GarageCarController::SetCarEngineAudio(const Ref<SoundClip>& audioClip) {
    // The clip has to be in place before the call below starts the source.
    m_CarAudioSource->clip = audioClip;
    PlayCarEngineAudio();
}

void GarageCarController::PlayCarEngineAudio() {
    animator()->SetBool("EngineAudioStart", true);
    // StopCarEngineAudio switches the object off, so it is switched on again before playing.
    m_CarAudioSource->object().SetActive(true);
    m_CarAudioSource->Play();
}

void GarageCarController::StopCarEngineAudio() {
    animator()->SetBool("EngineAudioStart", false);
    m_CarAudioSource->Stop();
    m_CarAudioSource->object().SetActive(false);
}

void GarageCarController::PlayAfterFire() {
    m_AfterFireAudioSource->Play();
    // The sound plays in any case, but the flame needs a volume above the threshold: at a
    // threshold of 0.2, a volume of 0.2 gives none and 0.3 does.
    if (m_AfterFireAudioSource->volume <= m_AfterFireVolumeThreshold || !m_CarManager || !m_CarManager->BodyManager) return;
    m_CarManager->BodyManager->PlayOneShotExhaustFire();
}

// ------------------------------------------------------------------------------------------------------------ burnout

void GarageCarController::StartBurnout() { animator()->SetBool("Burnout", true); }
// Smoke does not end with this call, but when m_OnBurnout falls below its threshold.
void GarageCarController::StopBurnout() { animator()->SetBool("Burnout", false); }

void GarageCarController::SetTireSmokeColor(Colour c) {
    // Kept so that OnStart can give it to smokes that do not exist yet.
    m_TireSmokeColor = c;
    for (const auto& smoke : burnoutSmokes)
        if (smoke) smoke->color(c);
}

/// The smoke rises from its tyre, wherever that is, and goes the car's way: it does not turn with the tyre.
static void FollowTire(BurnoutSmoke& smoke, WheelController& wheel) {
    // With no tyre the moved flag stays set, so the smoke is still placed once a tyre is there.
    if (!wheel.object().hasMoved() || !wheel.tirePropety()) return;
    // The radius scales all three axes alike: a tyre of 0.35 gives (0.35, 0.35, 0.35).
    smoke.object().scale(Vector3(wheel.tirePropety()->tireRadius()));
    smoke.object().worldPosition(wheel.tirePropety()->object().worldPosition());
    // Cleared so that a wheel at rest costs nothing in the next frames; whatever reads this flag
    // later sees no move.
    wheel.object().hasMoved(false);
}

void GarageCarController::OnLateUpdate() {
    if (!wheelManager) return;
    // The exchange stores the new value and yields that of the last frame, so `changed` holds for
    // one frame. A step between two values above the threshold also counts, but isFire ignores a
    // repeated state.
    const bool changed = std::exchange(preBurnout, m_OnBurnout) != m_OnBurnout, smokes = m_OnBurnout >= m_StartBurnoutThreshold;
    // The order matters: indices 0 and 1 are taken as the front wheels below, and each index also
    // picks its smoke.
    const std::array wheels = {wheelManager->FL, wheelManager->FR, wheelManager->RL, wheelManager->RR};
    for (size_t i = 0; i < wheels.size(); ++i) {
        if (!burnoutSmokes[i] || !wheels[i]) continue;
        // Front wheels are driven unless the type is RWD, rear wheels unless it is FWD, so another
        // type drives all four. With RWD, index 0 gives false and index 2 gives true.
        const bool isDriven = wheelManager->driveType != (i < 2 ? DriveSystemType::RWD : DriveSystemType::FWD);
        if (changed) burnoutSmokes[i]->isFire(smokes && isDriven);
        // Runs without a burnout too, so the smoke is already at its tyre when it starts.
        FollowTire(*burnoutSmokes[i], *wheels[i]);
    }
    // This relies on the volume being written afresh: otherwise an override of 0.5 would take 1 to
    // 0.5, then 0.25, and so on to silence.
    for (const auto& source : {m_CarAudioSource, m_SkidAudioSource, m_AfterFireAudioSource})
        if (source) source->volume *= m_OverrideVolume;       // the clips write it anew in each frame
}

void GarageCarController::fields(Fields& f) {
    GameBehaviour::fields(f);
    f("m_CarAudioSource", m_CarAudioSource)("m_SkidAudioSource", m_SkidAudioSource)("m_AfterFireAudioSource", m_AfterFireAudioSource);
    f("m_CarManager", m_CarManager)("m_AnimatonCarController", m_AnimatonCarController);
    f("m_StartBurnoutThreshold", m_StartBurnoutThreshold)("m_AfterFireVolumeThreshold", m_AfterFireVolumeThreshold);
    f("m_OnBurnout", m_OnBurnout)("m_OverrideVolume", m_OverrideVolume)("m_TireSmokeColor", m_TireSmokeColor);
}

void GarageCarController::operations(Operations& o) {
    GameBehaviour::operations(o);
    o("PlayAfterFire", [this] { PlayAfterFire(); })("StartBurnout", [this] { StartBurnout(); })("StopBurnout", [this] { StopBurnout(); });
}

} // namespace game
