#include "tools/content/BundleList.h"

#include <map>

#include "engine/assets/Bundle.h"
#include "game/assets/AssetListDependencies.h"
#include "game/assets/AssetListUtility.h"
#include "tools/content/Disk.h"

namespace content {

namespace fs = std::filesystem;

void WriteBundleList(const fs::path& folder) {
    if (!fs::is_directory(folder)) {
        return;
    }
    const fs::path list = folder / game::AssetListUtility::dependenciesListName;
    std::map<std::string, std::uint32_t> checksums;
    for (const fs::directory_entry& entry : fs::recursive_directory_iterator(folder)) {
        if (entry.is_regular_file() && entry.path() != list) {
            checksums[fs::relative(entry.path(), folder).generic_string()] = engine::Bundle::Sum(ReadFile(entry.path()).value());
        }
    }
    game::BundleList bundles;
    for (const auto& [name, checksum] : checksums) {
        bundles.Put(name, {{}, checksum});
    }
    WriteFile(list, game::AssetListDependencies::ToJson(bundles));
}

}
