#include "game/assets/AssetListDependencies.h"
#include "engine/data/JsonNode.h"
#include "engine/data/JsonText.h"
#include "engine/files/WebRequest.h"
#include "game/assets/AssetListUtility.h"
#include <charconv>

namespace game {

static constexpr const char *JsonRootKey = "bs", *JsonCRCKey = "cr", *JsonDependenciesKey = "dp";

static PerRun<std::optional<BundleList>> assetListDependencies;

FrameTask AssetListDependencies::LoadDependenciesList() {
    if (isCompletedLoad()) co_return;
    const auto list = WebRequest::Get(AssetListUtility::ToWWWPath(AssetListUtility::dependenciesListPath()));
    co_await Finished(list);
    std::string error = list->error();
    if (error.empty()) {
        try {
            *assetListDependencies = ToDictionary(list->text());
        } catch (const TextError& mistake) {
            error = mistake.what();
        }
    }
    if (!error.empty()) Log(LogKind::Error, "Failed Load Asset Dependencies List : " + error);
}

bool AssetListDependencies::isCompletedLoad() { return assetListDependencies->has_value(); }
void AssetListDependencies::Forget() { assetListDependencies->reset(); }

std::vector<std::string> AssetListDependencies::GetDirectDependencies(std::string_view bundle) {
    const DependenciesInfo* info = isCompletedLoad() ? (*assetListDependencies)->Find(bundle) : nullptr;
    return info ? info->dependencies : std::vector<std::string>();
}

static void AddDependencies(std::string_view bundle, std::string_view asked, std::vector<std::string>& all) {
    std::vector<std::string> added;
    for (const std::string& name : AssetListDependencies::GetDirectDependencies(bundle)) {
        if (name == asked || std::find(all.begin(), all.end(), name) != all.end()) continue;
        all.push_back(name);
        added.push_back(name);
    }
    for (const std::string& name : added) AddDependencies(name, asked, all);
}

std::vector<std::string> AssetListDependencies::GetAllDependencies(std::string_view bundle) {
    std::vector<std::string> all;
    AddDependencies(bundle, bundle, all);
    return all;
}

std::vector<std::string> AssetListDependencies::GetAllAssetBundles(std::string_view folder) {
    std::vector<std::string> found;
    if (!isCompletedLoad()) return found;
    for (const auto& [name, info] : **assetListDependencies)
        if (name.find(folder) != name.npos) found.push_back(name);
    return found;
}

// ---------------------------------------------------------------------------------------------------------------- text

static uint32_t ReadCrc(const std::string& text) {
    uint32_t crc = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), crc);
    return error == std::errc() && end == text.data() + text.size() ? crc : 0;
}

BundleList AssetListDependencies::ToDictionary(std::string_view json) {
    const JsonNode list = JsonNode::Parse(json);
    const auto isBundle = [](const auto& item) { return item.second.Has(JsonRootKey); };
    if (list.kind() != JsonNode::Kind::List || !std::all_of(list.items().begin(), list.items().end(), isBundle))
        throw TextError("The text is no list of bundles.");
    BundleList bundles;
    for (const auto& [key, entry] : list.items()) {
        const std::string name = entry[JsonRootKey].asText();
        if (!AssetListUtility::IsBundleName(name)) continue;
        DependenciesInfo info{{}, ReadCrc(entry[JsonCRCKey].asText())};
        for (const auto& [none, dependency] : entry[JsonDependenciesKey].items())
            if (AssetListUtility::IsBundleName(dependency.asText())) info.dependencies.push_back(dependency.asText());
        bundles.Put(name, std::move(info));
    }
    return bundles;
}

std::string AssetListDependencies::ToJson(const BundleList& bundles) {
    JsonNode list = JsonNode::EmptyList();
    for (const auto& [name, info] : bundles) {
        JsonNode dependencies = JsonNode::EmptyList();
        for (const std::string& dependency : info.dependencies) dependencies.Add(dependency);
        JsonNode entry;
        entry.Set(JsonRootKey, name);
        entry.Set(JsonCRCKey, std::to_string(info.crc));
        entry.Set(JsonDependenciesKey, std::move(dependencies));
        list.Add(std::move(entry));
    }
    return list.Text();
}

} // namespace game
