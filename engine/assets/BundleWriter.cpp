/*
 * Gathers assets in a list sorted by archive path and writes them as one zip, led by a JSON list
 * of their names, classes and paths. ReadBundleList reads that list back, so both sides depend on
 * the same file name and the same fields.
 */
#include "engine/assets/BundleWriter.h"
#include "engine/assets/ZipArchive.h"
#include "engine/data/JsonText.h"
#include "engine/values/Text.h"

namespace engine {

static const std::string bundleList = "assets.json";

std::vector<BundleEntry> ReadBundleList(ZipArchive& archive) {
    std::vector<BundleEntry> entries;
    FromJson(archive.Read(bundleList), entries);
    return entries;
}

void BundleWriter::Add(const std::string& name, const std::string& className, const std::string& extension, std::string bytes) {
    const std::string file = className + "/" + Lower(name) + extension;
    const auto before = [](const Asset& asset, const std::string& other) { return asset.entry.file < other; };
    // One search finds both the clash and the place that keeps the list sorted. A scene "Menu"
    // becomes "Scene/menu.xml", so a later scene "MENU" meets it here and throws.
    const auto place = std::lower_bound(m_Assets.begin(), m_Assets.end(), file, before);
    if (place != m_Assets.end() && place->entry.file == file) throw std::invalid_argument("a second " + className + " is called " + name);
    m_Assets.insert(place, {{name, className, file}, std::move(bytes)});
}

std::string BundleWriter::Bytes() const {
    std::vector<BundleEntry> entries;
    std::vector<ZipArchive::File> files;
    for (const Asset& asset : m_Assets) {
        entries.push_back(asset.entry);
        const bool packed = !asset.entry.file.ends_with(".png") && !asset.entry.file.ends_with(".ogg");
        files.push_back({asset.entry.file, asset.bytes, packed});
    }
    // Put in front last, because the list is complete only after the loop.
    files.insert(files.begin(), {bundleList, ToJson(entries), true});
    return ZipArchive::Write(files);
}

} // namespace engine
