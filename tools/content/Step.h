#pragma once
#include <functional>
#include <string>
#include <vector>

namespace content {

class Sources;
class Work;

/// The smallest thing that is built again on its own. It runs beside others, so its function shares nothing with them.
struct Task {
    std::string name;                                         // unique and the same in every build, e.g. "picture icons/home"
    std::function<void(Work&)> run;                           // reads and writes files through the Work alone
    std::vector<size_t> after;                                // tasks whose files it reads
    std::string settings;                                     // whatever else its result depends on, e.g. a list of names
};

class Plan {
public:
    /// The number under which later tasks can name this one in `after`.
    size_t Add(Task task);
    const std::vector<Task>& tasks() const { return m_Tasks; }

private:
    std::vector<Task> m_Tasks;
};

/// One kind of content. A new kind is a class of this sort, added in Steps.cpp.
class Step {
public:
    virtual ~Step() = default;
    /// Adds the tasks for what the sources hold now. What it reads here itself and the tasks use goes into their settings.
    virtual void AddTasks(const Sources& sources, Plan& plan) const = 0;
    /// Folders below tools/ whose code makes this content; a change there builds it again.
    virtual std::vector<std::string> codeFolders() const;
};

} // namespace content
