#pragma once
#include "tools/content/Step.h"

namespace content {

/// Builds the things that "props/" describes, each as a packaged model, and what is painted on them.
class PropStep : public Step {
public:
    void AddTasks(const Sources& sources, Plan& plan) const override;
    std::vector<std::string> codeFolders() const override { return {"props"}; }
};

} // namespace content
