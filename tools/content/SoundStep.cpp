#include "tools/content/SoundStep.h"
#include "engine/assets/BundleWriter.h"
#include "game/gamedata/AssetListManager.h"
#include "tools/content/Sources.h"
#include "tools/content/Work.h"
#include "tools/sounds/Mixdown.h"
#include "tools/sounds/Strokes.h"
#include "tools/sounds/Vorbis.h"

namespace content {

using game::AssetListManager;

static constexpr float effectQuality = 0.4f;
static constexpr float musicQuality = 0.2f;

static void WriteBundle(game::Assets<engine::SoundClip>& list, const std::string& id, std::string sound, Work& work) {
    engine::BundleWriter bundle;
    bundle.Add(id, "SoundClip", ".ogg", std::move(sound));
    work.WriteBundle(game::AssetListUtility::BundleName(list->parentDirectory(), id), bundle.Bytes());
}

static sounds::Effect ReadEffect(const Source& source, Work& work) { return sounds::ReadEffect(work.Read(source), source.file.string()); }

static sounds::Wave PlayMusic(const Source& source, const std::vector<Source>& scenery, Work& work) {
    const auto findScenery = [&](const std::string& name) {
        for (const Source& sound : scenery)
            if (sound.file.stem() == name) return ReadEffect(sound, work);
        throw Mistake{source.file.string(), 0, "there is no scenery " + name};
    };
    return sounds::Play(sounds::ReadScore(work.Read(source), source.file.string()), findScenery);
}

/// Named as its loop: "engines/Engine_Default".
static void WriteStrokes(const sounds::Effect& engine, const std::string& id, Work& work) {
    const sounds::Strokes strokes = sounds::StrokesOf(engine);
    std::string record = "<EngineSynthAudioClip";
    for (const auto& [field, waves] : {std::pair("lowClips", &strokes.low), std::pair("hiClips", &strokes.high)}) {
        record += std::string(" ") + field + "=\"";
        for (size_t i = 0; i < waves->size(); ++i) {
            const std::string name = "engines/" + id + "/" + field + std::to_string(i + 1);
            work.Write("sounds/" + name + ".ogg", sounds::PackVorbis((*waves)[i], effectQuality));
            record += (i ? " " : "") + name;
        }
        record += "\"";
    }
    work.Write("records/engines/" + id + ".xml", record + "/>\n");
}

void SoundStep::AddTasks(const Sources& sources, Plan& plan) const {
    for (const Source& source : sources.Below("sounds/effects", {".xml"})) {
        const std::string id = source.file.stem().string();
        const auto run = [source, id](Work& work) {
            sounds::Wave sound = sounds::Play(ReadEffect(source, work));
            work.Write("sounds/" + AssetListManager::seClipData->GetAssetPath(id) + ".ogg", sounds::PackVorbis(sound, effectQuality));
        };
        plan.Add({"sound " + id, run, {}, {}});
    }
    for (const Source& source : sources.Below("sounds/engines", {".xml"})) {
        const std::string id = source.file.stem().string();
        const auto run = [source, id](Work& work) {
            const sounds::Effect engine = ReadEffect(source, work);
            WriteBundle(AssetListManager::engineSeClipData, id, sounds::PackVorbis(sounds::Play(engine), effectQuality), work);
            WriteStrokes(engine, id, work);
        };
        plan.Add({"engine " + id, run, {}, {}});
    }
    const std::vector<Source> scenery = sources.Below("sounds/scenery", {".xml"});
    for (const Source& source : sources.Below("sounds/music", {".score"})) {
        const std::string id = source.file.stem().string();
        const auto run = [source, id, scenery](Work& work) {
            WriteBundle(AssetListManager::bgmClipData, id, sounds::PackVorbis(PlayMusic(source, scenery, work), musicQuality), work);
        };
        plan.Add({"music " + id, run, {}, {}});
    }
}

std::vector<std::string> SoundStep::codeFolders() const { return {"sounds"}; }

} // namespace content
