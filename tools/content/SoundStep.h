#pragma once
#include "tools/content/Step.h"

namespace content {

/// Makes the sounds that are described in "sounds/": effects are packaged, the pieces of music and the engines of the cars are
/// downloaded.
class SoundStep : public Step {
public:
    void AddTasks(const Sources& sources, Plan& plan) const override;
    std::vector<std::string> codeFolders() const override;
};

} // namespace content
