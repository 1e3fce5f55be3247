#pragma once
#include "game/foundation/assets/BundleList.h"

namespace game {

/// What has to change on the device to have the content of a server's list.
struct BundleDifference {
    BundleDifference(const BundleList& server, const BundleList& local);

    /// First those that the device should have had, in its order, then the new ones. A bundle that had a record on the device
    /// keeps it here, so that an interrupted download does not pass for a complete one.
    BundleList wanted;
    std::vector<std::string> gone;
};

} // namespace game
