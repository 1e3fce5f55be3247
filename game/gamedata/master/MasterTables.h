#pragma once
#include "engine/core/Object.h"
#include "game/gamedata/master/Forward.h"
#include <compare>
#include <filesystem>
#include <map>
#include <string>

namespace game {

/// Something wrong in a table, told to the person who wrote it.
struct TableMistake {
    std::string file;
    int line = 0;                                             // from 1; 0: the file as a whole
    std::string what;

    /// `file:line: what`
    std::string text() const { return file + ":" + (line > 0 ? std::to_string(line) + ":" : "") + " " + what; }
    auto operator<=>(const TableMistake&) const = default;
};

using engine::Ref;

/// The master data as designers write it: one file a table, named after its class,
///
///     {"rows": [{"id": "CAR_00000001", "_nameMulti": […], "_gripScale": 1.04, …}, …]}
///
/// Reads it strictly and finds what would otherwise show only in the game. `AddGameDataClasses` must have run. Rows are
/// assets: only one thread may read them, and they stay until they are destroyed or swept.
class MasterTables {
public:
    struct Row {
        std::string id;
        std::string className;
        std::string record;                                   // its fields as JSON, without the identifier
        Ref<BaseMaster> master;
        std::string file;
        size_t position = 0;                                  // in the file's text
    };

    /// All tables of a folder, checked.
    static MasterTables OfFolder(const std::filesystem::path& folder);

    /// `file` is the table's path, as mistakes will name it.
    void Read(const std::string& file, std::string text);
    /// Finds what takes all tables to see. Called once, after they are read.
    void CheckReferences();

    const std::vector<Row>& rows() const { return m_Rows; }
    std::vector<Ref<BaseMaster>> masters() const;
    /// In the order of files and lines.
    const std::vector<TableMistake>& mistakes() const { return m_Mistakes; }

private:
    friend class TableReferences;
    void ReadRow(Row row);
    /// At the last of the quoted words, each looked for behind the one before.
    void Report(const Row& row, std::initializer_list<std::string_view> words, std::string what);
    void Report(const std::string& file, size_t position, std::string what);
    /// Of a table whose rows are lost.
    void ReportBroken(const std::string& file, size_t position, std::string what);

    std::vector<Row> m_Rows;
    std::vector<TableMistake> m_Mistakes;
    bool m_IsBroken = false;                                  // then hundreds of references seem wrong, and hide what is
    std::map<std::string, std::string> m_Texts;               // by file
};

} // namespace game
