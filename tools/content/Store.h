#pragma once
#include "tools/content/Records.h"
#include <vector>

namespace content {

struct Task;

/// What was made once on this machine, for every build folder: the same task with the same sources is not run again. What nobody
/// wanted for three days is thrown away. A store that cannot be read or written is as good as none.
class Store {
public:
    /// The places that differ from one build folder to the next, by names that stay.
    using Places = std::vector<std::pair<std::string, std::filesystem::path>>;

    /// Without a folder nothing is kept.
    Store(std::filesystem::path folder, Places places) : m_Folder(std::move(folder)), m_Places(std::move(places)) {}

    /// Writes the task's files, if they were ever made from what its sources hold now.
    bool Fetch(const Task& task, Record& record) const;
    void Keep(const Task& task, const Record& record) const;
    void ThrowAwayOld() const;

private:
    bool Find(const Task& task, Record& record) const;
    void Add(const Task& task, const Record& record) const;
    std::string Portable(const std::filesystem::path& file) const;
    std::filesystem::path Local(const std::string& name) const;
    std::filesystem::path ListOf(const Task& task) const;

    std::filesystem::path m_Folder;
    Places m_Places;
};

} // namespace content
