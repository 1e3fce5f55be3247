/*
 * Holds the text keys that name each thing a player can change on a car, and the names of the
 * places a camera can look at. The constants are plain views of string literals, so they can be
 * copied freely and never outlive their text. An underscore parts the levels of the tree, and the
 * closing mark belongs to the key itself, so `BD_HD_MT` without its `$` equals none of them. A
 * walk through the tree starts at rootKeys and goes down by longer and longer keys. A short code
 * has its meaning only within its branch: `SM` is the side mirror under `BD` but smoke under `VS`.
 */
#pragma once
#include <array>
#include <string_view>

/// What can be changed on a car, as a tree: `BD_BK_MT$` is a branch of `BD_BK`. Keys with `$` open a field of colours and
/// materials, those with `%` a slider, all others a list.
namespace game::ExteriorKey {

using Key = std::string_view;

// Parts of the body.
inline constexpr Key Body = "BD";
// Each part from here to the side mirror is a pair: the bare key lists the shapes to choose from,
// and the same key with `_MT$` opens the material of the chosen one.
inline constexpr Key Body_BodyKit = "BD_BK", Body_BodyKit_Material = "BD_BK_MT$";
inline constexpr Key Body_Hood = "BD_HD", Body_Hood_Material = "BD_HD_MT$";
inline constexpr Key Body_HeadLight = "BD_HL", Body_HeadLight_Material = "BD_HL_MT$";
inline constexpr Key Body_TailLight = "BD_TL", Body_TailLight_Material = "BD_TL_MT$";
inline constexpr Key Body_RearSpoiler = "BD_RS", Body_RearSpoiler_Material = "BD_RS_MT$";
inline constexpr Key Body_Roofscoop = "BD_RO", Body_Roofscoop_Material = "BD_RO_MT$";
inline constexpr Key Body_RearHach = "BD_RH", Body_RearHach_Material = "BD_RH_MT$";
inline constexpr Key Body_SideMirror = "BD_SM", Body_SideMirror_Material = "BD_SM_MT$";
// No `_MT$` here or for the wheels below: their colours are kept under `VS`, in `VS_EP$` and the
// `VS_WP` branch.
inline constexpr Key Body_Exhaust = "BD_EX";
inline constexpr Key Body_Wheel = "BD_WL", Body_Wheel_All = "BD_WL_A", Body_Wheel_F = "BD_WL_F", Body_Wheel_R = "BD_WL_R";

// Paints, stickers and colours.
inline constexpr Key Visual = "VS";
// The choices end one level below the branch, so even the one for all parts carries the mark:
// `VS_BP_A$`, unlike `VS_WP_A` below, which is a list with keys of its own.
inline constexpr Key Visual_BodyPaint = "VS_BP", Visual_BodyPaint_All = "VS_BP_A$", Visual_BodyPaint_Body = "VS_BP_BD$",
                     Visual_BodyPaint_Hood = "VS_BP_HD$", Visual_BodyPaint_RearSpoiler = "VS_BP_RS$",
                     Visual_BodyPaint_RearHatch = "VS_BP_RH$";
// Two choices follow each other here: first which wheels, then which piece of the wheel. In
// `VS_WP_A_A$` the first `A` means front and rear together and the second the whole wheel, while
// `VS_WP_F_RM$` is just the rim of the front wheels.
inline constexpr Key Visual_WheelPaint = "VS_WP", Visual_WheelPaint_All = "VS_WP_A", Visual_WheelPaint_All_All = "VS_WP_A_A$",
                     Visual_WheelPaint_All_TwoTone = "VS_WP_A_TT$", Visual_WheelPaint_All_Rim = "VS_WP_A_RM$",
                     Visual_WheelPaint_All_Spork = "VS_WP_A_SP$", Visual_WheelPaint_All_Floater = "VS_WP_A_FL$",
                     Visual_WheelPaint_F = "VS_WP_F", Visual_WheelPaint_F_All = "VS_WP_F_A$", Visual_WheelPaint_F_TwoTone = "VS_WP_F_TT$",
                     Visual_WheelPaint_F_Rim = "VS_WP_F_RM$", Visual_WheelPaint_F_Spork = "VS_WP_F_SP$",
                     Visual_WheelPaint_F_Floater = "VS_WP_F_FL$", Visual_WheelPaint_R = "VS_WP_R", Visual_WheelPaint_R_All = "VS_WP_R_A$",
                     Visual_WheelPaint_R_TwoTone = "VS_WP_R_TT$", Visual_WheelPaint_R_Rim = "VS_WP_R_RM$",
                     Visual_WheelPaint_R_Spork = "VS_WP_R_SP$", Visual_WheelPaint_R_Floater = "VS_WP_R_FL$";
// The decal and its colour are separate choices: `VS_WRD_F` lists the decals for the front, and
// `VS_WRD_F_C$` below it opens their colour. Tire decals and window stickers follow the same
// pattern.
inline constexpr Key Visual_WheelRimDecal = "VS_WRD", Visual_WheelRimDecal_All = "VS_WRD_A", Visual_WheelRimDecal_F = "VS_WRD_F",
                     Visual_WheelRimDecal_R = "VS_WRD_R", Visual_WheelRimDecal_All_Color = "VS_WRD_A_C$",
                     Visual_WheelRimDecal_F_Color = "VS_WRD_F_C$", Visual_WheelRimDecal_R_Color = "VS_WRD_R_C$";
inline constexpr Key Visual_ExhaustPaint = "VS_EP$";
inline constexpr Key Visual_VinylGraphic = "VS_VG", Visual_VinylGraphic_Color = "VS_VG_C$";
inline constexpr Key Visual_NumberPlate = "VS_NP";
inline constexpr Key Visual_TireDecal = "VS_TD", Visual_TireDecal_All = "VS_TD_A", Visual_TireDecal_All_Color = "VS_TD_A_C$",
                     Visual_TireDecal_F = "VS_TD_F", Visual_TireDecal_F_Color = "VS_TD_F_C$", Visual_TireDecal_R = "VS_TD_R",
                     Visual_TireDecal_R_Color = "VS_TD_R_C$";
// Brakes have a colour and nothing else to pick, so the keys for all, front and rear open the
// colour field at once, without a list between.
inline constexpr Key Visual_BrakePaint = "VS_PP", Visual_BrakePaint_All = "VS_PP_A$", Visual_BrakePaint_F = "VS_PP_F$",
                     Visual_BrakePaint_R = "VS_PP_R$";
inline constexpr Key Visual_WindowSticker = "VS_WS", Visual_WindowSticker_All = "VS_WS_A", Visual_WindowSticker_All_Color = "VS_WS_A_C$",
                     Visual_WindowSticker_F = "VS_WS_F", Visual_WindowSticker_F_Color = "VS_WS_F_C$", Visual_WindowSticker_R = "VS_WS_R",
                     Visual_WindowSticker_R_Color = "VS_WS_R_C$";
inline constexpr Key Visual_UnderNeon = "VS_UN", Visual_LightColor = "VS_LC", Visual_Smoke = "VS_SM$";
inline constexpr Key Visual_Emblem = "VS_EM", Visual_Emblem_Color = "VS_EM_C$";
// `VS_EMC$` is a sibling of `VS_EM`, not a branch of it, though its text begins with the same
// letters. Code that looks for the branches of a key has to compare with the underscore added:
// `VS_EM_` fits `VS_EM_C$` but not `VS_EMC$`.
inline constexpr Key Visual_EmblemColor = "VS_EMC$", Visual_TrimColor = "VS_TC$", Visual_TireSmokeColor = "VS_TSC$";

// How the car stands.
inline constexpr Key Setting = "ST", Setting_Stance = "ST_STN";
inline constexpr Key Setting_CamberAngle = "ST_CA", Setting_CamberAngle_All = "ST_CA_A%", Setting_CamberAngle_F = "ST_CA_F%",
                     Setting_CamberAngle_R = "ST_CA_R%";
inline constexpr Key Setting_WheelWidth = "ST_WW", Setting_WheelWidth_All = "ST_WW_A%", Setting_WheelWidth_F = "ST_WW_F%",
                     Setting_WheelWidth_R = "ST_WW_R%";
inline constexpr Key Setting_WheelOuterDimeter = "ST_WODM", Setting_WheelOuterDimeter_All = "ST_WODM_A%",
                     Setting_WheelOuterDimeter_F = "ST_WODM_F%", Setting_WheelOuterDimeter_R = "ST_WODM_R%";
inline constexpr Key Setting_WheelInnerDimeter = "ST_WIDM", Setting_WheelInnerDimeter_All = "ST_WIDM_A%",
                     Setting_WheelInnerDimeter_F = "ST_WIDM_F%", Setting_WheelInnerDimeter_R = "ST_WIDM_R%";
inline constexpr Key Setting_WheelDepth = "ST_WDP", Setting_WheelDepth_All = "ST_WDP_A%", Setting_WheelDepth_F = "ST_WDP_F%",
                     Setting_WheelDepth_R = "ST_WDP_R%";
inline constexpr Key Setting_BrakeDimeter = "ST_BDM", Setting_BrakeDimeter_All = "ST_BDM_A%", Setting_BrakeDimeter_F = "ST_BDM_F%",
                     Setting_BrakeDimeter_R = "ST_BDM_R%";
inline constexpr Key Setting_TireTension = "ST_TTN", Setting_TireTension_All = "ST_TTN_A%", Setting_TireTension_F = "ST_TTN_F%",
                     Setting_TireTension_R = "ST_TTN_R%";
inline constexpr Key Setting_Offset = "ST_OF", Setting_Offset_All = "ST_OF_A%", Setting_Offset_F = "ST_OF_F%",
                     Setting_Offset_R = "ST_OF_R%";
inline constexpr Key Setting_CarHeight = "ST_CH", Setting_CarHeight_All = "ST_CH_A%", Setting_CarHeight_F = "ST_CH_F%",
                     Setting_CarHeight_R = "ST_CH_R%";

// What the camera can look at.
inline constexpr Key Camera_Default = "Body_All", Camera_BodyKit = "Body_BodyKit", Camera_RearSpoiler = "Body_RearSpoiler",
                     Camera_Hood = "Body_Hood", Camera_RearHatch = "Body_RearHatch", Camera_SideMirror = "Body_SideMirror",
                     Camera_Roofscoop = "Body_Roofscoop", Camera_HeadLight = "Body_HL", Camera_TailLight = "Body_TL",
                     Camera_Exhaust = "Body_Exhaust", Camera_NumberPlate = "Body_NumberPlate", Camera_Emblem = "Body_Emblem",
                     Camera_EmblemReplaceOnly = "Body_Emblem_ReplaceOnly",
                     Camera_EmblemWithoutReplaceOnly = "Body_Emblem_WithoutReplaceOnly", Camera_FWindow = "Body_FWindow",
                     Camera_RWindow = "Body_RWindow", Camera_AllWindow = "Body_AllWindow", Camera_WheelAll = "Wheel_FRL",
                     Camera_WheelF = "Wheel_FL", Camera_WheelR = "Wheel_RL";

// The tops of the tree, from which all keys with a `BD`, `VS` or `ST` beginning can be reached.
// The camera names are left out because they are not part of that tree: they begin with `Body_` or
// `Wheel_`, and their underscores do not stand for levels.
inline constexpr std::array<Key, 3> rootKeys = {Body, Visual, Setting};

} // namespace game::ExteriorKey
