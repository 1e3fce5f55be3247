/*
 * Compares drifting, boosting and drawing of tyre marks with what was shown last, once in each
 * late update, and starts or stops particles, sounds and marks where they differ. The flags are
 * merely stored until then, so of several changes within a frame the last one counts. Tyre marks
 * come from copies of inactive patterns, which are let go when the drawing ends. Until a
 * CarManager is assigned, the update does nothing.
 */
#include "game/car/body/CarEffectController.h"
#include "engine/values/Random.h"
#include "game/car/body/BodyManager.h"
#include "game/car/body/CarManager.h"

namespace game {

Ref<CarManager> CarEffectController::carManager() const { return _carManager; }
void CarEffectController::carManager(const Ref<CarManager>& car) { _carManager = car; }

// Changes the patterns only; marks that are being drawn keep the width they were made with.
void CarEffectController::SetTireMarkSize(float frontWidth, float rearWidth) {
    for (size_t i = 0; i < _skidTireMarks.size(); ++i)
        if (_skidTireMarks[i]) _skidTireMarks[i]->width = i < 2 ? frontWidth : rearWidth;
}

void CarEffectController::SetSkidSmokeColor(Colour color) {
    for (const auto& smoke : _skidSmokes)
        if (smoke) smoke->startColour = color;
}

void CarEffectController::SetParticlePlay(const std::vector<Ref<ParticleDrawer>>& systems, bool isPlay) {
    for (const auto& system : systems)
        if (system) isPlay ? system->Play() : system->Stop();
}

void CarEffectController::SetPlaySound(const Ref<SoundSource>& source, bool isPlay, bool isRandom) {
    if (!source) return;
    if (!isPlay) return source->Stop();
    source->Play();
    // A draw of 0.25 in a clip of 4 seconds starts it at 1 second. Without a clip there is no
    // length to draw from.
    if (isRandom && source->clip) source->position(source->clip->length() * Dice().Value());
}

void CarEffectController::PlayOneShotExhaustFire() {
    if (carManager() && carManager()->BodyManager) carManager()->BodyManager->PlayOneShotExhaustFire();
}

// Each mark is drawn by a copy, which stays where it was drawn and fades there.
void CarEffectController::SetSkidLineRenderer(bool isDraw) {
    // Switching the setting off ends running marks too. The list is emptied before the tasks
    // start, so each mark is let go once and the next drawing begins with new copies.
    if (!isDraw || !onSkidTireMark) {
        for (const auto& mark : std::exchange(_skidTireMarksCurrentInstance, {}))
            if (mark) mark->Start(LeaveMark(mark));
        return;
    }
    // Calls may come in every frame while drawing goes on; the copies that exist are kept.
    if (!_skidTireMarksCurrentInstance.empty()) return;
    for (const auto& pattern : _skidTireMarks) {
        if (!pattern) continue;
        // The copy hangs beside its pattern, so it travels with the car until LeaveMark detaches
        // it.
        const auto mark = Instantiate(pattern, pattern->object().parent());
        mark->object().worldPosition(pattern->object().worldPosition());
        mark->object().worldRotation(pattern->object().worldRotation());
        // OnStart has switched the patterns off, and a copy begins in the same state.
        mark->object().SetActive(true);
        _skidTireMarksCurrentInstance.push_back(mark);
    }
}

// Takes the reference by value, so it stays valid across the wait although the caller's list is
// gone by then.
FrameTask CarEffectController::LeaveMark(Ref<TrailDrawer> mark) {
    mark->object().SetParent(nullptr);
    mark->emitting = false;
    co_await Until([&mark] { return mark->count() == 0; });
    Destroy(&mark->object());
}

void CarEffectController::SetTireMarks(bool isDraw, bool changed) {
    if (!changed) return;
    SetPlaySound(_skidSoundPlayer, isDraw, true);
    SetSkidLineRenderer(isDraw);
}

void CarEffectController::OnStart() {
    for (const auto& pattern : _skidTireMarks)
        if (pattern) pattern->object().SetActive(false);
}

void CarEffectController::OnLateUpdate() {
    if (!carManager()) return;
    ShowDrift();
    ShowBoost();
    // The exchange stores the new state and yields the former one. SetTireMarks is called even
    // without a change, since an override may need each frame, as the fading in
    // CarEffectControllerInRace does.
    const bool changed = std::exchange(isDrawTireMarkCached, _isDrawTireMark) != _isDrawTireMark;
    SetTireMarks(_isDrawTireMark, changed);
}

void CarEffectController::ShowDrift() {
    if (std::exchange(isDriftingCached, _isDrifting) == _isDrifting) return;
    if (onSkidSmoke) SetParticlePlay(_skidSmokes, _isDrifting);
    if (onSparkFire) SetParticlePlay(_sparkFire, _isDrifting);
}

void CarEffectController::ShowBoost() {
    if (std::exchange(isBoostingCached, _isBoosting) == _isBoosting) return;
    // OnLateUpdate has checked the car already. CarManager reads the flag in its own update and
    // shows the blur only while the engine runs.
    carManager()->OnBlurEffect = _isBoosting;
    if (carManager()->BodyManager) carManager()->BodyManager->SetExhaustFire(_isBoosting);
    SetPlaySound(_boostSoundPlayer, _isBoosting, false);
}

void CarEffectController::fields(Fields& f) {
    Component::fields(f);
    f("onSkidSmoke", onSkidSmoke)("onSkidTireMark", onSkidTireMark)("onSparkFire", onSparkFire);
    f("_isDrifting", _isDrifting)("_isBoosting", _isBoosting)("_isDrawTireMark", _isDrawTireMark);
    f("_skidSmokes", _skidSmokes)("_sparkFire", _sparkFire)("_skidTireMarks", _skidTireMarks);
    f("_skidSoundPlayer", _skidSoundPlayer)("_boostSoundPlayer", _boostSoundPlayer)("_carManager", _carManager);
}

} // namespace game
