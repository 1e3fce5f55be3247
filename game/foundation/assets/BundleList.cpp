#include "game/foundation/assets/BundleList.h"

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

} // namespace game
