#pragma once
#include "tools/models/Model.h"
#include <filesystem>

namespace props {

/// Builds what a JSON file describes: things that are put together from plain pieces, such as a truck or a phone. Metres, x to the left,
/// y up, z forward. Throws with the place of a mistake.
///
///     {"Cab": {"at": [0, 0, 0], "picture": [-2.4, 1.1, 7.6, 2.6], "pieces": [
///         {"material": "Chrome", "size": [2.6, 0.4, 0.8], "at": [0, 0.6, 0.1], "bevel": 0.05},
///         {"material": "Paint", "side": [[0, 1], [-0.3, 2.9], [-2, 3], [-2, 1]], "width": 2.4, "round": 0.1, "narrow": 0.1},
///         {"material": "Tyre", "turned": [[-0.1, 0.4], [0.1, 0.4]], "axis": "x", "mirrored": true, "count": 3, "step": [0, 0, -1]}],
///         "parts": {"Door": {"at": [1.2, 0, -10], "pieces": []}}}}
///
/// `picture`: the part of the flanks that texture coordinates span: its front end and foot, its length and height. What is written there
/// reads from left to right on both.
models::Model BuildProp(const std::filesystem::path& description);

} // namespace props
