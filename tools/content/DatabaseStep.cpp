/*
 * Builds one database file per JSON source. A task reads the text, then the writer parses it
 * inside WriteWith, creates a table for each known row class and inserts the records. Unknown
 * tables and columns that do not survive the conversion become complaints at their line.
 */
#include "tools/content/DatabaseStep.h"
#include "engine/data/JsonText.h"
#include "engine/files/Database.h"
#include "game/gamedata/database/ImageRows.h"
#include "game/gamedata/database/StageRows.h"
#include "tools/content/Formats.h"
#include "tools/content/Sources.h"
#include "tools/content/Work.h"
#include <nlohmann/json.hpp>

namespace content {

using nlohmann::json;

namespace {

class DatabaseWriter {
public:
    DatabaseWriter(const Source& source, Work& work) : m_Source(source), m_Work(work), m_Text(work.Read(source)) {}

    void Write(const std::filesystem::path& file) {
        // Tables must start empty, so an earlier file goes first; if there is none, this does
        // nothing.
        std::filesystem::remove(file);
        engine::Database database(file);
        const json tables = ParseJson(m_Source, m_Text);
        for (const auto& [name, rows] : tables.items()) {
            // The chain stops at the first class whose name matches. A new table needs its class
            // added here, or its name is reported as unknown.
            const bool isKnown = Write<game::Agent>(database, name, rows) || Write<game::AgentIcon>(database, name, rows) ||
                                 Write<game::Photos>(database, name, rows) || Write<game::Stage>(database, name, rows) ||
                                 Write<game::StageParent>(database, name, rows);
            if (!isKnown) Complain(name, "there is no table " + name);
        }
    }

private:
    template <class Row> bool Write(engine::Database& database, const std::string& name, const json& rows) {
        if (name != engine::ClassName<Row>()) return false;
        database.CreateTable<Row>();
        for (const json& record : rows) {
            Row row;
            engine::FromJson(record.dump(), row);
            // The row is turned back into JSON to see what it kept. A misspelt "stage_nam" is
            // missing there, and a value that its field cannot hold comes back different; both are
            // reported, and the row is inserted all the same.
            const json kept = json::parse(engine::ToJson(row));
            for (const auto& [column, value] : record.items())
                if (!kept.contains(column) || kept[column] != value) Complain(column, name + " cannot have " + column + " " + value.dump());
            database.Insert(row);
        }
        return true;
    }

    // Parsed JSON has no line numbers, so the quoted name is looked up in the text.
    void Complain(const std::string& name, const std::string& what) { m_Work.Complain(m_Source, LineOf(m_Text, '"' + name + '"'), what); }

    const Source& m_Source;
    Work& m_Work;
    std::string m_Text;
};

} // namespace

void DatabaseStep::AddTasks(const Sources& sources, Plan& plan) const {
    for (const Source& source : sources.Below("databases", {".json"})) {
        const auto run = [source](Work& work) {
            DatabaseWriter writer(source, work);
            work.WriteWith("databases/" + source.name() + ".db", [&](const std::filesystem::path& file) { writer.Write(file); });
        };
        plan.Add({"database " + source.name(), run, {}, {}});
    }
}

} // namespace content
