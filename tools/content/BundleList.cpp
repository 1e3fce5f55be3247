#include "tools/content/BundleList.h"
#include "engine/assets/Bundle.h"
#include "engine/files/Files.h"
#include "game/assets/AssetListDependencies.h"
#include "game/assets/AssetListUtility.h"
#include "tools/content/Disk.h"

namespace content {

using engine::Files;

void WriteBundleList(const std::filesystem::path& folder) {
    if (!Files::Exists(folder)) return;
    const std::string list = game::AssetListUtility::dependenciesListName;
    game::BundleList bundles;
    for (const auto& [name, file] : FilesBelow(folder))
        if (name != list) bundles.Put(name, {{}, engine::Bundle::Sum(Files::Read(file))});
    WriteFile(folder / list, game::AssetListDependencies::ToJson(bundles));
}

} // namespace content
