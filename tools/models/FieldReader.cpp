/*
 * Reads the fields of one JSON object on request, one call per key. The call operators look a key
 * up with Find, or with Need where it must be there, check the JSON type and only then convert.
 * Find notes each key it is asked for, and Finish compares the object with these notes, so it has
 * to come after the last read.
 */
#include "tools/models/FieldReader.h"
#include "engine/data/JsonErrors.h"
#include "engine/files/Files.h"
#include <map>
#include <stdexcept>

namespace models {

nlohmann::json ParseFields(const std::filesystem::path& path) {
    const std::string text = engine::Files::Read(path);
    try {
        // The last argument lets the parser skip comments; the one before makes it throw, which
        // the catch relies on to add the path.
        return nlohmann::json::parse(text, nullptr, true, true);
    } catch (const nlohmann::json::exception& error) {
        throw std::runtime_error(path.string() + ": " + engine::PlainMessage(error));
    }
}

// Only a reference to the JSON is kept, so it must outlive the reader and the pointers that Find
// returns.
FieldReader::FieldReader(const Json& json, std::string where) : m_Json(json), m_Where(std::move(where)) {
    if (!json.is_object()) Fail("expected fields in braces");
}

void FieldReader::Fail(const std::string& what) const { throw std::runtime_error(m_Where + ": " + what); }

const FieldReader::Json* FieldReader::Find(const char* key) {
    // Noted before the search and whether or not the key is there, so asking is enough to make a
    // field known to Finish.
    m_Asked.insert(key);
    auto found = m_Json.find(key);
    return found == m_Json.end() ? nullptr : &*found;
}

const FieldReader::Json& FieldReader::Need(const char* key) {
    const Json* found = Find(key);
    if (!found) Fail(std::string("missing field ") + key);
    return *found;
}

void FieldReader::Finish() const {
    for (const auto& [key, value] : m_Json.items())
        if (!m_Asked.contains(key)) Fail("unknown field " + key);
}

std::vector<float> FieldReader::Numbers(const char* key, const Json& json, size_t count) const {
    bool fits = json.is_array() && json.size() == count;
    // Stops at the first entry that is no number; if the size is wrong, no entry is looked at.
    for (size_t i = 0; fits && i < count; ++i) fits = json[i].is_number();
    if (!fits) Fail(std::string(key) + " needs " + std::to_string(count) + " numbers in brackets");
    return json.get<std::vector<float>>();
}

std::vector<glm::vec2> FieldReader::Points(const char* key, const Json& json) const {
    if (!json.is_array() || json.empty()) Fail(std::string(key) + " needs a list of points");
    std::vector<glm::vec2> points;
    for (const Json& item : json) {
        std::vector<float> numbers = Numbers(key, item, 2);
        points.emplace_back(numbers[0], numbers[1]);
    }
    return points;
}

void FieldReader::operator()(const char* key, bool& value) {
    if (const Json* found = Find(key)) {
        if (!found->is_boolean()) Fail(std::string(key) + " is neither true nor false");
        value = found->get<bool>();
    }
}

void FieldReader::operator()(const char* key, int& value) {
    if (const Json* found = Find(key)) {
        if (!found->is_number_integer()) Fail(std::string(key) + " is no whole number");
        value = found->get<int>();
    }
}

void FieldReader::operator()(const char* key, float& value) {
    if (const Json* found = Find(key)) {
        if (!found->is_number()) Fail(std::string(key) + " is no number");
        value = found->get<float>();
    }
}

void FieldReader::operator()(const char* key, glm::vec2& value) {
    if (const Json* found = Find(key)) {
        std::vector<float> numbers = Numbers(key, *found, 2);
        value = {numbers[0], numbers[1]};
    }
}

void FieldReader::operator()(const char* key, glm::vec3& value) {
    if (const Json* found = Find(key)) {
        std::vector<float> numbers = Numbers(key, *found, 3);
        value = {numbers[0], numbers[1], numbers[2]};
    }
}

void FieldReader::operator()(const char* key, std::vector<float>& value) {
    // The list's own size is the expected count, so any length fits, even none, but it must be an
    // array of numbers.
    if (const Json* found = Find(key)) value = Numbers(key, *found, found->size());
}

void FieldReader::operator()(const char* key, std::vector<glm::vec3>& value) {
    if (const Json* found = Find(key)) {
        // These points are added behind those already in the value, whereas a list of vec2
        // replaces them.
        for (const Json& item : *found) {
            std::vector<float> numbers = Numbers(key, item, 3);
            value.emplace_back(numbers[0], numbers[1], numbers[2]);
        }
    }
}

void FieldReader::operator()(const char* key, std::vector<glm::vec2>& value) { value = Points(key, Need(key)); }

void FieldReader::operator()(const char* key, Curve& value, float softness) {
    const Json& found = Need(key);
    if (found.is_number()) {
        // A bare number becomes a single point at position 0 without rounding.
        value = Curve({{0, found.get<float>()}}, 0);
        return;
    }
    std::vector<glm::vec2> points;
    if (found.is_object()) {
        // The inner object gets a reader of its own, with its own notes of asked keys. It needs
        // its own Finish, since the outer one sees only the outer keys.
        FieldReader part(found, m_Where + ": " + key);
        part("points", points);
        // The softness passed in stays if the object does not name one.
        part("soft", softness);
        part.Finish();
    } else {
        points = Points(key, found);
    }
    // Both the plain list and the object come through here. Equal positions are refused as well:
    // 0, 1, 1 fails at the third point.
    for (size_t i = 1; i < points.size(); ++i)
        if (points[i].x <= points[i - 1].x) Fail(std::string(key) + ": the points are not in ascending order");
    value = Curve(points, softness);
}

template <class Enum>
static bool FindByName(const std::string& name, Enum& value) {
    // Relies on values that run from 0 without gaps up to Count, and on a Name for each of them.
    for (int i = 0; i < int(Enum::Count); ++i) {
        if (name == Name(Enum(i))) {
            value = Enum(i);
            return true;
        }
    }
    return false;
}

void FieldReader::operator()(const char* key, Piece& value) {
    const Json* found = Find(key);
    // A missing field is fine and leaves the value alone. The string check comes first because get
    // would throw its own error, without the place, on other types.
    if (found && !(found->is_string() && FindByName(found->get<std::string>(), value))) Fail("unknown piece " + found->dump());
}

void FieldReader::operator()(const char* key, Material& value) {
    const Json* found = Find(key);
    if (found && !(found->is_string() && FindByName(found->get<std::string>(), value))) Fail("unknown material " + found->dump());
}

void FieldReader::operator()(const char* key, View& value) {
    static const std::map<std::string, View> views{{"front", View::Front}, {"rear", View::Rear}, {"side", View::Side}, {"top", View::Top}};
    if (const Json* found = Find(key)) {
        // What is not a string takes the same way as an unknown word, so both give one message.
        auto view = found->is_string() ? views.find(found->get<std::string>()) : views.end();
        if (view == views.end()) Fail("unknown view " + found->dump());
        value = view->second;
    }
}

} // namespace models
