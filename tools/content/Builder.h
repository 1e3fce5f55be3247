#pragma once
#include "tools/content/Mistake.h"
#include "tools/content/Step.h"
#include <atomic>
#include <filesystem>
#include <memory>
#include <string>
#include <vector>

namespace content {

struct Folders {
    std::vector<std::filesystem::path> sources;
    /// Receives the packaged files and nothing else. Beside it, "<made>.downloads" is the folder of the asset server, and
    /// "<made>.work" has what later builds need.
    std::filesystem::path made;
    /// The folder tools/, watched for changes of the steps' code; empty: not watched.
    std::filesystem::path code;
    /// Keeps what was made for other build folders; empty: nothing is kept.
    std::filesystem::path store;
};

struct Outcome {
    std::vector<Mistake> mistakes;                            // sorted, each once; empty: everything stands
    std::vector<std::string> built;                           // names of the tasks that ran, sorted
};

/// How far a build is, for whoever watches it meanwhile.
struct Progress {
    std::atomic<size_t> pieces = 0, done = 0;
};

/// Brings the packaged files up to date: runs the tasks whose files or settings changed, beside each other, and removes
/// what nothing makes any more. The same sources give the same bytes. A task with mistakes leaves the others running.
Outcome Build(const std::vector<std::unique_ptr<Step>>& steps, const Folders& folders, unsigned threads, Progress& progress);

} // namespace content
