#pragma once
#include "engine/core/Fields.h"

namespace engine {

/// Text that is not what it should be, with the place of the mistake.
struct TextError : std::runtime_error {
    using runtime_error::runtime_error;
};

/// Fields in order, base class first, no white space: equal values give equal texts. A float is the shortest text that
/// reads back exactly; references to assets are written as the asset's name.
std::string ToJson(FieldValue value);
template <class T> std::string ToJson(T& value) { return ToJson(FieldValue::Of(value)); }

/// Lays the text over what is there: a key that is present replaces, records member by member, lists as a whole. Absent
/// keys and `null` keep their value, unknown keys are skipped, former names serve when the present one is missing. A value
/// of the wrong kind or out of range keeps the field and is logged. Throws `TextError` before anything is written when the
/// text is not JSON.
void FromJson(std::string_view text, FieldValue value);
template <class T> void FromJson(std::string_view text, T& value) { FromJson(text, FieldValue::Of(value)); }

/// Adds a text in quotes, as JSON writes it.
void AppendQuoted(std::string& json, std::string_view text);

/// How data names assets: set by the folder that loads them.
struct AssetNames {
    /// The asset of that name that fits the field, or none.
    std::function<Ref<Object>(std::string_view name, const FieldValue::Type& type)> find;
};
AssetNames& NamesOfAssets();

} // namespace engine
