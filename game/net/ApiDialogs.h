#pragma once
#include "game/foundation/Game.h"

namespace game {

/// What the player hears when a request fails.
class ApiDialogs {
public:
    /// Ends when the player wants to try again.
    static FrameTask ShowErrorDialog();
    /// Ends when the player has made room on the disk.
    static FrameTask ShowDiskDialog();
    /// Never ends. Its button leads to the page that tells about the maintenance.
    static FrameTask ShowMentenanceDialog();
    /// Its button leads to the download.
    static FrameTask ShowDownloadDialog();
};

} // namespace game
