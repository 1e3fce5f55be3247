#include "tools/content/Step.h"

namespace content {

size_t Plan::Add(Task task) {
    m_Tasks.push_back(std::move(task));
    return m_Tasks.size() - 1;
}

std::vector<std::string> Step::codeFolders() const { return {"content"}; }

} // namespace content
