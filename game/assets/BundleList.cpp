#include "game/assets/BundleList.h"
#include "engine/files/Files.h"
#include "engine/files/WebRequest.h"
#include "game/assets/AssetListUtility.h"

namespace game {

void BundleList::Put(const std::string& name, DependenciesInfo info) {
    const auto [place, isNew] = m_Places.emplace(name, m_Entries.size());
    if (isNew) m_Entries.emplace_back(name, std::move(info));
    else m_Entries[place->second].second = std::move(info);
}

const DependenciesInfo* BundleList::Find(std::string_view name) const {
    const auto found = m_Places.find(name);
    return found == m_Places.end() ? nullptr : &m_Entries[found->second].second;
}

BundleDifference::BundleDifference(const BundleList& server, const BundleList& local) {
    const std::string store = AssetListUtility::bundlePath();
    for (const auto& [name, info] : local) {
        const DependenciesInfo* served = server.Find(name);
        if (!served) gone.push_back(name);
        else if (served->crc != info.crc || !engine::Files::Exists(AssetListUtility::CombinePath({store, name}))) wanted.Put(name, info);
        else kept.Put(name, info);
    }
    for (const auto& [name, info] : server)
        if (!local.Find(name)) wanted.Put(name, info);
}

OpenedBundle::OpenedBundle(const WebRequest& download) : m_Bundle(download.bundle()) {}

OpenedBundle& OpenedBundle::operator=(OpenedBundle&& other) noexcept {
    std::swap(m_Bundle, other.m_Bundle);
    return *this;
}

OpenedBundle::~OpenedBundle() {
    if (m_Bundle) m_Bundle->Close(Bundle::Keep::Nothing);
}

void OpenedBundle::Release() { std::exchange(m_Bundle, nullptr)->Close(Bundle::Keep::Loaded); }

} // namespace game
