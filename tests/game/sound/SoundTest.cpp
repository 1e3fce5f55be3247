#include "tests/game/sound/SoundTest.h"
#include "engine/assets/BundleWriter.h"
#include "engine/files/Files.h"
#include "game/assets/AssetRequests.h"

static Ref<SoundClip> Silence(const std::string& name, float seconds) {
    return SoundClip::Make(name, 1000, 1, std::vector<float>(size_t(seconds * 1000)));
}

SoundTest::SoundTest() : engine({.data = "content", .store = device.path}) {
    Resources& resources = PackagedResources();
    for (const std::string id : {"Tick", "Bell"}) resources.AddMade("SEClips/" + id, [id] { return Silence(id, 0.5f); });
    const auto load = [](const std::string& name, const std::string& seconds) { return Silence(name, std::stof(seconds)); };
    resources.AddLoader({"sounds", ".silence", &ClassOf<SoundClip>(), load});
    for (const std::string id : {"night", "race"}) {
        BundleWriter bundle;
        bundle.Add(id, "SoundClip", ".silence", "10");
        Files::Write(device.path / "AssetBundles/Android/bgmclips" / id, bundle.Bytes());
    }
    engine.Begin(AssetListLoader::Create);
}

void SoundTest::Begin() {
    const auto service = NewObject("SoundManager");
    KeepAcrossScenes(service);
    service->Add<SoundManager>();
    engine.Frame(0.1);
}

void SoundTest::Frames(int count, double seconds) {
    for (int i = 0; i < count; ++i) engine.Frame(seconds);
}

void SoundTest::Arrive() {
    for (int i = 0; i < 500 && SoundManager::isLoadingBGM(); ++i) engine.Frame(0.001);
}

Ref<SoundSource> SoundTest::MusicSource() { return SoundManager::instance()->Get<SoundSource>(); }
