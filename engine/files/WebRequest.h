#pragma once
#include "engine/files/Transfer.h"
#include <memory>

namespace engine {

class Bundle;

/// One transfer. It runs in the background; what it reads changes only between two frames. Letting go of it aborts it.
/// It has no time-out of its own. An answer beyond 256 MiB is an error.
///
///     auto request = WebRequest::Get(address);
///     co_await Finished(request);
///     if (request->error().empty()) Show(request->text());
///
/// Addresses may also name files of the device: `file:///` and the path, as it stands.
class WebRequest {
public:
    static std::shared_ptr<WebRequest> Get(std::string address, TextPairs headers = {});
    static std::shared_ptr<WebRequest> Post(std::string address, std::string bytes, TextPairs headers = {});
    static std::shared_ptr<WebRequest> PostForm(std::string address, TextPairs fields, std::vector<FormFile> files = {},
                                                TextPairs headers = {});
    /// `a=1&b=2`, as a form without files is sent.
    static std::string FormText(const TextPairs& fields);
    /// Nobody on the way can read what is sent there: by HTTPS, or to this machine itself.
    static bool IsPrivate(const std::string& address);
    ~WebRequest();

    bool done() const { return m_Done; }
    /// Bytes sent and received so far; grows as long as anything moves, whatever the server told of the length.
    int64_t moved() const { return m_Moved; }

    int status() const;                                       // of HTTP, 0 without an answer
    /// No answer, cut short, or a certificate refused. A page that says 404 is an answer.
    const std::string& transportError() const;
    /// The above, or `HTTP 404` for any status from 400 on. Empty = good.
    std::string error() const;

    const std::string& bytes() const;
    std::string text() const;                                 // UTF-8 without a mark in front
    /// None when the answer is no bundle. Opened once, however often it is asked for.
    std::shared_ptr<Bundle> bundle() const;
    /// What `bundle` opens an answer with; the assets set it.
    static std::shared_ptr<Bundle> (*openBundle)(const std::string& bytes);

private:
    friend class TransferService;
    explicit WebRequest(std::shared_ptr<Transfer> transfer) : m_Transfer(std::move(transfer)) {}
    static std::shared_ptr<WebRequest> Start(std::shared_ptr<Transfer> transfer);
    void ShowArrivals();

    std::shared_ptr<Transfer> m_Transfer;
    mutable std::shared_ptr<Bundle> m_Bundle;
    bool m_Done = false;
    int64_t m_Moved = 0;
};

} // namespace engine
