#pragma once

#include "tools/content/Step.h"

namespace content {

/// Makes what the game downloads: a bundle for each row of the tables in "master/" and for each picture that is loaded by an
/// identifier, and the list of them all. The names of the bundles are those under which the game's asset lists look.
class BundleStep : public Step {
public:
    void AddTasks(const Sources& sources, Plan& plan) const override;
};

}
