#pragma once
#include "tools/content/Step.h"
#include <memory>
#include <vector>

namespace content {

/// Every kind of content that the game has.
std::vector<std::unique_ptr<Step>> AllSteps();

} // namespace content
