#include "game/net/Api_Start.h"
#include "engine/data/JsonNode.h"
#include "engine/device/Device.h"
#include "game/foundation/behaviours/ApplicationConstDatas.h"
#include "game/net/ApiData.h"

namespace game {

void Api_Start::SetRequiest(JsonNode& json) const {
    const Device& device = ThisDevice();
    json.Set("app_version", device.applicationVersion);
    json.Set("build_version", ApplicationConstDatas::buildVersion());
    json.Set("device_token", device.uniqueId());
    json.Set("os_version", device.system());
    json.Set("device_type", ApplicationConstDatas::deviceType);
    json.Set("device_manufacturer", ApplicationConstDatas::GetDeviceManufacturer());
    json.Set("device_model", device.model());
    json.Set("login_type", int(loginType));
}

void Api_Start::SetResponse(const JsonNode& json) {
    const std::string assetAddress = json["asset_address"].asText();
    if (assetAddress.empty()) throw std::invalid_argument("no asset server");     // else it would be looked for without end
    ApiData::sessionToken(json["session_token"].asText());
    const std::string loginToken = json["login_token"].asText();
    if (ApiData::loginFlag() && !loginToken.empty()) ApiData::loginToken(loginToken);
    m_AssetAdress = "https://" + assetAddress;
}

} // namespace game
