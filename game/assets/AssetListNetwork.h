#pragma once
#include "game/assets/AsyncProgress.h"
#include "game/foundation/Game.h"

namespace engine {
class WebRequest;
}

namespace game {

/// Brings the content on the device up to date with the asset server. It never gives up: what fails is tried again, and
/// after some tries a dialog asks the player to look after the connection. Whatever interrupts it, no bundle is ever half
/// there, and the next download goes on from what has arrived.
class AssetListNetwork {
public:
    static constexpr int downloadAutoRetrieCount = 5;         // before the dialog
    static constexpr double retrieWaitSeconds = 1;
    static constexpr double timeOutSeconds = 30;              // without any progress
    static constexpr size_t autoSaveDependenciesInterval = 30;// bundles
    static constexpr size_t transfersAhead = 12;              // asked for while one is being stored

    /// Runs in the active scene and ends with it.
    static std::shared_ptr<AsyncProgress> DownloadAllAssets(const std::string& assetAdress);
    static bool isDownloadCompletedAssets();

    struct DownloadCount {
        int current, max;                                     // the first bundle is 1
    };
    static DownloadCount GetDownloadCount();
    /// False until the server's list has been compared.
    static bool isLoadedDownloadCount();

    /// Notes what has arrived so far; for the moment when the player leaves the game.
    static void SaveDownloadProcess();

    /// Makes the task that tells the player of an error and ends when the player wants to try again. Set by those who have
    /// dialogs.
    static void errorDialog(std::function<FrameTask()> show);
    /// The same for a disk that is full or can't be written to.
    static void diskDialog(std::function<FrameTask()> show);

    /// Looks at what has arrived and keeps it; false when it is no good, which counts as a failed try.
    using SaveLogic = std::function<bool(const WebRequest&)>;
    /// One file. Ends only when it is there. Its first try may be under way already.
    static FrameTask Download(std::string url, SaveLogic saveLogic, std::shared_ptr<WebRequest> begun = {});
    /// Ends only when the file is on the disk.
    static FrameTask Store(std::string path, std::string bytes);
};

} // namespace game
