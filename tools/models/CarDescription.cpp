/*
 * Reads cars and parts from JSON. Each `fields` method pairs JSON names with members, and
 * `Described` reads an object through them. ReadCar reads a whole car directly. For a part it
 * first lays the part's fields over the JSON of the car that `car` names, and then reads the
 * merged result like any other car. Merging therefore works on raw JSON, where a field that was
 * left out can still be told from one that was set.
 */
#include "tools/models/CarDescription.h"
#include "tools/models/DescriptionReader.h"
#include "tools/models/PartDescription.h"
#include <map>
#include <set>

namespace models {

using engine::Fields;
using nlohmann::json;

void AxleDescription::fields(Fields& f) {
    f("z", z)("tyreRadius", tyreRadius)("tyreWidth", tyreWidth)("rimRadius", rimRadius)("arch", arch)("flare", flare);
    f("reach", reach)("inset", inset);
}

void RimDescription::fields(Fields& f) {
    f("spokes", spokes)("width", width)("split", split)("twist", twist)("dish", dish)("material", material);
}

// The outline is handed `f` itself, so its fields stand beside the cut's own and not in a nested
// object. IsBorder and LayList look for `outline` at that level.
void CutDescription::fields(Fields& f) {
    f("view", view);
    outline.fields(f);
    f("piece", piece)("floor", floor)("depth", depth)("glazed", glazed)("gap", gap)("cabin", cabin)("slats", slats);
    f("bars", bars)("through", through)("oneSided", oneSided);
}

void RidgeDescription::fields(Fields& f) { f("view", view)("line", line)("amount", amount)("reach", reach)("from", from)("to", to); }

void StripDescription::fields(Fields& f) {
    f("view", view)("line", line)("width", width)("thickness", thickness);
    f("depth", depth)("piece", piece)("material", material)("single", single);
}

void LensDescription::fields(Fields& f) {
    f("view", view)("at", at)("radius", radius)("depth", depth)("piece", piece)("material", material);
}

void BladeDescription::fields(Fields& f) {
    f("from", from)("to", to)("height", height)("overhang", overhang)("lip", lip)("plates", plates)("piece", piece);
}

void WingDescription::fields(Fields& f) {
    f("z", z)("height", height)("halfWidth", halfWidth)("chord", chord)("plates", plates)("legs", legs)("material", material);
}

void ScoopDescription::fields(Fields& f) { f("z", z)("halfWidth", halfWidth)("height", height)("length", length); }

void RoofSpoilerDescription::fields(Fields& f) { f("z", z)("length", length)("drop", drop); }

void MountDescription::fields(Fields& f) {
    f("plateFront", plateFront)("plateRear", plateRear)("emblemFront", emblemFront)("emblemRear", emblemRear)("spoiler", spoiler);
}

// `name`, `original` and `changed` are left out, since Described and ReadCar set them.
void CarDescription::fields(Fields& f) {
    f("colour", colour)("front", front)("rear", rear)("rim", rim);
    f("width", width)("section", section)("sill", sill)("deck", deck)("crest", crest)("shoulder", shoulder)("valley", valley);
    f("nose", nose)("tail", tail)("noseBow", noseBow)("tailBow", tailBow)("noseCorner", noseCorner)("tailCorner", tailCorner);
    f("roof", roof)("cabin", cabin)("blend", blend)("cabinFoot", cabinFoot)("tumblehome", tumblehome)("rail", rail);
    f("screenBow", screenBow)("screenTop", screenTop)("screenEnd", screenEnd)("rearTop", rearTop)("rearEnd", rearEnd);
    f("pillar", pillar)("sideWindow", sideWindow)("pillars", pillars)("seat", seat);
    f("cuts", cuts)("ridges", ridges)("strips", strips)("lenses", lenses)("blades", blades)("exhausts", exhausts);
    f("mirror", mirror)("roundMirrors", roundMirrors)("wing", wing)("scoop", scoop)("roofSpoiler", roofSpoiler)("mounts", mounts);
}

void PartDescription::fields(Fields& f) { f("piece", piece)("rim", rim)("wings", wings)("pipes", pipes)("scoop", scoop); }

// With `changed` at Count every piece is made. A hood part has `changed` at Hood and makes the
// hood alone. Body stands for a body kit and makes the six pieces listed below, so a kit makes no
// hood.
bool CarDescription::Makes(Piece piece) const {
    if (changed != Piece::Body) return changed == Piece::Count || piece == changed;
    return piece == Piece::Body || piece == Piece::Doors || piece == Piece::FrontBumper || piece == Piece::RearBumper ||
           piece == Piece::UnderBody || piece == Piece::Tyre; // it says where the wheels stand
}

template <class T> static T Described(const json& fields, const std::filesystem::path& path) {
    T described;
    described.name = path.stem().string();
    ReadDescription(fields, path.string(), described);
    return described;
}

// The underscores on both sides keep the two letters from matching inside another word:
// PRT_CAR_00000001_HD_00000002 contains _HD_ and gives Hood. A name without a known kind throws.
static Piece PieceOfPart(const std::string& name) {
    static const std::map<std::string, Piece> kinds{
        {"BK", Piece::Body}, {"HD", Piece::Hood}, {"RH", Piece::RearHatch}, {"HL", Piece::HeadLights}, {"TL", Piece::TailLights}};
    for (const auto& [kind, piece] : kinds)
        if (name.find("_" + kind + "_") != std::string::npos) return piece;
    throw std::runtime_error(name + ": no kind of part that belongs to a car");
}

// An empty path means that the description names no car and so is a whole car itself.
static std::filesystem::path CarOfPart(const json& part, const std::filesystem::path& path) {
    const auto car = part.find("car");
    if (car == part.end()) return {};
    if (!car->is_string()) throw std::runtime_error(path.string() + ": car is no name");
    // Cars lie in a folder beside the part's own: x/parts/p.json with car "c" leads to
    // x/cars/c.json.
    return path.parent_path().parent_path() / "cars" / (car->get<std::string>() + ".json");
}

// The description itself comes first. The car's file is only named here, not opened.
std::vector<std::filesystem::path> FilesOf(const std::filesystem::path& path) {
    const std::filesystem::path car = CarOfPart(ParseDescription(path), path);
    return car.empty() ? std::vector{path} : std::vector{path, car};
}

/// The line round a panel or lamp, which all parts of a car share.
static bool IsBorder(const json& item) {
    // This looks at raw JSON, so the default for `gap` has to agree with the one in
    // CutDescription. For `depth` its mere presence counts: a written 0 also makes the item no
    // border.
    const std::string piece = item.value("piece", "");
    return piece == "HeadLights" || piece == "TailLights" ||
           (item.contains("outline") && !item.contains("depth") && item.value("gap", true));
}

/// New items take the place of those of the same piece; an empty list removes those of the part's.
static void LayList(json& list, const json& items, Piece part) {
    // The pieces whose old items have to go. Items that name no piece count as "", so they replace
    // others that name none.
    std::set<std::string> pieces;
    if (items.empty()) pieces.insert(Name(part));
    for (const auto& item : items) pieces.insert(item.value("piece", ""));
    // IsBorder also holds for strips and lenses of the lamps, as it goes by their piece. Without
    // this test a lamp part could not replace them.
    const bool isCuts = !list.empty() && list[0].contains("outline");
    json kept = json::array();
    for (const auto& item : list)
        if (!pieces.contains(item.value("piece", "")) || (isCuts && IsBorder(item))) kept.push_back(item);
    // New items follow the kept ones, which stay in their old order.
    for (const auto& item : items) kept.push_back(item);
    list = kept;
}

CarDescription ReadCar(const std::filesystem::path& path) {
    const json fields = ParseDescription(path);
    const std::filesystem::path original = CarOfPart(fields, path);
    if (original.empty()) return Described<CarDescription>(fields, path);
    json all = ParseDescription(original);
    // Has to be read before the loop, which changes `all`. It also reports mistakes in the car
    // under the car's own path.
    auto before = Described<CarDescription>(all, original);
    const Piece piece = PieceOfPart(path.stem().string());
    for (const auto& [key, value] : fields.items()) {
        if (key == "car") continue;
        if (key == "lamp") {                                  // fields of the hollow that it stands in
            // Patches each cut of the part's piece and leaves the fields that are not given as
            // they were. The JSON library goes through keys in alphabetical order, so `cuts` is
            // already laid and new cuts of this piece are patched too.
            for (auto& cut : all["cuts"])
                if (cut.value("piece", "") == Name(piece)) cut.merge_patch(value);
        } else if (key == "ridges") {
            for (const auto& ridge : value) all[key].push_back(ridge);
        } else if (key == "cuts" || key == "strips" || key == "lenses" || key == "blades") {
            LayList(all[key], value, piece);
        } else {
            // Objects merge field by field: a `wing` with just a height keeps the car's chord.
            // Numbers and plain lists such as `exhausts` are replaced as a whole.
            all[key].merge_patch(value);
        }
    }
    // The part's path gives the result the part's name and puts that file into error messages.
    auto car = Described<CarDescription>(all, path);
    car.original = std::make_shared<const CarDescription>(std::move(before));
    car.changed = piece;
    return car;
}

// Goes by the name alone, so the kind is known before the file is opened.
bool IsSharedPart(const std::filesystem::path& path) { return path.stem().string().find("_COMMON_") != std::string::npos; }

PartDescription ReadPart(const std::filesystem::path& path) { return Described<PartDescription>(ParseDescription(path), path); }

} // namespace models
