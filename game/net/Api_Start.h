#pragma once
#include "game/net/ApiBase.h"

namespace game {

/// The first request of every run: tells the server about the device and learns where the content lies.
class Api_Start : public ApiBase {
public:
    enum class LoginType { Logout = 0, FirstRun = 1, Login = 2 };

    explicit Api_Start(LoginType loginType) : loginType(loginType) {}

    const LoginType loginType;
    /// Of the asset server; empty before the answer.
    const std::string& assetAdress() const { return m_AssetAdress; }

protected:
    std::string url() const override { return "start"; }
    void SetRequiest(JsonNode& json) const override;
    void SetResponse(const JsonNode& json) override;

private:
    std::string m_AssetAdress;
};

} // namespace game
