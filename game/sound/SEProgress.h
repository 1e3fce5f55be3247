#pragma once
#include "engine/sound/SoundSource.h"
#include "game/foundation/Game.h"

namespace game {

/// One play of a sound effect. It may outlive the source it played on; every operation then does nothing.
class SEProgress {
public:
    SEProgress() = default;
    explicit SEProgress(Ref<SoundSource> source) : m_Source(std::move(source)) {}

    void Play(const Ref<SoundClip>& audioClip, bool isLoop) const;
    void StopSE() const;
    /// Ends the source with its object.
    void Destroy() const;

    bool isPlaying() const { return m_Source && m_Source->playing(); }
    /// The source is gone, or there was no clip for it.
    bool isDestroyed() const { return !m_Source || !m_Source->clip; }
    const Ref<SoundSource>& source() const { return m_Source; }

    bool operator==(const SEProgress& other) const { return m_Source == other.m_Source; }

private:
    Ref<SoundSource> m_Source;
};

} // namespace game
