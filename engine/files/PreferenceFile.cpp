#include "engine/files/PreferenceFile.h"
#include "engine/core/Log.h"
#include "engine/files/Ciphers.h"
#include "engine/files/Files.h"

#include <cstring>
#include <sqlite3.h>
#include <unistd.h>

namespace engine {

using SqlKind = SqlStatement::Kind;

// Floats are kept as their four bytes: SQLite makes nothing of what is not a number.
static std::string FloatToBytes(float value) { return std::string(reinterpret_cast<const char*>(&value), sizeof value); }

static Preference ReadPreference(const SqlStatement& row, int column) {
    if (row.kind(column) == SqlKind::Text) return row.text(column);
    if (row.kind(column) == SqlKind::Whole) return int32_t(row.whole(column));
    float value = 0;
    const std::string bytes = row.text(column);
    std::memcpy(&value, bytes.data(), std::min(bytes.size(), sizeof value));
    return value;
}

static void BindPreference(SqlStatement& statement, int place, const Preference& value) {
    if (const auto* text = std::get_if<std::string>(&value)) statement.BindText(place, *text);
    if (const auto* whole = std::get_if<int32_t>(&value)) statement.Bind(place, int64_t(*whole));
    if (const auto* real = std::get_if<float>(&value)) statement.BindBytes(place, FloatToBytes(*real));
}

// SQLite notices damage to its own structure, not to the values.
static int64_t PreferenceChecksum(const std::string& key, const Preference& value) {
    std::string bytes = key + '\0' + char(value.index());
    if (const auto* text = std::get_if<std::string>(&value)) bytes += *text;
    if (const auto* whole = std::get_if<int32_t>(&value)) bytes += std::to_string(*whole);
    if (const auto* real = std::get_if<float>(&value)) bytes += FloatToBytes(*real);
    int64_t sum;
    std::memcpy(&sum, Ciphers::Sha256(bytes).data(), sizeof sum);
    return sum;
}

PreferenceFile::PreferenceFile(std::filesystem::path path, PreferenceMap& values) : m_Path(std::move(path)) {
    // An empty file is one whose creation was interrupted, or which the disk has lost.
    if (Files::Exists(m_Path) && std::filesystem::file_size(m_Path) == 0) Files::Delete(m_Path);
    if (!Files::Exists(m_Path)) TakeCopy();
    if (!Open(values)) {
        Log(LogKind::Error, "The preference file was damaged and is put aside.");
        TakeCopy();
        if (!Open(values)) {
            Log(LogKind::Error, "The copy of the preference file is damaged, too. All preferences begin anew.");
            PutAside();
            if (!Open(values)) throw std::runtime_error("The preference file can't be kept on this disk: " + m_Path.string());
        }
    }
    if (!values.empty()) MakeCopy();
}

// Damage in the head or in the table's definition looks like a mistake in a command, or like a file that may not be written.
static bool IsDamage(const SqlError& error, const std::filesystem::path& file) {
    return error.fileDamaged() || error.kind() == SQLITE_ERROR || (error.kind() == SQLITE_READONLY && access(file.c_str(), W_OK) == 0);
}

bool PreferenceFile::Open(PreferenceMap& values) {
    values.clear();
    try {
        m_File = std::make_unique<SqlFile>(m_Path);
        // One synchronised write for each flush. The lock stays until the file is closed.
        m_File->Run("PRAGMA locking_mode = EXCLUSIVE; PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL");
        m_File->Run("PRAGMA wal_autocheckpoint = 64");        // pages: on a full disk, the file beside it may not grow for long
        m_File->Run("BEGIN EXCLUSIVE; COMMIT");
        SqlStatement check(*m_File, "PRAGMA integrity_check");
        if (!check.Next() || check.text(0) != "ok") return false;
        m_File->Run("CREATE TABLE IF NOT EXISTS preferences (key TEXT PRIMARY KEY, value, checksum INTEGER)");
        SqlStatement rows(*m_File, "SELECT key, value, checksum FROM preferences");
        while (rows.Next()) {
            const std::string key = rows.text(0);
            const Preference& value = values[key] = ReadPreference(rows, 1);
            if (rows.whole(2) != PreferenceChecksum(key, value)) return false;
        }
        return MayBeWritten();
    } catch (const SqlError& error) {
        if (IsDamage(error, m_Path)) return false;
        const std::string where = "\n\n" + m_Path.string() + ": " + error.what();
        if (error.kind() == SQLITE_BUSY) throw PreferencesInUse("The game is running already." + where);
        throw std::runtime_error("The save data can't be opened." + where);
    }
}

bool PreferenceFile::MayBeWritten() {
    try {
        m_File->Run("PRAGMA user_version = 1");
    } catch (const SqlError& error) {
        if (IsDamage(error, m_Path)) return false;
        Log(LogKind::Error, "The preferences can't be written now: " + std::string(error.what()));      // a full disk, say
    }
    return true;
}

void PreferenceFile::Write(const PreferenceMap& values, const PreferenceKeys& keys) {
    SqlTransaction transaction(*m_File);
    SqlStatement remove(*m_File, "DELETE FROM preferences WHERE key = ?");
    SqlStatement store(*m_File,
                       "INSERT INTO preferences VALUES (?, ?, ?)"
                       " ON CONFLICT (key) DO UPDATE SET value = excluded.value, checksum = excluded.checksum");
    for (const std::string& key : keys) {
        const auto found = values.find(key);
        SqlStatement& statement = found == values.end() ? remove : store;
        statement.BindText(0, key);
        if (found != values.end()) {
            BindPreference(statement, 1, found->second);
            statement.Bind(2, PreferenceChecksum(key, found->second));
        }
        statement.Run();
    }
    transaction.Commit();
}

std::filesystem::path PreferenceFile::Beside(std::string_view ending) const { return m_Path.string() + std::string(ending); }

void PreferenceFile::MakeCopy() {
    try {
        m_File->CopyTo(Beside(".copy"));
    } catch (const std::exception& error) {
        Log(LogKind::Warning, "The preference file could not be copied: " + std::string(error.what()));
    }
}

void PreferenceFile::TakeCopy() {
    PutAside();
    if (!Files::Exists(Beside(".copy"))) return;
    std::filesystem::copy_file(Beside(".copy"), Beside(".restored"), std::filesystem::copy_options::overwrite_existing);
    Files::Replace(Beside(".restored"), m_Path);
    Log(LogKind::Message, "The preferences are those of the last start.");
}

void PreferenceFile::PutAside() {
    m_File.reset();
    std::string ending = ".damaged";
    for (int number = 2; Files::Exists(Beside(ending)); ++number) ending = ".damaged" + std::to_string(number);
    // What SQLite keeps beside the file belongs to it alone and would spoil the next one.
    for (const char* part : {"", "-wal", "-journal"}) {
        if (Files::Exists(Beside(part))) std::filesystem::rename(Beside(part), Beside(ending + part));
    }
}

} // namespace engine
