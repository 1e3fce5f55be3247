/*
 * Feeds the gearbox's sound for the current speed to a synthesiser or, without one, to the pitch
 * and low pass of a clip.
 */
#include "game/car/audio/CarAudioController.h"
#include "game/car/audio/CarAudioConstDatas.h"

namespace game {

void CarAudioController::OnStart() {
    engineSynth = Get<EngineSynth>();
    // Leaves playbackAudioSource empty, so OnLateUpdate does not overwrite the pitch that a
    // synthesiser sets.
    if (engineSynth) return;
    playbackAudioSource = Get<SoundSource>();
    lowPassFilter = Get<LowPass>();
}

void CarAudioController::OnLateUpdate() {
    const auto gearbox = CarAudioConstDatas::instance();
    if (!gearbox) return;
    const auto sound = gearbox->GetRpmCurve(currentSpeed, maxSpeed);
    if (engineSynth) engineSynth->normalizedRPM(sound.level);
    if (playbackAudioSource) playbackAudioSource->pitch = maxPitch * sound.level;
    // A cutoff of 0 still gives 1 here.
    if (playbackAudioSource && lowPassFilter) lowPassFilter->cutOff = std::max(1.f, sound.cutoff * 22000);
}

void CarAudioController::fields(Fields& f) {
    Component::fields(f);
    f("currentSpeed", currentSpeed)("maxPitch", maxPitch);
}

} // namespace game
