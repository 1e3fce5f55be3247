/*
 * Plans one task that packages the fonts and their table. AddTasks gathers the font files of the
 * sources by name; the task later goes through the table's faces, takes the bytes of each from
 * those files or from the installed fonts, cuts them down where the face lists characters, and
 * writes them under the face's name. The table is written last, without the fields that concerned
 * the build alone.
 */
#include "tools/content/FontStep.h"
#include "tools/content/Formats.h"
#include "tools/content/Sources.h"
#include "tools/content/Work.h"
#include <hb-subset.h>
#include <memory>
#include <nlohmann/json.hpp>
#include <sstream>

namespace content {

using nlohmann::json;

static const std::filesystem::path installedFonts = "/usr/share/fonts";

// Owns one HarfBuzz reference and gives it back at the end of the scope. A null pointer is not
// passed to the destroy function.
template <class T> using Held = std::unique_ptr<T, void (*)(T*)>;

// The first face of a font file with some of its characters only.
static std::string ReduceFont(const std::string& font, const std::string& characters) {
    // READONLY lets the blob point into `font` without a copy, so `font` has to outlive the blob
    // and the face made from it.
    Held<hb_blob_t> blob(hb_blob_create(font.data(), unsigned(font.size()), HB_MEMORY_MODE_READONLY, nullptr, nullptr), hb_blob_destroy);
    Held<hb_face_t> face(hb_face_create(blob.get(), 0), hb_face_destroy);
    Held<hb_subset_input_t> input(hb_subset_input_create_or_fail(), hb_subset_input_destroy);
    hb_subset_input_set_flags(input.get(), HB_SUBSET_FLAGS_NO_HINTING);
    std::istringstream ranges(characters);
    unsigned first = 0, last = 0;
    // "20-7E 4E00-9FFF" gives two ranges: hex digits, one character for the dash, hex digits. A
    // single character needs both ends too, as in "20AC-20AC". Reading stops at the first thing
    // that doesn't fit.
    for (char dash; ranges >> std::hex >> first >> dash >> last;) hb_set_add_range(hb_subset_input_unicode_set(input.get()), first, last);
    Held<hb_face_t> reduced(hb_subset_or_fail(face.get(), input.get()), hb_face_destroy);
    if (!reduced) throw std::runtime_error("the font could not be reduced");
    Held<hb_blob_t> result(hb_face_reference_blob(reduced.get()), hb_blob_destroy);
    unsigned size = 0;
    const char* data = hb_blob_get_data(result.get(), &size);
    // The bytes belong to `result`; the returned string copies them before it is released.
    return {data, size};
}

static void PackageFonts(const Source& table, const std::map<std::string, Source>& files, Work& work) {
    const std::string text = work.Read(table);
    json fonts = ParseJson(table, text);
    for (json& family : fonts.at("families"))
        for (json& face : family.at("faces")) {
            const std::string name = face.at("file");
            const auto file = files.find(name);
            if (!face.contains("from") && file == files.end()) {
                // With its quotes the name doesn't match inside a longer one, such as "Sans.ttf"
                // in "OpenSans.ttf". The loop goes on, so one run reports every missing font.
                work.Complain(table, LineOf(text, '"' + name + '"'), "there is no font file " + name);
                continue;
            }
            std::string font =
                face.contains("from") ? work.Read(installedFonts / face["from"].get<std::string>(), table) : work.Read(file->second);
            if (face.contains("characters")) font = ReduceFont(font, face["characters"]);
            work.Write("fonts/" + name, font);
            face.erase("from");
            face.erase("characters");
        }
    work.Write("fonts/fonts.json", fonts.dump(1));
}

void FontStep::AddTasks(const Sources& sources, Plan& plan) const {
    const Source* table = sources.Find("fonts/fonts.json");
    if (!table) return;
    std::map<std::string, Source> files;
    std::string names;
    for (const Source& source : sources.Below("fonts", {".otf", ".ttf"})) {
        const std::string name = source.file.filename().string();
        // Keyed by file name without folder: of two fonts with the same name the first stays.
        files.emplace(name, source);
        names += name + " ";
    }
    // The task holds copies of the table's source and of the map, so it doesn't depend on
    // `sources` or on these locals when it runs. `names` changes when a font is added, removed or
    // renamed.
    plan.Add({"fonts", [table = *table, files](Work& work) { PackageFonts(table, files, work); }, {}, names});
}

} // namespace content
