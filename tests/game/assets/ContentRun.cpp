#include "tests/game/assets/ContentRun.h"
#include "engine/assets/BundleWriter.h"
#include "engine/files/Files.h"
#include "game/assets/AssetListDependencies.h"
#include "game/assets/AssetRequests.h"

std::string WareBundle(const std::string& name, int worth) {
    BundleWriter writer;
    writer.Add(name, "Ware", ".json", R"({"worth":)" + std::to_string(worth) + "}");
    return writer.Bytes();
}

ContentRun::ContentRun(const std::filesystem::path& device) : engine({.store = device}) {
    NamedClasses().Add<Ware>();
    engine.Begin(AssetListLoader::Create);
}

void ContentRun::Frames(int count) {
    for (int i = 0; i < count; ++i) engine.Frame(1 / 30.);
}

bool ContentRun::Finish(FrameTask task, int frames) {
    bool isRunning = task.Step();
    for (int i = 0; isRunning && i < frames; ++i) {
        Frames(1);
        isRunning = task.Step();
    }
    return !isRunning;
}

void ContentStore::Store(const std::string& bundle, const std::string& bytes) const { Files::Write(StoredFile(bundle), bytes); }

void ContentStore::StoreList(const BundleList& bundles) const {
    Files::Write(StoredFile("AssetDependencies.txt"), AssetListDependencies::ToJson(bundles));
}
