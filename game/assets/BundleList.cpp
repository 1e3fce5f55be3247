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
        else if (served->crc != info.crc || !engine::Files::Exists(AssetListUtility::CombinePath({store, name}))) wanted.Put(name, *served);
        else kept.Put(name, *served);
    }
    for (const auto& [name, info] : server)
        if (!local.Find(name)) wanted.Put(name, info);
}

OpenedBundle::OpenedBundle(std::string name, const WebRequest& file, std::string_view asset) : m_Name(std::move(name)) {
    Take(file.bundle(), asset);
}

OpenedBundle::OpenedBundle(std::string name, std::string_view asset) : m_Name(std::move(name)) {
    Take(Bundle::OpenFile(AssetListUtility::CombinePath({AssetListUtility::bundlePath(), m_Name})), asset);
}

void OpenedBundle::Take(std::shared_ptr<Bundle> bundle, std::string_view asset) {
    m_Bundle = std::move(bundle);
    if (m_Bundle && (asset.empty() || m_Bundle->Has(asset))) return;
    Close(Bundle::Keep::Nothing);
    AssetListUtility::DiscardBundle(m_Name);
}

void OpenedBundle::Close(Bundle::Keep keep) {
    const auto bundle = std::exchange(m_Bundle, nullptr);
    if (!bundle) return;
    if (bundle->isDamaged()) AssetListUtility::DiscardBundle(m_Name);
    bundle->Close(keep);
}

OpenedBundle& OpenedBundle::operator=(OpenedBundle&& other) noexcept {
    std::swap(m_Name, other.m_Name);
    std::swap(m_Bundle, other.m_Bundle);
    return *this;
}

OpenedBundle::~OpenedBundle() { Close(Bundle::Keep::Nothing); }

void OpenedBundle::Release() { Close(Bundle::Keep::Loaded); }

} // namespace game
