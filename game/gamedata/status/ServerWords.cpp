#include "game/gamedata/status/ServerWords.h"
#include "game/gamedata/status/ApiUtility.h"

namespace game {

ServerWords::JsonNode ServerWords::Changes(const JsonNode& now, const JsonNode& earlier) {
    JsonNode changes;
    for (const auto& [key, value] : now.items()) {
        const bool isObject = value.kind() == JsonNode::Kind::Object;
        const JsonNode change = isObject ? Changes(value, earlier[key]) : value;
        if (isObject ? !change.isNone() : !earlier.Has(key) || value.asText() != earlier[key].asText()) changes.Set(key, change);
    }
    return changes;
}

ServerWords& ServerWords::Told(std::string_view key, const JsonNode& value) {
    if (!m_Read) m_Written.Set(key, value);
    return *this;
}

ServerWords& ServerWords::Numbered(std::string_view key, std::vector<int>& entries, size_t most) {
    const auto numbered = [key](size_t i) { return std::string(key) + std::to_string(i + 1); };
    if (m_Read) {
        entries.clear();
        for (size_t i = 0; i < most; ++i)
            if (m_Read->Has(numbered(i))) entries.push_back((*m_Read)[numbered(i)].asInt());
    } else {
        for (size_t i = 0; i < entries.size(); ++i) m_Written.Set(numbered(i), entries[i]);
    }
    return *this;
}

ServerWords::JsonNode ServerWords::ToNode(engine::DateTime date) { return ApiUtility::DateTimeToString(date, true); }

bool ServerWords::Take(const JsonNode& node, std::string& text) {
    text = node.asText();
    return true;
}

bool ServerWords::Take(const JsonNode& node, bool& flag) {
    flag = ApiUtility::IntToBool(node.asInt());
    return true;
}

bool ServerWords::Take(const JsonNode& node, engine::DateTime& date) const {
    const std::string text = node.asText();
    if (m_Missing == Missing::Empties) {
        date = text.empty() ? engine::DateTime() : ApiUtility::StringToDateTime(text);
        return true;
    }
    const auto parsed = engine::DateTime::TryParse(text);
    date = parsed.value_or(date);
    return parsed.has_value();
}

} // namespace game
