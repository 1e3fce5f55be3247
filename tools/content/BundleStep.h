#pragma once
#include "tools/content/Step.h"

namespace content {

/// Makes a bundle of each row of the tables in "master/", and of each picture that the game loads by an identifier.
class BundleStep : public Step {
public:
    void AddTasks(const Sources& sources, Plan& plan) const override;
    std::vector<std::string> codeFolders() const override;
};

} // namespace content
