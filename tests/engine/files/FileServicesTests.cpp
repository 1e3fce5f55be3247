/*
 * Checks what the file services do as the engine runs: preferences are flushed when the game is
 * paused or quits, and background writes are reported complete by a frame. Each check uses an
 * engine of its own, and values that should last are read back through a second engine on the same
 * folder.
 */
#include "engine/files/BackgroundWrites.h"
#include "engine/files/Files.h"
#include "engine/files/FileServices.h"
#include "engine/files/Folders.h"
#include "engine/files/PreferenceStore.h"
#include "tests/engine/files/TemporaryFolder.h"

#include <gtest/gtest.h>

using namespace engine;

static EngineSetup StoredIn(const std::filesystem::path& folder) {
    EngineSetup setup;
    setup.store = folder;
    return setup;
}

TEST(FileServices, PreferencesAreFlushedWhenTheGameIsLeft) {
    const TemporaryFolder folder;
    struct Case {
        const char* how;
        void (*leave)(Engine&);
        // What the next start finds: 1 if the coins reached the disk, 0 if they were lost.
        int stored;
    };
    const Case cases[] = {
        {"paused", [](Engine& engine) { engine.Pause(true); }, 1},
        {"shown again", [](Engine& engine) { engine.Pause(false); }, 0},
        {"ended", [](Engine& engine) { engine.Quit(); }, 1},
    };
    for (const Case& expected : cases) {
        {
            // This engine has to be gone before the next one opens the same folder, as a store
            // admits one user at a time. The case "shown again" also proves that neither a frame
            // nor the end of the engine flushes by itself.
            Engine engine(StoredIn(folder.path / expected.how));
            AddFileServices(engine);
            Preferences().SetInt("coins", 1);
            expected.leave(engine);
            engine.Frame(1 / 30.);
        }
        Engine engine(StoredIn(folder.path / expected.how));
        AddFileServices(engine);
        EXPECT_EQ(Preferences().GetInt("coins"), expected.stored) << expected.how;
    }
}

TEST(FileServices, BackgroundWritesAreCompleteInTheNextFrame) {
    std::filesystem::path folder;
    {
        Engine engine;
        AddFileServices(engine);
        folder = PersistentFolder();
        const auto path = folder / "photos/1.png";
        WriteInBackground(path, [] { return std::string("picture"); });
        // Completion counts from the next frame on, so a caller sees no change in the middle of a
        // frame.
        EXPECT_FALSE(IsComplete(path));
        engine.Frame(1 / 30.);
        EXPECT_TRUE(IsComplete(path));
        EXPECT_EQ(Files::Read(path), "picture");

        std::string log;
        engine.onLog.Add([&log](const LogEntry& entry) { log += std::to_string(int(entry.kind)); });
        MuteLog(true);
        // The path is a file by now and cannot serve as a folder, so this write must fail.
        WriteInBackground(path / "below a file", [] { return std::string("picture"); });
        // The second frame would add another number to the log if the failure were reported again.
        for (int i = 0; i < 2; ++i) engine.Frame(1 / 30.);
        MuteLog(false);
        EXPECT_EQ(log, std::to_string(int(LogKind::Warning))) << "no exception: nobody has to do anything about it";
    }
    EXPECT_FALSE(Files::Exists(folder)) << "without a folder for the store, nothing is left";
}
