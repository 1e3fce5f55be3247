#pragma once
#include "tools/models/CarDescription.h"
#include <glm/glm.hpp>
#include <nlohmann/json.hpp>
#include <set>
#include <string>
#include <vector>

namespace models {

/// A JSON file, in which comments are allowed. Throws with its path if it cannot be read.
nlohmann::json ParseFields(const std::filesystem::path& path);

/// Reads the fields of one JSON object by name. All mistakes are thrown with the place where they stand.
class FieldReader {
public:
    using Json = nlohmann::json;

    FieldReader(const Json& json, std::string where);

    /// Leaves the value as it is if the field is missing.
    void operator()(const char* key, bool& value);
    void operator()(const char* key, int& value);
    void operator()(const char* key, float& value);
    void operator()(const char* key, glm::vec2& value);
    void operator()(const char* key, glm::vec3& value);
    void operator()(const char* key, View& value);
    void operator()(const char* key, Piece& value);
    void operator()(const char* key, Material& value);
    void operator()(const char* key, std::vector<float>& value);
    void operator()(const char* key, std::vector<glm::vec3>& value);
    /// A number, a list of points, or {"points": ..., "soft": ...}. Must be there.
    void operator()(const char* key, Curve& value, float softness = 0.25f);
    /// Must be there.
    void operator()(const char* key, std::vector<glm::vec2>& value);

    const Json* Find(const char* key);
    const std::string& where() const { return m_Where; }
    /// Throws if the object has fields that nobody asked for.
    void Finish() const;

private:
    [[noreturn]] void Fail(const std::string& what) const;
    const Json& Need(const char* key);
    std::vector<float> Numbers(const char* key, const Json& json, size_t count) const;
    std::vector<glm::vec2> Points(const char* key, const Json& json) const;

    const Json& m_Json;
    std::string m_Where;
    std::set<std::string> m_Asked;
};

} // namespace models
