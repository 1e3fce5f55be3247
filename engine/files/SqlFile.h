#pragma once
#include <cstdint>
#include <filesystem>
#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>

struct sqlite3;
struct sqlite3_stmt;

namespace engine {

struct SqlError : std::runtime_error {
    SqlError(int code, const std::string& text) : runtime_error(text), code(code) {}
    bool fileDamaged() const;
    int kind() const { return code & 0xff; }                  // without SQLite's details
    int code;                                                 // SQLite's
};

/// A database file. Every failure throws `SqlError`.
class SqlFile {
public:
    /// Opens or creates it, readable by its owner alone. Missing folders are made. Commands wait up to 1 s for another
    /// program that holds the file.
    explicit SqlFile(const std::filesystem::path& path);
    void Run(const char* sql);
    /// A copy of all it holds, on the disk when the call returns. The target is old or new, never half.
    void CopyTo(const std::filesystem::path& target);
    int64_t lastKey() const;                                  // of the row inserted last
    int changedRows() const;                                  // by the last command

private:
    friend class SqlStatement;
    struct Closer {
        void operator()(sqlite3* file) const;
    };
    std::unique_ptr<sqlite3, Closer> m_File;
};

/// One prepared command. Placeholders and columns count from 0; texts are copied.
class SqlStatement {
public:
    SqlStatement(SqlFile& file, const std::string& sql);
    void Bind(int place, int64_t value);
    void Bind(int place, double value);
    void BindText(int place, std::string_view value);
    void BindBytes(int place, std::string_view value);
    void BindNone(int place);

    bool Next();                                              // true while there is a row
    void Run();                                               // to its end; new values can be bound afterwards

    enum class Kind { Whole, Float, Text, Bytes, None };
    Kind kind(int column) const;
    int64_t whole(int column) const;
    double real(int column) const;
    std::string text(int column) const;                       // bytes as well

private:
    void Check(int code) const;
    struct Closer {
        void operator()(sqlite3_stmt* statement) const;
    };
    std::unique_ptr<sqlite3_stmt, Closer> m_Statement;
};

/// Either everything up to `Commit` is stored or nothing.
class SqlTransaction {
public:
    explicit SqlTransaction(SqlFile& file);
    ~SqlTransaction();
    void Commit();

private:
    SqlFile& m_File;
    bool m_Open = true;
};

} // namespace engine
