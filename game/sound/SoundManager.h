#pragma once
#include "engine/sound/Mixer.h"
#include "game/foundation/Singleton.h"
#include "game/sound/SEProgress.h"

namespace game {

/// All that is heard: one piece of music, and any number of effects. Its object stays across scenes.
///
/// Music is loaded from the downloaded content; until the service has started, nothing is played. Effects are packaged with the
/// game. Each identifier keeps its sources for the next play, until a scene change clears them; they also keep their pitch and
/// pan.
class SoundManager : public InternalSingletonBehaviour<SoundManager> {
public:
    // --- volumes, 0..1 ----------------------------------------------------------------------------------------------
    static constexpr float minVolume = 0, maxVolume = 1;
    static float bgmVolume() { return instance()->m_BgmVolume; }
    static void bgmVolume(float volume);
    static float seVolume() { return instance()->m_SeVolume; }
    static void seVolume(float volume);
    static float se2DVolume() { return instance()->m_Se2DVolume; }
    static void se2DVolume(float volume);
    static float se3DVolume() { return instance()->m_Se3DVolume; }
    static void se3DVolume(float volume);

    /// Gives the volumes to begin with; asked once, when the service starts.
    using InitializeVolumes = std::function<void(float& bgmVolume, float& seVolume)>;
    static void initializeVolumes(InitializeVolumes initialize);

    // --- mixer ------------------------------------------------------------------------------------------------------
    static constexpr const char* bgmMixerGroup = "Master/BGM";
    static constexpr const char* se2DMixerGroup = "Master/SE/2DAudio";
    static constexpr const char* se3DMixerGroup = "Master/SE/3DAudio";
    static Ref<Mixer> audioMixer();
    static void Route(SoundSource& source, const char* mixerGroup);

    // --- music ------------------------------------------------------------------------------------------------------
    static constexpr float defaultFadeDuration = 1;           // game seconds, like all durations below; 0: at once

    /// `isPlayStart` hears false when the request is accepted and true when the music begins.
    using IsPlayStartFunction = std::function<void(bool isPlayStart)>;
    /// `sameContinuePlay`: lets the music go on if it is this one.
    static void PlayBGM(const std::string& bgmId, bool sameContinuePlay = false, IsPlayStartFunction isPlayStart = {});
    /// Leaves paused music paused. Music that is still loading plays all the same once it has arrived.
    static void StopBGM(float fadeDuration = 0);
    static void PauseBGM(float fadeDuration = 0);
    static void ResumeBGM(float fadeDuration = 0);
    /// Makes the music louder up to its full volume, or silent while it plays on. Ends with the fade, also when another takes over.
    static FrameTask FadeBGM(bool isToMax, float fadeDuration);
    /// For a scene change: what plays fades away by itself, whatever is cleared or played meanwhile.
    static void LetBGMFade();

    static bool isPlayingBGM();
    /// The music last asked for, also while it is loading; empty after a stop.
    static const std::string& isPlayingBGMId();
    static bool isLoadingBGM();
    static bool isLoopBGM();
    static void isLoopBGM(bool isLoop);

    // Seconds, and their share of the length; -1 while there is no music. Writing is clamped to the length.
    static float playedBGMLength();
    static float playedBGMProgress();
    static void playedBGMProgress(float seconds);
    static float playedBGMNormalizedProgress();
    static void playedBGMNormalizedProgress(float progress);

    // --- effects ----------------------------------------------------------------------------------------------------
    /// `stopSameClip`: what still sounds under the same identifier ends.
    static SEProgress PlaySE(const std::string& seId, bool stopSameClip = true, bool isLoop = false);
    /// Under the clip's name.
    static SEProgress PlaySE(const Ref<SoundClip>& seClip, bool stopSameClip = true, bool isLoop = false);
    static SEProgress PlaySE(const Ref<SoundClip>& clip, const std::string& seId, bool stopSameClip, bool isLoop);

    // On what is playing; by the identifier on all its plays.
    static void StopSE(const std::string& seId);
    static void StopSE(const SEProgress& seProgress);
    static void ChangeSEPitch(const std::string& seId, float pitch);
    static void ChangeSEPitch(const SEProgress& seProgress, float pitch);
    static void ChangeSEPan(const std::string& seId, float pan);           // -1 left, 1 right
    static void ChangeSEPan(const SEProgress& seProgress, float pan);
    /// False lets a looping effect play out.
    static void ChangeSELoop(const std::string& seId, bool loop);
    static void ChangeSELoop(const SEProgress& seProgress, bool loop);

    static bool IsPlayingAnySE();
    static void StopLoopingSE();
    /// Removes the sources that are silent, or all, and frees the sound data that none of them needs.
    static void CleanSEHistory(bool isForceAll);

    void OnStart() override;

private:
    void StartMusic();
    static void Write(float& stored, float volume, const char* parameter);
    static void PlayFadeBGMInternal(float fadeDuration, float nextVolume, std::function<void()> finalFunction);
    static void StopFadeBGMInternal();
    static void StopBGMInternal();
    static FrameTask PlayBGMAsync(std::string bgmId, IsPlayStartFunction isPlayStart);

    float m_BgmVolume = 1;
    float m_SeVolume = 1;
    float m_Se2DVolume = 1;
    float m_Se3DVolume = 1;
};

} // namespace game
