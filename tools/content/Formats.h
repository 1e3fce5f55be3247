#pragma once
#include <nlohmann/json_fwd.hpp>
#include <string_view>

namespace content {

struct Source;

/// The value a source's text holds. Text that isn't JSON: a Mistake with its line.
nlohmann::json ParseJson(const Source& source, std::string_view text);

/// Throws a Mistake with its line unless the text is well-formed XML with an element.
void CheckXml(const Source& source, std::string_view text);

} // namespace content
