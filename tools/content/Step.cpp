#include "tools/content/Step.h"

#include <utility>

namespace content {

std::size_t Plan::Add(Task task) {
    m_Tasks.push_back(std::move(task));
    return m_Tasks.size() - 1;
}

const std::vector<Task>& Plan::tasks() const { return m_Tasks; }

std::vector<std::string> Step::codeFolders() const { return {"content"}; }

}
