/*
 * Drives EngineGrains from the game's side. OnEnabled turns the clips into strokes, creates the
 * grains and hands them to the source; OnUpdate then writes speed, blend and gain into them
 * through atomics while they play, and OnDisabled lets them go. Without grains OnUpdate does
 * nothing.
 */
#include "game/car/audio/EngineSynth.h"
#include "engine/sound/Listener.h"
#include "engine/sound/Sounds.h"
#include "engine/values/Numbers.h"
#include "engine/values/Random.h"

namespace game {

// lowClips and hiClips return references, so the empty list has to outlive the call.
static const std::vector<Ref<SoundClip>> noClips;

float EngineSynth::normalizedRPM() const { return InverseLerp(minRPM, maxRPM, RPM); }
void EngineSynth::normalizedRPM(float value) { RPM = Lerp(minRPM, maxRPM, value); }
const std::vector<Ref<SoundClip>>& EngineSynth::lowClips() const { return engineSynthAudioClip ? engineSynthAudioClip->lowClips : noClips; }
const std::vector<Ref<SoundClip>>& EngineSynth::hiClips() const { return engineSynthAudioClip ? engineSynthAudioClip->hiClips : noClips; }

static std::vector<std::vector<float>> ReadStrokes(const std::vector<Ref<SoundClip>>& clips) {
    std::vector<std::vector<float>> strokes;
    for (const auto& clip : clips) {
        // A missing clip becomes an empty stroke, so that the pairs keep their places.
        strokes.push_back(clip ? clip->samples() : std::vector<float>());
        EngineGrains::ProcessBuffer(strokes.back());
    }
    return strokes;
}

void EngineSynth::OnEnabled() {
    if (lowClips().size() != hiClips().size()) throw std::runtime_error("loClips and hiClips must have same length.");
    GetAudio();
    if (lowClips().empty()) return;
    std::vector<float> randOffsets(randomSampleCount);
    for (float& offset : randOffsets) offset = Dice().Value();
    m_Grains = std::make_shared<EngineGrains>(ReadStrokes(lowClips()), ReadStrokes(hiClips()), std::move(randOffsets));
    // Sets rpm and gain before playing starts, or the grains would begin with their own defaults.
    OnUpdate();
    Play(m_Grains);
}

void EngineSynth::OnDisabled() {
    if (m_Grains) Play(nullptr);
    m_Grains = nullptr;
}

void EngineSynth::OnUpdate() {
    if (!m_Grains) return;
    // With the defaults, an RPM of 10000 gives 1 + 0.5 * 6000 / 14000, about 1.21.
    pitch(RPM > transitionRPM ? 1 + pitchModifier * InverseLerp(transitionRPM, 18000, RPM) : 1);
    m_Grains->rpm = RPM;
    m_Grains->transitionRPM = transitionRPM;
    m_Grains->transitionWidth = transitionWidth;
    m_Grains->gain = UpdateDistanceGain();
}

float EngineSynth::UpdateDistanceGain() const {
    const auto ears = Engine::Get<Sounds>().listener();
    if (!ears) return 1;
    const float distance = glm::distance(ears->object().worldPosition(), object().worldPosition());
    // The swapped ends make near loud: with 5 and 25, a distance of 10 gives 0.75. Without a
    // range, as when the source is missing, the gain is 1.
    return maxDistance() > minDistance() ? InverseLerp(maxDistance(), minDistance(), distance) : 1;
}

void EngineSynth::fields(Fields& f) {
    Component::fields(f);
    f("RPM", RPM)("transitionRPM", transitionRPM)("transitionWidth", transitionWidth)("pitchModifier", pitchModifier);
    f("engineSynthAudioClip", engineSynthAudioClip);
}

void EngineSynthAudioSource::pitch(float pitch) {
    if (audio) audio->pitch = pitch;
}

float EngineSynthAudioSource::minDistance() const { return audio ? audio->nearDistance : 0; }
float EngineSynthAudioSource::maxDistance() const { return audio ? audio->farDistance : 0; }

void EngineSynthAudioSource::Play(std::shared_ptr<SoundGenerator> generator) {
    if (!audio) return;
    // The source is stopped before its generator is exchanged.
    audio->Stop();
    audio->generator = std::move(generator);
    audio->Play();
}

} // namespace game
