#pragma once
#include "tools/content/Step.h"
#include <functional>

namespace content {

struct Source;

/// Files that the game reads as they were written, once a check has passed them.
class CopyStep : public Step {
public:
    /// Throws or complains about what is wrong.
    using Check = std::function<void(const Source&, const std::string& text, Work&)>;

    /// A folder, or one file right in the content folder. With an extension, files of any other are mistakes.
    explicit CopyStep(std::string folder, std::string extension = {}, Check check = {});

    void AddTasks(const Sources& sources, Plan& plan) const override;

private:
    std::string m_Folder, m_Extension;
    Check m_Check;
};

} // namespace content
