#pragma once
#include "engine/core/ClassInfo.h"
#include "engine/core/Fields.h"
#include "engine/core/Operations.h"
#include "engine/files/SqlFile.h"

namespace engine {

/// Rows of a database file, one table for each class of record, named after it. Its columns are the stored fields: truths,
/// numbers, enums, texts and bytes. The first one is the key. Failures throw.
class Database {
public:
    /// Opens or creates the file.
    explicit Database(const std::filesystem::path& path) : m_File(path) {}

    /// Unless it is there.
    template <Record T> void CreateTable() {
        T row;
        CreateTable(ClassName<T>(), FieldValue::Of(row));
    }
    /// In order of their keys.
    template <Record T> std::vector<T> All() {
        std::vector<T> rows;
        All(ClassName<T>(), FieldValue::Of(rows));
        return rows;
    }
    /// The rows that have the value in that column, in order of their keys.
    template <Record T> std::vector<T> Query(std::string_view column, const Argument& value) {
        std::vector<T> rows;
        Query(ClassName<T>(), column, value, FieldValue::Of(rows));
        return rows;
    }
    /// A whole number as key is chosen by the database and written into the row.
    template <Record T> void Insert(T& row) { Insert(ClassName<T>(), FieldValue::Of(row)); }
    /// Overwrites the row with the same key; false when there is none.
    template <Record T> bool Update(T& row) { return Update(ClassName<T>(), FieldValue::Of(row)); }

private:
    void CreateTable(std::string_view table, FieldValue row);
    void All(std::string_view table, FieldValue rows);
    void Query(std::string_view table, std::string_view column, const Argument& value, FieldValue rows);
    void Insert(std::string_view table, FieldValue row);
    bool Update(std::string_view table, FieldValue row);

    SqlFile m_File;
};

} // namespace engine
