#include "server/Notices.h"
#include "engine/files/Files.h"
#include "engine/values/DateTime.h"
#include "engine/values/Text.h"

namespace server {

using engine::DateTime;
using engine::Files;
using engine::JsonNode;

static constexpr std::string_view datePattern = "yyyy-MM-dd HH:mm:ss";

static int TypeNumber(const std::string& type) {
    static const std::map<std::string, int> numbers{{"news", 1}, {"update", 2}, {"campaign", 3}, {"maintenance", 4}, {"event", 5}};
    return numbers.at(type);
}

Notices::Notice Notices::Read(const std::filesystem::path& file) {
    const std::string text = Files::Read(file);
    const size_t head = text.find("\n\n");
    std::map<std::string, std::string> facts;
    for (const std::string_view line : engine::Split(std::string_view(text).substr(0, head), '\n')) {
        const size_t colon = line.find(": ");
        if (colon != line.npos) facts[std::string(line.substr(0, colon))] = line.substr(colon + 2);
    }
    try {
        const std::string date = DateTime::Parse(facts.at("date")).Text(datePattern);
        Notice notice{file.stem().string(), date, facts.at("title"), {}, TypeNumber(facts.at("type"))};
        if (head != text.npos) notice.text = text.substr(head + 2);
        while (notice.text.ends_with('\n')) notice.text.pop_back();
        return notice;
    } catch (const std::exception&) {
        throw std::runtime_error(file.string() + ": a notice begins with its date, its type and its title");
    }
}

Notices::Notices(const std::filesystem::path& folder) {
    for (const std::string& name : Files::List(folder)) m_Notices.push_back(Read(folder / name));
}

JsonNode Notices::Since(const std::string& lastUpdateDate) const {
    const std::string now = DateTime::Now().Text(datePattern);
    std::string newest = lastUpdateDate.empty() ? "2000-01-01 00:00:00" : lastUpdateDate;
    JsonNode list = JsonNode::EmptyList();
    for (const Notice& notice : m_Notices) {
        if (notice.date <= lastUpdateDate || notice.date > now) continue;
        newest = std::max(newest, notice.date);
        JsonNode node;
        node.Set("news_id", notice.id);
        node.Set("start_date", notice.date);
        node.Set("title", notice.title);
        node.Set("description", notice.text);
        node.Set("type", notice.type);
        list.Add(std::move(node));
    }
    JsonNode answer;
    answer.Set("update_date", newest);
    answer.Set("infomation_status", std::move(list));
    return answer;
}

} // namespace server
