#include "tests/game/assets/AssetServer.h"
#include "game/assets/AssetListDependencies.h"

using namespace game;

static const std::string listName = "AssetDependencies.txt";

AssetServer::AssetServer() : m_Server([this](const std::string& request) { return Answer(request); }) {}

void AssetServer::Offer(const std::string& bundle, const std::string& bytes) {
    Change([&] {
        m_Bundles[bundle] = bytes;
        m_Sums[bundle] = engine::Bundle::Sum(bytes);
    });
}

void AssetServer::ListSum(const std::string& bundle, uint32_t sum) {
    Change([&] { m_Sums[bundle] = sum; });
}

void AssetServer::Withdraw(const std::string& bundle) {
    Change([&] {
        m_Bundles.erase(bundle);
        m_Sums.erase(bundle);
    });
}

void AssetServer::Spoil(const std::string& path, std::vector<std::string> answers) {
    Change([&] { m_Spoilt[path] = std::move(answers); });
}

std::vector<std::string> AssetServer::TakeAsked() {
    const std::lock_guard lock(m_Mutex);
    return std::exchange(m_Asked, {});
}

std::string AssetServer::Page(const std::string& body, int status) {
    return "HTTP/1.1 " + std::to_string(status) + " So\r\nContent-Length: " + std::to_string(body.size()) + "\r\n\r\n" + body;
}

std::string AssetServer::Answer(const std::string& request) {
    const std::lock_guard lock(m_Mutex);
    const std::string start = "GET /Android/";
    if (!request.starts_with(start)) return Page("", 400);
    const std::string path = request.substr(start.size(), request.find(' ', start.size()) - start.size());
    m_Asked.push_back(path);

    std::vector<std::string>& spoilt = m_Spoilt[path];
    if (!spoilt.empty()) {
        const std::string answer = spoilt.front();
        spoilt.erase(spoilt.begin());
        return answer;
    }
    if (path == listName) {
        BundleList bundles;
        for (const auto& [name, sum] : m_Sums) bundles.Put(name, {{}, sum});
        return Page(m_List.empty() ? AssetListDependencies::ToJson(bundles) : m_List);
    }
    const auto found = m_Bundles.find(path);
    return found == m_Bundles.end() ? Page("", 404) : Page(found->second);
}
