#pragma once
#include <cstdint>
#include <map>
#include <string>
#include <vector>

namespace game {

struct DependenciesInfo {
    std::vector<std::string> dependencies;                    // bundles that this one needs directly
    uint32_t crc = 0;                                         // as the server gives it; tells whether a bundle has changed
};

/// Bundles by name, in the order in which they were added.
class BundleList {
public:
    using Entry = std::pair<std::string, DependenciesInfo>;

    /// A known name keeps its place.
    void Put(const std::string& name, DependenciesInfo info);
    /// Null for an unknown name.
    const DependenciesInfo* Find(std::string_view name) const;

    size_t size() const { return m_Entries.size(); }
    auto begin() const { return m_Entries.begin(); }
    auto end() const { return m_Entries.end(); }

private:
    std::vector<Entry> m_Entries;
    std::map<std::string, size_t, std::less<>> m_Places;
};

} // namespace game
