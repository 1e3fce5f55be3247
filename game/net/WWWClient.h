#pragma once
#include "engine/files/Transfer.h"
#include "game/gamedata/GameBehaviour.h"
#include <map>

namespace engine {
class WebRequest;
}

namespace game {

/// One exchange with any server: filled, `Request`ed once, and heard of by one of three callbacks. It ends with the client and with
/// the behaviour that runs it. Addresses that others on the way could read are refused: the player's session travels along.
///
///     WWWClient client(behaviour, "https://host/path");
///     client.AddData("name", "value");
///     client.OnDone = [](const auto& request) { Show(request->text()); };
///     client.Request();
class WWWClient {
public:
    using FinishedDelegate = std::function<void(const std::shared_ptr<WebRequest>& request)>;
    using DisposedDelegate = std::function<void()>;

    WWWClient(const Ref<GameUIBehaviour>& gameUIBehaviour, std::string url) : mGameUIBehaviour(gameUIBehaviour), mUrl(std::move(url)) {}
    ~WWWClient() { m_Task.Stop(); }
    WWWClient(const WWWClient&) = delete;
    WWWClient& operator=(const WWWClient&) = delete;

    std::map<std::string, std::string> Headers;               // only sent with a form
    float Timeout = -1;                                       // seconds; none from 0 down
    bool assetDownLoad = false;                               // fetches the address and leaves the form out
    FinishedDelegate OnDone;
    FinishedDelegate OnFail;                                  // without a request when the address was refused
    DisposedDelegate OnDisposed;                              // given up, by `Dispose` or the time-out

    /// Throws `std::invalid_argument` for a name that is there already.
    void AddHeader(const std::string& headerName, const std::string& value);
    void AddData(const std::string& fieldName, const std::string& value) { mFields.emplace_back(fieldName, value); }
    void AddBinaryData(const std::string& fieldName, std::string contents, const std::string& fileName = {},
                       const std::string& mimeType = "application/octet-stream");
    /// Makes it ready for a further exchange.
    void reset(std::string mmURL, const std::map<std::string, std::string>& mmForm);

    void Request();
    /// Does nothing before the request.
    void Dispose();

private:
    std::shared_ptr<WebRequest> Send();
    FrameTask RequestLogic();
    FrameTask CheckTimeout();

    Ref<GameUIBehaviour> mGameUIBehaviour;
    std::string mUrl;
    TextPairs mFields;
    std::vector<FormFile> mFiles;
    std::shared_ptr<WebRequest> mWww;
    bool mDisposed = false;
    TaskHandle m_Task;
};

} // namespace game
