/*
 * Reads source pictures into pixels. An SVG may ask for photographs of models by links such as
 * "model:NAME;view=side"; before it is drawn, each is rendered and put into the text as an
 * embedded PNG. ReadSizes leads through InsertPhotographs to Photograph, which reads the wishes
 * behind the name, prepares a vinyl if one is wanted and takes the portrait. The sky that lights
 * the portraits is made once and shared by the calls on this reader.
 */
#include "tools/content/PictureReader.h"
#include "tools/content/Work.h"
#include "tools/models/CarDescription.h"
#include "tools/models/Portrait.h"
#include "tools/skies/SkyWriter.h"
#include <glib.h>
#include <memory>
#include <regex>

namespace content {

PictureReader::PictureReader(const Sources& sources) {
    for (const Source& model : sources.Below("models", {".json"})) m_Models.emplace(model.name(), model);
    for (const Source& vinyl : sources.Below("exterior", {".svg"})) m_Vinyls.emplace(vinyl.name(), vinyl);
    if (const Source* surroundings = sources.Find("skies/studio.xml")) m_Surroundings = *surroundings;
}

std::vector<std::string> PictureReader::codeFolders() { return {"content", "models", "skies"}; }

// An SVG gives `count` pictures, drawn 1, 2, 3... times as large; any other file is read as a PNG
// and gives one, whatever the count. Photographs are inserted once for all sizes.
std::vector<engine::Pixels> PictureReader::ReadSizes(const Source& source, Work& work, size_t count) const {
    std::string bytes = work.Read(source);
    if (source.extension() != ".svg") return {ReadPng(source, bytes)};
    const std::string drawing = InsertPhotographs(source, std::move(bytes), work);
    std::vector<engine::Pixels> pictures;
    while (pictures.size() < count) pictures.push_back(DrawSvg(source, drawing, int(pictures.size()) + 1));
    return pictures;
}

std::string PictureReader::InsertPhotographs(const Source& source, std::string svg, Work& work) const {
    static const std::regex place("href=\"model:([\\w/-]+)([\\w;=,-]*)\" width=\"(\\d+)\" height=\"(\\d+)\"");
    // The plain search spares drawings without models the slower regex. Each round replaces one
    // link by data that doesn't match again, so the loop ends.
    for (std::smatch found; svg.find("\"model:") != svg.npos && std::regex_search(svg, found, place);) {
        const auto model = m_Models.find(found[1]);
        if (model == m_Models.end() || !m_Surroundings)
            throw Mistake{source.file.string(), LineOf(svg, found.str()), "there is no model " + found.str(1)};
        std::string png;
        // An unknown view or vinyl comes out of a map's `at` as out_of_range; here the source and
        // the line are known, so here it becomes a Mistake.
        try {
            png = Photograph(model->second, found[2], std::stoi(found[3]), std::stoi(found[4]), work);
        } catch (const std::out_of_range&) {
            throw Mistake{source.file.string(), LineOf(svg, found.str()), "there is no such view or vinyl: " + found.str(2)};
        }
        std::unique_ptr<char, decltype(&g_free)> text(g_base64_encode(reinterpret_cast<const guchar*>(png.data()), png.size()), g_free);
        const auto start = size_t(found.position()) + std::string_view("href=\"").size();
        // Replaces what stands between the quotes, "model:" with name and wishes, and keeps width
        // and height. `found` points into `svg` and is invalid afterwards. The base64 text has no
        // line breaks, so later mistakes still get the right line.
        svg.replace(start, std::string_view("model:").size() + size_t(found.length(1) + found.length(2)),
                    "data:image/png;base64," + std::string(text.get()));
    }
    return svg;
}

static std::map<std::string, std::string> WishesOf(const std::string& text) {
    // ";view=side;tiles=3" gives view = side and tiles = 3. If a wish is repeated, the last one
    // counts.
    static const std::regex wish(";(\\w+)=([\\w,-]+)");
    std::map<std::string, std::string> wishes;
    for (std::sregex_iterator found(text.begin(), text.end(), wish), end; found != end; ++found) wishes[(*found)[1]] = (*found)[2];
    return wishes;
}

/// Pure blue, green and red stand for the player's first, second and third colour.
static void Tint(engine::Pixels& vinyl, const std::string& list) {
    std::vector<engine::Colour> colours(3);
    // The list holds six characters per colour and one separator, so colours start at 0, 7 and 14.
    // "FF0000,00FF00" has 13 characters: the second ends exactly there, and the third keeps its
    // default. An unreadable colour becomes white.
    for (size_t i = 0; i < 3 && i * 7 + 6 <= list.size(); ++i)
        colours[i] = engine::ParseColour(list.substr(i * 7, 6)).value_or(engine::Colour::White);
    for (engine::Colour8& pixel : vinyl.colours) {
        // A copy, because the mix for each channel needs the original red, green and blue. Half
        // blue and half green gives an even mix of the first two colours; the sum is capped at 1
        // where the mask is bright in several channels.
        const engine::Colour mask = pixel;
        const auto mix = [&](float engine::Colour::* channel) {
            return std::min(colours[0].*channel * mask.b + colours[1].*channel * mask.g + colours[2].*channel * mask.r, 1.f);
        };
        pixel = engine::Colour{mix(&engine::Colour::r), mix(&engine::Colour::g), mix(&engine::Colour::b), mask.a};
    }
}

engine::Pixels PictureReader::Vinyl(const std::map<std::string, std::string>& wishes, Work& work) const {
    // An unknown name throws out_of_range, which InsertPhotographs catches.
    const Source& source = m_Vinyls.at(wishes.at("vinyl"));
    engine::Pixels vinyl = DrawSvg(source, work.Read(source));
    if (wishes.contains("tint")) Tint(vinyl, wishes.at("tint"));
    if (!wishes.contains("tiles")) return vinyl;
    const int tiles = std::stoi(wishes.at("tiles"));
    engine::Pixels all(1536, 1536);
    // Repeats the vinyl `tiles` times along each side. With 3 tiles of a vinyl 512 wide, x = 600
    // gives 600 * 3 * 512 / 1536 = 600, and % 512 leaves column 88 of the second tile. Multiplying
    // comes first, since whole-number division would lose the position.
    for (int y = 0; y < all.height; ++y)
        for (int x = 0; x < all.width; ++x)
            all.At(x, y) =
                vinyl.At(x * tiles * vinyl.width / all.width % vinyl.width, y * tiles * vinyl.height / all.height % vinyl.height);
    return all;
}

std::string PictureReader::Photograph(const Source& model, const std::string& text, int width, int height, Work& work) const {
    using View = models::CarPose::View;
    static const std::map<std::string, View> views{
        {"above", View::Above}, {"side", View::Side}, {"fender", View::Fender}, {"nose", View::Nose}};
    // The results are dropped: the model code loads the files itself, and these reads tell `work`
    // what the picture depends on. The surroundings are read outside `call_once` so that this
    // happens for each picture, not just the first.
    for (const std::filesystem::path& file : models::FilesOf(model.file)) work.Read(file, model);
    work.Read(*m_Surroundings);
    // Safe for several threads at once: one makes the sky while the others wait for it.
    // InsertPhotographs has checked that the surroundings exist.
    std::call_once(m_SkyMade, [this] { m_Sky = skies::MakeSky(skies::Panorama::Load(m_Surroundings->file)); });
    const std::map<std::string, std::string> wishes = WishesOf(text);
    models::CarPose pose;
    if (wishes.contains("view")) pose.view = views.at(wishes.at("view"));
    if (wishes.contains("paint")) pose.paint = engine::ParseColour(wishes.at("paint"));
    if (wishes.contains("vinyl")) pose.vinyl = Vinyl(wishes, work);
    // A link 300 by 200 is rendered at 600 by 400 and shrunk when the SVG is drawn, as its stated
    // size stays; from a width of 400 on it is rendered as stated.
    const int finer = width < 400 ? 2 : 1;                    // in small pictures each fine line would flicker
    return models::TakePortrait(m_Sky, model.file, {width * finer, height * finer}, pose);
}

} // namespace content
