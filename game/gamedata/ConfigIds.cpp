#include "game/gamedata/ConfigIds.h"
#include "engine/values/Text.h"
#include <algorithm>
#include <span>

namespace game::ConfigDatas {

namespace Header = ID::Header;

namespace {

struct PartsWord {
    std::string_view word;
    PartsType type;
};

constexpr PartsWord carPartsWords[] = {
    {Header::bodyKit, PartsType::BodyKit},     {Header::hood, PartsType::Hood},           {Header::rearHatch, PartsType::RearHatch},
    {Header::headLight, PartsType::HeadLight}, {Header::tailLight, PartsType::TailLight}, {Header::rearSpoiler, PartsType::RearSpoiler},
    {Header::exhaust, PartsType::Exhaust},     {Header::vinyls, PartsType::Vinyls},
};

constexpr PartsWord commonPartsWords[] = {
    {Header::rearSpoiler, PartsType::RearSpoiler},
    {Header::wheel, PartsType::Wheel},
    {Header::roofscoup, PartsType::Roofscoup},
    {Header::tirePattern, PartsType::TirePattern},
    {Header::decal, PartsType::Decal},
    {Header::vinyls, PartsType::Vinyls},
    {Header::bodyPaint, PartsType::BodyPaint},
    {Header::wheelPaint, PartsType::WheelPaint},
    {Header::bodyMaterial, PartsType::BodyMaterial},
    {Header::exhaust, PartsType::Exhaust},
    {Header::emblem, PartsType::Emblem},
    {Header::numberPlate, PartsType::NumberPlate},
    {Header::wheelRimDecal, PartsType::WheelRimDecal},
    {Header::neon, PartsType::Neon},
    {Header::lightColor, PartsType::LightColor},
    {Header::stance, PartsType::Stance},
    {Header::engine, PartsType::Engine},
    {Header::airfilter, PartsType::AirFilter},
    {Header::turbo, PartsType::Turbo},
    {Header::transmition, PartsType::Transmission},
    {Header::suspention, PartsType::Suspention},
    {Header::customtire, PartsType::CustomTire},
};

PartsType FindPartsWord(std::span<const PartsWord> words, std::string_view word) {
    const auto found = std::find_if(words.begin(), words.end(), [&](const PartsWord& known) { return known.word == word; });
    return found == words.end() ? PartsType::Empty : found->type;
}

bool Holds(std::string_view id, std::string_view word) { return id.find(word) != id.npos; }

} // namespace

std::string_view GetTableFromId(std::string_view id) {
    const std::string_view firstWord = id.substr(0, id.find(ID::reservation_IdSplitter));
    for (const std::string_view header : {Header::car, Header::agent, Header::parts})
        if (Holds(firstWord, header)) return header;
    for (const std::string_view header : {Header::skill, Header::stage, Header::bgm, Header::tips, Header::rivalCar, Header::pointReward,
                                          Header::exchangeReward, Header::banner, Header::rankingReward})
        if (Holds(id, header)) return header;
    for (const std::string_view single : {ID::flickGame, ID::eventMain, ID::pvaiMain, ID::tutorialUser, ID::adReward, ID::config})
        if (id == single) return single;
    return {};
}

PartsType PartsIdToPartsType(std::string_view partsId) {
    const auto words = Split(partsId, ID::reservation_IdSplitter);
    if (words[0] != Header::parts) return PartsType::Empty;
    if (words.at(1) == Header::unique) return FindPartsWord(carPartsWords, words.at(3));
    if (words.at(1) == Header::common) return FindPartsWord(commonPartsWords, words.at(2));
    return PartsType::Empty;
}

bool IsPerformanceParts(PartsType type) { return type >= PartsType::Engine && type <= PartsType::CustomTire; }
bool IsPerformanceParts(std::string_view partsId) { return IsPerformanceParts(PartsIdToPartsType(partsId)); }
bool IsCommonId(std::string_view partsId) { return Holds(partsId, Header::common); }

bool IsMatchCarFromPartsId(std::string_view partsId, std::string_view carId) {
    const auto digits = Split(partsId, ID::reservation_IdSplitter).at(2);
    return carId == std::string(Header::car) + ID::reservation_IdSplitter + std::string(digits);
}

std::string ExtractCarIdFromPartsId(std::string_view partsId) {
    const auto words = Split(partsId, ID::reservation_IdSplitter);
    return std::string(words.at(1)) + ID::reservation_IdSplitter + std::string(words.at(2));
}

bool IsMenuBGM(std::string_view id) { return Holds(id, Header::bgm_menu); }
bool IsInternalBGM(std::string_view id) { return Holds(id, Header::bgm_internal); }

RaceType GetRaceTypeFromId(std::string_view stageId) {
    if (Holds(stageId, Header::dailyRaceStage)) return RaceType::Daily;
    if (Holds(stageId, Header::eventRaceStage)) return RaceType::Event;
    if (Holds(stageId, Header::pvAiRaceStage)) return RaceType::PvAI;
    if (Holds(stageId, Header::tutorialRaceStage)) return RaceType::Tutorial;
    return RaceType::Normal;
}

std::string GetDailyRaceId(int dayOfWeek) {
    switch (dayOfWeek) {
    case 1: return ID::dailyRace_Monday;
    case 2: return ID::dailyRace_Tuesday;
    case 3: return ID::dailyRace_Wendesday;
    case 4: return ID::dailyRace_Thursday;
    case 5: return ID::dailyRace_Friday;
    case 6: return ID::dailyRace_Saturday;
    default: return ID::dailyRace_Sunday;
    }
}

} // namespace game::ConfigDatas
