/*
 * Cuts a car or a loose part into pieces and writes for each the XML that puts the game's
 * components on its model. TemplatesOfCar asks TemplateOfPiece for the pieces by name, drops the
 * empty ones, measures the rest and hands the boxes to CarOf, whose template goes first in the
 * list. Inside the XML "@Name" refers to a node of the model or to an object written elsewhere in
 * the text, so a name changed in one place must change in the others. Model positions pass through
 * InEngine before they become places or boxes.
 */
#include "tools/content/CarTemplates.h"
#include "engine/values/Format.h"
#include "tools/models/GameWheels.h"
#include <algorithm>
#include <map>
#include <stdexcept>

namespace content {

using models::BothQualities;
using models::CutPiece;
using models::GamePiece;
using Names = std::vector<std::string>;

/// Which surfaces a component lists where; the first field that names a material takes it.
struct SlotRule {
    std::string field;
    Names materials;
};

// Writes one element per match, in the order of the rules, with the material's index in the piece.
// With the materials Paint and Trim, the rules paint and trim give index 0 under
// useAdvancedBodyColorMesh and index 1 under useTrimColorMesh. A material that several rules name
// is listed under each of them; one that no rule names is left out.
static std::string SlotsOf(const GamePiece& piece, const std::vector<SlotRule>& rules) {
    std::string text;
    for (const SlotRule& rule : rules)
        for (size_t i = 0; i < piece.materials.size(); ++i)
            if (std::ranges::find(rule.materials, models::Name(piece.materials[i])) != rule.materials.end())
                text += engine::Format("<{0} _renderer=\"@Mesh\" _materialIndex=\"{1}\"/>", rule.field, i);
    return text;
}

static const SlotRule paint{"useAdvancedBodyColorMesh", {"Paint"}};
static const SlotRule plainPaint{"useSimpleBodyColorMesh", {"PaintPlain", "Kit"}};
// For pieces without an advanced paint field: Paint goes to the simple one together with the plain
// kinds. Use either this or the pair of paint and plainPaint, as both together would list the same
// surface twice.
static const SlotRule anyPaint{"useSimpleBodyColorMesh", {"Paint", "PaintPlain", "Kit"}};
static const SlotRule trim{"useTrimColorMesh", {"Trim"}};

// The race mesh starts inactive and hangs on the normal one by name. Template adds this to pieces
// that have meshes, and CarOf puts it into the car's own model.
static const std::string detail =
    R"(<object name="Mesh"> <RaceMesh m_Race="@Mesh-race"/> </object> <object name="Mesh-race" active="false"/>)";

/// Places of the model that its component names.
static std::string Places(const Names& names) {
    std::string text;
    for (const std::string& name : names) text += "<object name=\"" + name + "\"/>";
    return text;
}

/// The model with its component, and what else belongs to it. What shows nothing has no meshes to speak of.
static PieceTemplate Template(const std::string& name, GamePiece piece, const std::string& component, const std::string& more = {}) {
    // The text must be finished before the return moves the piece away, since it asks whether the
    // piece is empty. The model is expected under the piece's name with "Model" behind it: "Hood"
    // uses "HoodModel".
    std::string xml =
        engine::Format(R"(<use template="{0}Model" name="{0}"> {1} {2} {3} </use>)", name, component, piece.empty() ? "" : detail, more);
    return {name, std::move(piece), std::move(xml)};
}

static std::string Component(const std::string& name, const GamePiece& piece, const std::vector<SlotRule>& rules,
                             const std::string& attributes = {}, const std::string& elements = {}) {
    // The name fills both the opening and the closing tag. Slots come before the other elements.
    return engine::Format("<{0} {1}> {2} {3} </{0}>", name, attributes, SlotsOf(piece, rules), elements);
}

static std::string Vector(glm::vec3 v) { return engine::Format("{0} {1} {2}", v.x, v.y, v.z); }

/// As the engine counts: x is the other way round in files.
static glm::vec3 InEngine(glm::vec3 place) { return {-place.x, place.y, place.z}; }

// --- body --------------------------------------------------------------------------------------------------------------------

struct Box {
    // Starts inside out, so that the first point sets both corners. A box that met no point stays
    // that way, with a size of -2e9 on each axis.
    glm::vec3 low{1e9f}, high{-1e9f};

    glm::vec3 middle() const { return (low + high) / 2.f; }
    glm::vec3 size() const { return high - low; }
};

// Measures the surfaces of the first node; the places that follow it do not count. Positions are
// turned before they are compared, because turning x afterwards would swap the low and the high
// corner. A piece without nodes throws.
static Box BoxOf(const GamePiece& piece) {
    Box box;
    for (const models::Surface& surface : piece.model.nodes.at(0).surfaces)
        for (glm::vec3 position : surface.positions) {
            box.low = glm::min(box.low, InEngine(position));
            box.high = glm::max(box.high, InEngine(position));
        }
    return box;
}

/// Where the body stands at each height level, so that it stands as it was drawn in the middle of the low and the normal one. At the
/// lowest, the tyres just fit under the fenders.
static std::string HeightsFor(const BothQualities& car) {
    const float front = models::MeasureTyre(car.show, "WheelFL").radius;
    const float rear = models::MeasureTyre(car.show, "WheelRL").radius;
    // Levels are offsets from minus one and a half times the mean radius. With both radii at 0.1
    // the drawn height is -0.15, and the four levels become -0.15935, -0.1555, -0.1445 and -0.117;
    // the second and third lie equally far from the drawn one.
    const float drawn = -1.5f * (front + rear) / 2;
    constexpr float step = 0.011f;                            // about three centimetres
    return engine::Format(
        "<m_CarHeight m_LowriderCarHeight=\"{0}\" m_LowdownCarHeight=\"{1}\" m_NormalCarHeight=\"{2}\" m_RiftupCarHeight=\"{3}\" "
        "m_LowriderRoll=\"0.5 0.5 0 0\" m_LowdownRoll=\"1.5 2 0 0.002\" m_NormalRoll=\"2.5 3.5 0.001 0.003\" "
        "m_RiftupRoll=\"3.5 5 0.002 0.004\"/>",
        drawn - 0.85f * step, drawn - step / 2, drawn + step / 2, drawn + 3 * step);
}

static PieceTemplate BodyKitOf(const BothQualities& car) {
    GamePiece piece =
        CutPiece(car, Names{"Body", "Doors", "FrontBumper", "RearBumper", "UnderBody"},
                 Names{"PlateFront", "PlateRear", "EmblemFront", "EmblemRear", "ExhaustTipL", "ExhaustTipR", "NeonCentre", "RoofMount"});
    // Taken while the piece still has its surfaces, as the return at the end moves it away.
    // Under-height, trigger box, shadow and neon all come from this one box.
    const Box box = BoxOf(piece);
    const models::TyreMeasure front = models::MeasureTyre(car.show, "WheelFL");
    const models::TyreMeasure rear = models::MeasureTyre(car.show, "WheelRL");
    // Distance from the car's middle line to the wheel's place, plus a share for the tyre's width:
    // a tyre as wide as the game's adds 0.025, one twice as wide 0.05. The absolute value makes
    // the side of the car irrelevant, so measuring the left wheels is enough.
    const auto outside = [](const models::TyreMeasure& tyre) {
        return std::abs(tyre.place.x) + 0.025f * tyre.width / models::gameTyreWidth;
    };

    // Looked up in the whole car, because the piece was cut without this place. Its x scale is the
    // width for wings, 1 if the car has no such node.
    const models::Node* wing = models::FindNode(car.show.nodes, "SpoilerMount");
    std::string attributes = engine::Format(
        "frontWheelOffset=\"{0}\" rearWheelOffset=\"{1}\" m_UnderHeight=\"{2}\" shadowBillboard=\"@Shadow\" "
        "underNeonBillboard=\"@UnderNeon\" rearSpoilerBodyWidth=\"{3}\" roofHeight=\"@RoofMount\"",
        outside(front), outside(rear), box.low.y, wing ? wing->scale.x : 1.f);
    // The left tip decides for both: the attribute here and the two objects further down appear
    // together or not at all, so that the attribute never names objects that were not written.
    const bool hasExhausts = piece.Find("ExhaustTipL") != nullptr;
    if (hasExhausts) attributes += " exhaustChild=\"@ExhaustTipL @ExhaustTipR\"";
    // FrontPlate, RearPlate, FrontSign and RearSign are the inner objects that the loop over the
    // two ends writes below.
    const std::string elements = HeightsFor(car) +
                                 "<_frontNumberPlate _renderer=\"@FrontPlate\"/> <_rearNumberPlate _renderer=\"@RearPlate\"/>"
                                 "<emblemMesh _renderer=\"@FrontSign\" _emblemIndex=\"0\" _isPossibleReplace=\"true\"/>"
                                 "<emblemMesh _renderer=\"@RearSign\" _emblemIndex=\"0\" _isPossibleReplace=\"true\"/>";
    const std::string component = Component(
        "BodyKitPropety", piece, {paint, plainPaint, {"useReplaceMaterialBodyColorMesh", {"Kit"}}, trim, {"fogLampMesh", {"LampFog"}}},
        attributes, elements);

    glm::vec3 size = box.size();
    const glm::vec3 middle = box.middle();
    std::string more =
        engine::Format(R"(<BoxShape centre="{0}" size="{1}" isTrigger="true"/> <object name="RoofMount"/>)", Vector(middle), Vector(size));
    // For "Front" this gives FrontPlate inside PlateFront and FrontSign inside EmblemFront. The
    // outer names are places cut with the body, the inner ones are what the component refers to.
    for (std::string end : {"Front", "Rear"}) {
        more += engine::Format(
            R"(<object name="Plate{0}"> <object name="{0}Plate"> <MeshDrawer materials="materials/Plate"/> </object> </object>)", end);
        more += engine::Format(
            R"(<object name="Emblem{0}"> <object name="{0}Sign" rotation="0 180 0" position="0 0 0.002" scale="0.00016 0.00016 0.00016"> <SpriteDrawer castsShadow="false"/> </object> </object>)",
            end);
    }
    // What stands to the left of the one stands to the right of the other.
    if (hasExhausts) more += R"(<object name="ExhaustTipL"/> <object name="ExhaustTipR" scale="-1 1 1"/>)";
    // The largest shadow is the body's width by its length, the smallest its height by the same
    // length, each with a margin. A body of 0.2 by 0.1 by 0.4 gets 0.224 by 0.424 and 0.1 by
    // 0.424.
    more += engine::Format(
        R"(<object name="Shadow"> <BillboardProjectionAutoSetup _awakeInstance="false" _maxShadowBillboardSize="{0} {1}" _minShadowBillboardSize="{2} {1}"/> </object>)",
        size.x * 1.12f, size.z * 1.06f, size.y);
    more += engine::Format(
        R"(<object name="UnderNeon"> <BillboardProjectionAutoSetup _projectionType="neon" _awakeInstance="false" _maxShadowBillboardSize="{0} {1}" )"
        R"(_minShadowBillboardSize="0 0" _forwardBillboardPisition="0.5" _backBillboardPosition="0.5" _leftRightBillboardPosition="0.5 0" )"
        R"(_forwardBillboarWidth="{0}" _backBillboardWidth="{0}" _leftRightBillboardWidth="{1}"/> <NeonFlash/> </object>)",
        size.x, size.z);
    return Template("BodyKit", std::move(piece), component, more);
}

// Serves both ends of the car; any name but "HeadLight" is taken as the tail. The lamps are cut as
// places, written as objects by Places and named as flare targets, and at the tail as blur targets
// too, so all three follow from the one list.
static PieceTemplate LightOf(const std::string& name, const BothQualities& car) {
    const bool head = name == "HeadLight";
    Names lamps = head ? Names{"LampFL", "LampFR"} : Names{"LampRL", "LampRR"};
    GamePiece piece = CutPiece(car, Names{head ? "HeadLights" : "TailLights"}, lamps);
    std::string component =
        Component(name + "Propety", piece,
                  {anyPaint, {"useReplaceMaterialBodyColorMesh", {"BlackGloss"}}, trim, {"lightMesh", {head ? "LampWhite" : "LampRed"}}},
                  engine::Format("flareTarget=\"@{0} @{1}\"{2}", lamps[0], lamps[1],
                                 head ? "" : engine::Format(" blurTarget=\"@{0} @{1}\"", lamps[0], lamps[1])));
    return Template(name, std::move(piece), component, Places(lamps));
}

// Shared by the exhaust cut from a car and the one that fits all cars, so both get the same slots
// and the same Hole.
static PieceTemplate ExhaustFrom(GamePiece piece) {
    const std::string component = Component("ExhaustPropety", piece, {trim, {"useExhaustColorMesh", {"Pipe", "Chrome"}}},
                                            "exhaustHoles=\"@Hole\" exhaustHolesOptimized=\"@Hole\"");
    return Template("Exhaust", std::move(piece), component, R"(<object name="Hole" position="0 0 0.005"/>)");
}

static const std::string scoopSettings = "_scoupObject=\"@Mesh\"";

/// It stands about its mount, as those from the shop do.
static PieceTemplate ScoopOf(const BothQualities& car) {
    GamePiece piece = CutPiece(car, Names{"RoofScoop"}, Names{"RoofMount"});
    // The mount is the one place asked of CutPiece, hence the last node. Its position is copied,
    // because pop_back destroys the node, and the node goes so that only the scoop itself remains
    // in the model.
    const glm::vec3 mount = piece.model.nodes.back().position;
    piece.model.nodes.pop_back();
    // With the mount at a height of 0.3, a point at 0.35 moves to 0.05. CarOf sets RoofPlace at
    // the mount, which brings the scoop back to where it was drawn; without this shift the offset
    // would count twice.
    for (models::Node& node : piece.model.nodes)
        for (models::Surface& surface : node.surfaces)
            for (glm::vec3& position : surface.positions) position -= mount;
    const std::string component = Component("RoofscoupPropety", piece, {anyPaint, trim}, scoopSettings);
    return Template("Roofscoup", std::move(piece), component);
}

// Names without a branch of their own end up at the bottom, where the name is also the node to
// cut, and anything but "Hood" gets the hatch's component. The result may hold an empty piece;
// TemplatesOfCar filters those out, other callers must look for themselves.
PieceTemplate TemplateOfPiece(const std::string& name, const BothQualities& car) {
    if (name == "BodyKit") return BodyKitOf(car);
    if (name == "HeadLight" || name == "TailLight") return LightOf(name, car);
    if (name == "Exhaust") return ExhaustFrom(CutPiece(car, Names{"Exhaust"}, {}, models::FindNode(car.show.nodes, "ExhaustTipL")));
    if (name == "RearSpoiler") {
        // The node in the car is called "Spoiler", the template "RearSpoiler". Its type differs
        // from the width that TemplateOfPart gives to wings for all cars.
        GamePiece piece = CutPiece(car, Names{"Spoiler"}, {});
        const std::string component = Component("RearSpoilerPropety", piece, {anyPaint, trim}, "type=\"tailgate\"");
        return Template(name, std::move(piece), component);
    }
    if (name == "Roofscoup") return ScoopOf(car);
    GamePiece piece = CutPiece(car, Names{name}, {});
    const std::string component = Component(name == "Hood" ? "HoodPropety" : "RearHatchProperty", piece, {paint, plainPaint, trim});
    return Template(name, std::move(piece), component);
}

// --- the car ------------------------------------------------------------------------------------------------------------------

static std::string WheelAt(const BothQualities& car, const std::string& corner) {
    // Width and radius scale apart: x follows the width, y and z the radius. A tyre twice as wide
    // as the game's but equally high gets "2 1 1". The object is named after the corner alone, as
    // the WheelManager refers to "@FL" and its like.
    const models::TyreMeasure tyre = models::MeasureTyre(car.show, "Wheel" + corner);
    const float height = tyre.radius / models::gameTyreRadius;
    return engine::Format(R"(<use template="cars/Wheel" name="{0}" position="{1}" scale="{2} {3} {3}"/>)", corner,
                          Vector(InEngine(tyre.place)), tyre.width / models::gameTyreWidth, height);
}

static std::string Space(const std::string& name, glm::vec3 middle, glm::vec3 size) {
    return engine::Format(R"(<object name="{0}Space"> <BoxShape centre="{1}" size="{2}" isTrigger="true"/> <ObjectSpace/> </object>)", name,
                          Vector(middle), Vector(size));
}

static PieceTemplate CarOf(const BothQualities& car, const Box& body, const std::map<std::string, Box>& pieces) {
    // "Glass" stands in three rules on purpose of the lookup: one pane material at index 0 is
    // listed as front, rear and side window alike, while "GlassRear" reaches the rear window
    // alone.
    const GamePiece piece = CutPiece(car, Names{"Glass", "Interior", "Mirrors"}, Names{"SpoilerMount", "RoofMount", "CameraDriver"});
    const std::string others = Component("EtcPartsPropety", piece,
                                         {{"fWindowMesh", {"GlassFront", "Glass"}},
                                          {"rWindowMesh", {"GlassRear", "Glass"}},
                                          {"sideWindowMesh", {"GlassSide", "Glass"}},
                                          {"mirrorMesh", {"Paint", "PaintPlain"}},
                                          trim});

    // Wings begin behind the rear window; scoops have the flat middle of the roof.
    const models::Node* wing = piece.Find("SpoilerMount");
    const models::Node* roof = piece.Find("RoofMount");
    // Both places are read without a test from here on. BodyKitOf can do without the wing's mount,
    // but a whole car cannot.
    if (!wing || !roof) throw std::runtime_error("the car has no SpoilerMount or no RoofMount");
    const glm::vec3 wingPlace = InEngine(wing->position), roofPlace = InEngine(roof->position);
    constexpr glm::vec3 room(1.1f, 1, 1.1f);                  // no less than the model of a scoop, which then keeps its own size
    std::string places;
    // With "Place" behind them these are the parents that the BodyManager below names. They are
    // written even if the car has no such piece of its own.
    for (const char* name : {"BodyKit", "Hood", "RearHatch", "HeadLight", "TailLight", "Tailgate", "Chassis", "Exhausts"})
        places += engine::Format(R"(<object name="{0}Place"/>)", name);
    for (const char* name : {"WingBody", "WingHatch", "WingNarrow"})
        places += engine::Format(R"(<object name="{0}" position="{1}" scale="{2} 1 1"/>)", name, Vector(wingPlace), wing->scale.x);
    // Lower z is towards the front here, as with the front window's space below, so the anchor
    // lies 0.1 ahead of the wing.
    places += engine::Format(R"(<object name="WingFront" position="{0}"/>)", Vector(wingPlace - glm::vec3(0, 0, 0.1f)));
    places += engine::Format(R"(<object name="RoofPlace" position="{0}" scale="{1}"/>)", Vector(roofPlace), Vector(room));
    places += engine::Format(R"(<object name="Engine" position="{0}"/>)", Vector({0, body.high.y * 0.5f, body.low.z * 0.6f}));

    std::string spaces;
    std::string links;
    // One call writes both the space and the attribute that refers to it: "hood" gives the object
    // hoodSpace and _hoodSpace="@hoodSpace". Adding them apart could leave a link without its
    // object.
    const auto addSpace = [&](const std::string& field, const Box& box) {
        spaces += Space(field, box.middle(), box.size());
        links += engine::Format(" _{0}Space=\"@{1}Space\"", field, field);
    };
    // Fractions of the body's coordinates, not of its size. A body from (-0.2, 0, -0.5) to (0.2,
    // 0.3, 0.5) gets a cabin from (-0.16, 0.198, -0.175) to (0.16, 0.3, 0.3). The front and rear
    // window share it, divided at its middle, here z = 0.0625.
    const Box cabin{{body.low.x * 0.8f, body.high.y * 0.66f, body.low.z * 0.35f}, {body.high.x * 0.8f, body.high.y, body.high.z * 0.6f}};
    const float middle = cabin.middle().z;
    addSpace("bodyKit", body);
    // These lookups throw for a name that is not in the map; TemplatesOfCar fills in the body's
    // box for pieces that the car lacks.
    addSpace("hood", pieces.at("Hood"));
    addSpace("headLight", pieces.at("HeadLight"));
    addSpace("tailLight", pieces.at("TailLight"));
    addSpace("rearHatch", pieces.at("RearHatch"));
    addSpace("allWindow", cabin);
    addSpace("fWindow", {cabin.low, {cabin.high.x, cabin.high.y, middle}});
    addSpace("rWindow", {{cabin.low.x, cabin.low.y, middle}, cabin.high});
    // A box on the side of positive x only, 0.1 long from the cabin's front edge. With the body's
    // high corner at x = 0.2 it reaches from 0.17 to 0.22, a little beyond the body.
    addSpace("sideMirror",
             {{body.high.x * 0.85f, body.high.y * 0.62f, cabin.low.z}, {body.high.x * 1.1f, body.high.y * 0.8f, cabin.low.z + 0.1f}});

    std::string wheels;
    for (const char* corner : {"FL", "FR", "RL", "RR"}) wheels += WheelAt(car, corner);
    // Wide tyres and small rims must not bring a tyre through a low bonnet.
    const auto widest = [&](const char* name) {
        const models::Node* node = models::FindNode(car.show.nodes, name);
        return node ? node->scale.x : 1;
    };
    const std::string fit = engine::Format(R"(m_WidestF="{0}" m_WidestR="{1}" InchAndTensionCarHeightDifference="0.2")",
                                           widest("TyreRoomF"), widest("TyreRoomR"));
    // Arguments go in by number, not by order: the fit, number 6, stands ahead of the wheels,
    // number 5.
    std::string xml = engine::Format(
        R"(<object name="Car"> <CarDetail/> <CarManager BodyManager="@Body" WheelManager="@Wheels" exteriorSpaces="@Body"/>
<object name="Body">
<BodyManager etcPartsPropety="@CarModel" bodyKitParent="@BodyKitPlace" hoodParent="@HoodPlace" rearHatchParent="@RearHatchPlace" headLightParent="@HeadLightPlace"
 tailLightParent="@TailLightPlace" roofscoupParent="@RoofPlace" rearSpoilerParent_BodyWidth="@WingBody" rearSpoilerParent_RearHatchWidth="@WingHatch"
 rearSpoilerParent_BodyMinWidth="@WingNarrow" rearSpoilerParentAnchor="@WingFront" tailgateSpolerParent="@TailgatePlace" chassieSpoilerParent="@ChassisPlace"
 exhaustMainParent="@ExhaustsPlace" enginePosition="@Engine"/>
<ExteriorSpaces _bodyManager="@Body" _wheelManager="@Wheels"{0}/>
<use template="CarModel" name="CarModel"> {1} {2} </use>
{3} {4} </object>
<object name="Wheels"> <WheelManager FL="@FL" FR="@FR" RL="@RL" RR="@RR" {6}/> {5} </object>
<use template="cars/Shafts" name="Shafts"> <WheelShaftController m_BodyManager="@Body" m_WheelManager="@Wheels"/> </use> </object>)",
        links, others, detail, places, spaces, wheels, fit);
    return {"Car", std::move(piece), std::move(xml)};
}

static PieceTemplate WheelFrom(GamePiece piece);

// CarOf comes last because it needs the boxes of all pieces, yet its result is inserted at the
// front, where callers expect the car. Each box is measured before its piece is moved into the
// list.
std::vector<PieceTemplate> TemplatesOfCar(const BothQualities& car) {
    std::vector<PieceTemplate> pieces;
    std::map<std::string, Box> boxes;
    for (const char* name : {"BodyKit", "Hood", "RearHatch", "HeadLight", "TailLight", "Exhaust", "RearSpoiler", "Roofscoup"}) {
        PieceTemplate piece = TemplateOfPiece(name, car);
        if (!piece.piece.empty()) {
            boxes[name] = BoxOf(piece.piece);
            pieces.push_back(std::move(piece));
        }
    }
    // Leaves boxes that were measured as they are. A car whose hatch is part of the body gets the
    // body's box under "RearHatch". If the body itself came out empty, the lookup throws.
    for (const char* name : {"Hood", "RearHatch", "HeadLight", "TailLight"})
        boxes.try_emplace(name, boxes.at("BodyKit"));         // part of the shell on this car
    const auto rimOf = [](const models::Model& model) {
        const models::Node* wheel = models::FindNode(model.nodes, "WheelFL");
        return wheel ? models::FindNode(wheel->children, "Rim") : nullptr;
    };
    // A wheel of the car's own needs a Rim under WheelFL in both qualities, since CutWheel takes
    // the two together. Without them the list has no "Wheel".
    if (rimOf(car.show) && rimOf(car.race)) pieces.push_back(WheelFrom(models::CutWheel(*rimOf(car.show), *rimOf(car.race))));
    pieces.insert(pieces.begin(), CarOf(car, boxes.at("BodyKit"), boxes));
    return pieces;
}

// --- parts for all cars ---------------------------------------------------------------------------------------------------------

/// Rim, spokes and cap are parts of their own, so that the spokes can lie deeper and the cap stays upright.
static PieceTemplate WheelFrom(GamePiece piece) {
    // The WheelPropety tag stays open here, so that the floater can still be added; the format
    // below closes it. Template is not used, as its single Mesh object does not fit a wheel of
    // several meshes.
    std::string component =
        R"(<WheelPropety _brakePosition="@Brake"> <_rim _minRimDepth="0.0015" _maxRimDepth="-0.013"> <_renderer _renderer="@Rim"/> </_rim>)"
        R"(<_spork _root="@Spoke" _spinMaterials="materials/Spoke materials/Spoke materials/Spoke materials/Spoke"> <_renderer _renderer="@Spoke"/> </_spork>)";
    std::string more = R"(<object name="Brake" position="0 0 -0.004"/>)";
    // Each node found gets its own race object, such as Rim and Rim-race. The cap is optional: its
    // element is added to the component only if the model has a Floater.
    for (std::string name : {"Rim", "Spoke", "Floater"})
        if (piece.Find(name))
            more += engine::Format(
                R"(<object name="{0}"> <RaceMesh m_Race="@{0}-race"/> </object> <object name="{0}-race" active="false"/>)", name);
    if (piece.Find("Floater")) component += R"(<_floater _root="@Floater"> <_renderer _renderer="@Floater"/> </_floater>)";
    std::string xml = engine::Format(R"(<use template="WheelModel" name="Wheel"> {0} </WheelPropety> {1} </use>)", component, more);
    return {"Wheel", std::move(piece), std::move(xml)};
}

PieceTemplate TemplateOfPart(const std::string& name, const BothQualities& part) {
    // Takes the first node of each quality as the wheel; a model without nodes throws.
    if (name == "Wheel") return WheelFrom(models::CutWheel(part.show.nodes.at(0), part.race.nodes.at(0)));
    GamePiece piece = models::CutPart(part, name != "Exhaust");
    if (name == "Exhaust") return ExhaustFrom(std::move(piece));
    // Whatever is not a wheel, an exhaust or a wing is treated as a scoop, though the template
    // keeps the name it was given.
    const bool isWing = name == "RearSpoiler";
    const std::string component =
        Component(isWing ? "RearSpoilerPropety" : "RoofscoupPropety", piece, {anyPaint, trim}, isWing ? "width=\"hatch\"" : scoopSettings);
    return Template(name, std::move(piece), component);
}

} // namespace content
