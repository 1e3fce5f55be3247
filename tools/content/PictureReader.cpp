#include "tools/content/PictureReader.h"

#include <memory>
#include <regex>

#include <glib.h>

#include "tools/content/Work.h"
#include "tools/models/PartPortrait.h"
#include "tools/skies/SkyWriter.h"

namespace content {

PictureReader::PictureReader(const Sources& sources) {
    for (const Source& part : sources.Below("models/parts", {".json"})) {
        m_Parts.emplace(part.file.stem().string(), part);
    }
    if (const Source* surroundings = sources.Find("skies/studio.exr")) {
        m_Surroundings = *surroundings;
    }
}

Picture PictureReader::Read(const Source& source, Work& work) const {
    std::string bytes = work.Read(source);
    return source.extension() == ".svg" ? DrawSvg(source, InsertParts(source, std::move(bytes), work)) : ReadPng(source, bytes);
}

std::string PictureReader::InsertParts(const Source& source, std::string svg, Work& work) const {
    static const std::regex place("href=\"part:(\\w+)\" width=\"(\\d+)\" height=\"(\\d+)\"");
    for (std::smatch found; svg.find("\"part:") != svg.npos && std::regex_search(svg, found, place);) {
        auto part = m_Parts.find(found[1]);
        if (part == m_Parts.end() || !m_Surroundings) {
            throw Mistake{source.file.string(), LineOf(svg, found.str()), "there is no model of the part " + found.str(1)};
        }
        const std::string png = Photograph(part->second, std::stoi(found[2]), std::stoi(found[3]), work);
        std::unique_ptr<char, decltype(&g_free)> text(g_base64_encode(reinterpret_cast<const guchar*>(png.data()), png.size()), g_free);
        const auto start = std::size_t(found.position() + 6);
        svg.replace(start, 5 + std::size_t(found.length(1)), "data:image/png;base64," + std::string(text.get()));
    }
    return svg;
}

std::string PictureReader::Photograph(const Source& part, int width, int height, Work& work) const {
    work.Read(part);
    work.Read(*m_Surroundings);
    const engine::SkyFile sky = skies::MakeSky(skies::Panorama::Load(m_Surroundings->file));
    return models::TakePortrait(sky, models::ReadPart(part.file), {width, height});
}

}
