#include "engine/animation/ValueTween.h"
#include "game/gamedata/AssetListManager.h"
#include "game/sound/SoundManager.h"

namespace game {

namespace {

struct Music {
    Ref<SoundSource> source;                                  // its volume is the state of the fade; none before the service's start
    bool isLoop = true;
    std::string id;
    TaskHandle load;
    std::shared_ptr<ValueTween> fade;
    std::function<void()> afterFade;

    bool isFade() const { return fade && fade->playing(); }
    bool hasClip() const { return source && source->clip; }
};
PerRun<Music> music;

} // namespace

void SoundManager::StartMusic() {
    music->source = object().Add<SoundSource>();
    music->source->loop = music->isLoop;
    Route(*music->source, bgmMixerGroup);
}

void SoundManager::PlayBGM(const std::string& bgmId, bool sameContinuePlay, IsPlayStartFunction isPlayStart) {
    if (!music->source || (sameContinuePlay && isPlayingBGM() && bgmId == music->id)) return;
    const std::string next = bgmId;                           // it may be the very text that a stop empties
    StopBGM();
    music->id = next;
    music->load.Stop();
    if (isPlayStart) isPlayStart(false);
    music->load = instance()->Start(PlayBGMAsync(next, std::move(isPlayStart)));
}

FrameTask SoundManager::PlayBGMAsync(std::string bgmId, IsPlayStartFunction isPlayStart) {
    const auto requiest = AssetListManager::bgmClipData->GetDataAsync(bgmId);
    co_await Finished(requiest);
    music->source->clip = requiest->asset();
    music->source->volume = 1;
    music->source->Play();
    if (isPlayStart) isPlayStart(true);
}

void SoundManager::StopBGM(float fadeDuration) {
    if (fadeDuration > 0 && music->source) {
        PlayFadeBGMInternal(fadeDuration, 0, StopBGMInternal);
    } else {
        StopFadeBGMInternal();
        StopBGMInternal();
    }
}

void SoundManager::StopBGMInternal() {
    if (isPlayingBGM()) music->source->Stop();
    music->id.clear();
}

void SoundManager::PauseBGM(float fadeDuration) {
    if (!isPlayingBGM()) return;
    if (fadeDuration > 0) {
        PlayFadeBGMInternal(fadeDuration, 0, [] { music->source->Pause(); });
    } else {
        StopFadeBGMInternal();
        music->source->volume = 0;
        music->source->Pause();
    }
}

void SoundManager::ResumeBGM(float fadeDuration) {
    if (!music->source || (!music->isFade() && isPlayingBGM())) return;
    if (fadeDuration > 0) {
        PlayFadeBGMInternal(fadeDuration, 1, {});
    } else {
        StopFadeBGMInternal();
        music->source->volume = 1;
    }
    music->source->Resume();
}

FrameTask SoundManager::FadeBGM(bool isToMax, float fadeDuration) {
    if (!music->source) co_return;
    const auto isEnded = std::make_shared<bool>(false);
    PlayFadeBGMInternal(fadeDuration, isToMax ? 1 : 0, [isEnded] { *isEnded = true; });
    co_await Until([&] { return *isEnded; });
}

/// The source goes on alone, and a new one takes its place.
void SoundManager::LetBGMFade() {
    if (!isPlayingBGM() || !music->hasClip()) return;
    const Ref<SoundSource> fading = music->source;
    AssetListManager::bgmClipData->Leave(fading->clip);
    instance()->StartMusic();
    StopFadeBGMInternal();
    const auto setVolume = [fading](float volume) { fading->volume = volume; };
    const TweenOptions options{.clock = TweenClock::Real, .onFinished = [fading] { Destroy(fading); }};
    Tween<float>(fading, fading->volume, 0, defaultFadeDuration, setVolume, options);
}

void SoundManager::PlayFadeBGMInternal(float fadeDuration, float nextVolume, std::function<void()> finalFunction) {
    StopFadeBGMInternal();
    music->afterFade = std::move(finalFunction);
    const auto setVolume = [](float volume) { music->source->volume = volume; };
    const TweenOptions options{.onFinished = StopFadeBGMInternal};
    music->fade = Tween<float>(music->source, music->source->volume, nextVolume, fadeDuration, setVolume, options);
}

/// What was to follow the fade happens now.
void SoundManager::StopFadeBGMInternal() {
    if (const auto fade = std::exchange(music->fade, nullptr)) fade->Kill();
    if (const auto afterFade = std::exchange(music->afterFade, {})) afterFade();
}

bool SoundManager::isPlayingBGM() { return music->source && music->source->playing(); }
const std::string& SoundManager::isPlayingBGMId() { return music->id; }
bool SoundManager::isLoadingBGM() { return music->load.running(); }

bool SoundManager::isLoopBGM() { return music->source ? music->source->loop : music->isLoop; }
void SoundManager::isLoopBGM(bool isLoop) {
    music->isLoop = isLoop;
    if (music->source) music->source->loop = isLoop;
}

float SoundManager::playedBGMLength() { return music->hasClip() ? float(music->source->clip->length()) : -1; }
float SoundManager::playedBGMProgress() { return music->hasClip() ? float(music->source->position()) : -1; }
void SoundManager::playedBGMProgress(float seconds) {
    if (music->hasClip()) music->source->position(seconds);
}
float SoundManager::playedBGMNormalizedProgress() {
    if (!music->hasClip()) return -1;
    return playedBGMLength() > 0 ? playedBGMProgress() / playedBGMLength() : 0;
}
void SoundManager::playedBGMNormalizedProgress(float progress) { playedBGMProgress(playedBGMLength() * progress); }

} // namespace game
