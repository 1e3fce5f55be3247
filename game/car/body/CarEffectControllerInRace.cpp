/*
 * Turns the events of a race into triggers and values of an animator, and adds engine smoke, a
 * speed value and a fading skid sound to the base effects. Each late update first tries to get the
 * car from the race and does nothing else until there is one. The base update then calls
 * SetTireMarks in every frame, which moves the volume on. Without an animator events have no
 * effect, apart from exhaust fire and engine smoke.
 */
#include "game/car/body/CarEffectControllerInRace.h"
#include "engine/core/Clock.h"
#include "engine/values/Numbers.h"
#include "game/car/body/CarManager.h"
#include "game/car/body/IAbstractCarManager.h"
#include "game/car/wheels/TirePropety.h"
#include "game/car/wheels/WheelController.h"
#include "game/car/wheels/WheelManager.h"

namespace game {

void CarEffectControllerInRace::Trigger(std::string_view name) {
    if (_animator) _animator->SetTrigger(name);
}

void CarEffectControllerInRace::OnCountDown() { Trigger("OnCountDown"); }
void CarEffectControllerInRace::OnCarStart() { Trigger("OnStartCar"); }
void CarEffectControllerInRace::OneShotBoost(float) { Trigger("OnBoosting"); }
void CarEffectControllerInRace::SetAfterFire() {
    Trigger("OnAfterFire");
    PlayOneShotExhaustFire();
}
void CarEffectControllerInRace::OnCarGoal() { Trigger("OnGoalCar"); }

void CarEffectControllerInRace::SetCountDownAccell(bool isAccel, bool isPressAccell) {
    if (!_animator) return;
    _animator->SetBool("OnAccell", isAccel);
    _animator->SetBool("OnPressAccell", isPressAccell);
}

void CarEffectControllerInRace::OnDrifting(bool onDrift, int direction) {
    if (!_animator) return;
    _animator->SetInteger("DriftDirection", direction);
    _animator->SetBool("OnDrifting", onDrift);
}

// Only the start has a trigger. The end just clears the flag, and the next late update stops the
// smoke.
void CarEffectControllerInRace::SetOverHeat(bool isStartOverheat) {
    if (isStartOverheat) Trigger("OnOverHeat");
    _isEngineSmoke = isStartOverheat;
}

void CarEffectControllerInRace::OnStart() {
    CarEffectController::OnStart();
    m_Race = Get<IAbstractCarManager>();
}

// Races build their cars while the effects are there already.
bool CarEffectControllerInRace::TakeCar() {
    // The car is taken once; what the race returns later is no longer looked at.
    if (initialize) return true;
    if (!m_Race || !m_Race->carSetting()) return false;
    carManager(m_Race->carSetting());
    initialize = true;
    if (const auto& wheels = carManager()->WheelManager) {
        const auto width = [](const Ref<WheelController>& wheel) {
            // A missing wheel or tyre counts as width 0.
            return wheel && wheel->tirePropety() ? wheel->tirePropety()->tireWidth() : 0;
        };
        // The left wheel stands for both wheels of its axle.
        SetTireMarkSize(width(wheels->FL), width(wheels->RL));
    }
    return true;
}

void CarEffectControllerInRace::OnLateUpdate() {
    if (!TakeCar()) return;
    CarEffectController::OnLateUpdate();
    if (std::exchange(isEngineSmokeCached, _isEngineSmoke) != _isEngineSmoke) SetParticlePlay(engineSmokes, _isEngineSmoke);
    // Stays at 1 up to 250 km/h and grows in proportion above: 125 gives 1, 500 gives 2.
    if (_animator && m_Race) _animator->SetFloat("CarSpeed", std::max(1.f, m_Race->GetCarSpeedKMH() / CertianCarSpeedMPH));
}

// Tyres that smoke are heard, also where they leave no marks. The sound fades, and marks are drawn as long as it can be heard.
void CarEffectControllerInRace::SetTireMarks(bool isDraw, bool) {
    // At a speed of 3 a frame of 0.02 seconds moves the volume by 0.06, so a full fade takes a
    // third of a second. Drifting raises it as well as drawing.
    skidVolume = Clamp01(skidVolume + Time().frame() * _skidLerpSpeed * (isDraw || isDrifting() ? 1 : -1));
    if (skidSoundPlayer()) skidSoundPlayer()->volume = skidVolume;
    const bool sounds = skidVolume > 0;
    // Marks begin only with isDraw. While the sound merely fades they are left as they are, and at
    // volume 0 they end.
    if (isDraw || !sounds) SetSkidLineRenderer(sounds);
    // The source starts when the volume leaves 0 and stops when it is back there, not when isDraw
    // changes; a stop at that moment would cut off the fade.
    if (std::exchange(skidPre, sounds) != sounds) SetPlaySound(skidSoundPlayer(), sounds, true);
}

void CarEffectControllerInRace::fields(Fields& f) {
    CarEffectController::fields(f);
    f("_isEngineSmoke", _isEngineSmoke)("engineSmokes", engineSmokes)("_animator", _animator)("_skidLerpSpeed", _skidLerpSpeed);
}

} // namespace game
