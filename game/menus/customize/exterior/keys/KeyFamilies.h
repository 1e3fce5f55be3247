#pragma once
#include "game/car/wheels/StancePresetProperty.h"
#include "game/gamedata/exterior/ExteriorUtility.h"
#include "game/menus/customize/exterior/keys/Keys.h"
#include "game/words/CarWords.h"

/// Keys that are alike are described by one function and a table. `below` is what follows the branch in the key: for `VS_WP_F_TT$`
/// of the branch `VS_WP` it is `F_TT$`, and nothing for the branch itself.
namespace game::KeyFamilies {

using Key = ExteriorKey::Key;
using Look = ExteriorCustomState;
using Own = Status::PartsResources;                           // what the car came with
using Live = PartsResources;                                  // what it wears
using Axle = Live::WheelObject;
template <class T> using OfAxles = std::array<T, 2>;          // the front's, the rear's
using Setup = void (SetParts::*)();

KeyView DescribePart(ExteriorEdit& edit, Key branch, Key below);
KeyView DescribeLightColor(ExteriorEdit& edit, Key branch, Key below);
KeyView DescribeAxleParts(ExteriorEdit& edit, Key branch, Key below);
KeyView DescribeBodyMaterial(ExteriorEdit& edit, Key branch);
KeyView DescribeBodyPaint(ExteriorEdit& edit, Key branch, Key below);
KeyView DescribeWheelPaint(ExteriorEdit& edit, Key branch, Key below);
KeyView DescribeColor(ExteriorEdit& edit, Key branch, Key below);
KeyView DescribeEmblemColor(ExteriorEdit& edit, Key branch, Key below);
KeyView DescribeTireSmokeColor(ExteriorEdit& edit, Key branch, Key below);
KeyView DescribeVinylsColor(ExteriorEdit& edit);
KeyView DescribePadColor(ExteriorEdit& edit, Key branch, Key below);
KeyView DescribeStanceValue(ExteriorEdit& edit, Key branch, Key below);
bool IsPossibleStanceValue(const ExteriorEdit& edit, Key branch);

/// What the tree calls the branch.
const std::string& TitleOf(Key branch);
/// The page that the key belongs to.
inline std::string PageOf(Key key) { return std::string(key.substr(0, 2)); }

/// The axles that a key is for, by the letter that follows its branch: `A` both, `F` the front, `R` the rear.
struct Side {
    BodyPosition position;
    size_t shown;                                             // the axle whose choice both show
    Word title;
    Key wheels;                                               // for the camera

    static const Side& Of(Key below);
    /// Rows that lead to the branch's three sides.
    static KeyView::Directory Directory(Key branch, Key ending);

    bool isAll() const { return position == BodyPosition::All; }
    template <class Call> void Each(Call call) const {
        if (Has(position, BodyPosition::Front)) call(0);
        if (Has(position, BodyPosition::Rear)) call(1);
    }
    void Show(SetParts& parts, const OfAxles<Setup>& setups) const {
        Each([&](size_t axle) { (parts.*setups[axle])(); });
    }
};
constexpr OfAxles<BodyPosition> AxlePositions{BodyPosition::Front, BodyPosition::Rear};
inline const Axle& AxleOf(const ExteriorEdit& edit, size_t axle) { return axle == 0 ? edit.parts().Res.FTire : edit.parts().Res.RTire; }

/// What the player chose, or what the car wears instead.
inline Colour Shown(Colour8 chosen, Colour worn) { return ExteriorUtility::IsDefault(chosen) ? worn : Colour(chosen); }
inline std::string Shown(const std::string& chosen, const std::string& own) { return ExteriorUtility::IsDefault(chosen) ? own : chosen; }

} // namespace game::KeyFamilies
