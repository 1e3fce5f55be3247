#pragma once
#include "engine/files/Transfer.h"
#include <curl/curl.h>
#include <memory>

namespace engine {

/// A transfer under way: the curl handle and all it refers to.
class RunningTransfer {
public:
    explicit RunningTransfer(std::shared_ptr<Transfer> transfer);
    ~RunningTransfer();
    RunningTransfer(const RunningTransfer&) = delete;

    CURL* handle() const { return m_Handle; }
    /// True when the server closed the connection just as this transfer took it up: started again, it opens a new one.
    bool MissedConnection(CURLcode result);
    void Finish(CURLcode result);

private:
    void SetUpBody();
    void AddHeader(const std::string& line);

    std::shared_ptr<Transfer> m_Transfer;
    CURL* m_Handle = curl_easy_init();
    curl_slist* m_Headers = nullptr;
    curl_mime* m_Form = nullptr;
    char m_Problem[CURL_ERROR_SIZE] = {};
};

} // namespace engine
