#pragma once
#include "tools/content/Step.h"

namespace content {

/// Calls `run` once for each task, on several threads, never before the tasks in its `after` have succeeded.
/// What follows a failed task (`run` gave false) is left out.
void RunTasks(const std::vector<Task>& tasks, unsigned threads, const std::function<bool(size_t)>& run);

} // namespace content
