#pragma once
#include "engine/core/Fields.h"
#include <string>
#include <vector>

namespace engine {

class ZipArchive;

/// One asset in the list of a bundle.
struct BundleEntry {
    static constexpr std::string_view scene = "Scene";        // the class of scenes

    std::string name;
    std::string className;
    std::string file;                                         // in the archive
    void fields(Fields& f) { f("name", name)("class", className)("file", file); }
};
/// Throws when the archive has no such list.
std::vector<BundleEntry> ReadBundleList(ZipArchive& archive);

/// Makes the bytes of a bundle. The same assets give the same bytes, in whatever order they were added.
class BundleWriter {
public:
    /// `extension` (".png", ".json") tells the form of the bytes. Throws for a second asset of that class and name, whatever
    /// its letter case.
    void Add(const std::string& name, const std::string& className, const std::string& extension, std::string bytes);
    void AddScene(const std::string& name, std::string xml) { Add(name, std::string(BundleEntry::scene), ".xml", std::move(xml)); }
    std::string Bytes() const;

private:
    struct Asset {
        BundleEntry entry;
        std::string bytes;
    };
    std::vector<Asset> m_Assets;                              // sorted by file
};

} // namespace engine
