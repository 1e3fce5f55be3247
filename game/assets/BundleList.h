#pragma once
#include "engine/assets/Bundle.h"
#include <cstdint>
#include <map>
#include <string>
#include <vector>

namespace engine {
class WebRequest;
}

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

/// What has to change on the device to have the content of a server's list.
struct BundleDifference {
    BundleDifference(const BundleList& server, const BundleList& local);

    /// First those that the device should have had, in its order, then the new ones.
    BundleList wanted;
    BundleList kept;                                          // is there already and stays
    std::vector<std::string> gone;
};

using namespace engine;

/// A bundle of the device that was opened for some work. Unless it is released, all that came out of it goes with it. One that
/// proves damaged meanwhile is discarded.
class OpenedBundle {
public:
    OpenedBundle() = default;
    /// Stays empty when there is no such bundle, or when it does not hold `asset`: then it lies in the place of another.
    OpenedBundle(std::string name, const WebRequest& file, std::string_view asset = {});
    /// At once; for small ones.
    OpenedBundle(std::string name, std::string_view asset);
    OpenedBundle(OpenedBundle&& other) noexcept = default;
    OpenedBundle& operator=(OpenedBundle&& other) noexcept;
    ~OpenedBundle();

    /// Closes the bundle; what was loaded stays for whoever refers to it.
    void Release();

    explicit operator bool() const { return m_Bundle != nullptr; }
    Bundle* operator->() const { return m_Bundle.get(); }

private:
    void Take(std::shared_ptr<Bundle> bundle, std::string_view asset);
    void Close(Bundle::Keep keep);

    std::string m_Name;
    std::shared_ptr<Bundle> m_Bundle;
};

} // namespace game
