#include "tools/content/Store.h"
#include "tools/content/Disk.h"
#include "tools/content/Step.h"
#include <chrono>
#include <nlohmann/json.hpp>

namespace content {

namespace fs = std::filesystem;
using nlohmann::json;

static constexpr size_t resultsKept = 6;                      // of one task, each from other sources
static constexpr auto longUnused = std::chrono::hours(72);

std::string Store::Portable(const fs::path& file) const {
    for (const auto& [name, place] : m_Places) {
        const std::string start = (place / "").string();
        if (file.string().starts_with(start)) return "@" + name + "/" + file.string().substr(start.size());
    }
    return file.string();
}

fs::path Store::Local(const std::string& portable) const {
    for (const auto& [name, place] : m_Places)
        if (portable.starts_with("@" + name + "/")) return place / portable.substr(name.size() + 2);
    return portable;
}

fs::path Store::ListOf(const Task& task) const { return m_Folder / "tasks" / Fingerprint(task.name + "\n" + task.settings); }

static json ResultsIn(const fs::path& list) {
    const json results = json::parse(ReadFile(list).value_or("[]"), nullptr, false);
    return results.is_array() ? results : json::array();
}

using NamedFingerprints = std::map<std::string, std::string>;

static json Fingerprints(const FileStates& files, const std::function<std::string(const fs::path&)>& nameOf) {
    json fingerprints = json::object();
    for (const auto& [file, state] : files) fingerprints[nameOf(file)] = state.fingerprint;
    return fingerprints;
}

bool Store::Fetch(const Task& task, Record& record) const {
    try {
        return !m_Folder.empty() && Find(task, record);
    } catch (const std::exception&) {
        return false;
    }
}

void Store::Keep(const Task& task, const Record& record) const {
    try {
        if (!m_Folder.empty()) Add(task, record);
    } catch (const std::exception&) {                         // it will be made again elsewhere
    }
}

bool Store::Find(const Task& task, Record& record) const {
    for (const json& result : ResultsIn(ListOf(task))) {
        Record found{task.settings, {}, {}};
        const bool isSame = std::ranges::all_of(result.at("reads").get<NamedFingerprints>(), [&](const auto& read) {
            const fs::path file = Local(read.first);
            found.reads[file] = {read.second, Stamp(file)};
            const auto bytes = ReadFile(file);
            return bytes && Fingerprint(*bytes) == read.second;
        });
        if (!isSame) continue;
        const bool isWhole = std::ranges::all_of(result.at("writes").get<NamedFingerprints>(), [&](const auto& write) {
            const fs::path kept = m_Folder / "files" / write.second;
            const auto bytes = ReadFile(kept);
            if (!bytes || Fingerprint(*bytes) != write.second) return false;
            std::error_code isGone;
            fs::last_write_time(kept, fs::file_time_type::clock::now(), isGone);
            const fs::path file = Local(write.first);
            WriteFile(file, *bytes);
            found.writes[file] = {write.second, Stamp(file)};
            return true;
        });
        if (!isWhole) continue;
        record = std::move(found);
        return true;
    }
    return false;
}

void Store::Add(const Task& task, const Record& record) const {
    for (const auto& [file, state] : record.writes) {
        const fs::path kept = m_Folder / "files" / state.fingerprint;
        if (!fs::exists(kept))
            if (const auto bytes = ReadFile(file)) WriteFile(kept, *bytes);
    }
    const auto portable = [this](const fs::path& file) { return Portable(file); };
    json results = json::array({{{"reads", Fingerprints(record.reads, portable)}, {"writes", Fingerprints(record.writes, portable)}}});
    for (const json& earlier : ResultsIn(ListOf(task)))
        if (earlier != results[0] && results.size() < resultsKept) results.push_back(earlier);
    WriteFile(ListOf(task), results.dump());
}

void Store::ThrowAwayOld() const {
    std::error_code isBusy;                                   // with another build
    for (const char* part : {"files", "tasks"})
        for (const auto& entry : fs::directory_iterator(m_Folder / part, isBusy))
            if (fs::file_time_type::clock::now() - entry.last_write_time(isBusy) > longUnused) fs::remove(entry, isBusy);
}

} // namespace content
