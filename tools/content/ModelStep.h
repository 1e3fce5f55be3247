#pragma once
#include "tools/content/Step.h"

namespace content {

/// Builds the cars of "models/cars/" that scenes name: `<car>.glb` to look at and `<car>-race.glb` with fewer triangles. All
/// others come in bundles, see CarStep.
/// A finished .glb file there is packaged as it is, in place of a description of the same name.
class ModelStep : public Step {
public:
    void AddTasks(const Sources& sources, Plan& plan) const override;
    std::vector<std::string> codeFolders() const override;
};

} // namespace content
