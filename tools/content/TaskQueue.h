#pragma once

#include <cstddef>
#include <functional>
#include <vector>

#include "tools/content/Step.h"

namespace content {

/// Calls `run` once for each task, on several threads, never before the tasks in its `after` have succeeded.
/// What follows a failed task (`run` gave false) is left out.
void RunTasks(const std::vector<Task>& tasks, unsigned threads, const std::function<bool(std::size_t)>& run);

}
