#include "tools/models/CarDescription.h"
#include "tools/models/FieldReader.h"
#include "tools/models/PartDescription.h"
#include <map>
#include <set>

namespace models {

static void ReadFields(FieldReader& read, AxleDescription& axle) {
    read("z", axle.z);
    read("tyreRadius", axle.tyreRadius);
    read("tyreWidth", axle.tyreWidth);
    read("rimRadius", axle.rimRadius);
    read("arch", axle.arch);
    read("flare", axle.flare);
    read("reach", axle.reach);
    read("inset", axle.inset);
}

static void ReadFields(FieldReader& read, RimDescription& rim) {
    read("spokes", rim.spokes);
    read("width", rim.width);
    read("split", rim.split);
    read("twist", rim.twist);
    read("dish", rim.dish);
    read("material", rim.material);
}

static void ReadFields(FieldReader& read, CutDescription& cut) {
    std::vector<glm::vec2> corners;
    float radius = 0.04f;
    read("outline", corners);
    read("radius", radius);
    cut.outline = Outline(corners, radius);
    read("view", cut.view);
    read("piece", cut.piece);
    read("floor", cut.floor);
    read("depth", cut.depth);
    read("glazed", cut.glazed);
    read("gap", cut.gap);
    read("cabin", cut.cabin);
    read("slats", cut.slats);
    read("bars", cut.bars);
    read("through", cut.through);
    read("oneSided", cut.oneSided);
}

static void ReadFields(FieldReader& read, RidgeDescription& ridge) {
    read("view", ridge.view);
    read("line", ridge.line);
    read("amount", ridge.amount);
    read("reach", ridge.reach);
    read("from", ridge.from);
    read("to", ridge.to);
}

static void ReadFields(FieldReader& read, StripDescription& strip) {
    read("view", strip.view);
    read("line", strip.line);
    read("width", strip.width);
    read("thickness", strip.thickness);
    read("depth", strip.depth);
    read("piece", strip.piece);
    read("material", strip.material);
    read("single", strip.single);
}

static void ReadFields(FieldReader& read, LensDescription& lens) {
    read("view", lens.view);
    read("at", lens.at);
    read("radius", lens.radius);
    read("depth", lens.depth);
    read("piece", lens.piece);
    read("material", lens.material);
}

static void ReadFields(FieldReader& read, BladeDescription& blade) {
    read("from", blade.from);
    read("to", blade.to);
    read("height", blade.height);
    read("overhang", blade.overhang);
    read("lip", blade.lip);
    read("plates", blade.plates);
    read("piece", blade.piece);
}

static void ReadFields(FieldReader& read, WingDescription& wing) {
    read("z", wing.z);
    read("height", wing.height);
    read("halfWidth", wing.halfWidth);
    read("chord", wing.chord);
    read("plates", wing.plates);
    read("legs", wing.legs);
    read("material", wing.material);
}

static void ReadFields(FieldReader& read, ScoopDescription& scoop) {
    read("z", scoop.z);
    read("halfWidth", scoop.halfWidth);
    read("height", scoop.height);
    read("length", scoop.length);
}

static void ReadFields(FieldReader& read, RoofSpoilerDescription& spoiler) {
    read("z", spoiler.z);
    read("length", spoiler.length);
    read("drop", spoiler.drop);
}

static void ReadFields(FieldReader& read, MountDescription& mounts) {
    read("plateFront", mounts.plateFront);
    read("plateRear", mounts.plateRear);
    read("emblemFront", mounts.emblemFront);
    read("emblemRear", mounts.emblemRear);
    read("spoiler", mounts.spoiler);
}

template <class T>
static void ReadGroup(FieldReader& read, const char* key, T& group) {
    if (const FieldReader::Json* found = read.Find(key)) {
        FieldReader fields(*found, read.where() + ": " + key);
        ReadFields(fields, group);
        fields.Finish();
    }
}

template <class T>
static void ReadList(FieldReader& read, const char* key, std::vector<T>& list) {
    if (const FieldReader::Json* found = read.Find(key)) {
        for (const FieldReader::Json& item : *found) {
            FieldReader fields(item, read.where() + ": " + key + " " + std::to_string(list.size() + 1));
            ReadFields(fields, list.emplace_back());
            fields.Finish();
        }
    }
}

static void ReadBody(FieldReader& read, CarDescription& car) {
    read("width", car.width, 0.35f);
    read("section", car.section, 0.1f);
    read("sill", car.sill);
    read("deck", car.deck);
    read("crest", car.crest, 0.35f);
    read("shoulder", car.shoulder);
    read("valley", car.valley);
    read("nose", car.nose, 0.06f);
    read("tail", car.tail, 0.06f);
    read("noseBow", car.noseBow);
    read("tailBow", car.tailBow);
    read("noseCorner", car.noseCorner);
    read("tailCorner", car.tailCorner);
}

static void ReadCabin(FieldReader& read, CarDescription& car) {
    std::vector<glm::vec2> window;
    read("roof", car.roof, 0.3f);
    read("cabin", car.cabin, 0.3f);
    read("blend", car.blend);
    read("cabinFoot", car.cabinFoot);
    read("tumblehome", car.tumblehome);
    read("rail", car.rail);
    read("screenBow", car.screenBow);
    read("screenTop", car.screenTop);
    read("screenEnd", car.screenEnd);
    read("rearTop", car.rearTop);
    read("rearEnd", car.rearEnd);
    read("pillar", car.pillar);
    read("sideWindow", window);
    read("pillars", car.pillars);
    read("seat", car.seat);
    car.sideWindow = Outline(window, 0.05f);
}

bool CarDescription::Makes(Piece piece) const {
    if (changed != Piece::Body) return changed == Piece::Count || piece == changed;
    return piece == Piece::Body || piece == Piece::Doors || piece == Piece::FrontBumper || piece == Piece::RearBumper ||
           piece == Piece::UnderBody || piece == Piece::Tyre; // it says where the wheels stand
}

static CarDescription ReadCar(const FieldReader::Json& json, const std::filesystem::path& path) {
    CarDescription car;
    car.name = path.stem().string();
    FieldReader read(json, path.string());
    read("colour", car.colour);
    ReadGroup(read, "front", car.front);
    ReadGroup(read, "rear", car.rear);
    ReadGroup(read, "rim", car.rim);
    ReadBody(read, car);
    ReadCabin(read, car);
    ReadList(read, "cuts", car.cuts);
    ReadList(read, "ridges", car.ridges);
    ReadList(read, "strips", car.strips);
    ReadList(read, "lenses", car.lenses);
    ReadList(read, "blades", car.blades);
    read("exhausts", car.exhausts);
    read("mirror", car.mirror);
    read("roundMirrors", car.roundMirrors);
    ReadGroup(read, "wing", car.wing);
    ReadGroup(read, "scoop", car.scoop);
    ReadGroup(read, "roofSpoiler", car.roofSpoiler);
    ReadGroup(read, "mounts", car.mounts);
    read.Finish();
    return car;
}

static Piece PieceOfPart(const std::string& name) {
    static const std::map<std::string, Piece> kinds{
        {"BK", Piece::Body}, {"HD", Piece::Hood}, {"RH", Piece::RearHatch}, {"HL", Piece::HeadLights}, {"TL", Piece::TailLights}};
    for (const auto& [kind, piece] : kinds)
        if (name.find("_" + kind + "_") != std::string::npos) return piece;
    throw std::runtime_error(name + ": no kind of part that belongs to a car");
}

static std::filesystem::path CarOfPart(const FieldReader::Json& part, const std::filesystem::path& path) {
    const auto car = part.find("car");
    if (car == part.end()) return {};
    if (!car->is_string()) throw std::runtime_error(path.string() + ": car is no name");
    return path.parent_path().parent_path() / "cars" / (car->get<std::string>() + ".json");
}

std::vector<std::filesystem::path> FilesOf(const std::filesystem::path& path) {
    const std::filesystem::path car = CarOfPart(ParseFields(path), path);
    return car.empty() ? std::vector{path} : std::vector{path, car};
}

/// The line round a panel or lamp, which all parts of a car share.
static bool IsBorder(const FieldReader::Json& item) {
    const std::string piece = item.value("piece", "");
    return piece == "HeadLights" || piece == "TailLights" ||
           (item.contains("outline") && !item.contains("depth") && item.value("gap", true));
}

/// New items take the place of those of the same piece; an empty list removes those of the part's.
static void LayList(FieldReader::Json& list, const FieldReader::Json& items, Piece part) {
    std::set<std::string> pieces;
    if (items.empty()) pieces.insert(Name(part));
    for (const auto& item : items) pieces.insert(item.value("piece", ""));
    const bool isCuts = !list.empty() && list[0].contains("outline");
    FieldReader::Json kept = FieldReader::Json::array();
    for (const auto& item : list)
        if (!pieces.contains(item.value("piece", "")) || (isCuts && IsBorder(item))) kept.push_back(item);
    for (const auto& item : items) kept.push_back(item);
    list = kept;
}

CarDescription ReadCar(const std::filesystem::path& path) {
    const FieldReader::Json json = ParseFields(path);
    const std::filesystem::path original = CarOfPart(json, path);
    if (original.empty()) return ReadCar(json, path);
    FieldReader::Json all = ParseFields(original);
    CarDescription before = ReadCar(all, original);
    const Piece piece = PieceOfPart(path.stem().string());
    for (const auto& [key, value] : json.items()) {
        if (key == "car") continue;
        if (key == "lamp") {                                  // fields of the hollow that it stands in
            for (auto& cut : all["cuts"])
                if (cut.value("piece", "") == Name(piece)) cut.merge_patch(value);
        } else if (key == "ridges") {
            for (const auto& ridge : value) all[key].push_back(ridge);
        } else if (key == "cuts" || key == "strips" || key == "lenses" || key == "blades") {
            LayList(all[key], value, piece);
        } else {
            all[key].merge_patch(value);
        }
    }
    CarDescription car = ReadCar(all, path);
    car.original = std::make_shared<const CarDescription>(std::move(before));
    car.changed = piece;
    return car;
}

bool IsSharedPart(const std::filesystem::path& path) { return path.stem().string().find("_COMMON_") != std::string::npos; }

PartDescription ReadPart(const std::filesystem::path& path) {
    const FieldReader::Json json = ParseFields(path);
    PartDescription part;
    part.name = path.stem().string();
    FieldReader read(json, path.string());
    read("piece", part.piece);
    ReadGroup(read, "rim", part.rim);
    ReadList(read, "wings", part.wings);
    read("pipes", part.pipes);
    ReadGroup(read, "scoop", part.scoop);
    read.Finish();
    return part;
}

} // namespace models
