/*
 * Builds SQL from the described fields of a row type, so that any struct with fitting fields can
 * be a table's row. The first field is the key: it becomes the primary key, orders the results and
 * picks the row to update. Names go into the SQL quoted, while values are bound to question marks.
 * Columns are matched by position, so the order of `FieldsOf` must be the same in the SQL, in
 * binding and in reading.
 */
#include "engine/files/Database.h"

namespace engine {

// A quote inside a name is doubled, as SQL asks: `a"b` becomes `"a""b"`. Without that the name
// would end early and its rest would be read as SQL.
static std::string Quoted(std::string_view name) {
    std::string quoted = "\"";
    for (const char letter : name) quoted += letter == '"' ? "\"\"" : std::string(1, letter);
    return quoted + '"';
}

static bool IsWhole(const FieldValue& field) {
    const FieldKind kind = field.type->kind;
    return kind == FieldKind::Bool || kind == FieldKind::Int || kind == FieldKind::UInt || kind == FieldKind::Enum;
}

// Compares the type itself, because a kind alone does not tell bytes from lists of other things.
static bool IsBytes(const FieldValue& field) { return field.type == &FieldTypeOf<std::vector<uint8_t>>; }

static std::string_view ColumnType(const NamedField& field) {
    if (IsWhole(field.value)) return "INTEGER";
    if (field.value.type->kind == FieldKind::Float) return "REAL";
    if (field.value.type->kind == FieldKind::Text) return "TEXT";
    if (IsBytes(field.value)) return "BLOB";
    // This is where unfit fields are refused. `BindField` and `ReadField` take whatever is no
    // number and no text to be bytes, without another check.
    throw std::logic_error("no column can hold the field " + std::string(field.name));
}

static void BindField(SqlStatement& statement, int place, const FieldValue& field) {
    if (IsWhole(field)) statement.Bind(place, field.whole());
    else if (field.type->kind == FieldKind::Float) statement.Bind(place, field.number());
    else if (field.type->kind == FieldKind::Text) statement.BindText(place, field.as<std::string>());
    else {
        const auto& bytes = field.as<std::vector<uint8_t>>();
        statement.BindBytes(place, {reinterpret_cast<const char*>(bytes.data()), bytes.size()});
    }
}

// An empty column keeps the field's first value.
static void ReadField(const SqlStatement& statement, int column, const FieldValue& field) {
    // Returning early leaves the value that the row was created with, so a column without a value
    // does not overwrite a default with 0.
    if (statement.kind(column) == SqlStatement::Kind::None) return;
    if (IsWhole(field)) field.SetWhole(statement.whole(column));
    else if (field.type->kind == FieldKind::Float) field.SetNumber(statement.real(column));
    else if (field.type->kind == FieldKind::Text) field.as<std::string>() = statement.text(column);
    else {
        const std::string bytes = statement.text(column);
        field.as<std::vector<uint8_t>>().assign(bytes.begin(), bytes.end());
    }
}

static void BindArgument(SqlStatement& statement, int place, const Argument& value) {
    if (const auto* text = std::get_if<std::string>(&value)) statement.BindText(place, *text);
    else if (const auto* real = std::get_if<float>(&value)) statement.Bind(place, double(*real));
    else if (std::holds_alternative<std::monostate>(value)) statement.BindNone(place);
    else statement.Bind(place, int64_t(AsInt(value)));
}

// `form` once for each field, with the field's name in place of its `@`.
static std::string ForEachField(const std::vector<NamedField>& fields, std::string_view form) {
    // For the fields `id` and `name` the form `@ = ?` gives `"id" = ?, "name" = ?`, and the form
    // `?` gives `?, ?`.
    std::string list;
    for (const NamedField& field : fields) {
        if (!list.empty()) list += ", ";
        for (const char letter : form) list += letter == '@' ? Quoted(field.name) : std::string(1, letter);
    }
    return list;
}

void Database::CreateTable(std::string_view table, FieldValue row) {
    std::string columns;
    for (const NamedField& field : FieldsOf(row)) {
        // No columns yet means this is the first field, hence the key.
        const bool isKey = columns.empty();
        if (!isKey) columns += ", ";
        columns += Quoted(field.name) + ' ' + std::string(ColumnType(field)) + (isKey ? " PRIMARY KEY" : "");
    }
    // A table that already exists stays as it is, even if the row type has gained or lost fields
    // since.
    m_File.Run(("CREATE TABLE IF NOT EXISTS " + Quoted(table) + " (" + columns + ")").c_str());
}

static std::string Selection(std::string_view table, FieldValue rows, const std::string& condition) {
    // The fields are known only from an element, so the list gets one for a moment. Going back to
    // 0 also drops whatever the caller had in it, so `ReadRows` starts with an empty list.
    rows.type->resize(rows.address, 1);
    const std::string columns = ForEachField(FieldsOf(rows.type->element(rows.address, 0)), "@");
    rows.type->resize(rows.address, 0);
    // The 1 means the first selected column, the key.
    return "SELECT " + columns + " FROM " + Quoted(table) + condition + " ORDER BY 1";
}

static void ReadRows(SqlStatement& statement, FieldValue rows) {
    for (size_t count = 0; statement.Next(); ++count) {
        // The fields are asked for again for each row, since growing the list may move its
        // elements and leave older addresses pointing nowhere.
        rows.type->resize(rows.address, count + 1);
        const auto fields = FieldsOf(rows.type->element(rows.address, count));
        for (size_t i = 0; i < fields.size(); ++i) ReadField(statement, int(i), fields[i].value);
    }
}

void Database::All(std::string_view table, FieldValue rows) {
    SqlStatement statement(m_File, Selection(table, rows, ""));
    ReadRows(statement, rows);
}

void Database::Query(std::string_view table, std::string_view column, const Argument& value, FieldValue rows) {
    // Only the column's name becomes part of the SQL. The value is bound at place 0, as places are
    // counted from 0 here.
    SqlStatement statement(m_File, Selection(table, rows, " WHERE " + Quoted(column) + " = ?"));
    BindArgument(statement, 0, value);
    ReadRows(statement, rows);
}

void Database::Insert(std::string_view table, FieldValue row) {
    const auto fields = FieldsOf(row);
    SqlStatement statement(
        m_File, "INSERT INTO " + Quoted(table) + " (" + ForEachField(fields, "@") + ") VALUES (" + ForEachField(fields, "?") + ")");
    const FieldValue key = fields.front().value;
    for (size_t i = 0; i < fields.size(); ++i) BindField(statement, int(i), fields[i].value);
    // Replaces the key that the loop has just bound, so a whole number that the caller put there
    // is ignored. A text key is stored as given.
    if (IsWhole(key)) statement.BindNone(0);                  // lets SQLite choose
    statement.Run();
    // Writes the chosen key into the caller's own row, so that a later `Update` with it finds the
    // same record.
    if (IsWhole(key)) key.SetWhole(m_File.lastKey());
}

bool Database::Update(std::string_view table, FieldValue row) {
    const auto fields = FieldsOf(row);
    SqlStatement statement(
        m_File, "UPDATE " + Quoted(table) + " SET " + ForEachField(fields, "@ = ?") + " WHERE " + Quoted(fields.front().name) + " = ?");
    for (size_t i = 0; i < fields.size(); ++i) BindField(statement, int(i), fields[i].value);
    // The question mark of the condition comes after those of the fields: with two fields they
    // have places 0 and 1, and the key is bound once more at 2.
    BindField(statement, int(fields.size()), fields.front().value);
    statement.Run();
    // False means that no row has this key; nothing is inserted in that case.
    return m_File.changedRows() > 0;
}

} // namespace engine
