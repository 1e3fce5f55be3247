#include "tools/content/PictureStep.h"

#include <cstring>
#include <map>
#include <memory>
#include <optional>
#include <utility>

#include <nlohmann/json.hpp>

#include "tools/content/PagePacker.h"
#include "tools/content/PictureReader.h"
#include "tools/content/Sources.h"
#include "tools/content/SpriteTable.h"
#include "tools/content/Work.h"

namespace content {

using nlohmann::json;

static constexpr int pageLimit = 2048;
static constexpr int largestOnPage = 700;   // larger pictures are pages of their own
static constexpr int bleed = 2;

// A drawn picture on its way to its page: width, height, then the pixels unless it is a page already.
static std::string ToBytes(const Picture& picture, bool withPixels) {
    std::int32_t size[] = {picture.width, picture.height};
    std::string bytes(reinterpret_cast<const char*>(size), sizeof size);
    if (withPixels) {
        bytes.append(reinterpret_cast<const char*>(picture.pixels.data()), picture.pixels.size());
    }
    return bytes;
}

static Picture FromBytes(const std::string& bytes) {
    std::int32_t size[2];
    std::memcpy(size, bytes.data(), sizeof size);
    Picture picture;
    picture.width = size[0];
    picture.height = size[1];
    picture.pixels.assign(bytes.begin() + sizeof size, bytes.end());
    return picture;
}

static void DrawPicture(const Source& source, const PictureReader& reader, Work& work) {
    Picture picture = reader.Read(source, work);
    if (picture.width > pageLimit || picture.height > pageLimit) {
        throw Mistake{source.file.string(), 0, "is larger than " + std::to_string(pageLimit) + " pixels"};
    }
    BleedColours(picture);
    bool ownPage = picture.width > largestOnPage || picture.height > largestOnPage;
    if (ownPage) {
        work.Write("pictures/pages/" + source.name() + ".png", WritePng(picture));
    }
    work.WriteAside("pictures/" + source.name() + ".pixels", ToBytes(picture, !ownPage));
}

static std::string PageName(const std::string& folder, int number) {
    std::string name = folder.substr(folder.find('/') + 1);
    return "pages/" + name + "-" + std::to_string(number);
}

static void PackFolder(const std::string& folder, const std::map<std::string, Source>& sources, const Source* tableSource, Work& work) {
    SpriteTable table(tableSource, work);
    table.CheckNames(sources);

    std::vector<Picture> pictures;
    std::vector<PageSize> sizes;   // of those that share pages
    for (const auto& [name, source] : sources) {
        Picture picture = FromBytes(work.ReadAside("pictures/" + source.name() + ".pixels"));
        if (!picture.pixels.empty()) {
            sizes.push_back({picture.width + 2 * bleed, picture.height + 2 * bleed});
        }
        pictures.push_back(std::move(picture));
    }
    Packed packed = Pack(sizes, pageLimit);
    std::vector<Picture> pages;
    for (const PageSize& size : packed.pages) {
        pages.emplace_back(size.width, size.height);
    }

    json sprites = json::array();
    auto picture = pictures.begin();
    auto place = packed.places.begin();
    for (const auto& [name, source] : sources) {
        double width = picture->width;
        double height = picture->height;
        json sprite;
        sprite["name"] = source.name();
        if (picture->pixels.empty()) {
            sprite["page"] = "pages/" + source.name();
            sprite["rect"] = {0, 0, picture->width, picture->height};
        } else {
            int x = place->x + bleed;
            int y = place->y + bleed;
            Place(*picture, pages[static_cast<std::size_t>(place->page)], x, y, bleed);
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
    for (std::size_t i = 0; i < pages.size(); ++i) {
        work.Write("pictures/" + PageName(folder, static_cast<int>(i)) + ".png", WritePng(pages[i]));
    }
    work.WriteAside(folder + "/sprites.json", sprites.dump());
}

static void JoinTables(const std::vector<std::string>& folders, Work& work) {
    std::string all = "[\n";
    for (const std::string& folder : folders) {
        for (const json& sprite : json::parse(work.ReadAside(folder + "/sprites.json"))) {
            all += (all.size() > 2 ? ",\n" : "") + sprite.dump();
        }
    }
    work.Write("pictures/sprites.json", all + "\n]\n");
}

// The game has these only as bundles.
static bool IsOnlyDownloaded(const Source& source) {
    return source.path.starts_with("pictures/banners/") || source.path.starts_with("pictures/exterior/");
}

void PictureStep::AddTasks(const Sources& sources, Plan& plan) const {
    const auto reader = std::make_shared<const PictureReader>(sources);
    struct Folder {
        std::map<std::string, Source> pictures;   // by their names within the folder
        std::vector<std::size_t> drawn;
        std::string names;
    };
    std::map<std::string, Folder> folders;
    for (const Source& source : sources.Below("pictures", {".svg", ".png"})) {
        if (IsOnlyDownloaded(source)) {
            continue;
        }
        Folder& folder = folders[source.folder()];
        std::string name = source.name().substr(source.name().rfind('/') + 1);
        auto [place, added] = folder.pictures.emplace(name, source);
        if (!added) {
            throw Mistake{source.file.string(), 0, "has the name of " + place->second.file.string()};
        }
        folder.names += name + " ";
        folder.drawn.push_back(
            plan.Add({"picture " + source.name(), [source, reader](Work& work) { DrawPicture(source, *reader, work); }, {}, {}}));
    }

    std::vector<std::string> names;
    std::vector<std::size_t> packed;
    std::string settings;
    for (const auto& [name, folder] : folders) {
        const Source* found = sources.Find(name + "/sprites.json");
        std::optional<Source> table = found ? std::optional(*found) : std::nullopt;
        auto run = [name = name, pictures = folder.pictures, table](Work& work) {
            PackFolder(name, pictures, table ? &*table : nullptr, work);
        };
        packed.push_back(plan.Add({"pages " + name, run, folder.drawn, folder.names + (table ? "with table" : "")}));
        names.push_back(name);
        settings += name + " ";
    }
    plan.Add({"sprites", [names](Work& work) { JoinTables(names, work); }, packed, settings});
}

std::vector<std::string> PictureStep::codeFolders() const { return PictureReader::codeFolders(); }

}
