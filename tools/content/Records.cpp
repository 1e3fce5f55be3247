#include "tools/content/Records.h"
#include "tools/content/Disk.h"
#include <nlohmann/json.hpp>

namespace content {

using nlohmann::json;

static json FilesToJson(const FileStates& files) {
    json object = json::object();
    for (const auto& [file, state] : files) object[file.string()] = {state.fingerprint, state.stamp};
    return object;
}

static FileStates FilesFromJson(const json& object) {
    FileStates files;
    for (const auto& [file, state] : object.items()) files[file] = {state.at(0), state.at(1)};
    return files;
}

std::map<std::string, Record> LoadRecords(const std::filesystem::path& file) {
    std::map<std::string, Record> records;
    try {
        const json all = json::parse(ReadFile(file).value_or("{}"));
        for (const auto& [name, entry] : all.items())
            records[name] = {entry.at("settings"), FilesFromJson(entry.at("reads")), FilesFromJson(entry.at("writes"))};
    } catch (const json::exception&) {
        records.clear();
    }
    return records;
}

void SaveRecords(const std::filesystem::path& file, const std::map<std::string, Record>& records) {
    json all = json::object();
    for (const auto& [name, record] : records)
        all[name] = {{"settings", record.settings}, {"reads", FilesToJson(record.reads)}, {"writes", FilesToJson(record.writes)}};
    WriteFile(file, all.dump(1));
}

} // namespace content
