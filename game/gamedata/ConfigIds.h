#pragma once
#include "game/gamedata/Assortement.h"
#include <string_view>

/// Identifiers are words joined by `_`, most of them a header and eight digits:
///
///     CAR_00000001                        a car
///     PRT_COMMON_EN_00000001              a part for every car, here an engine
///     PRT_CAR_00000001_BK_00000001        a part for one car, here a body kit of CAR_00000001
///     STG_B_00000001, STG_B_00000001_02   a stage group and one of its stages
///
/// They are compared exactly, letter case included.
namespace game::ConfigDatas {

using Id = const char*;

namespace ID {

inline constexpr char reservation_IdSplitter = '_';

// In place of a part's identifier.
inline constexpr Id reservationKey_Default = "_Default";      // what the car came with
inline constexpr Id reservationKey_None = "_None";            // no part at all
inline constexpr Id reservationKey_NoneAll = "_NoneAll";      // the same in the lists of the exterior editor

// In place of a body material's.
inline constexpr Id reservationKey_Painted = "_Gloss";
inline constexpr Id reservationKey_Carbon = "_Carbon";
inline constexpr Id reservationKey_Rust = "_Rust";
inline constexpr Id reservationKey_Resin = "_Resin";
inline constexpr Id reservationKey_Metal = "_Metal";

// In place of a paint's.
inline constexpr Id reservationKey_Paint_Gloss = "_Gloss";
inline constexpr Id reservationKey_Paint_Metalic = "_Metalic";
inline constexpr Id reservationKey_Paint_Mad = "_Mad";
inline constexpr Id reservationKey_Paint_Chrome = "_Chrome";
inline constexpr Id reservationKey_Paint_Candy = "_Candy";
inline constexpr Id reservationKey_Paint_Maziora = "_Maziora";

// Stage groups.
inline constexpr Id pvAiRace = "STG_A_00000001";
inline constexpr Id eventRace = "STG_U_00000001";
inline constexpr Id dailyRace_Sunday = "STG_D_00000007";
inline constexpr Id dailyRace_Monday = "STG_D_00000001";
inline constexpr Id dailyRace_Tuesday = "STG_D_00000002";
inline constexpr Id dailyRace_Wendesday = "STG_D_00000003";
inline constexpr Id dailyRace_Thursday = "STG_D_00000004";
inline constexpr Id dailyRace_Friday = "STG_D_00000005";
inline constexpr Id dailyRace_Saturday = "STG_D_00000006";

inline constexpr Id defaultEngineSeId = "Engine_Default";     // of cars without a sound of their own
inline constexpr Id menuBgmId = "BGM_MN_00000001";
inline constexpr Id raceWonBgmId = "BGM_IN_00000013";
inline constexpr Id raceLostBgmId = "BGM_IN_00000014";
inline constexpr Id titleBgmId = "BGM_IN_00000015";
inline constexpr Id eventBannerId = "EVB_00000001";
inline constexpr Id eventBannerBgId = "EVB_00000002";

// Tables of one row.
inline constexpr Id flickGame = "FlickGameMaster";
inline constexpr Id eventMain = "EVN_00000000";
inline constexpr Id pvaiMain = "PVA_00000000";
inline constexpr Id tutorialUser = "TutorialUserMaster";
inline constexpr Id adReward = "AdRewardMaster";
inline constexpr Id config = "ConfigMaster";

namespace Header {

inline constexpr Id car = "CAR";
inline constexpr Id parts = "PRT";
inline constexpr Id agent = "AGE";
inline constexpr Id skill = "SKL";
inline constexpr Id stage = "STG";
inline constexpr Id field = "FLD";
inline constexpr Id rivalCar = "RVL";
inline constexpr Id garage = "GRG";
inline constexpr Id bgm = "BGM";
inline constexpr Id tips = "TIPS";
inline constexpr Id banner = "BNR";
inline constexpr Id pointReward = "POR";
inline constexpr Id rankingReward = "RAR";
inline constexpr Id exchangeReward = "EXR";

// Second word of a part.
inline constexpr Id unique = "CAR";                           // the car's digits follow
inline constexpr Id common = "COMMON";

// Word that tells the kind of part.
inline constexpr Id bodyKit = "BK";
inline constexpr Id rearSpoiler = "RS";
inline constexpr Id hood = "HD";
inline constexpr Id rearHatch = "RH";
inline constexpr Id headLight = "HL";
inline constexpr Id tailLight = "TL";
inline constexpr Id wheel = "WH";
inline constexpr Id roofscoup = "RO";
inline constexpr Id tirePattern = "TP";
inline constexpr Id decal = "DC";
inline constexpr Id vinyls = "VY";
inline constexpr Id bodyPaint = "BP";
inline constexpr Id wheelPaint = "WP";
inline constexpr Id bodyMaterial = "BM";
inline constexpr Id exhaust = "EX";
inline constexpr Id emblem = "EM";
inline constexpr Id numberPlate = "NP";
inline constexpr Id wheelRimDecal = "RD";
inline constexpr Id neon = "NE";
inline constexpr Id lightColor = "LC";
inline constexpr Id stance = "SC";
inline constexpr Id engine = "EN";
inline constexpr Id airfilter = "AF";
inline constexpr Id turbo = "TR";
inline constexpr Id transmition = "TM";
inline constexpr Id suspention = "SP";
inline constexpr Id customtire = "CT";

// Second word of music.
inline constexpr Id bgm_race = "SS";
inline constexpr Id bgm_menu = "MN";
inline constexpr Id bgm_internal = "IN";                      // title, won, lost: played by the game itself

// Second word of a point reward.
inline constexpr Id events = "EV";
inline constexpr Id pvAi = "PA";

// Within stages and their groups.
inline constexpr Id pvAiRaceStage = "_A_";
inline constexpr Id normalRaceStage = "_B_";
inline constexpr Id dailyRaceStage = "_D_";
inline constexpr Id eventRaceStage = "_U_";
inline constexpr Id tutorialRaceStage = "_T_";

} // namespace Header
} // namespace ID

/// Where the master data files a row: the header of its table, or the whole identifier of a table of one row. A header
/// counts wherever it stands in the identifier, so none may stand in those of other tables. Empty: nowhere.
std::string_view GetTableFromId(std::string_view id);

/// `Empty` for what is no part, and for kinds that do not exist in that form (wheels of one car only).
PartsType PartsIdToPartsType(std::string_view partsId);
bool IsPerformanceParts(PartsType type);
bool IsPerformanceParts(std::string_view partsId);
/// A part for every car.
bool IsCommonId(std::string_view partsId);

// Of parts for one car; other identifiers may throw `std::out_of_range`.
bool IsMatchCarFromPartsId(std::string_view partsId, std::string_view carId);
std::string ExtractCarIdFromPartsId(std::string_view partsId);

bool IsMenuBGM(std::string_view id);
bool IsInternalBGM(std::string_view id);

/// Of a stage or a stage group.
RaceType GetRaceTypeFromId(std::string_view stageId);
/// The stage group of a day of the week; Sunday is 0.
std::string GetDailyRaceId(int dayOfWeek);

} // namespace game::ConfigDatas
