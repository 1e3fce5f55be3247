/*
 * Fills records from JSON by letting each record name its own fields. Read passes a reader to the
 * record, which calls back Visit for a field; Visit looks up the key and Take stores the value by
 * its kind. Lists and records lead back into Take or Read, so nesting may go to any depth, and
 * m_Where grows on the way for the messages. A failure leaves the fields taken before it changed.
 */
#include "tools/models/DescriptionReader.h"
#include "engine/data/JsonErrors.h"
#include "engine/files/Files.h"
#include "tools/models/Curve.h"
#include "tools/models/Outline.h"
#include <algorithm>
#include <set>
#include <stdexcept>

namespace models {

using engine::FieldKind;
using engine::FieldValue;
using nlohmann::json;

json ParseDescription(const std::filesystem::path& path) {
    const std::string text = engine::Files::Read(path);
    try {
        return json::parse(text, nullptr, true, true);
    } catch (const json::exception& error) {
        throw std::runtime_error(path.string() + ": " + engine::PlainMessage(error));
    }
}

/// A thing can do without most of its fields, but no line draws itself.
static bool IsLine(const FieldValue& field) { return field.If<Curve>() || field.If<Outline>() || field.If<std::vector<glm::vec2>>(); }

namespace {

class DescriptionReader final : engine::Fields {
public:
    static void Read(const json& object, const std::string& where, const FieldValue& record) {
        DescriptionReader reader(object, where);
        if (!object.is_object()) reader.Fail("expected fields in braces");
        try {
            // A nested reader's Fail throws a runtime_error, which passes this catch, so its
            // message does not get a second prefix.
            record.type->record(record.address, reader);
        } catch (const std::invalid_argument& refusal) {      // by the record itself
            reader.Fail(refusal.what());
        }
        // This has to follow the visit, which fills m_Known; before it, each field would count as
        // unknown.
        for (const auto& [key, value] : object.items())
            if (!reader.m_Known.contains(key)) reader.Fail("unknown field " + key);
    }

private:
    DescriptionReader(const json& object, std::string where) : m_Object(object), m_Where(std::move(where)) {}

    [[noreturn]] void Fail(const std::string& what) const { throw std::runtime_error(m_Where + ": " + what); }

    // The former names are ignored: a field is found by its present name alone.
    void Visit(std::string_view name, FieldValue field, FormerNames) override {
        const std::string key(name);
        m_Known.insert(key);
        const auto found = m_Object.find(key);
        if (found != m_Object.end()) Take(key, *found, field);
        else if (IsLine(field)) Fail("missing field " + key);
    }

    void Take(const std::string& key, const json& value, const FieldValue& field) const {
        switch (field.type->kind) {
        case FieldKind::Bool:
            if (!value.is_boolean()) Fail(key + " is neither true nor false");
            field.as<bool>() = value.get<bool>();
            break;
        case FieldKind::Int:
            // A 3.0 is refused too, because JSON reads it as a floating-point number.
            if (!value.is_number_integer() || !field.SetWhole(value.get<int64_t>())) Fail(key + " is no whole number that fits");
            break;
        case FieldKind::Float:
            if (!value.is_number()) Fail(key + " is no number");
            field.SetNumber(value.get<double>());
            break;
        case FieldKind::Enum: TakeWord(key, value, field); break;
        case FieldKind::List: TakeList(key, value, field); break;
        case FieldKind::Record: TakeRecord(key, value, field); break;
        default: throw std::logic_error(key + " is of no kind that descriptions have");
        }
    }

    void TakeWord(const std::string& key, const json& value, const FieldValue& field) const {
        const auto words = field.type->words;
        // What is not a string ends up like an unknown word, without get_ref throwing its own
        // error.
        const auto word = value.is_string() ? std::ranges::find(words, value.get_ref<const std::string&>()) : words.end();
        if (word == words.end()) Fail("unknown " + key + " " + value.dump());
        // The place in the list is the stored value, so the third word gives 2. The words have to
        // stand in the order of the values.
        field.SetWhole(word - words.begin());
    }

    void TakeList(const std::string& key, const json& value, const FieldValue& field) const {
        if (!value.is_array() || (value.empty() && IsLine(field))) Fail(key + " needs a list in brackets");
        // The list gets its final size first, so that the elements exist when their addresses are
        // asked for. Messages count them from 1.
        field.type->resize(field.address, value.size());
        for (size_t i = 0; i < value.size(); ++i) Take(key + " " + std::to_string(i + 1), value[i], field.type->element(field.address, i));
    }

    void TakeRecord(const std::string& key, const json& value, const FieldValue& field) const {
        if (value.is_object()) return Read(value, m_Where + ": " + key, field);
        // A bare 0.4 is read as {"points": [[0, 0.4]]}. The temporary object lives until Read
        // returns, which matters because the reader keeps only a reference to it.
        if (field.If<Curve>()) return Read({{"points", value.is_number() ? json{{0, value}} : value}}, m_Where + ": " + key, field);
        if (field.If<Outline>()) return Read({{"outline", value}}, m_Where + ": " + key, field);
        // Any other record may stand as an array, one value per field in the order of FieldsOf.
        const auto numbers = FieldsOf(field);
        if (!value.is_array() || value.size() != numbers.size())
            Fail(key + " needs " + std::to_string(numbers.size()) + " numbers in brackets");
        for (size_t i = 0; i < numbers.size(); ++i) Take(key, value[i], numbers[i].value);
    }

    const json& m_Object;
    std::string m_Where;
    std::set<std::string> m_Known;
};

} // namespace

void ReadDescription(const json& json, const std::string& where, FieldValue record) { DescriptionReader::Read(json, where, record); }

} // namespace models
