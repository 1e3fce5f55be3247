#pragma once
#include "game/gamedata/Assortement.h"
#include "game/net/ApiBase.h"

namespace game {

/// Fetches the notices that are new since the last time, and keeps them on the device.
class Api_GetInfomation : public ApiLoginnedBase {
public:
    static InfomationType ToInfomationType(int type);

protected:
    std::string url() const override { return "get_infomation"; }
    /// Nobody has to be online to play.
    bool isInsisting() const override { return false; }
    void SetRequiest(JsonNode& json) const override;
    void SetResponse(const JsonNode& json) override;
};

} // namespace game
