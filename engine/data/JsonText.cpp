/*
 * Turns a field value into JSON text and back, steered by the type description that comes with the
 * value. Writer and reader both switch on the kind of the type and call themselves for records and
 * lists; for a record they hand themselves to the type, which calls Visit for its fields. Writing
 * appends straight to one string, while reading first parses the whole text into a tree and then
 * lays that tree over the fields. Names of assets become objects through the shared NamesOfAssets.
 */
#include "engine/data/JsonText.h"
#include "engine/core/Layers.h"
#include "engine/core/SceneObject.h"
#include "engine/data/JsonErrors.h"
#include "engine/values/Text.h"
#include <charconv>
#include <cmath>
#include <nlohmann/json.hpp>

namespace engine {

AssetNames& NamesOfAssets() {
    static AssetNames names;
    return names;
}

namespace {

/// For the log. Only plain values as they are: a list may be long, and nested deeper than the stack.
std::string Shown(const nlohmann::json& json) { return json.is_structured() ? json.type_name() : json.dump().substr(0, 60); }

// A layer mask is a record by its kind but stands in the text as the bare number of its bits.
// Writer and reader must both ask this before they treat a record as an object, or one could not
// read the other.
bool IsLayerMask(FieldValue value) { return value.type == &FieldTypeOf<LayerMask>; }

class JsonWriter final : Fields {
public:
    std::string text;

    void Write(FieldValue value) {
        switch (value.type->kind) {
        case FieldKind::Bool: text += value.as<bool>() ? "true" : "false"; break;
        case FieldKind::Enum:
        case FieldKind::Int: WriteNumber(value.whole()); break;
        case FieldKind::UInt: WriteNumber(uint64_t(value.whole())); break;
        case FieldKind::Float:
            // JSON has no NaN and no infinity, so 0 stands for them. A 4-byte float is written as
            // a float: 0.1f gives 0.1, where the same value as a double would give
            // 0.10000000149011612.
            if (!std::isfinite(value.number())) text += '0';
            else if (value.type->size == 4) WriteNumber(value.as<float>());
            else WriteNumber(value.as<double>());
            break;
        case FieldKind::Text: WriteText(value.as<std::string>()); break;
        case FieldKind::Reference: WriteReference(value.type->object(value.address)); break;
        case FieldKind::Record:
            if (value.type->present && !value.type->present(value.address)) text += "null";
            else if (IsLayerMask(value)) WriteNumber(value.as<LayerMask>().bits);
            else WriteRecord(value);
            break;
        case FieldKind::List: WriteList(value); break;
        case FieldKind::Signal: break;
        }
    }

private:
    void Visit(std::string_view name, FieldValue value, FormerNames) override {
        // Must come before the name is added: Write adds nothing for a signal, and a key without a
        // value would be left.
        if (value.type->kind == FieldKind::Signal) return;
        text += '"';
        text += name;
        text += "\":";
        Write(value);
        text += ',';
    }
    // Members and elements leave a comma behind them, and the last one is turned into the bracket:
    // {"a":1, becomes {"a":1}. With nothing inside, the last character is still the opening
    // bracket and the closing one is added.
    void Close(char bracket) {
        if (text.back() == ',') text.back() = bracket;
        else text += bracket;
    }
    void WriteRecord(FieldValue value) {
        text += '{';
        value.type->record(value.address, *this);
        Close('}');
    }
    void WriteList(FieldValue value) {
        text += '[';
        for (size_t i = 0, count = value.type->count(value.address); i < count; ++i) {
            Write(value.type->element(value.address, i));
            text += ',';
        }
        Close(']');
    }
    template <class T> void WriteNumber(T number) {
        char digits[32];
        text.append(digits, std::to_chars(digits, std::end(digits), number).ptr);
    }
    void WriteReference(Object* object) {
        const bool isAsset = object && !dynamic_cast<SceneObject*>(object) && !dynamic_cast<Component*>(object);
        if (isAsset) WriteText(object->name);
        else text += "null";
    }
    void WriteText(const std::string& given) {
        const bool plain = std::all_of(given.begin(), given.end(), [](char c) { return c >= ' ' && c != '"' && c != '\\' && c != 127; });
        if (plain) text.append("\"").append(given).append("\"");
        else AppendQuoted(text, FromCodePoints(ToCodePoints(given)));    // broken UTF-8 could not be read again
    }
};

class JsonReader final : Fields {
public:
    using Json = nlohmann::json;

    /// False when the value is of the wrong kind or out of range; the field is then as it was.
    static bool Read(const Json& json, FieldValue value) {
        switch (value.type->kind) {
        case FieldKind::Bool:
            if (!json.is_boolean()) return false;
            value.as<bool>() = json.get<bool>();
            return true;
        case FieldKind::Enum:
        case FieldKind::Int:
        case FieldKind::UInt: return ReadWhole(json, value);
        case FieldKind::Float: return ReadFloat(json, value);
        case FieldKind::Text:
            if (!json.is_string()) return false;
            value.as<std::string>() = json.get_ref<const std::string&>();
            return true;
        case FieldKind::Reference: return ReadReference(json, value);
        case FieldKind::Record: return ReadRecord(json, value);
        case FieldKind::List: return ReadList(json, value);
        case FieldKind::Signal: break;
        }
        return true;
    }

private:
    explicit JsonReader(const Json& object) : m_Object(object) {}

    void Visit(std::string_view name, FieldValue value, FormerNames former) override {
        auto found = m_Object.find(name);
        // Former names are tried in their order and only while nothing is found. A present key
        // wins even if it holds null, and the field then keeps its value.
        for (auto other = former.begin(); found == m_Object.end() && other != former.end(); ++other) found = m_Object.find(*other);
        if (found == m_Object.end() || found->is_null()) return;
        if (!Read(*found, value)) Log(LogKind::Warning, std::string(name) + " cannot be " + Shown(*found) + ".");
    }

    static bool ReadWhole(const Json& json, FieldValue value) {
        // The library stores integers without a minus sign as unsigned. Up to INT64_MAX they go
        // through SetWhole; 9223372036854775808, one more, fits only an 8-byte unsigned field and
        // is stored directly.
        if (json.is_number_unsigned()) {
            const auto number = json.get<uint64_t>();
            if (number <= uint64_t(INT64_MAX)) return value.SetWhole(int64_t(number));
            if (value.type->kind != FieldKind::UInt || value.type->size < 8) return false;
            value.as<uint64_t>() = number;
            return true;
        }
        if (json.is_number_integer()) return value.SetWhole(json.get<int64_t>());
        if (!json.is_number_float()) return false;
        const double number = json.get<double>();
        // 3.0 and 1e3 are parsed as floating numbers and pass as 3 and 1000; 3.5 differs from its
        // rounded value and is refused.
        return number == std::nearbyint(number) && value.SetNumber(number);
    }
    static bool ReadFloat(const Json& json, FieldValue value) {
        if (!json.is_number()) return false;
        const double number = json.get<double>();
        // 1e300 becomes infinite as a float, so a 4-byte field refuses it while a double takes it.
        return (value.type->size == 8 || std::isfinite(float(number))) && value.SetNumber(number);
    }
    static bool ReadReference(const Json& json, FieldValue value) {
        if (!json.is_string()) return false;
        const auto& name = json.get_ref<const std::string&>();
        // An empty name clears the reference, unlike null, which leaves it alone.
        if (name.empty()) return value.type->assign(value.address, nullptr);
        const auto& find = NamesOfAssets().find;
        const Ref<Object> asset = find ? find(name, *value.type) : nullptr;
        return asset && value.type->assign(value.address, asset.get());
    }
    static bool ReadRecord(const Json& json, FieldValue value) {
        if (IsLayerMask(value)) return ReadWhole(json, FieldValue::Of(value.as<LayerMask>().bits));
        if (!json.is_object()) return false;
        JsonReader reader(json);
        value.type->record(value.address, reader);
        return true;
    }
    static bool ReadList(const Json& json, FieldValue value) {
        if (!json.is_array()) return false;
        // Emptying first makes the elements of a list new, so that keys missing from the text do
        // not leave values of the old elements behind.
        value.type->resize(value.address, 0);
        value.type->resize(value.address, json.size());
        const size_t count = std::min(json.size(), value.type->count(value.address));     // an array keeps its length
        for (size_t i = 0; i < count; ++i)
            if (!json[i].is_null() && !Read(json[i], value.type->element(value.address, i)))
                Log(LogKind::Warning, "An element of a list cannot be " + Shown(json[i]) + ".");
        return true;
    }

    const Json& m_Object;
};

} // namespace

void AppendQuoted(std::string& json, std::string_view text) {
    // The two strings are paired by position: a tab is found at index 3 and written as a backslash
    // and t. A character added to one needs its partner at the same place in the other.
    static constexpr std::string_view letters = "\"\\\b\t\n\f\r", escapes = "\"\\btnfr";
    json += '"';
    for (const char c : text) {
        if (const auto index = letters.find(c); index != letters.npos) {
            json += '\\';
            json += escapes[index];
        } else if (uint8_t(c) < ' ') {                        // would be no JSON
            json += "\\u00" + ToHex({&c, 1});
        } else {
            json += c;
        }
    }
    json += '"';
}

std::string ToJson(FieldValue value) {
    JsonWriter writer;
    writer.Write(value);
    return std::move(writer.text);
}

void FromJson(std::string_view text, FieldValue value) {
    nlohmann::json json;
    try {
        json = nlohmann::json::parse(text);
    } catch (const nlohmann::json::exception& error) {
        throw TextError(PlainMessage(error));
    }
    // Only a mismatch of the outermost value throws; those further in are logged where they are
    // met.
    if (!json.is_null() && !JsonReader::Read(json, value)) throw TextError("The text holds another kind of value.");
}

} // namespace engine
