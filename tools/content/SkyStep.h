#pragma once
#include "tools/content/Step.h"

namespace content {

/// Turns surroundings, photographed ("skies/<name>.exr") or built from lamps (`.xml`), into what reflections and light need:
/// `<name>.sky`.
class SkyStep : public Step {
public:
    void AddTasks(const Sources& sources, Plan& plan) const override;
    std::vector<std::string> codeFolders() const override;
};

} // namespace content
