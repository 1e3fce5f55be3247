#include "game/net/WWWClient.h"
#include "engine/core/Clock.h"
#include "engine/files/WebRequest.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/status/CurrentDatas.h"

namespace game {

void WWWClient::AddHeader(const std::string& headerName, const std::string& value) {
    if (!Headers.emplace(headerName, value).second) throw std::invalid_argument("The header " + headerName + " is there already.");
}

void WWWClient::AddBinaryData(const std::string& fieldName, std::string contents, const std::string& fileName,
                              const std::string& mimeType) {
    mFiles.push_back({fieldName, fileName.empty() ? fieldName : fileName, std::move(contents), mimeType});
}

void WWWClient::reset(std::string mmURL, const std::map<std::string, std::string>& mmForm) {
    mUrl = std::move(mmURL);
    mFields.assign(mmForm.begin(), mmForm.end());
    mFiles.clear();
    mWww.reset();
    mDisposed = false;
}

void WWWClient::Request() { m_Task = mGameUIBehaviour->Start(RequestLogic()); }

void WWWClient::Dispose() {
    if (!mWww) return;
    mWww.reset();
    mDisposed = true;
}

std::shared_ptr<WebRequest> WWWClient::Send() {
    if (assetDownLoad || (mFields.empty() && mFiles.empty())) return WebRequest::Get(mUrl);
    TextPairs fields = mFields, headers(Headers.begin(), Headers.end());
    if (const auto current = MainManagements::GetCurrentDatas(); current && !current->session_id.empty())
        fields.insert(fields.end(), {{"session_id", current->session_id}, {"token", current->token}, {"unique_id", current->unique_id}});
    if (!mFiles.empty()) return WebRequest::PostForm(mUrl, fields, mFiles, headers);
    headers.emplace_back("Content-type", "application/json");     // what the server expects, though the text is a form's
    return WebRequest::Post(mUrl, WebRequest::FormText(fields), headers);
}

FrameTask WWWClient::RequestLogic() {
    if (!WebRequest::IsPrivate(mUrl)) {
        if (OnFail) OnFail(nullptr);
        co_return;
    }
    mWww = Send();
    co_await CheckTimeout();
    // Copies: whoever hears of it may let the client go.
    if (mDisposed) {
        if (const DisposedDelegate tell = OnDisposed) tell();
    } else if (const FinishedDelegate tell = mWww->error().empty() ? OnDone : OnFail) {
        tell(std::shared_ptr(mWww));
    }
}

FrameTask WWWClient::CheckTimeout() {
    const double began = Time().sinceStart();
    while (!mDisposed && !mWww->done()) {
        if (Timeout > 0 && Time().sinceStart() - began >= double(Timeout)) Dispose();
        else co_await NextFrame();
    }
}

} // namespace game
