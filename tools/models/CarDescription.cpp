#include "tools/models/CarDescription.h"
#include "tools/models/FieldReader.h"
#include "tools/models/PartDescription.h"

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

CarDescription ReadCar(const std::filesystem::path& path) {
    const FieldReader::Json json = ParseFields(path);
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
    ReadGroup(read, "wing", car.wing);
    ReadGroup(read, "scoop", car.scoop);
    ReadGroup(read, "roofSpoiler", car.roofSpoiler);
    ReadGroup(read, "mounts", car.mounts);
    read.Finish();
    return car;
}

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
