#include "engine/files/WebRequest.h"
#include "engine/files/Ciphers.h"
#include "engine/files/TransferService.h"
#include <curl/curl.h>

namespace engine {

std::shared_ptr<Bundle> (*WebRequest::openBundle)(const std::string& bytes) = nullptr;

static const std::string nothingReceived;

std::shared_ptr<WebRequest> WebRequest::Start(std::shared_ptr<Transfer> transfer) {
    std::shared_ptr<WebRequest> request(new WebRequest(std::move(transfer)));
    Transfers().Start(request);
    return request;
}

std::shared_ptr<WebRequest> WebRequest::Get(std::string address, TextPairs headers) {
    auto transfer = std::make_shared<Transfer>();
    transfer->address = std::move(address);
    transfer->headers = std::move(headers);
    return Start(std::move(transfer));
}

std::shared_ptr<WebRequest> WebRequest::Post(std::string address, std::string bytes, TextPairs headers) {
    auto transfer = std::make_shared<Transfer>();
    transfer->address = std::move(address);
    transfer->headers = std::move(headers);
    transfer->sends = true;
    transfer->body = std::move(bytes);
    return Start(std::move(transfer));
}

std::string WebRequest::FormText(const TextPairs& fields) {
    std::string text;
    for (const auto& [name, value] : fields) {
        if (!text.empty()) text += '&';
        text += Ciphers::PercentEscape(name) + '=' + Ciphers::PercentEscape(value);
    }
    return text;
}

std::shared_ptr<WebRequest> WebRequest::PostForm(std::string address, TextPairs fields, std::vector<FormFile> files, TextPairs headers) {
    if (files.empty()) {
        headers.emplace_back("Content-Type", "application/x-www-form-urlencoded");
        return Post(std::move(address), FormText(fields), std::move(headers));
    }
    auto transfer = std::make_shared<Transfer>();
    transfer->address = std::move(address);
    transfer->headers = std::move(headers);
    transfer->sends = true;
    transfer->fields = std::move(fields);
    transfer->files = std::move(files);
    return Start(std::move(transfer));
}

static std::string PartOf(CURLU* address, CURLUPart part) {
    char* text = nullptr;
    if (curl_url_get(address, part, &text, 0) != CURLUE_OK) return {};
    const std::string copy = text;
    curl_free(text);
    return copy;
}

bool WebRequest::IsPrivate(const std::string& address) {
    const std::unique_ptr<CURLU, decltype(&curl_url_cleanup)> parts(curl_url(), curl_url_cleanup);
    if (curl_url_set(parts.get(), CURLUPART_URL, address.c_str(), 0) != CURLUE_OK) return false;
    const std::string scheme = PartOf(parts.get(), CURLUPART_SCHEME), host = PartOf(parts.get(), CURLUPART_HOST);
    return scheme == "https" || (scheme == "http" && (host == "localhost" || host == "127.0.0.1" || host == "[::1]"));
}

WebRequest::~WebRequest() { m_Transfer->abandoned = true; }

void WebRequest::ShowArrivals() {
    m_Done = m_Transfer->finished;
    m_Moved = m_Transfer->moved;
}

int WebRequest::status() const { return m_Done ? m_Transfer->status : 0; }

const std::string& WebRequest::transportError() const { return m_Done ? m_Transfer->error : nothingReceived; }

std::string WebRequest::error() const {
    if (!transportError().empty() || status() < 400) return transportError();
    return "HTTP " + std::to_string(status());
}

const std::string& WebRequest::bytes() const { return m_Done ? m_Transfer->answer : nothingReceived; }

std::string WebRequest::text() const {
    static constexpr std::string_view mark = "\xEF\xBB\xBF";
    return bytes().starts_with(mark) ? bytes().substr(mark.size()) : bytes();
}

std::shared_ptr<Bundle> WebRequest::bundle() const {
    if (!m_Bundle && m_Done && error().empty() && openBundle) m_Bundle = openBundle(bytes());
    return m_Bundle;
}

} // namespace engine
