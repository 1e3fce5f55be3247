#include "tools/content/CarStep.h"
#include "engine/assets/BundleWriter.h"
#include "engine/files/Files.h"
#include "engine/values/Text.h"
#include "game/gamedata/AssetListManager.h"
#include "tools/content/CarTemplates.h"
#include "tools/content/PictureReader.h"
#include "tools/content/Sources.h"
#include "tools/content/Work.h"
#include "tools/models/CarDescription.h"
#include "tools/models/CarModels.h"
#include "tools/models/GameWheels.h"
#include "tools/models/GlbReader.h"
#include "tools/models/GlbWriter.h"
#include <cstring>
#include <map>
#include <memory>
#include <pugixml.hpp>
#include <set>
#include <sstream>

namespace content {

using game::AssetListManager;
using game::AssetListUtility::BundleName;
using Lists = AssetListManager;

/// Kinds of parts by the letters in their identifiers.
struct PartKind {
    std::string_view letters;
    const char* record;
    const char* piece;                                        // none: it has no shape of its own
    std::string common;                                       // patterns of the bundles' names; none: there are no such parts
    std::string own;
};

static const std::vector<PartKind>& PartKinds() {
    static const std::vector<PartKind> kinds = {
        {"BK", "BodyKitData", "BodyKit", "", Lists::bodyKitData->parentDirectory()},
        {"HD", "HoodData", "Hood", "", Lists::hoodData->parentDirectory()},
        {"RH", "RearHatchData", "RearHatch", "", Lists::rearHatchData->parentDirectory()},
        {"HL", "HeadLightData", "HeadLight", "", Lists::headLightData->parentDirectory()},
        {"TL", "TailLightData", "TailLight", "", Lists::tailLightData->parentDirectory()},
        {"RS", "RearSpoilerData", "RearSpoiler", Lists::rearSpoilerData->parentDirectory(),
         Lists::uniqueRearSpoilerData->parentDirectory()},
        {"RO", "RoofscoupData", "Roofscoup", Lists::roofScoopData->parentDirectory(), Lists::uniqueRoofScoopData->parentDirectory()},
        {"EX", "ExhaustData", "Exhaust", Lists::exhaustData->parentDirectory(), Lists::uniqueExhaustData->parentDirectory()},
        {"WH", "WheelData", "Wheel", Lists::wheelData->parentDirectory(), ""},
        {"VY", "VinylsData", nullptr, Lists::vinylsData->parentDirectory(), Lists::uniqueVinylsData->parentDirectory()},
        {"BP", "BodyPaintMaterialData", nullptr, Lists::bodyPaintData->parentDirectory(), ""},
        {"BM", "BodyMaterialData", nullptr, Lists::bodyMaterialData->parentDirectory(), ""},
        {"DC", "DecalData", nullptr, Lists::decalData->parentDirectory(), ""},
        {"NE", "NeonData", nullptr, Lists::neonData->parentDirectory(), ""},
        {"LC", "LightColorData", nullptr, Lists::lightColorData->parentDirectory(), ""},
        {"EM", "EmblemData", nullptr, Lists::emblemData->parentDirectory(), ""},
        {"NP", "NumberPlateData", nullptr, Lists::numberPlateData->parentDirectory(), ""},
        {"TP", "TirePatternData", nullptr, Lists::tirePatternData->parentDirectory(), ""},
        {"RD", "WheelRimDecalData", nullptr, Lists::wheelRimDecalData->parentDirectory(), ""},
        {"WP", "WheelPaintMaterialData", nullptr, Lists::wheelPaintData->parentDirectory(), ""},
        {"SC", "StancePresetData", nullptr, Lists::stancePresetData->parentDirectory(), ""},
    };
    return kinds;
}

// PRT_COMMON_WH_00000001 or PRT_CAR_00000001_BK_00000001.
static const PartKind* KindOf(const std::string& id) {
    for (const PartKind& kind : PartKinds())
        if (id.find("_" + std::string(kind.letters) + "_") != std::string::npos) return &kind;
    return nullptr;
}

static std::string CarOfPart(const std::string& id) {
    return id.starts_with("PRT_CAR_") ? id.substr(std::strlen("PRT_"), std::strlen("CAR_00000000")) : "";
}

/// Throws for what the game would never look for.
static std::string BundleOf(const std::string& id) {
    if (id.starts_with("CAR_")) return BundleName(Lists::carData->parentDirectory(), id);
    if (id.starts_with("GRG_")) return BundleName(Lists::garageData->parentDirectory(), id);
    const PartKind* kind = KindOf(id);
    const std::string car = CarOfPart(id);
    const std::string* pattern = !kind ? nullptr : car.empty() ? &kind->common : &kind->own;
    if (!pattern || pattern->empty()) throw std::runtime_error(id + " is no identifier of a car, a part or a garage");
    return car.empty() ? BundleName(*pattern, id) : BundleName(*pattern, car, id);
}

// --- models --------------------------------------------------------------------------------------------------------------------

/// Both qualities of what a description stands for, or of a finished model: `coupe.glb`, and `coupe-race.glb` if there is one.
class BuiltModel {
public:
    BuiltModel(const Source& source, Work& work) {
        work.Read(source);                                    // noted: a change builds it again
        if (source.extension() == ".glb") {
            std::filesystem::path race = source.file.parent_path() / (source.file.stem().string() + "-race.glb");
            if (std::filesystem::exists(race)) work.Read(race, source);
            else race = source.file;
            m_Models.emplace(".glb", models::ReadGlb(source.file));
            m_Models.emplace("-race.glb", models::ReadGlb(race));
            return;
        }
        try {
            for (const std::filesystem::path& file : models::FilesOf(source.file)) work.Read(file, source);
            for (models::ModelFile& file : models::BuildModels(source.file)) m_Models.emplace(file.ending, std::move(file.model));
        } catch (const std::exception& complaint) {
            throw MistakeIn(source, complaint);
        }
    }
    models::BothQualities both() const { return {m_Models.at(".glb"), m_Models.at("-race.glb")}; }

private:
    std::map<std::string, models::Model> m_Models;
};

/// A finished model takes the place of a description. None: there is neither.
static const Source* ModelNamed(const Sources& sources, const std::string& name) {
    const Source* finished = sources.Find("models/" + name + ".glb");
    return finished ? finished : sources.Find("models/" + name + ".json");
}

/// The files that make up a model: with others its bundles are made anew.
static std::string FilesOf(const Sources& sources, const Source& model) {
    return model.path + (sources.Find("models/" + model.name() + "-race.glb") ? " with one for the road" : "");
}

static void AddTemplate(engine::BundleWriter& bundle, const PieceTemplate& piece) {
    bundle.Add(piece.name + "Model", "SceneObject", ".glb", models::GlbOf(piece.piece.model));
    bundle.Add(piece.name, "SceneObject", ".xml", piece.xml);
}

/// Which pieces of a wheel the player can paint, and which have an edge in a colour of its own.
static std::string PaintableEdges(const models::GamePiece& wheel) {
    const auto has = [&](models::Material material) { return std::ranges::find(wheel.materials, material) != wheel.materials.end(); };
    std::string flags;
    if (has(models::Material::Spoke)) flags += R"( useSporkRimColor="true")";
    if (has(models::Material::Rim)) flags += R"( useRimRimColor="true")";
    if (has(models::Material::Floater)) flags += R"( useFloater="true")";
    return flags;
}

static void WritePart(const Source& source, Work& work) {
    const std::string id = source.file.stem().string();
    const PartKind* kind = KindOf(id);
    const std::string name = BundleOf(id);
    if (!kind->piece) throw Mistake{source.file.string(), 0, "parts of this kind have no model"};
    BuiltModel model(source, work);
    const PieceTemplate piece =
        CarOfPart(id).empty() ? TemplateOfPart(kind->piece, model.both()) : TemplateOfPiece(kind->piece, model.both());
    engine::BundleWriter bundle;
    AddTemplate(bundle, piece);
    const std::string more = kind->letters == "EX"   ? R"( m_CenterExhaust="Exhaust")"
                             : kind->letters == "WH" ? PaintableEdges(piece.piece)
                                                     : "";
    bundle.Add("data", kind->record, ".xml", "<" + std::string(kind->record) + " m_SceneObject=\"" + piece.name + "\"" + more + "/>");
    work.WriteBundle(name, bundle.Bytes());
}

/// What all cars share, and the parts that stand in where a car or the shop has none.
static void WriteShared(const std::vector<Source>& parts, const Source* plate, const std::shared_ptr<const PictureReader>& reader,
                        Work& work) {
    if (plate) work.Write("pictures/cars/plate.png", reader->Read(*plate, work).ToPng());
    const auto write = [&](const std::string& path, const models::Model& model) {
        work.Write("models/" + path + ".glb", models::GlbOf(model));
    };
    write("wheels/Tyre", models::MakeTyre().model);
    write("wheels/Brake", models::MakeBrake().model);
    write("wheels/Plate", models::MakePlate().model);
    for (const Source& source : parts) {
        BuiltModel model(source, work);
        PieceTemplate piece = TemplateOfPart(KindOf(source.file.stem().string())->piece, model.both());
        const std::string path = "cars/defaults/" + piece.name;
        const std::string name = "\"" + piece.name + "Model\"";
        piece.xml.replace(piece.xml.find(name), name.size(), "\"" + path + "Model\"");
        write(path + "Model", piece.piece.model);
        work.Write("templates/" + path + ".xml", piece.xml);
    }
}

// --- rows --------------------------------------------------------------------------------------------------------------------

static std::string TextOf(const pugi::xml_node& element) {
    std::ostringstream text;
    element.print(text, "", pugi::format_raw);
    return text.str();
}

/// Puts files into a bundle that a record names.
class FilesBeside {
public:
    explicit FilesBeside(const Sources& sources) : m_Reader(std::make_shared<const PictureReader>(sources)) {
        for (const Source& source : sources.Below("exterior", {".svg", ".png", ".json"}))
            m_Files.emplace(source.file.stem().string(), source);
    }

    void AddNamed(const pugi::xml_node& element, engine::BundleWriter& bundle, Work& work) const {
        std::set<std::string> added;
        AddNamed(element, bundle, work, added);
    }

    /// Those that a record names and that are there: once another one has come, its bundle is made anew.
    void FindNamed(std::string_view record, std::set<std::string>& names) const {
        for (const std::string_view word : engine::Split(record, '"')) {
            const auto found = m_Files.find(std::string(word));
            if (found != m_Files.end() && names.insert(found->first).second && found->second.extension() == ".json")
                FindNamed(engine::Files::Read(found->second.file), names);
        }
    }

private:
    void AddNamed(const pugi::xml_node& element, engine::BundleWriter& bundle, Work& work, std::set<std::string>& added) const {
        for (pugi::xml_attribute attribute : element.attributes())
            Add(attribute.value(), std::string_view(attribute.name()) == "m_Sprite" ? "Sprite" : "Texture", bundle, work, added);
        for (pugi::xml_node child : element.children()) AddNamed(child, bundle, work, added);
    }

    void Add(const std::string& name, const char* pictureClass, engine::BundleWriter& bundle, Work& work,
             std::set<std::string>& added) const {
        const auto found = m_Files.find(name);
        if (found == m_Files.end() || !added.insert(name).second) return;
        if (found->second.extension() != ".json") {
            engine::Pixels picture = m_Reader->Read(found->second, work);
            BleedColours(picture);
            bundle.Add(name, pictureClass, ".png", picture.ToPng());
            return;
        }
        const std::string material = work.Read(found->second);
        bundle.Add(name, "Material", ".json", material);
        for (std::string_view word : engine::Split(material, '"')) Add(std::string(word), "Texture", bundle, work, added);
    }

    std::shared_ptr<const PictureReader> m_Reader;
    std::map<std::string, Source> m_Files;
};

/// The pieces of the car itself stand for all that its row leaves out.
static void AddCar(const Source& description, pugi::xml_node row, engine::BundleWriter& bundle, Work& work) {
    BuiltModel model(description, work);
    pugi::xml_node own = row.child("defaultResources") ? row.child("defaultResources") : row.append_child("defaultResources");
    const auto setDefault = [](pugi::xml_node element, const std::string& name, const std::string& value) {
        if (!element.attribute(name.c_str())) element.append_attribute(name.c_str()) = value.c_str();
    };
    for (const PieceTemplate& piece : TemplatesOfCar(model.both())) {
        AddTemplate(bundle, piece);
        if (piece.name == "Car") {
            setDefault(row, "m_SceneObject", piece.name);
            continue;
        }
        setDefault(own, piece.name, piece.name);
        if (piece.name == "Exhaust") setDefault(own, "CenterExhaust", piece.name);
    }
    for (const char* setting : {"CarHeight", "WheelInch", "WheelWidth"}) setDefault(own, setting, "0.5"); // as it was drawn
    setDefault(own, "WheelDepth", "0.25");
    setDefault(own, "BrakeSize", "0.4");
    setDefault(own, "TrimColor", "#1B1B1D");
    for (const char* part : {"RearSpoiler", "Roofscoup"}) setDefault(own, std::string(part) + "MaterialType", "carbon");
    for (const char* lamp : {"HeadLight", "TailLight"}) setDefault(own, std::string(lamp) + "MaterialType", "resin");
}

static void WriteRow(const std::string& text, const Source& table, const std::shared_ptr<const FilesBeside>& files,
                     const Source* description, Work& work) {
    pugi::xml_document document;
    document.load_string(text.c_str());
    pugi::xml_node row = document.document_element();
    const std::string id = row.attribute("id").value();
    std::string name;
    try {
        name = BundleOf(id);
    } catch (const std::runtime_error& error) {
        throw Mistake{table.file.string(), 0, error.what()};
    }
    const bool isGarage = id.starts_with("GRG_");
    if (!isGarage) row.remove_attribute("id");                // of the asset, not of its record
    row.remove_attribute("model");
    engine::BundleWriter bundle;
    if (description) AddCar(*description, row, bundle, work);
    files->AddNamed(row, bundle, work);
    bundle.Add("data", row.name(), ".xml", TextOf(row));
    work.WriteBundle(name, bundle.Bytes());
}

void CarStep::AddTasks(const Sources& sources, Plan& plan) const {
    std::set<std::string> parts;
    for (const Source& source : sources.Below("models/parts", {".json", ".glb"}))
        if (!source.name().ends_with("-race")) parts.insert(source.name());
    for (const std::string& part : parts) {
        const Source source = *ModelNamed(sources, part);
        plan.Add({"bundle of " + source.path, [source](Work& work) { WritePart(source, work); }, {}, FilesOf(sources, source)});
    }
    std::vector<Source> standIns;
    for (const char* id : {"PRT_COMMON_WH_00000001", "PRT_COMMON_EX_00000001"})
        if (const Source* source = ModelNamed(sources, "parts/" + std::string(id))) standIns.push_back(*source);
    if (!standIns.empty()) {
        const auto reader = std::make_shared<const PictureReader>(sources);
        const Source* found = sources.Find("exterior/plate-own.svg");
        const auto plate = found ? std::make_shared<const Source>(*found) : nullptr;
        std::string settings = plate ? plate->path : "";
        for (const Source& source : standIns) settings += " " + FilesOf(sources, source);
        plan.Add({"what all cars share", [=](Work& work) { WriteShared(standIns, plate.get(), reader, work); }, {}, settings});
    }
    const auto files = std::make_shared<const FilesBeside>(sources);
    for (const Source& table : sources.Below("exterior", {".xml"})) {
        pugi::xml_document document;
        if (!document.load_file(table.file.c_str())) throw Mistake{table.file.string(), 0, "is no XML"};
        for (pugi::xml_node row : document.document_element().children()) {
            if (row.type() != pugi::node_element) continue;
            const std::string id = row.attribute("id").value();
            const std::string model = row.attribute("model").value();
            const Source* description = model.empty() ? nullptr : ModelNamed(sources, "cars/" + model);
            if (!model.empty() && !description) throw Mistake{table.file.string(), 0, "there is no model cars/" + model + " for " + id};
            const std::string text = TextOf(row);
            std::shared_ptr<Source> car = description ? std::make_shared<Source>(*description) : nullptr;
            std::string settings = text + (car ? FilesOf(sources, *car) : "");
            std::set<std::string> named;
            files->FindNamed(text, named);
            for (const std::string& name : named) settings += " " + name;
            plan.Add({"bundle of " + id, [=](Work& work) { WriteRow(text, table, files, car.get(), work); }, {}, settings});
        }
    }
}

std::vector<std::string> CarStep::codeFolders() const { return PictureReader::codeFolders(); }

} // namespace content
