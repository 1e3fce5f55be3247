#pragma once
#include "engine/sound/SoundSource.h"
#include "game/car/audio/EngineGrains.h"
#include "game/foundation/Game.h"

namespace game {

/// Strokes of an engine: those of one place in both lists belong together.
class EngineSynthAudioClip : public Asset {
public:
    std::vector<Ref<SoundClip>> lowClips, hiClips;            // one channel
    void fields(Fields& f) override { f("lowClips", lowClips)("hiClips", hiClips); }
};

/// Makes the sound of an engine at any speed out of its strokes.
class EngineSynth : public Component {
public:
    static constexpr int order = 10001;                       // after the sources
    static constexpr float minRPM = 900, maxRPM = 10000;
    static constexpr int randomSampleCount = 1039;            // no multiple of any block's length

    float normalizedRPM() const;                              // 0..1
    void normalizedRPM(float value);
    const std::vector<Ref<SoundClip>>& lowClips() const;
    const std::vector<Ref<SoundClip>>& hiClips() const;

    /// Throws when the strokes don't come in pairs. Without any it stays silent.
    void OnEnabled() override;
    void OnDisabled() override;
    void OnUpdate() override;
    void fields(Fields& f) override;

protected:
    virtual void GetAudio() = 0;
    virtual void pitch(float pitch) = 0;
    virtual float minDistance() const = 0;
    virtual float maxDistance() const = 0;
    virtual void Play(std::shared_ptr<SoundGenerator> generator) = 0;
    /// 0..1 by how near the listener is.
    virtual float UpdateDistanceGain() const;

private:
    float RPM = minRPM;
    float transitionRPM = 4000, transitionWidth = 1000;       // above the first only fast strokes, below their difference only slow ones
    float pitchModifier = 0.5f;
    Ref<EngineSynthAudioClip> engineSynthAudioClip;
    std::shared_ptr<EngineGrains> m_Grains;
};

/// Plays through the sound source on its object.
class EngineSynthAudioSource : public EngineSynth {
protected:
    void GetAudio() override { audio = Get<SoundSource>(); }
    void pitch(float pitch) override;
    float minDistance() const override;
    float maxDistance() const override;
    void Play(std::shared_ptr<SoundGenerator> generator) override;

private:
    Ref<SoundSource> audio;
};

} // namespace game
