/*
 * Runs a small HTTP server, plain or with TLS, inside the test program. One thread accepts
 * connections, and each connection gets a thread that reads one request, asks the answer function
 * for the bytes to send and hangs up. The answer function can therefore run on several threads at
 * once. The waiting loops poll with a short limit and look at the shared ending flag in between,
 * which lets the destructor join the threads.
 */
#include "tests/engine/files/LocalServer.h"

#include <arpa/inet.h>
#include <csignal>
#include <openssl/pem.h>
#include <openssl/ssl.h>
#include <openssl/x509v3.h>
#include <poll.h>
#include <stdexcept>
#include <sys/socket.h>
#include <unistd.h>

LocalServer::LocalServer(Answer answer, Secure secure) : m_Answer(std::move(answer)) {
    if (secure == Secure::Yes) MakeCertificate();
    m_Listener = socket(AF_INET, SOCK_STREAM, 0);
    sockaddr_in place{};
    place.sin_family = AF_INET;
    place.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    socklen_t size = sizeof place;
    auto* address = reinterpret_cast<sockaddr*>(&place);
    // The port in the address is zero, so the system picks a free one, and getsockname reads back
    // which. Tests running side by side thus do not collide.
    const bool failed = bind(m_Listener, address, size) || listen(m_Listener, 16) || getsockname(m_Listener, address, &size);
    if (failed) throw std::runtime_error("no port");
    m_Port = ntohs(place.sin_port);
    // Started last, since the thread uses the listener and the TLS context set up above.
    m_Thread = std::thread([this] { Listen(); });
}

LocalServer::~LocalServer() {
    m_Ending = true;
    // The listening thread is joined first, because it appends to the list of connections that the
    // next line walks through. The listener and the context are released when no thread uses them
    // any more.
    m_Thread.join();
    for (std::thread& connection : m_Connections) connection.join();
    close(m_Listener);
    SSL_CTX_free(m_Security);
}

static bool IsReadable(int socket) {
    pollfd readable{socket, POLLIN, 0};
    // Waits at most 20 milliseconds. A connection closed by the other side counts as readable too.
    return poll(&readable, 1, 20) > 0;
}

void LocalServer::Listen() {
    while (!m_Ending) {
        if (!IsReadable(m_Listener)) continue;
        const int connection = accept(m_Listener, nullptr, nullptr);
        m_Connections.emplace_back([this, connection] { Serve(connection); });
    }
}

// The head of a request and as much of a body as it announces.
static bool IsWhole(const std::string& request) {
    const size_t head = request.find("\r\n\r\n");
    if (head == request.npos) return false;
    // Without the header, find returns npos, which is greater than any position, so a request with
    // no announced body is whole as soon as its head is. The 16 is the length of "Content-Length:
    // ": with the head ending at 60 and 5 bytes announced, 60 + 4 + 5 = 69 bytes are needed.
    const size_t length = request.find("Content-Length: ");
    return length > head || request.size() - head - 4 >= std::stoul(request.substr(length + 16));
}

// Else a client that refuses the certificate ends the whole program.
static void BlockPipeSignal() {
    sigset_t signals;
    sigemptyset(&signals);
    sigaddset(&signals, SIGPIPE);
    // The mask holds for the calling thread alone, so each connection's thread sets its own. Plain
    // sending has a flag against the signal; SSL_write has none.
    pthread_sigmask(SIG_BLOCK, &signals, nullptr);
}

void LocalServer::Serve(int connection) {
    BlockPipeSignal();
    SSL* secure = m_Security ? SSL_new(m_Security) : nullptr;
    if (secure) SSL_set_fd(secure, connection);
    std::string request;
    char part[16 * 1024];
    if (!secure || SSL_accept(secure) == 1) {
        while (!IsWhole(request)) {
            const auto count = secure ? SSL_read(secure, part, sizeof part) : recv(connection, part, sizeof part, 0);
            // Zero means that the other side has closed, a negative number that reading failed;
            // either way the request stays incomplete and gets no answer.
            if (count <= 0) break;
            request.append(part, size_t(count));
        }
    }
    if (IsWhole(request)) {
        const std::string answer = m_Answer(request);
        if (secure) SSL_write(secure, answer.data(), int(answer.size()));
        else send(connection, answer.data(), answer.size(), MSG_NOSIGNAL);
        // After an empty answer the client has nothing more to say, so a readable connection here
        // is taken as its hanging up.
        while (answer.empty() && !m_Ending) {
            if (!IsReadable(connection)) continue;
            ++m_Abandoned;
            break;
        }
        const bool isKept = answer.find("Keep-Alive") != answer.npos;
        // Holds the connection open until something arrives, then closes it below without reading.
        while (isKept && !m_Ending && !IsReadable(connection)) {}
    }
    if (secure) SSL_shutdown(secure);
    SSL_free(secure);
    close(connection);
}

void LocalServer::MakeCertificate() {
    EVP_PKEY* key = EVP_EC_gen("P-256");
    X509* certificate = X509_new();
    // The number 2 stands for version 3 of X.509, which extensions need.
    X509_set_version(certificate, 2);
    ASN1_INTEGER_set(X509_get_serialNumber(certificate), 1);
    X509_gmtime_adj(X509_getm_notBefore(certificate), -3600);
    X509_gmtime_adj(X509_getm_notAfter(certificate), 3600);
    X509_set_pubkey(certificate, key);
    X509_NAME* name = X509_get_subject_name(certificate);
    X509_NAME_add_entry_by_txt(name, "CN", MBSTRING_ASC, reinterpret_cast<const unsigned char*>("localhost"), -1, -1, 0);
    // Issuer and subject are the same, so a client can accept this certificate only by being given
    // it as trusted.
    X509_set_issuer_name(certificate, name);
    // Names the host alone and no numeric address, so connecting by number fails the check of the
    // host.
    X509_EXTENSION* host = X509V3_EXT_conf_nid(nullptr, nullptr, NID_subject_alt_name, "DNS:localhost");
    X509_add_ext(certificate, host, -1);
    X509_EXTENSION_free(host);
    // Signing covers the fields above, so it has to come after them.
    X509_sign(certificate, key, EVP_sha256());

    m_Security = SSL_CTX_new(TLS_server_method());
    SSL_CTX_use_certificate(m_Security, certificate);
    SSL_CTX_use_PrivateKey(m_Security, key);

    BIO* text = BIO_new(BIO_s_mem());
    PEM_write_bio_X509(text, certificate);
    char* bytes = nullptr;
    const long size = BIO_get_mem_data(text, &bytes);
    // The bytes belong to the BIO and have to be copied before it is freed.
    m_Certificate.assign(bytes, size_t(size));
    BIO_free(text);
    // The context holds its own references to the certificate and the key.
    X509_free(certificate);
    EVP_PKEY_free(key);
}
