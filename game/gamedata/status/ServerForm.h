#pragma once
#include "engine/data/JsonNode.h"
#include "engine/values/DateTime.h"

/// How states speak with the server: they send only what changed and take only what is there.
namespace game::ServerForm {

using engine::DateTime;
using engine::JsonNode;

/// The values of `now` that `earlier` lacks or has otherwise, objects within likewise. None when there are none.
JsonNode Changes(const JsonNode& now, const JsonNode& earlier);

// Hand the value on when the key is there, and a date when it is one.
template <class Property> void TakeInt(const JsonNode& node, std::string_view key, Property&& write) {
    if (node.Has(key)) write(node[key].asInt());
}
template <class Property> void TakeText(const JsonNode& node, std::string_view key, Property&& write) {
    if (node.Has(key)) write(node[key].asText());
}
template <class Property> void TakeDate(const JsonNode& node, std::string_view key, Property&& write) {
    if (const auto date = DateTime::TryParse(node[key].asText())) write(*date);
}

} // namespace game::ServerForm
