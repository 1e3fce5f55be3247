#pragma once
#include "engine/core/Fields.h"
#include <filesystem>
#include <nlohmann/json.hpp>

namespace models {

/// A JSON file, in which comments are allowed. Throws with its path if it cannot be read.
nlohmann::json ParseDescription(const std::filesystem::path& path);

/// Gives a record what people wrote of it; what they left out keeps its value, but lines have to be there. Points stand as lists of
/// numbers, and a curve as its points alone or as the one number that it always has. Mistakes are thrown with the fields that lead to
/// them: "WHERE: cuts 2: unknown field dept".
void ReadDescription(const nlohmann::json& json, const std::string& where, engine::FieldValue record);
template <class T> void ReadDescription(const nlohmann::json& json, const std::string& where, T& record) {
    ReadDescription(json, where, engine::FieldValue::Of(record));
}

} // namespace models
