#include "game/net/Api_GetInfomation.h"
#include "engine/data/JsonNode.h"
#include "game/foundation/DateTimeUtility.h"
#include "game/gamedata/status/ApiUtility.h"
#include "game/net/ApiData.h"
#include "game/net/InfomationUtility.h"

namespace game {

InfomationType Api_GetInfomation::ToInfomationType(int type) {
    switch (type) {
    case 2: return InfomationType::Update;
    case 3: return InfomationType::Campain;
    case 4: return InfomationType::Mentenance;
    case 5: return InfomationType::Event;
    default: return InfomationType::News;
    }
}

void Api_GetInfomation::SetRequiest(JsonNode& json) const {
    ApiLoginnedBase::SetRequiest(json);
    json.Set("language_id", ApiData::infomationLanguageIndex());
    if (const auto date = InfomationUtility::TryGetLastUpdateDate())
        json.Set("last_update_date", ApiUtility::DateTimeToString(*date, true));
}

// The date is stored last: what goes wrong before it is asked for again.
void Api_GetInfomation::SetResponse(const JsonNode& json) {
    const DateTime updateDate = ApiUtility::StringToDateTime(json["update_date"].asText());
    const JsonNode& list = json["infomation_status"];
    if (list.kind() != JsonNode::Kind::List) throw std::invalid_argument("no notices");
    std::vector<InfomationItem> items;
    for (const auto& [key, node] : list.items()) {
        const DateTime date = ApiUtility::StringToDateTime(node["start_date"].asText());
        const InfomationType type = ToInfomationType(node["type"].asInt());
        items.emplace_back(node["news_id"].asText(), node["title"].asText(), date, type, node["description"].asText());
    }
    InfomationUtility::AddOrIgnoreInfomationCaches(items);
    // One of a day to come would keep all news away until then.
    InfomationUtility::SetLastUpdateDate(std::min(updateDate, DateTimeUtility::Now()));
}

} // namespace game
