#pragma once
#include "tools/models/Curve.h"
#include "tools/models/Outline.h"
#include "tools/models/Pieces.h"
#include <filesystem>
#include <memory>
#include <string>
#include <vector>

namespace models {

struct AxleDescription {
    float z = 0;                                              // metres ahead of the middle of the wheelbase
    float tyreRadius = 0.33f;
    float tyreWidth = 0.25f;
    float rimRadius = 0.245f;
    float arch = 0.37f;                                       // radius of the opening in the body
    float flare = 0.02f;                                      // how far the body swells out round the opening
    float reach = 0.24f;                                      // how far from the opening the swelling begins
    float inset = 0.015f;                                     // from the arch's lip to the tyre's flank

    void fields(engine::Fields& f);
};

struct RimDescription {
    int spokes = 5;
    float width = 0.03f;                                      // half width of a spoke at the hub
    float split = 0;                                          // how far a spoke parts into two towards the rim, 0..1
    float twist = 0;                                          // metres that a spoke's outer end runs ahead
    float dish = 0.03f;                                       // how far the hub lies inside the rim's edge
    Material material = Material::Spoke;

    void fields(engine::Fields& f);
};

/// The side of the car from which flat lines are seen. Side: (z, y). Top: (x, z). Front and rear: (x, y).
enum class View { Front, Rear, Side, Top };
constexpr std::array<std::string_view, 4> EnumWords(View) { return {"front", "rear", "side", "top"}; }

/// Something cut into the body: a shut line round a panel, or an opening with a floor.
struct CutDescription {
    View view = View::Side;
    Outline outline;
    Piece piece = Piece::Body;
    Material floor = Material::Paint;
    float depth = 0;                                          // of the opening; 0 for a panel
    bool glazed = false;                                      // closed by clear glass
    bool gap = true;                                          // whether the panel's edge shows
    bool cabin = false;                                       // reaches up onto the cabin
    int slats = 0;                                            // bars across the opening
    Material bars = Material::BlackGloss;
    bool through = false;                                     // also what faces away from the view
    bool oneSided = false;                                    // its edge shows on the car's left only

    void fields(engine::Fields& f);
};

/// A fold in the sheet metal that catches the light.
struct RidgeDescription {
    View view = View::Side;                                   // on the side, or seen from the top
    Curve line;                                               // height, or distance from the middle, along the car
    float amount = 0.015f;                                    // how far it stands out; negative for a valley
    float reach = 0.2f;                                       // how far it falls off to both sides
    float from = -3;                                          // fades out beyond these
    float to = 3;

    void fields(engine::Fields& f);
};

/// A bar that follows the skin: a band of light, a slat, a fin.
struct StripDescription {
    View view = View::Front;
    std::vector<glm::vec2> line;
    float width = 0.012f;
    float thickness = 0.012f;
    float depth = 0;                                          // below the skin
    Piece piece = Piece::HeadLights;
    Material material = Material::LampWhite;
    bool single = false;                                      // without a twin on the other side

    void fields(engine::Fields& f);
};

/// A round lamp behind the glass.
struct LensDescription {
    View view = View::Front;
    glm::vec2 at{0};
    float radius = 0.035f;
    float depth = 0.03f;
    Piece piece = Piece::HeadLights;
    Material material = Material::LampWhite;

    void fields(engine::Fields& f);
};

/// A flat blade that runs round the foot of the body: splitter, skirt or diffuser.
struct BladeDescription {
    float from = 0;
    float to = 0;                                             // beyond the body's end: runs round it
    float height = 0.12f;
    float overhang = 0.03f;
    float lip = 0;                                            // height of an edge that is bent upwards
    float plates = 0;                                         // height of upright ends
    Piece piece = Piece::FrontBumper;

    void fields(engine::Fields& f);
};

struct WingDescription {
    float z = -2.1f;
    float height = 1.1f;
    float halfWidth = 0.75f;
    float chord = 0;                                          // no wing if 0
    float plates = 0.07f;                                     // half height of the upright ends; none if 0
    float legs = 0.3f;                                        // length of the feet, down into the body
    Material material = Material::PaintPlain;

    void fields(engine::Fields& f);
};

/// A blade that carries the roof's line on behind the rear window's upper edge.
struct RoofSpoilerDescription {
    float z = 0;
    float length = 0;                                         // no spoiler if 0
    float drop = 0.1f;                                        // metres a metre

    void fields(engine::Fields& f);
};

struct ScoopDescription {
    float z = 0;                                              // of its mouth
    float halfWidth = 0.16f;
    float height = 0.06f;
    float length = 0;                                         // no scoop if 0

    void fields(engine::Fields& f);
};

/// Heights in the middle of nose and tail.
struct MountDescription {
    float plateFront = 0.3f;
    float plateRear = 0.58f;
    float emblemFront = 0.6f;
    float emblemRear = 0.85f;
    float spoiler = -1.95f;                                   // how far along the car a spoiler from the shop stands

    void fields(engine::Fields& f);
};

/// All that makes one car. Curves run along the car unless told otherwise. Metres; x to the left, y up, z forward, z = 0
/// in the middle of the wheelbase.
struct CarDescription {
    std::string name;
    glm::vec3 colour{0.6f, 0.02f, 0.02f};                     // linear

    AxleDescription front;
    AxleDescription rear;
    RimDescription rim;

    Curve width{0.35f};                                       // half width at the widest line
    Curve section{0.1f};                                      // by height, 0 the sill, 1 the fender's crest: how far inside that line
    Curve sill;                                               // height of the body's lower edge
    Curve deck;                                               // height of hood and tail in the middle
    Curve crest{0.35f};                                       // height of the fenders
    Curve shoulder;                                           // radius between side and top
    /// Where the fender begins to rise out of the deck and where it is highest, as parts of the half width.
    glm::vec2 valley{0.4f, 0.95f};

    Curve nose{0.06f};                                        // by height: where the body ends
    Curve tail{0.06f};
    float noseBow = 0.3f;                                     // metres the end falls back, a square metre off the middle
    float tailBow = 0.2f;
    float noseCorner = 0.2f;                                  // radius seen from above
    float tailCorner = 0.15f;

    Curve roof{0.3f};                                         // height of windscreen, roof and rear window in the middle
    Curve cabin{0.3f};                                        // half width of the cabin at its foot
    Curve blend;                                              // radius between cabin and body
    float cabinFoot = 0.88f;                                  // height where `cabin` is measured
    float tumblehome = 0.5f;                                  // how far the side windows lean in, metres a metre
    float rail = 0.07f;                                       // radius between side windows and roof
    float screenBow = 0.25f;                                  // as noseBow, for both screens

    float screenTop = 0.3f;                                   // where windscreen and rear window meet the roof
    float rearTop = -0.7f;
    float screenEnd = 9;                                      // where the windscreen's glass ends in front; black up to the hood
    float rearEnd = -1.7f;                                    // where the rear window ends
    float pillar = 0.05f;                                     // width of the roof's pillars
    Outline sideWindow{0.05f};                                // limits the side windows, (z, y)
    std::vector<float> pillars;                               // where black bars part the side windows
    float seat = -0.45f;                                      // where the front seats' backs stand

    std::vector<CutDescription> cuts;
    std::vector<RidgeDescription> ridges;
    std::vector<StripDescription> strips;
    std::vector<LensDescription> lenses;
    std::vector<BladeDescription> blades;
    std::vector<glm::vec3> exhausts;                          // x, y and radius of each pipe on the left
    glm::vec3 mirror{0.93f, 0.97f, 0.55f};                    // middle of the left mirror
    bool roundMirrors = false;
    WingDescription wing;
    ScoopDescription scoop;
    RoofSpoilerDescription roofSpoiler;
    MountDescription mounts;

    /// Of a part that players exchange: the car it was made for, which keeps its shape wherever other pieces lie.
    std::shared_ptr<const CarDescription> original;
    Piece changed = Piece::Count;                             // Body for a whole body kit; Count for a whole car
    bool Makes(Piece piece) const;

    void fields(engine::Fields& f);
};

/// Throws with file and field if one is missing, wrong or unknown. The car is named after its file.
///
/// A part for one car names it in `car`; what else it says is laid over the car's own description. Items of a list take the
/// place of those of the same piece (none: of the part's), but panels and the hollows of lamps keep their outlines, and ridges are added.
/// The part's kind stands in its name: PRT_CAR_00000001_HD_00000002 is a hood.
CarDescription ReadCar(const std::filesystem::path& path);
/// The files that a description is read from.
std::vector<std::filesystem::path> FilesOf(const std::filesystem::path& path);

} // namespace models
