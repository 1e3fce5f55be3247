#include "tools/content/SpriteTable.h"
#include "tools/content/Formats.h"
#include "tools/content/Sources.h"
#include "tools/content/Work.h"

namespace content {

using nlohmann::json;

SpriteTable::SpriteTable(const Source* source, Work& work) : m_Source(source), m_Work(work) {
    if (source) {
        m_Text = work.Read(*source);
        m_Entries = ParseJson(*source, m_Text);
    }
}

void SpriteTable::CheckNames(const std::map<std::string, Source>& pictures) {
    for (const auto& [name, entry] : m_Entries.items()) {
        if (!pictures.contains(name)) Complain(name, "no picture has this name");
        for (const auto& [field, value] : entry.items())
            if (field != "border" && field != "pivot" && field != "scale") Complain(name, "unknown field " + field);
    }
}

json SpriteTable::Numbers(const std::string& picture, const char* field, json standard, const std::vector<double>& limits) {
    json value = Value(picture, field, standard);
    bool fits = value.is_array() && value.size() == limits.size();
    for (size_t i = 0; fits && i < limits.size(); ++i) fits = value[i].is_number() && value[i] >= 0 && value[i] <= limits[i];
    if (!fits) Complain(picture, std::string(field) + " needs " + std::to_string(limits.size()) + " numbers within the picture");
    return value;
}

json SpriteTable::Scale(const std::string& picture) {
    json scale = Value(picture, "scale", 1);
    if (!scale.is_number() || scale <= 0) Complain(picture, "scale needs a number above 0");
    return scale;
}

json SpriteTable::Value(const std::string& picture, const char* field, json standard) const {
    const auto entry = m_Entries.find(picture);
    return entry != m_Entries.end() && entry->contains(field) ? entry->at(field) : standard;
}

void SpriteTable::Complain(const std::string& picture, const std::string& what) {
    m_Work.Complain(*m_Source, LineOf(m_Text, '"' + picture + '"'), picture + ": " + what);
}

} // namespace content
