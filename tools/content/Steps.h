#pragma once

#include <memory>
#include <vector>

#include "tools/content/Step.h"

namespace content {

/// Every kind of content that the game has.
std::vector<std::unique_ptr<Step>> AllSteps();

}
