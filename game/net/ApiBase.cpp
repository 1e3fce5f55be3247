#include "game/net/ApiBase.h"
#include "engine/core/Clock.h"
#include "engine/core/Engine.h"
#include "engine/data/JsonNode.h"
#include "engine/files/WebRequest.h"
#include "game/gamedata/status/ApiUtility.h"
#include "game/net/ApiData.h"
#include "game/net/ApiDialogs.h"
#include "game/net/ServerSettings.h"

namespace game {

std::string ApiBase::apiVersion() const { return ApiUtility::apiVersion; }
std::string ApiBase::GetApiUrl() const { return Servers().apiAddress() + url() + ".php"; }

std::string ApiBase::GetBody() const {
    JsonNode json = JsonNode::EmptyObject();
    json.Set("api_version", apiVersion());
    SetRequiest(json);
    return json.Text();
}

void ApiLoginnedBase::SetRequiest(JsonNode& json) const { json.Set("logint_token", ApiData::loginToken()); }

FrameTask ApiBase::Communicate() {
    const std::string bodyRaw = GetBody();
    int retrieCount = 0;
    for (;;) {
        m_Status = ApiResultStatus::Processing;
        auto request = WebRequest::Post(GetApiUrl(), bodyRaw, {{"Content-Type", "application/json; charset=UTF-8;"}});
        const double deadline = Time().sinceStart() + ApiUtility::timeOutSeconds;
        bool isTimeOut = false;
        while (!isTimeOut && !request->done()) {
            co_await NextFrame();
            isTimeOut = Time().sinceStart() > deadline;
        }

        if (isTimeOut) {
            request.reset();
            if (retrieCount++ < ApiUtility::timeOutRetrieCount) continue;
            m_Status = ApiResultStatus::TimeOut;
            if (!isInsisting()) co_return;
            co_await ApiDialogs::ShowErrorDialog();
            retrieCount = 0;
            continue;
        }
        const bool isAnswered = request->transportError().empty();
        const bool isUnderstood = isAnswered && SetResponceInternal(request->text());
        request.reset();
        if (!isUnderstood) {
            m_Status = ApiResultStatus::Error;
            if (!isInsisting()) co_return;
            co_await ApiDialogs::ShowErrorDialog();
            if (!isAnswered) continue;                        // else the error that the server named last is told, too
        }
        if (m_ErrorCode != ApiErrorCode::Success) {
            const bool isOrder = m_ErrorCode == ApiErrorCode::StoppingService || m_ErrorCode == ApiErrorCode::ForceRefleshAssets;
            if (!isOrder && !isInsisting()) co_return;
            co_await TellError();
        } else if (isUnderstood) {
            m_Status = ApiResultStatus::Success;
            co_return;
        }
    }
}

FrameTask ApiBase::TellError() {
    switch (m_ErrorCode) {
    case ApiErrorCode::StoppingService: return ApiDialogs::ShowMentenanceDialog();
    case ApiErrorCode::ForceRefleshAssets: return ApiDialogs::ShowDownloadDialog();
    default: return ApiDialogs::ShowErrorDialog();
    }
}

bool ApiBase::SetResponceInternal(const std::string& answer) {
    try {
        const JsonNode json = JsonNode::ParseObject(answer);
        m_IsSuccess = ApiUtility::GetResultStatus(json["result_status"].asInt());
        m_ErrorCode = ApiErrorCode(json["error_code"].asInt());
        if (m_ErrorCode == ApiErrorCode::Success) SetResponse(json);
        return true;
    } catch (const std::exception&) {                         // its text may quote the answer, and that holds tokens
        Log(LogKind::Warning, "The server's answer to \"" + url() + "\" makes no sense.");
        return false;
    }
}

} // namespace game
