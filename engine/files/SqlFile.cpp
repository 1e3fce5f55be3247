#include "engine/files/SqlFile.h"
#include "engine/files/Files.h"

#include <fcntl.h>
#include <sqlite3.h>
#include <unistd.h>

namespace engine {

static void CheckSql(int code, sqlite3* file) {
    if (code != SQLITE_OK) throw SqlError(code, sqlite3_errmsg(file));
}

bool SqlError::fileDamaged() const { return kind() == SQLITE_CORRUPT || kind() == SQLITE_NOTADB; }

void SqlFile::Closer::operator()(sqlite3* file) const { sqlite3_close_v2(file); }

// Never opens a file that is there: closing it again would lift SQLite's locks on it.
static void CreatePrivateFile(const std::filesystem::path& path) {
    const int file = open(path.c_str(), O_WRONLY | O_CREAT | O_EXCL | O_CLOEXEC, 0600);
    if (file >= 0) close(file);
}

SqlFile::SqlFile(const std::filesystem::path& path) {
    Files::CreateFolder(path.parent_path());
    CreatePrivateFile(path);
    sqlite3* file = nullptr;
    const int code = sqlite3_open_v2(path.c_str(), &file, SQLITE_OPEN_READWRITE | SQLITE_OPEN_CREATE, nullptr);
    m_File.reset(file);
    CheckSql(code, file);
    sqlite3_busy_timeout(file, 1000);
    sqlite3_db_config(file, SQLITE_DBCONFIG_DQS_DML, 0, nullptr);         // else a misspelt column passes for a text
}

void SqlFile::Run(const char* sql) { CheckSql(sqlite3_exec(m_File.get(), sql, nullptr, nullptr, nullptr), m_File.get()); }

void SqlFile::CopyTo(const std::filesystem::path& target) {
    auto unfinished = target;
    unfinished += ".unfinished";
    Files::Delete(unfinished);
    {
        SqlFile copy(unfinished);
        sqlite3_backup* backup = sqlite3_backup_init(copy.m_File.get(), "main", m_File.get(), "main");
        const int code = sqlite3_backup_step(backup, -1);
        sqlite3_backup_finish(backup);
        if (code != SQLITE_DONE) throw SqlError(code, sqlite3_errstr(code));
    }
    Files::Replace(unfinished, target);
}

int64_t SqlFile::lastKey() const { return sqlite3_last_insert_rowid(m_File.get()); }

int SqlFile::changedRows() const { return sqlite3_changes(m_File.get()); }

void SqlStatement::Closer::operator()(sqlite3_stmt* statement) const { sqlite3_finalize(statement); }

SqlStatement::SqlStatement(SqlFile& file, const std::string& sql) {
    sqlite3_stmt* statement = nullptr;
    CheckSql(sqlite3_prepare_v2(file.m_File.get(), sql.data(), int(sql.size()), &statement, nullptr), file.m_File.get());
    m_Statement.reset(statement);
}

void SqlStatement::Check(int code) const { CheckSql(code, sqlite3_db_handle(m_Statement.get())); }

void SqlStatement::Bind(int place, int64_t value) { Check(sqlite3_bind_int64(m_Statement.get(), place + 1, value)); }

void SqlStatement::Bind(int place, double value) { Check(sqlite3_bind_double(m_Statement.get(), place + 1, value)); }

void SqlStatement::BindText(int place, std::string_view value) {
    Check(sqlite3_bind_text64(m_Statement.get(), place + 1, value.data() ? value.data() : "", value.size(), SQLITE_TRANSIENT, SQLITE_UTF8));
}

void SqlStatement::BindBytes(int place, std::string_view value) {
    Check(sqlite3_bind_blob64(m_Statement.get(), place + 1, value.data() ? value.data() : "", value.size(), SQLITE_TRANSIENT));
}

void SqlStatement::BindNone(int place) { Check(sqlite3_bind_null(m_Statement.get(), place + 1)); }

bool SqlStatement::Next() {
    const int code = sqlite3_step(m_Statement.get());
    if (code == SQLITE_ROW) return true;
    if (code != SQLITE_DONE) Check(code);
    return false;
}

void SqlStatement::Run() {
    while (Next()) {}
    Check(sqlite3_reset(m_Statement.get()));
}

SqlStatement::Kind SqlStatement::kind(int column) const {
    switch (sqlite3_column_type(m_Statement.get(), column)) {
    case SQLITE_INTEGER: return Kind::Whole;
    case SQLITE_FLOAT: return Kind::Float;
    case SQLITE_TEXT: return Kind::Text;
    case SQLITE_BLOB: return Kind::Bytes;
    default: return Kind::None;
    }
}

int64_t SqlStatement::whole(int column) const { return sqlite3_column_int64(m_Statement.get(), column); }

double SqlStatement::real(int column) const { return sqlite3_column_double(m_Statement.get(), column); }

std::string SqlStatement::text(int column) const {
    const void* bytes = sqlite3_column_blob(m_Statement.get(), column);
    const int size = sqlite3_column_bytes(m_Statement.get(), column);
    return bytes ? std::string(static_cast<const char*>(bytes), size_t(size)) : std::string();
}

SqlTransaction::SqlTransaction(SqlFile& file) : m_File(file) { m_File.Run("BEGIN IMMEDIATE"); }

SqlTransaction::~SqlTransaction() {
    if (!m_Open) return;
    try {
        m_File.Run("ROLLBACK");
    } catch (const SqlError&) {
        // SQLite has rolled it back by itself.
    }
}

void SqlTransaction::Commit() {
    m_File.Run("COMMIT");
    m_Open = false;
}

} // namespace engine
