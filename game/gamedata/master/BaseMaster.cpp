#include "game/gamedata/master/BaseMaster.h"
#include "engine/core/PerRun.h"
#include "engine/device/Device.h"
#include "engine/values/Numbers.h"
#include "engine/values/Random.h"
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/GameMath.h"

namespace game {

bool IGacha::GetGachaElected() const {
    const float drawn = Dice().Value();
    const float rate = gachaDropRate();
    return Near(rate, 1) || (!Near(rate, 0) && drawn < rate);
}

float IMasterDriveParameters::GetCurrentAcceleration(int level) const {
    return GameMath::GetCurrentValue(initAcceleration(), maxAcceleration(), initLevel(), maxLevel(), level);
}
float IMasterDriveParameters::GetCurrentTopSpeed(int level) const {
    return GameMath::GetCurrentValue(initTopSpeed(), maxTopSpeed(), initLevel(), maxLevel(), level);
}
float IMasterDriveParameters::GetCurrentGrip(int level) const {
    return GameMath::GetCurrentValue(initGrip(), maxGrip(), initLevel(), maxLevel(), level);
}
float IMasterDriveParameters::GetCurrentRecovery(int level) const {
    return GameMath::GetCurrentValue(initRecovery(), maxRecovery(), initLevel(), maxLevel(), level);
}

MultiString::MultiString() : MultiString(SystemLanguage::Japanese) {}
MultiString::MultiString(SystemLanguage language, std::string value) : _language(language), _value(std::move(value)) {}

void MultiString::fields(Fields& f) { f("_language", _language)("_value", _value); }

namespace MultiStringUtility {

static constexpr auto DefaultLanguage = SystemLanguage::English;
static PerRun<SystemLanguage> currentLanguageOfTexts(DefaultLanguage);

SystemLanguage currentLangage() { return *currentLanguageOfTexts; }
void currentLangage(SystemLanguage language) { *currentLanguageOfTexts = language; }

MultiStrings JapaneseAndEnglish() { return {MultiString(SystemLanguage::Japanese), MultiString(SystemLanguage::English)}; }

static auto FindLanguage(auto& texts, SystemLanguage language) {
    return std::find_if(texts.begin(), texts.end(), [&](const MultiString& text) { return text.language() == language; });
}

std::string GetValue(const MultiStrings& texts) {
    if (texts.empty()) return {};
    auto found = FindLanguage(texts, currentLangage());
    if (found == texts.end()) found = FindLanguage(texts, DefaultLanguage);
    return (found == texts.end() ? texts.front() : *found).value();
}

void SetValue(MultiStrings& texts, std::string text) {
    if (texts.empty()) return;
    const auto found = FindLanguage(texts, currentLangage());
    (found == texts.end() ? texts.front() : *found).value(std::move(text));
}

void SetValue(MultiStrings& texts, std::string text, SystemLanguage language) {
    const auto found = FindLanguage(texts, language);
    if (found == texts.end()) texts.emplace_back(language, std::move(text));
    else found->value(std::move(text));
}

} // namespace MultiStringUtility

std::string BaseMaster::GetIDHeader() const { return id().substr(0, id().find(ConfigDatas::ID::reservation_IdSplitter)); }

void BaseMaster::fields(Fields& f) { f("_nameMulti", *name); }

void PartsMaster::fields(Fields& f) {
    BaseMaster::fields(f);
    f("_rarity", _rarity)("_thumbnailId", _thumbnailId)("_gachaDropRate", _gachaDropRate);
}

} // namespace game
