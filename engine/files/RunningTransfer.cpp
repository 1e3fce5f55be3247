#include "engine/files/RunningTransfer.h"
#include "engine/files/Ciphers.h"

#include <openssl/ssl.h>

namespace engine {

// Callers write local addresses as "file:///" + path, whatever the path begins with and holds; some have escaped it before.
static std::string ToCurlAddress(std::string_view address) {
    static constexpr std::string_view local = "file://";
    const bool isLocal = address.starts_with(local);
    std::string result;
    if (isLocal) {
        address.remove_prefix(std::min(address.find_first_not_of('/', local.size()), address.size()));
        result = "file:///";
    }
    for (size_t i = 0; i < address.size(); ++i) {
        const char letter = address[i];
        const bool isEscape =
            letter == '%' && i + 2 < address.size() && isxdigit(uint8_t(address[i + 1])) && isxdigit(uint8_t(address[i + 2]));
        const bool isPlain = isLocal ? letter == '/' || isEscape : letter > ' ' && letter < 127;
        result += isPlain ? std::string(1, letter) : Ciphers::PercentEscape({&letter, 1});
    }
    return result;
}

static size_t ReceiveBytes(char* bytes, size_t, size_t count, void* transfer) {
    std::string& answer = static_cast<Transfer*>(transfer)->answer;
    if (count > Transfer::largestAnswer - answer.size()) return 0;              // ends the transfer with an error
    answer.append(bytes, count);
    return count;
}

static int FollowProgress(void* data, curl_off_t, curl_off_t received, curl_off_t, curl_off_t sent) {
    auto& transfer = *static_cast<Transfer*>(data);
    transfer.moved = received + sent;
    return transfer.abandoned;                                // anything but 0 ends the transfer
}

static CURLcode TrustCertificates(CURL*, void* context, void* transfer) {
    const auto& file = static_cast<Transfer*>(transfer)->certificates;
    const bool good = SSL_CTX_load_verify_locations(static_cast<SSL_CTX*>(context), file.c_str(), nullptr);
    return good ? CURLE_OK : CURLE_SSL_CACERT_BADFILE;
}

/// Its server shows one of our own certificates. To read all those of the system would take longer than the whole transfer.
static bool StaysOnThisMachine(const std::string& address) { return address.starts_with("https://127.0.0.1:"); }

RunningTransfer::RunningTransfer(std::shared_ptr<Transfer> transfer) : m_Transfer(std::move(transfer)) {
    curl_easy_setopt(m_Handle, CURLOPT_PRIVATE, this);
    curl_easy_setopt(m_Handle, CURLOPT_URL, ToCurlAddress(m_Transfer->address).c_str());
    curl_easy_setopt(m_Handle, CURLOPT_PROTOCOLS_STR, "http,https,file");
    curl_easy_setopt(m_Handle, CURLOPT_REDIR_PROTOCOLS_STR, m_Transfer->address.starts_with("https:") ? "https" : "http,https");
    curl_easy_setopt(m_Handle, CURLOPT_FOLLOWLOCATION, 1L);
    curl_easy_setopt(m_Handle, CURLOPT_MAXREDIRS, 10L);
    curl_easy_setopt(m_Handle, CURLOPT_NOSIGNAL, 1L);
    curl_easy_setopt(m_Handle, CURLOPT_QUICK_EXIT, 1L);       // closing the game does not wait for a slow name server
    curl_easy_setopt(m_Handle, CURLOPT_ERRORBUFFER, m_Problem);
    curl_easy_setopt(m_Handle, CURLOPT_MAXFILESIZE_LARGE, curl_off_t(Transfer::largestAnswer));
    curl_easy_setopt(m_Handle, CURLOPT_WRITEFUNCTION, &ReceiveBytes);
    curl_easy_setopt(m_Handle, CURLOPT_WRITEDATA, m_Transfer.get());
    curl_easy_setopt(m_Handle, CURLOPT_XFERINFOFUNCTION, &FollowProgress);
    curl_easy_setopt(m_Handle, CURLOPT_XFERINFODATA, m_Transfer.get());
    curl_easy_setopt(m_Handle, CURLOPT_NOPROGRESS, 0L);
    if (!m_Transfer->certificates.empty() && StaysOnThisMachine(m_Transfer->address)) {
        curl_easy_setopt(m_Handle, CURLOPT_CAINFO, m_Transfer->certificates.c_str());
        curl_easy_setopt(m_Handle, CURLOPT_CAPATH, nullptr);
    } else if (!m_Transfer->certificates.empty()) {
        curl_easy_setopt(m_Handle, CURLOPT_SSL_CTX_FUNCTION, &TrustCertificates);
        curl_easy_setopt(m_Handle, CURLOPT_SSL_CTX_DATA, m_Transfer.get());
    }
    if (m_Transfer->sends) SetUpBody();
    for (const auto& [name, value] : m_Transfer->headers) AddHeader(name + ": " + value);
    curl_easy_setopt(m_Handle, CURLOPT_HTTPHEADER, m_Headers);
}

RunningTransfer::~RunningTransfer() {
    curl_easy_cleanup(m_Handle);
    curl_mime_free(m_Form);
    curl_slist_free_all(m_Headers);
}

void RunningTransfer::AddHeader(const std::string& line) { m_Headers = curl_slist_append(m_Headers, line.c_str()); }

void RunningTransfer::SetUpBody() {
    AddHeader("Expect:");                                     // else curl may wait a second for the server's leave to send
    if (m_Transfer->files.empty()) {
        curl_easy_setopt(m_Handle, CURLOPT_POSTFIELDSIZE_LARGE, curl_off_t(m_Transfer->body.size()));
        curl_easy_setopt(m_Handle, CURLOPT_POSTFIELDS, m_Transfer->body.data());
        return;
    }
    m_Form = curl_mime_init(m_Handle);
    for (const auto& [name, value] : m_Transfer->fields) {
        curl_mimepart* part = curl_mime_addpart(m_Form);
        curl_mime_name(part, name.c_str());
        curl_mime_data(part, value.data(), value.size());
    }
    for (const FormFile& file : m_Transfer->files) {
        curl_mimepart* part = curl_mime_addpart(m_Form);
        curl_mime_name(part, file.field.c_str());
        curl_mime_filename(part, file.name.c_str());
        curl_mime_type(part, file.type.c_str());
        curl_mime_data(part, file.bytes.data(), file.bytes.size());
    }
    curl_easy_setopt(m_Handle, CURLOPT_MIMEPOST, m_Form);
}

// curl then tries another one of those that it has kept, and gives up after five.
bool RunningTransfer::MissedConnection(CURLcode result) {
    const bool isUnheard = result == CURLE_SEND_ERROR || result == CURLE_RECV_ERROR || result == CURLE_GOT_NOTHING;
    long opened = 0, received = 0;
    curl_easy_getinfo(m_Handle, CURLINFO_NUM_CONNECTS, &opened);
    curl_easy_getinfo(m_Handle, CURLINFO_HEADER_SIZE, &received);
    if (!isUnheard || opened > 0 || received > 0) return false;
    curl_easy_setopt(m_Handle, CURLOPT_FRESH_CONNECT, 1L);
    return true;
}

void RunningTransfer::Finish(CURLcode result) {
    long status = 0;
    curl_easy_getinfo(m_Handle, CURLINFO_RESPONSE_CODE, &status);
    m_Transfer->status = int(status);
    if (result != CURLE_OK) m_Transfer->error = m_Problem[0] ? m_Problem : curl_easy_strerror(result);
    m_Transfer->finished = true;
}

} // namespace engine
