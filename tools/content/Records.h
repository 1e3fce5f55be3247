#pragma once

#include <filesystem>
#include <map>
#include <string>

namespace content {

/// What a task did when it last succeeded: fingerprints by path.
struct Record {
    std::string settings;
    std::map<std::filesystem::path, std::string> reads;
    std::map<std::filesystem::path, std::string> writes;
};

/// The records of the last build by the names of the tasks. Unreadable or missing: no records, so all is built.
std::map<std::string, Record> LoadRecords(const std::filesystem::path& file);
void SaveRecords(const std::filesystem::path& file, const std::map<std::string, Record>& records);

}
