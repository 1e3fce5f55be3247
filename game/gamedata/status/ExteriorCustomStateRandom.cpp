#include "engine/values/Random.h"
#include "game/foundation/MathEx.h"
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/status/ExteriorCustomState.h"
#include <span>

namespace game {

namespace {

namespace ID = ConfigDatas::ID;

constexpr const char* materialWords[] = {
    ID::reservationKey_Painted, ID::reservationKey_Carbon, ID::reservationKey_Rust, ID::reservationKey_Resin, ID::reservationKey_Metal,
};
constexpr const char* paintWords[] = {
    ID::reservationKey_Paint_Gloss,  ID::reservationKey_Paint_Metalic, ID::reservationKey_Paint_Mad,
    ID::reservationKey_Paint_Chrome, ID::reservationKey_Paint_Candy,   ID::reservationKey_Paint_Maziora,
};

bool Holds(std::string_view id, std::string_view word) { return id.find(word) != id.npos; }

enum class MayBeLeftOff { No, Yes };

/// Chooses among what the content has for one car. What is there already can come again.
class ExteriorDice {
public:
    explicit ExteriorDice(std::string_view carId) : m_CarId(carId) {}

    /// One made for this car.
    std::string CarPart(const std::string& current, std::string_view header, MayBeLeftOff mayBeLeftOff = MayBeLeftOff::No) const {
        return AnyPart(current, header, mayBeLeftOff, [&](std::string_view id) { return Holds(id, m_CarId); });
    }
    /// One made for this car or for all.
    std::string CommonPart(const std::string& current, std::string_view header, MayBeLeftOff mayBeLeftOff = MayBeLeftOff::No) const {
        const auto fits = [&](std::string_view id) { return !Holds(id, ID::Header::unique) || Holds(id, m_CarId); };
        return AnyPart(current, header, mayBeLeftOff, fits);
    }
    std::string Material(const std::string& current) const { return WordOrItem(current, materialWords, ID::Header::bodyMaterial); }
    std::string Paint(const std::string& current, std::string_view header) const { return WordOrItem(current, paintWords, header); }

    static Colour8 AnyColour() { return Colour::FromHsv(Dice().Value(), Dice().Value(), Dice().Value()); }
    static int Setting() { return MathEx::To5DigitInt(Dice().Value()); }

private:
    template <class Fits>
    static std::string AnyPart(const std::string& current, std::string_view header, MayBeLeftOff mayBeLeftOff, Fits fits) {
        std::vector<std::string> choice{current};
        if (mayBeLeftOff == MayBeLeftOff::Yes) choice.push_back(ID::reservationKey_None);
        for (const auto& row : MasterDataManager::exteriors())
            if (Holds(row->id(), header) && fits(row->id())) choice.push_back(row->id());
        return choice[size_t(Dice().Range(0, int(choice.size())))];
    }

    /// Mostly one of the words that every car knows.
    static std::string WordOrItem(const std::string& current, std::span<const char* const> words, std::string_view header) {
        const auto& rows = MasterDataManager::exteriors();
        while (true) {
            const size_t word = size_t(Dice().Range(0, int(words.size()) + 1));
            if (word < words.size()) return words[word];
            const int row = Dice().Range(0, rows.Length() + 1);
            if (row == rows.Length()) return current;
            if (Holds(rows[row]->id(), header)) return rows[row]->id();
        }
    }

    std::string_view m_CarId;
};

} // namespace

void ExteriorCustomState::SetRandomExterior(std::string_view carId) {
    const ExteriorDice dice(carId);

    bodyKit = dice.CarPart(bodyKit, ID::Header::bodyKit);
    bodyKit_Material = dice.Material(bodyKit_Material);
    rearSpoiler = dice.CommonPart(rearSpoiler, ID::Header::rearSpoiler, MayBeLeftOff::Yes);
    rearSpoiler_Material = dice.Material(rearSpoiler_Material);
    hood = dice.CarPart(hood, ID::Header::hood);
    hood_Material = dice.Material(hood_Material);
    headLight = dice.CarPart(headLight, ID::Header::headLight);
    headLight_Material = dice.Material(headLight_Material);
    tailLight = dice.CarPart(tailLight, ID::Header::tailLight);
    tailLight_Material = dice.Material(tailLight_Material);
    wheel_F = wheel_R = dice.CommonPart(wheel_F, ID::Header::wheel);
    exhaust = dice.CommonPart(exhaust, ID::Header::exhaust);
    roofscoup = dice.CarPart(roofscoup, ID::Header::roofscoup, MayBeLeftOff::Yes);
    roofscoup_Material = dice.Material(roofscoup_Material);
    rearHatch = dice.CarPart(rearHatch, ID::Header::rearHatch);
    rearHatch_Material = hood_Material;
    sideMirror_Material = dice.Material(sideMirror_Material);

    emblem = dice.CommonPart(emblem, ID::Header::emblem, MayBeLeftOff::Yes);
    numberPlate = dice.CommonPart(numberPlate, ID::Header::numberPlate);
    tirePattern_F = tirePattern_R = dice.CommonPart(tirePattern_F, ID::Header::tirePattern);
    windowDecal_F = dice.CommonPart(windowDecal_F, ID::Header::decal);
    windowDecal_R = dice.CommonPart(windowDecal_R, ID::Header::decal);
    vinyls = dice.CommonPart(vinyls, ID::Header::vinyls);
    neon = dice.CommonPart(neon, ID::Header::neon);
    lightColor = dice.CommonPart(lightColor, ID::Header::lightColor);

    // Hood and rear hatch go with the body, so that the car stays one.
    body_Paint_Material = hood_Paint_Material = rearHatch_Paint_Material = dice.Paint(body_Paint_Material, ID::Header::bodyPaint);
    body_Paint_Color = hood_Paint_Color = rearHatch_Paint_Color = dice.AnyColour();
    rearSpoiler_Paint_Material = dice.Paint(rearSpoiler_Paint_Material, ID::Header::bodyPaint);
    rearSpoiler_Paint_Color = dice.AnyColour();

    wheel_F_Rim_Paint_Material = wheel_R_Rim_Paint_Material = dice.Paint(wheel_F_Rim_Paint_Material, ID::Header::wheelPaint);
    wheel_F_Spork_Paint_Material = wheel_R_Spork_Paint_Material = dice.Paint(wheel_F_Spork_Paint_Material, ID::Header::wheelPaint);
    wheel_F_Floater_Paint_Material = wheel_R_Floater_Paint_Material = dice.Paint(wheel_F_Floater_Paint_Material, ID::Header::wheelPaint);
    wheel_F_Rim_Decal = wheel_R_Rim_Decal = dice.CommonPart(wheel_F_Rim_Decal, ID::Header::wheelRimDecal);
    wheel_F_Rim_Paint_Color = wheel_R_Rim_Paint_Color = dice.AnyColour();
    wheel_F_RimRim_Paint_Color = wheel_R_RimRim_Paint_Color = dice.AnyColour();
    wheel_F_Spork_Paint_Color = wheel_R_Spork_Paint_Color = dice.AnyColour();
    wheel_F_SporkRim_Paint_Color = wheel_R_SporkRim_Paint_Color = dice.AnyColour();
    wheel_F_Floater_Paint_Color = wheel_R_Floater_Paint_Color = dice.AnyColour();
    wheel_F_FloaterRim_Paint_Color = wheel_R_FloaterRim_Paint_Color = dice.AnyColour();
    wheel_F_Rim_Decal_Paint_Color = wheel_R_Rim_Decal_Paint_Color = dice.AnyColour();

    brakePad_F_Paint_Color = brakePad_R_Paint_Color = dice.AnyColour();
    tirePattern_F_Paint_Color = tirePattern_R_Paint_Color = dice.AnyColour();
    windowDecal_F_Paint_Color = windowDecal_R_Paint_Color = dice.AnyColour();
    for (Colour8* colour : {&vinyls_01_Paint_Color, &vinyls_02_Paint_Color, &vinyls_03_Paint_Color, &exhaust_Paint_Color,
                            &smoke_Paint_Color, &emblem_Paint_Color, &trim_Paint_Color, &tireSmoke_Color})
        *colour = dice.AnyColour();

    stance = dice.CommonPart(stance, ID::Header::stance);
    carHeight_F = carHeight_R = dice.Setting();
    wheel_Width_F = wheel_Width_R = dice.Setting();
    wheel_CamberAngle_F = wheel_CamberAngle_R = dice.Setting();
    wheel_Offset_F = wheel_Offset_R = dice.Setting();
    wheel_Depth_F = wheel_Depth_R = dice.Setting();
    wheel_Inch_F = wheel_Inch_R = dice.Setting();
    wheel_Radius_F = wheel_Radius_R = dice.Setting();
    brake_Size_F = brake_Size_R = dice.Setting();
    tire_Tension_F = tire_Tension_R = dice.Setting();
}

} // namespace game
