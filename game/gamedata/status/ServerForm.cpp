#include "game/gamedata/status/ServerForm.h"

namespace game::ServerForm {

JsonNode Changes(const JsonNode& now, const JsonNode& earlier) {
    JsonNode changes;
    for (const auto& [key, value] : now.items()) {
        const bool isObject = value.kind() == JsonNode::Kind::Object;
        const JsonNode change = isObject ? Changes(value, earlier[key]) : value;
        if (isObject ? !change.isNone() : !earlier.Has(key) || value.asText() != earlier[key].asText()) changes.Set(key, change);
    }
    return changes;
}

} // namespace game::ServerForm
