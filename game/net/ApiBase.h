#pragma once
#include "game/foundation/Game.h"

namespace engine {
class JsonNode;
class WebRequest;
}

namespace game {

enum class ApiResultStatus { Unexecuted = -2, Processing = -1, Success = 0, TimeOut = 1, Error = 2 };

/// As the server numbers them.
enum class ApiErrorCode {
    Success = 0,
    StoppingService = 1,
    VaridationError = 2,
    InternalError = 3,
    ApiVersionError = 4,
    InvalidSessionToken = 5,
    InvalidLoginToken = 6,
    InvalidDeviceToken = 7,
    ForceRefleshAssets = 8,
    DuplicateUserId = 10,
    InvalidPassword = 11,
    InvalidUserIdOrPassword = 15,
    InvalidUniqueUserId = 20,
    EmptyStaminaRecoveryTicket = 110,
};

/// One request to the game server, used once:
///
///     Api_Start start(Api_Start::LoginType::FirstRun);
///     co_await start.communicate();
///     if (start.isSuccess()) Download(start.assetAdress());
///
/// Unless it can wait for another day, it never gives up: the player hears of failures and tries again, until the server has answered
/// without an error. What it sends is settled at the beginning and the same in each try.
class ApiBase {
public:
    ApiBase() : m_Communicate(Communicate()) {}
    ApiBase(const ApiBase&) = delete;
    virtual ~ApiBase() = default;

    /// Sends the request; whoever waits for it keeps this object.
    const FrameTask& communicate() const { return m_Communicate; }

    /// `TimeOut` and `Error` only while the player is told.
    ApiResultStatus status() const { return m_Status; }
    /// What the server says of the last answer. It may be false although there was no error.
    bool isSuccess() const { return m_IsSuccess; }
    ApiErrorCode errorCode() const { return m_ErrorCode; }

    /// The text that is sent.
    std::string GetBody() const;
    std::string GetApiUrl() const;

protected:
    virtual std::string url() const = 0;                      // its name on the server
    virtual std::string apiVersion() const;
    /// Whether the player hears of failures and tries again. Else a failed request ends.
    virtual bool isInsisting() const { return true; }
    virtual void SetRequiest(JsonNode& json) const = 0;
    /// Only for an answer without an error. An exception makes it a failed one.
    virtual void SetResponse(const JsonNode& json) = 0;

private:
    FrameTask Communicate();
    FrameTask TellError();
    /// False for an answer that makes no sense.
    bool SetResponceInternal(const std::string& answer);

    ApiResultStatus m_Status = ApiResultStatus::Unexecuted;
    ApiErrorCode m_ErrorCode = ApiErrorCode::Success;
    bool m_IsSuccess = false;
    FrameTask m_Communicate;
};

/// Of a player who is logged in.
class ApiLoginnedBase : public ApiBase {
protected:
    void SetRequiest(JsonNode& json) const override;
};

} // namespace game
