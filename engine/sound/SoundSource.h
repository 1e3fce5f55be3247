#pragma once
#include "engine/core/Component.h"
#include "engine/sound/Mixer.h"
#include "engine/sound/SoundClip.h"
#include "engine/sound/SoundGenerator.h"

namespace engine {

/// Plays one clip, or what a generator computes, on real time. A clip ends by itself, also muted, while the game is paused
/// and without any device.
class SoundSource : public Component {
public:
    static constexpr int order = 10000;

    Ref<SoundClip> clip;
    std::shared_ptr<SoundGenerator> generator;                // instead of a clip; never ends by itself
    Ref<Mixer> mixer;
    std::string group;                                        // of the mixer: `Master/SE/3DAudio`
    float volume = 1;
    float pitch = 1;                                          // 0 stands still but plays
    float pan = 0;                                            // -1 left, 1 right; of flat sounds
    bool loop = false;                                        // cleared while it plays: the present pass plays out
    bool is3D = false;
    float nearDistance = 1, farDistance = 100;                // full up to the one, silent from the other on
    bool playOnStart = false;

    /// From the beginning. Without a clip nothing happens.
    void Play();
    void Stop();
    void Pause();
    /// Only after `Pause`.
    void Resume();
    bool playing() const { return m_Playing && !m_Paused; }
    double position() const { return m_Position; }            // seconds
    void position(double seconds);
    /// After all volumes, distances left out.
    float loudness() const { return volume * (mixer ? mixer->LevelOf(group) : 1); }

    void OnStart() override;
    void OnEnabled() override;
    void OnDisabled() override;
    void fields(Fields& f) override;

private:
    friend class Sounds;
    /// False when it has come to its end.
    bool Advance(double seconds);

    bool m_Playing = false, m_Paused = false;
    double m_Position = 0;
    std::shared_ptr<class Voice> m_Voice;                     // none without a device
};

} // namespace engine
