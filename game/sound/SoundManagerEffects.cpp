#include "engine/core/Scenes.h"
#include "game/gamedata/AssetListManager.h"
#include "game/sound/SoundManager.h"

namespace game {

/// All sources that were ever needed at a time, by the identifiers they play.
static PerRun<std::map<std::string, std::vector<SEProgress>>> seProgress;

static SEProgress NewSource() {
    const auto object = NewObject("SoundManager - SE Instance");
    KeepAcrossScenes(object);
    const auto source = object->Add<SoundSource>();
    SoundManager::Route(*source, SoundManager::se2DMixerGroup);
    return SEProgress(source);
}

static void ForEachPlaying(const std::string& seId, const std::function<void(SoundSource&)>& change) {
    const auto found = seProgress->find(seId);
    if (found == seProgress->end()) return;
    for (const SEProgress& progress : found->second)
        if (progress.isPlaying()) change(*progress.source());
}

SEProgress SoundManager::PlaySE(const std::string& seId, bool stopSameClip, bool isLoop) {
    return PlaySE(AssetListManager::seClipData->GetData(seId), seId, stopSameClip, isLoop);
}

SEProgress SoundManager::PlaySE(const Ref<SoundClip>& seClip, bool stopSameClip, bool isLoop) {
    return PlaySE(seClip, seClip->name, stopSameClip, isLoop);
}

SEProgress SoundManager::PlaySE(const Ref<SoundClip>& clip, const std::string& seId, bool stopSameClip, bool isLoop) {
    if (stopSameClip) StopSE(seId);
    std::vector<SEProgress>& sources = (*seProgress)[seId];
    auto free = std::find_if(sources.begin(), sources.end(), [](const SEProgress& progress) { return !progress.isPlaying(); });
    if (free == sources.end()) free = sources.insert(free, NewSource());
    free->Play(clip, isLoop);
    return *free;
}

void SoundManager::StopSE(const std::string& seId) {
    ForEachPlaying(seId, [](SoundSource& source) { source.Stop(); });
}
void SoundManager::StopSE(const SEProgress& seProgress) { seProgress.StopSE(); }

void SoundManager::ChangeSEPitch(const std::string& seId, float pitch) {
    ForEachPlaying(seId, [&](SoundSource& source) { source.pitch = pitch; });
}
void SoundManager::ChangeSEPitch(const SEProgress& seProgress, float pitch) {
    if (seProgress.isPlaying()) seProgress.source()->pitch = pitch;
}

void SoundManager::ChangeSEPan(const std::string& seId, float pan) {
    ForEachPlaying(seId, [&](SoundSource& source) { source.pan = pan; });
}
void SoundManager::ChangeSEPan(const SEProgress& seProgress, float pan) {
    if (seProgress.isPlaying()) seProgress.source()->pan = pan;
}

void SoundManager::ChangeSELoop(const std::string& seId, bool loop) {
    ForEachPlaying(seId, [&](SoundSource& source) { source.loop = loop; });
}
void SoundManager::ChangeSELoop(const SEProgress& seProgress, bool loop) {
    if (seProgress.isPlaying()) seProgress.source()->loop = loop;
}

bool SoundManager::IsPlayingAnySE() {
    for (const auto& [id, sources] : *seProgress)
        if (std::any_of(sources.begin(), sources.end(), [](const SEProgress& progress) { return progress.isPlaying(); })) return true;
    return false;
}

void SoundManager::StopLoopingSE() {
    for (const auto& [id, sources] : *seProgress)
        for (const SEProgress& progress : sources)
            if (progress.isPlaying() && progress.source()->loop) StopSE(progress);
}

void SoundManager::CleanSEHistory(bool isForceAll) {
    for (auto& [id, sources] : *seProgress) {
        const Ref<SoundClip> clip = sources.empty() || sources.front().isDestroyed() ? nullptr : sources.front().source()->clip;
        for (const SEProgress& progress : sources)
            if (isForceAll || !progress.isPlaying()) progress.Destroy();
        std::erase_if(sources, [](const SEProgress& progress) { return progress.isDestroyed(); });
        if (clip && sources.empty()) clip->Release();
    }
}

} // namespace game
