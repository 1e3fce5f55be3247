#pragma once
#include "tools/content/Step.h"

namespace content {

/// Packages the fonts that "fonts/fonts.json" lists. A face with `from` is taken from the fonts installed on this machine;
/// with `characters` (ranges like "4E00-9FFF"), only those go into the package.
class FontStep : public Step {
public:
    void AddTasks(const Sources& sources, Plan& plan) const override;
};

} // namespace content
