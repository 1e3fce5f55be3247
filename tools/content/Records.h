#pragma once
#include <filesystem>
#include <map>
#include <string>

namespace content {

/// What a file held: see Disk.h.
struct FileState {
    std::string fingerprint;
    std::string stamp;
};
using FileStates = std::map<std::filesystem::path, FileState>;

/// What a task did when it last succeeded.
struct Record {
    std::string settings;
    FileStates reads, writes;
};

/// The records of the last build by the names of the tasks. Unreadable or missing: no records, so all is built.
std::map<std::string, Record> LoadRecords(const std::filesystem::path& file);
void SaveRecords(const std::filesystem::path& file, const std::map<std::string, Record>& records);

} // namespace content
