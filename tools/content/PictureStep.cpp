#include "tools/content/PictureStep.h"
#include "tools/content/PagePacker.h"
#include "tools/content/PictureReader.h"
#include "tools/content/Sources.h"
#include "tools/content/SpriteTable.h"
#include "tools/content/Work.h"
#include <cstring>
#include <map>
#include <memory>
#include <nlohmann/json.hpp>
#include <optional>

namespace content {

using engine::Pixels;
using nlohmann::json;

static constexpr int pageLimit = 2048;
static constexpr int largestOnPage = 700;                     // larger pictures are pages of their own
static constexpr int bleed = 8;

// A drawn picture on its way to its page: width, height, then the pixels unless it is a page already. Builders that write or read it
// otherwise must not take each other's from the store.
static constexpr const char* formOfDrawn = "lowest row first ";

static std::string ToBytes(const Pixels& picture, bool withPixels) {
    const int size[] = {picture.width, picture.height};
    std::string bytes(reinterpret_cast<const char*>(size), sizeof size);
    if (withPixels) bytes.append(reinterpret_cast<const char*>(picture.colours.data()), picture.colours.size() * sizeof(engine::Colour8));
    return bytes;
}

static Pixels FromBytes(const std::string& bytes) {
    int size[2];
    std::memcpy(size, bytes.data(), sizeof size);
    Pixels picture(size[0], size[1]);
    if (bytes.size() == sizeof size) picture.colours.clear();
    else std::memcpy(picture.colours.data(), bytes.data() + sizeof size, bytes.size() - sizeof size);
    return picture;
}

static void DrawPicture(const Source& source, const PictureReader& reader, Work& work) {
    Pixels picture = reader.Read(source, work);
    if (picture.width > pageLimit || picture.height > pageLimit)
        throw Mistake{source.file.string(), 0, "is larger than " + std::to_string(pageLimit) + " pixels"};
    BleedColours(picture);
    const bool hasOwnPage = picture.width > largestOnPage || picture.height > largestOnPage;
    if (hasOwnPage) work.Write("pictures/pages/" + source.name() + ".png", picture.ToPng());
    work.WriteAside("pictures/" + source.name() + ".pixels", ToBytes(picture, !hasOwnPage));
}

static std::string PageName(const std::string& folder, int number) {
    const std::string name = folder.substr(folder.find('/') + 1);
    return "pages/" + name + "-" + std::to_string(number);
}

static void PackFolder(const std::string& folder, const std::map<std::string, Source>& sources, const Source* tableSource, Work& work) {
    SpriteTable table(tableSource, work);
    table.CheckNames(sources);

    std::vector<Pixels> pictures;
    std::vector<PageSize> sizes;                              // of those that share pages
    for (const auto& [name, source] : sources) {
        Pixels picture = FromBytes(work.ReadAside("pictures/" + source.name() + ".pixels"));
        if (!picture.colours.empty()) sizes.push_back({picture.width + 2 * bleed, picture.height + 2 * bleed});
        pictures.push_back(std::move(picture));
    }
    const Packed packed = Pack(sizes, pageLimit);
    std::vector<Pixels> pages;
    for (const PageSize& size : packed.pages) pages.emplace_back(size.width, size.height);

    json sprites = json::array();
    auto picture = pictures.begin();
    auto place = packed.places.begin();
    for (const auto& [name, source] : sources) {
        const double width = picture->width, height = picture->height;
        json sprite;
        sprite["name"] = source.name();
        if (picture->colours.empty()) {
            sprite["page"] = "pages/" + source.name();
            sprite["rect"] = {0, 0, picture->width, picture->height};
        } else {
            const int x = place->x + bleed, y = place->y + bleed;
            Place(*picture, pages[size_t(place->page)], x, y, bleed);
            sprite["page"] = PageName(folder, place->page);
            sprite["rect"] = {x, y, picture->width, picture->height};
            ++place;
        }
        sprite["border"] = table.Numbers(name, "border", {0, 0, 0, 0}, {width, height, width, height});
        sprite["pivot"] = table.Numbers(name, "pivot", {0.5, 0.5}, {1, 1});
        sprite["scale"] = table.Scale(name);
        sprites.push_back(std::move(sprite));
        ++picture;
    }
    for (size_t i = 0; i < pages.size(); ++i) work.Write("pictures/" + PageName(folder, int(i)) + ".png", pages[i].ToPng());
    work.WriteAside(folder + "/sprites.json", sprites.dump());
}

static void JoinTables(const std::vector<std::string>& folders, Work& work) {
    std::string all = "[\n";
    for (const std::string& folder : folders)
        for (const json& sprite : json::parse(work.ReadAside(folder + "/sprites.json")))
            all += (all.size() > 2 ? ",\n" : "") + sprite.dump();
    work.Write("pictures/sprites.json", all + "\n]\n");
}

// The game has these only as bundles.
static bool IsOnlyDownloaded(const Source& source) {
    return source.path.starts_with("pictures/banners/") || source.path.starts_with("pictures/exterior/");
}

void PictureStep::AddTasks(const Sources& sources, Plan& plan) const {
    const auto reader = std::make_shared<const PictureReader>(sources);
    struct Folder {
        std::map<std::string, Source> pictures;               // by their names within the folder
        std::vector<size_t> drawn;
        std::string names;
    };
    std::map<std::string, Folder> folders;
    for (const Source& source : sources.Below("pictures", {".svg", ".png"})) {
        if (IsOnlyDownloaded(source)) continue;
        Folder& folder = folders[source.folder()];
        const std::string name = source.name().substr(source.name().rfind('/') + 1);
        const auto [place, isNew] = folder.pictures.emplace(name, source);
        if (!isNew) throw Mistake{source.file.string(), 0, "has the name of " + place->second.file.string()};
        folder.names += name + " ";
        folder.drawn.push_back(
            plan.Add({"picture " + source.name(), [source, reader](Work& work) { DrawPicture(source, *reader, work); }, {}, formOfDrawn}));
    }

    std::vector<std::string> names;
    std::vector<size_t> packed;
    std::string settings;
    for (const auto& [name, folder] : folders) {
        const Source* found = sources.Find(name + "/sprites.json");
        std::optional<Source> table = found ? std::optional(*found) : std::nullopt;
        const auto run = [name = name, pictures = folder.pictures, table](Work& work) {
            PackFolder(name, pictures, table ? &*table : nullptr, work);
        };
        packed.push_back(plan.Add({"pages " + name, run, folder.drawn, formOfDrawn + folder.names + (table ? "with table" : "")}));
        names.push_back(name);
        settings += name + " ";
    }
    plan.Add({"sprites", [names](Work& work) { JoinTables(names, work); }, packed, settings});
}

std::vector<std::string> PictureStep::codeFolders() const { return PictureReader::codeFolders(); }

} // namespace content
