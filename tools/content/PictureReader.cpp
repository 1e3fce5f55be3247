#include "tools/content/PictureReader.h"
#include "tools/content/Work.h"
#include "tools/models/Portrait.h"
#include "tools/skies/SkyWriter.h"
#include <glib.h>
#include <memory>
#include <regex>

namespace content {

PictureReader::PictureReader(const Sources& sources) {
    for (const Source& model : sources.Below("models", {".json"})) m_Models.emplace(model.name(), model);
    if (const Source* surroundings = sources.Find("skies/studio.xml")) m_Surroundings = *surroundings;
}

std::vector<std::string> PictureReader::codeFolders() { return {"content", "models", "skies"}; }

Picture PictureReader::Read(const Source& source, Work& work) const {
    std::string bytes = work.Read(source);
    return source.extension() == ".svg" ? DrawSvg(source, InsertPhotographs(source, std::move(bytes), work)) : ReadPng(source, bytes);
}

std::string PictureReader::InsertPhotographs(const Source& source, std::string svg, Work& work) const {
    static const std::regex place("href=\"model:([\\w/-]+)\" width=\"(\\d+)\" height=\"(\\d+)\"");
    for (std::smatch found; svg.find("\"model:") != svg.npos && std::regex_search(svg, found, place);) {
        auto model = m_Models.find(found[1]);
        if (model == m_Models.end() || !m_Surroundings)
            throw Mistake{source.file.string(), LineOf(svg, found.str()), "there is no model " + found.str(1)};
        const std::string png = Photograph(model->second, std::stoi(found[2]), std::stoi(found[3]), work);
        std::unique_ptr<char, decltype(&g_free)> text(g_base64_encode(reinterpret_cast<const guchar*>(png.data()), png.size()), g_free);
        const auto start = size_t(found.position()) + std::string_view("href=\"").size();
        svg.replace(start, std::string_view("model:").size() + size_t(found.length(1)),
                    "data:image/png;base64," + std::string(text.get()));
    }
    return svg;
}

std::string PictureReader::Photograph(const Source& model, int width, int height, Work& work) const {
    work.Read(model);
    work.Read(*m_Surroundings);
    std::call_once(m_SkyMade, [this] { m_Sky = skies::MakeSky(skies::Panorama::Load(m_Surroundings->file)); });
    const int finer = width < 400 ? 2 : 1;   // in small pictures each fine line would flicker
    return models::TakePortrait(m_Sky, model.file, {width * finer, height * finer});
}

} // namespace content
