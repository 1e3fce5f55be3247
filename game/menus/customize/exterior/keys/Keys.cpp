/*
 * Turns a key into the view that the menu shows for it. DescribeKey walks a table of branches: a
 * branch or anything below it goes to the branch's describing function, and the key of a page
 * collects the rows that are listed for this car. What is listed depends on what the car is
 * offered, what is possible on it now, and whether the tutorial is running. Those checks filter
 * rows alone, so a function called for a key has to deal itself with a piece that isn't there.
 */
#include "game/menus/customize/exterior/keys/Keys.h"
#include "game/car/body/BodyManager.h"
#include "game/menus/customize/exterior/keys/KeyFamilies.h"
#include "game/menus/tutorial/TutorialManager.h"

namespace game::KeyFamilies {

using namespace ExteriorKey;
using Offers = CustomizeRestruction;

namespace {

/// A row of a page, and who describes its key and all below.
struct Branch {
    Key key;
    Word title;
    // Which flag of the car's restrictions must be set for the row to appear.
    bool Offers::* isOffered;
    KeyView (*describe)(ExteriorEdit&, Key branch, Key below);
    bool (*isPossible)(const ExteriorEdit&, Key branch) = nullptr; // on the car as it is now; none: always
};

bool HasExhaustMounts(const ExteriorEdit& edit, Key) { return edit.car().BodyManager->IsFindCommonExhaust(); }
bool HasOtherEmblems(const ExteriorEdit& edit, Key) { return edit.car().BodyManager->IsUseEmblem(false); }
// Emblems and their colour don't both get a row. If the car can take other emblems but isn't
// offered them, `isListed` is false and the colour gets its row, provided the car has an emblem to
// colour.
bool HasOnlyOwnEmblems(const ExteriorEdit& edit, Key) {
    const bool isListed = edit.customizeRestruction().Emblem && edit.car().BodyManager->IsUseEmblem(false);
    return !isListed && edit.car().BodyManager->IsUseEmblem(true);
}
bool HasTrim(const ExteriorEdit& edit, Key) { return edit.parts().IsUseTrimColor(); }

constexpr auto& names = CarWord.CarPartsName;
// Rows appear on their page in this order. A new branch needs its key in the table of the function
// it names, where that function looks the branch up.
constexpr Branch tree[] = {
    {Body_BodyKit, names.body_BodyKitText, &Offers::BodyKit, DescribePart},
    {Body_Hood, names.body_HoodText, &Offers::Hood, DescribePart},
    {Body_HeadLight, names.body_HeadLightText, &Offers::HeadLight, DescribePart},
    {Body_TailLight, names.body_TailLightText, &Offers::TailLight, DescribePart},
    {Body_RearSpoiler, names.body_RearSpoilerText, &Offers::RearSpoiler, DescribePart},
    {Body_Roofscoop, names.body_RoofscoupText, &Offers::Roofscoup, DescribePart},
    {Body_RearHach, names.body_RearHatchText, &Offers::RearHatch, DescribePart},
    {Body_SideMirror, names.body_SideMirrorText, &Offers::SideMirror, DescribePart},
    {Body_Exhaust, names.body_ExhaustText, &Offers::Exhaust, DescribePart, HasExhaustMounts},
    {Body_Wheel, names.body_WheelText, &Offers::Wheel, DescribeAxleParts},

    {Visual_BodyPaint, names.visual_BodyPaintText, &Offers::BodyPaint, DescribeBodyPaint},
    {Visual_WheelPaint, names.visual_WheelPaintText, &Offers::WheelPaint, DescribeWheelPaint},
    {Visual_WheelRimDecal, names.visual_WheelRimDecalText, &Offers::WheelRimDecal, DescribeAxleParts},
    {Visual_ExhaustPaint, names.visual_ExhaustPaintText, &Offers::ExhaustPaint, DescribeColor},
    {Visual_VinylGraphic, names.visual_VinylsText, &Offers::Vinyls, DescribePart},
    {Visual_NumberPlate, names.visual_NumberPlateText, &Offers::NumberPlate, DescribePart},
    {Visual_TireDecal, names.visual_TirePatternText, &Offers::TirePattern, DescribeAxleParts},
    {Visual_BrakePaint, names.visual_PadPaintText, &Offers::PadPaint, DescribePadColor},
    {Visual_WindowSticker, names.visual_DecalText, &Offers::Decal, DescribeAxleParts},
    {Visual_UnderNeon, names.visual_NeonText, &Offers::Neon, DescribePart},
    {Visual_LightColor, names.visual_LightColorText, &Offers::LightColor, DescribeLightColor},
    {Visual_Smoke, names.visual_SmokeText, &Offers::Smoke, DescribeColor},
    {Visual_Emblem, names.visual_EmblemText, &Offers::Emblem, DescribePart, HasOtherEmblems},
    {Visual_EmblemColor, names.visual_EmblemColorText, &Offers::EmblemColor, DescribeEmblemColor, HasOnlyOwnEmblems},
    {Visual_TireSmokeColor, names.visual_TireSmokeColorText, &Offers::TireSmokeColor, DescribeTireSmokeColor},
    {Visual_TrimColor, names.visual_TrimColorText, &Offers::TrimColor, DescribeColor, HasTrim},

    {Setting_Stance, names.setting_StanceText, &Offers::Stance, DescribePart},
    {Setting_Offset, names.setting_WheelOffsetText, &Offers::Offset, DescribeStanceValue, IsPossibleStanceValue},
    {Setting_WheelWidth, names.setting_TireWidthText, &Offers::TireWidth, DescribeStanceValue, IsPossibleStanceValue},
    {Setting_CamberAngle, names.setting_CamberAngleText, &Offers::CamberAngle, DescribeStanceValue, IsPossibleStanceValue},
    {Setting_WheelOuterDimeter, names.setting_WheelRadiusText, &Offers::WheelRadius, DescribeStanceValue, IsPossibleStanceValue},
    {Setting_WheelInnerDimeter, names.setting_WheelInchText, &Offers::WheelInch, DescribeStanceValue, IsPossibleStanceValue},
    {Setting_WheelDepth, names.setting_WheelDepthText, &Offers::WheelDepth, DescribeStanceValue, IsPossibleStanceValue},
    {Setting_BrakeDimeter, names.setting_BrakeSizeText, &Offers::BrakeSize, DescribeStanceValue, IsPossibleStanceValue},
    {Setting_TireTension, names.setting_TireTensionText, &Offers::TireTension, DescribeStanceValue, IsPossibleStanceValue},
    {Setting_CarHeight, names.setting_CarHeightText, &Offers::CarHeight, DescribeStanceValue, IsPossibleStanceValue},
};

bool IsListed(const ExteriorEdit& edit, const Branch& branch) {
    // The offer is asked first, so the car itself is checked just for rows that could appear.
    if (!(edit.customizeRestruction().*branch.isOffered) || (branch.isPossible && !branch.isPossible(edit, branch.key))) return false;
    // During the tutorial the visual page keeps nothing but the vinyls. Other pages stay as they
    // are.
    return !TutorialManager::isTutorial() || PageOf(branch.key) != Visual || branch.key == Visual_VinylGraphic;
}

} // namespace

// Takes the key of a branch, without side or ending. It must be in the tree, as the result is read
// without a check.
const std::string& TitleOf(Key key) { return std::ranges::find(tree, key, &Branch::key)->title; }

} // namespace game::KeyFamilies

namespace game {

KeyView DescribeKey(ExteriorEdit& edit, std::string_view key) {
    using namespace KeyFamilies;
    KeyView::Directory page;
    // Pages and branches share one pass. If a branch matches, rows collected so far are dropped
    // with the return.
    for (const Branch& branch : tree) {
        if (key == branch.key) return branch.describe(edit, branch.key, "");
        // The underscore keeps a branch from claiming a longer name that merely starts alike. The
        // index is within the key, because an equal key has returned already. For `VS_WP_F_TT$`
        // and `VS_WP`, position 5 holds the underscore and `F_TT$` is passed on from position 6.
        if (key.starts_with(branch.key) && key[branch.key.size()] == '_')
            return branch.describe(edit, branch.key, key.substr(branch.key.size() + 1));
        // A page is the first two letters of its branches, so `VS` collects `VS_WP` and its
        // neighbours.
        if (PageOf(branch.key) == key && IsListed(edit, branch)) page.rows.push_back({branch.title, std::string(branch.key)});
    }
    // A key that fits no branch and no page ends here too, with an empty list.
    return {.panel = std::move(page)};
}

} // namespace game
