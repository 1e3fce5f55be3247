#pragma once
#include "game/gamedata/Assortement.h"
#include "game/gamedata/status/ServerSaveData.h"
#include "game/net/ApiBase.h"

/// One class for each thing that the server wants to be told. The game keeps all progress on the device and sends none of them by
/// itself; whoever wants to, makes one and waits for its `communicate`. Each reads the save data when it is sent.
///
///     Api_AddCar added("CAR_00000003");
///     co_await added.communicate();
namespace game {

/// A request whose answer holds nothing but its error code.
class ApiTelling : public ApiLoginnedBase {
protected:
    using Words = std::function<void(JsonNode& json)>;        // adds what is told to the body

    explicit ApiTelling(const char* url, Words words = {}) : m_Url(url), m_Words(std::move(words)) {}
    std::string url() const override { return m_Url; }
    void SetRequiest(JsonNode& json) const override;
    void SetResponse(const JsonNode&) override {}

private:
    const char* m_Url;
    Words m_Words;
};

// --- account --------------------------------------------------------------------------------------------------------

struct Api_Login : ApiTelling {
    Api_Login();
};
struct Api_Logout : ApiTelling {
    Api_Logout();
};
struct Api_RegistPlayerID : ApiTelling {
    Api_RegistPlayerID();
};
struct Api_ChangePlayerId : ApiTelling {
    Api_ChangePlayerId(std::string oldID, std::string newID);
};
struct Api_ChangePassword : ApiTelling {
    Api_ChangePassword(std::string oldPassword, std::string newPassword);
};

// --- the player -----------------------------------------------------------------------------------------------------

/// Fetches all progress that the server has of the player, and puts it in the place of the device's. What the server knows nothing
/// of stays as it is: stages and their times, past battles, the shop's counters, the account. An answer that makes no sense
/// changes nothing.
class Api_GetPlayerStatus : public ApiLoginnedBase {
protected:
    std::string url() const override { return "get_player_status"; }
    void SetRequiest(JsonNode& json) const override;
    void SetResponse(const JsonNode& json) override;
};

// An `earlier` state is a copy from before the change: only what differs from it is sent.

struct Api_UpdatePlayerStatus : ApiTelling {
    explicit Api_UpdatePlayerStatus(const PlayerState& earlier);
};
struct Api_UpdateItem : ApiTelling {
    explicit Api_UpdateItem(const ItemState& earlier);
};
struct Api_UpdateFuelRefueling : ApiTelling {
    Api_UpdateFuelRefueling() : ApiTelling("update_fuel_refueling") {}
};
/// The jukebox.
struct Api_UpdateBgm : ApiTelling {
    Api_UpdateBgm();
};
/// Points and rewards of the running event.
struct Api_UpdateCampain : ApiTelling {
    Api_UpdateCampain();
};

class Api_GetPresent : public ApiBase {
protected:
    std::string url() const override { return "get_present"; }
    void SetRequiest(JsonNode&) const override {}
    void SetResponse(const JsonNode&) override {}
};
/// All that waits in the present box. `isAdd`: it has come in, else it was taken.
struct Api_UpdatePresent : ApiTelling {
    explicit Api_UpdatePresent(bool isAdd);
};

struct Api_GetPlayerFriend : ApiTelling {
    Api_GetPlayerFriend(std::string lastCatchDays, std::string uniqueID, std::string beforeCatchDays);
};
struct Api_UpdatePlayerFriend : ApiTelling {
    Api_UpdatePlayerFriend(std::string updateDays, int friendState, std::string friendPlayerID);
};

// --- cars and their parts -------------------------------------------------------------------------------------------

struct Api_AddCar : ApiTelling {
    explicit Api_AddCar(std::string carID);
};
/// Which of a car's patterns are chosen.
struct Api_UpdateCar : ApiTelling {
    Api_UpdateCar(std::string carID, int currentExteriorID, int currentPerformanceID);
};

// One look of a car, counted from 0. Of a look that the car doesn't have, nothing is told.

struct Api_UpdateExteriorBody : ApiTelling {
    Api_UpdateExteriorBody(std::string carID, int exteriorIndex);
};
struct Api_UpdateExteriorVisual : ApiTelling {
    Api_UpdateExteriorVisual(std::string carID, int exteriorIndex);
};
struct Api_UpdateExteriorSetting : ApiTelling {
    Api_UpdateExteriorSetting(std::string carID, int exteriorIndex);
};

/// A new exterior part.
struct Api_UpdateExteriorParts : ApiTelling {
    enum class PartsType {
        Aero = 1,
        Hood,
        HeadLight,
        TailLight,
        RearSpoiler,
        RoofScoup,
        TireDecal,
        Vinal,
        Wheel,
        WindSticker,
        UnderNeon,
        HeadLightColor,
        NumberPlate,
        Mafler,
        Stance,
        BodyPaint,
        WheelPaint,
        BodyMaterial,
        RimSticker,
        Emblem,
        RearHacchi,
    };
    Api_UpdateExteriorParts(PartsType partsType, std::string partsID);
};
struct Api_UpdatePerformanceParts : ApiTelling {
    explicit Api_UpdatePerformanceParts(const PerformancePartsListState& earlier);
};
/// The performance parts with which the ridden car drives.
struct Api_UpdatePerformanceSetting : ApiTelling {
    explicit Api_UpdatePerformanceSetting(std::string carID);
};

// --- agents, power-ups, lotteries -----------------------------------------------------------------------------------

/// With the decks and the picture book.
struct Api_UpdateAgente : ApiTelling {
    explicit Api_UpdateAgente(const AgentListState& earlier);
};
/// `sellCash` for each, `fixCash` in all.
struct Api_SellAgente : ApiTelling {
    Api_SellAgente(std::vector<std::string> sellAgentID, int sellCash, int fixCash);
};

struct UsedPowerUpItems {
    int small = 0, middle = 0, large = 0;
};
struct Api_SynthesisAgente : ApiTelling {
    Api_SynthesisAgente(std::string targetID, std::vector<std::string> materialID, UsedPowerUpItems items = {});
};
struct Api_SynthesisPerformance : ApiTelling {
    Api_SynthesisPerformance(std::string targetID, std::vector<std::string> materialID, UsedPowerUpItems items = {});
};

/// What a lottery gave, in the order in which it was drawn.
template <class State> using DrawnStates = std::vector<std::shared_ptr<State>>;
struct Api_PlayGachaAgent : ApiTelling {
    Api_PlayGachaAgent(GachaType gachaType, TicketType gachaApproach, int useGachaTicketCount, DrawnStates<AgentState> drawn);
};
struct Api_PlayGachaPerformance : ApiTelling {
    Api_PlayGachaPerformance(GachaType gachaType, TicketType gachaApproach, int useGachaTicketCount,
                             DrawnStates<PerformancePartsState> drawn);
};
struct Api_PlayGachaExterior : ApiTelling {
    Api_PlayGachaExterior(GachaType gachaType, TicketType gachaApproach, int useGachaTicketCount, DrawnStates<ExteriorPartsState> drawn);
};

// --- races ----------------------------------------------------------------------------------------------------------

/// The race that is chosen, with the player's main deck, the helper and the car.
struct Api_RegistStageRaceStart : ApiTelling {
    enum class RaceType { STREET = 1, SPECIAL, EVENT };
    explicit Api_RegistStageRaceStart(RaceType raceType);
};
/// Of the race just run.
struct ApiRegistRaceResult : ApiTelling {
    explicit ApiRegistRaceResult(bool raceResult);
};

struct Api_GetBattleRaceStatus : ApiTelling {
    enum class RaceType { REGULAR = 1, OUTLAW };
    explicit Api_GetBattleRaceStatus(RaceType raceType);
};
struct Api_SelectBattleRace : ApiTelling {
    using RaceType = Api_GetBattleRaceStatus::RaceType;
    enum class CourseType { SHORT = 1, LONG, DRIFT };
    Api_SelectBattleRace(RaceType raceType, CourseType courceType, std::string carID);
};
struct Api_RegistBattleRaceStart : ApiTelling {
    Api_RegistBattleRaceStart(std::string helperUserID, std::string battlePlayerID);
};
struct Api_RegistBattleRaceResult : ApiTelling {
    Api_RegistBattleRaceResult(int raceResult, float raceTime);         // seconds
};

} // namespace game
