#pragma once
#include "game/assets/BundleList.h"
#include "tests/engine/files/LocalServer.h"
#include <map>

/// An asset server whose every answer a test can spoil.
class AssetServer {
public:
    AssetServer();

    std::string address() const { return m_Server.address(""); }
    void Offer(const std::string& bundle, const std::string& bytes);
    void Withdraw(const std::string& bundle);
    /// The list gives this in place of the bundle's own sum.
    void ListSum(const std::string& bundle, uint32_t sum);

    /// Takes the place of the list of all bundles on offer.
    void list(std::string text) {
        Change([&] { m_List = std::move(text); });
    }
    /// The next answers for a path, each a whole HTTP answer; an empty one keeps the other side waiting.
    void Spoil(const std::string& path, std::vector<std::string> answers);
    /// What was asked for since the last call, without the platform's folder.
    std::vector<std::string> TakeAsked();

    static std::string Page(const std::string& body, int status = 200);

private:
    std::string Answer(const std::string& request);
    template <class F> void Change(F change) {
        const std::lock_guard lock(m_Mutex);
        change();
    }

    std::mutex m_Mutex;                                       // guards what follows
    std::map<std::string, std::string> m_Bundles;
    std::map<std::string, uint32_t> m_Sums;
    std::string m_List;
    std::map<std::string, std::vector<std::string>> m_Spoilt;
    std::vector<std::string> m_Asked;

    LocalServer m_Server;
};
