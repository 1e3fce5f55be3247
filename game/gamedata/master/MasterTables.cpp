#include "game/gamedata/master/MasterTables.h"
#include "engine/data/JsonErrors.h"
#include "engine/data/JsonText.h"
#include "engine/files/Files.h"
#include "game/gamedata/master/BaseMaster.h"
#include "game/gamedata/master/TableReferences.h"
#include <nlohmann/json.hpp>

namespace game {

using Json = nlohmann::ordered_json;

namespace {

/// What the row did not take over from its record: a field it doesn't have, a value that doesn't fit.
struct LostField {
    std::string name;
    std::string what;
};

bool SameNumber(const Json& a, const Json& b) { return a.get<double>() == b.get<double>() || a.get<float>() == b.get<float>(); }

void FindLostFields(const Json& record, const Json& kept, const std::string& name, std::vector<LostField>& lost) {
    if (record.is_object() && kept.is_object()) {
        for (const auto& [key, value] : record.items()) {
            if (kept.contains(key)) FindLostFields(value, kept[key], key, lost);
            else lost.push_back({key, "there is no field " + key});
        }
    } else if (record.is_array() && kept.is_array() && record.size() == kept.size()) {
        for (size_t i = 0; i < record.size(); ++i) FindLostFields(record[i], kept[i], name, lost);
    } else if (record.is_array() && kept.is_array()) {
        lost.push_back({name, name + " takes " + std::to_string(kept.size()) + " entries, not " + std::to_string(record.size())});
    } else if (record.is_number() && kept.is_number() ? !SameNumber(record, kept) : record != kept) {
        lost.push_back({name, name + " cannot be " + record.dump()});
    }
}

} // namespace

MasterTables MasterTables::OfFolder(const std::filesystem::path& folder) {
    std::vector<std::filesystem::path> files;
    for (const auto& entry : std::filesystem::directory_iterator(folder))
        if (entry.path().extension() == ".json") files.push_back(entry.path());
    std::sort(files.begin(), files.end());

    MasterTables tables;
    for (const std::filesystem::path& file : files) tables.Read(file.string(), Files::Read(file));
    tables.CheckReferences();
    return tables;
}

void MasterTables::Read(const std::string& file, std::string givenText) {
    const std::string& text = m_Texts[file] = std::move(givenText);
    const std::string className = std::filesystem::path(file).stem().string();
    Json table;
    try {
        table = Json::parse(text);
    } catch (const Json::parse_error& error) {
        return ReportBroken(file, error.byte, PlainMessage(error));
    }
    if (!table.is_object() || table.size() != 1 || !table.contains("rows") || !table["rows"].is_array())
        return ReportBroken(file, 0, "a table is {\"rows\": […]}");

    size_t position = 0;
    for (Json& record : table["rows"]) {
        if (!record.is_object() || !record.contains("id") || !record["id"].is_string())
            return ReportBroken(file, position, "the row behind this one has no id");
        const auto id = record["id"].get<std::string>();
        position = text.find(Json(id).dump(), text.find("\"id\"", position) + 1);
        record.erase("id");
        ReadRow({id, className, record.dump(), nullptr, file, position});
    }
}

void MasterTables::ReadRow(Row row) {
    const ClassInfo* info = NamedClasses().Find(row.className);
    const Ref<Object> made = info && info->make && !info->isComponent ? info->make() : nullptr;
    row.master = dynamic_cast<BaseMaster*>(made.get());
    if (!row.master) {
        Destroy(made);
        return Report(row, {}, "there is no table of the name " + row.className);
    }
    row.master->assetClass = info;
    row.master->id(row.id);
    FromJson(row.record, *row.master);

    std::vector<LostField> lost;
    FindLostFields(Json::parse(row.record), Json::parse(ToJson(*row.master)), "", lost);
    for (const LostField& field : lost) Report(row, {field.name}, field.what);
    m_Rows.push_back(std::move(row));
}

void MasterTables::CheckReferences() {
    if (!m_IsBroken) TableReferences(*this).Check();
    std::sort(m_Mistakes.begin(), m_Mistakes.end());
}

std::vector<Ref<BaseMaster>> MasterTables::masters() const {
    std::vector<Ref<BaseMaster>> masters;
    for (const Row& row : m_Rows) masters.push_back(row.master);
    return masters;
}

void MasterTables::Report(const Row& row, std::initializer_list<std::string_view> words, std::string what) {
    const std::string& text = m_Texts[row.file];
    size_t position = row.position;
    for (const std::string_view word : words) {
        const size_t found = text.find(Json(word).dump(), position + 1);
        if (found != text.npos) position = found;
    }
    Report(row.file, position, row.id + ": " + what);
}

void MasterTables::ReportBroken(const std::string& file, size_t position, std::string what) {
    m_IsBroken = true;
    Report(file, position, std::move(what));
}

void MasterTables::Report(const std::string& file, size_t position, std::string what) {
    const std::string_view before = std::string_view(m_Texts[file]).substr(0, position);
    m_Mistakes.push_back({file, int(std::count(before.begin(), before.end(), '\n')) + 1, std::move(what)});
}

} // namespace game
