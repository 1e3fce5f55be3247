#pragma once

#include "tools/content/Step.h"

namespace content {

/// Builds the cars that "models/cars/" describes: `<car>.glb` to look at and `<car>-race.glb` with fewer triangles; the
/// same for the parts of "models/parts/", which are named after their identifier.
/// A finished .glb file there is packaged as it is, in place of a description of the same name.
class ModelStep : public Step {
public:
    void AddTasks(const Sources& sources, Plan& plan) const override;
    std::vector<std::string> codeFolders() const override;
};

}
