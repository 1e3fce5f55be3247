#pragma once
#include "tools/content/Step.h"

namespace content {

/// Builds the roads that "courses/" describes, each as the bundle of a scene: "Kirigaseki_Snake.txt" is what a stage's row calls
/// "Kirigaseki_Snake". What "sets/" describes becomes packaged templates for cutscenes.
class CourseStep : public Step {
public:
    void AddTasks(const Sources& sources, Plan& plan) const override;
    std::vector<std::string> codeFolders() const override;
};

} // namespace content
