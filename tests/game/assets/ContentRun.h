#pragma once
#include "engine/assets/Asset.h"
#include "engine/run/FullEngine.h"
#include "game/assets/AssetList.h"
#include "game/foundation/Game.h"
#include "tests/engine/files/TemporaryFolder.h"
#include <gtest/gtest.h>

using namespace game;

/// An asset for the tests.
class Ware : public Asset {
public:
    int worth = 0;
    void fields(Fields& f) override { f("worth", worth); }
};

/// A bundle with one such asset.
std::string WareBundle(const std::string& name, int worth);

/// The game's assets on one device, without the game around them.
class ContentRun {
public:
    explicit ContentRun(const std::filesystem::path& device);

    void Frames(int count);
    /// Runs the task to its end, at most for so many frames.
    bool Finish(FrameTask task, int frames = 1000);
    /// None when the device has no such asset.
    template <class T> Ref<T> Load(const char* pattern, std::string_view id) {
        const auto requiest = AssetList<T>(pattern).GetDataAsync(id);
        for (int i = 0; i < 100 && requiest->keepWaiting(); ++i) Frames(1);
        return requiest->asset();
    }

    FullEngine engine;
};

/// A device that is empty at first, with what it has downloaded.
struct ContentStore {
    void Store(const std::string& bundle, const std::string& bytes) const;
    void StoreList(const BundleList& bundles) const;
    std::filesystem::path StoredFile(const std::string& bundle) const { return device.path / "AssetBundles/Android" / bundle; }

    const TemporaryFolder device;
};

class ContentTest : public testing::Test, protected ContentStore {};
