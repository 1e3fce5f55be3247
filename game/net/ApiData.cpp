#include "game/net/ApiData.h"
#include "engine/core/PerRun.h"
#include "engine/device/Device.h"
#include "engine/files/PreferenceStore.h"
#include "engine/values/Text.h"
#include "game/words/CommonWords.h"

namespace game {

using namespace engine;

static constexpr const char* loginTokenKey = "LOGIN_TOKEN";
static constexpr const char* loginFlagKey = "LOGIN_FLAG";

static PerRun<std::string> currentSessionToken;
static PerRun<std::string> currentRaceToken;

std::string ApiData::loginToken() { return ThisDevice().Credential(loginTokenKey); }
void ApiData::loginToken(const std::string& token) { ThisDevice().Credential(loginTokenKey, token); }

bool ApiData::loginFlag() { return Preferences().GetInt(loginFlagKey) == 1; }
void ApiData::loginFlag(bool isKept) {
    Preferences().SetInt(loginFlagKey, isKept ? 1 : 0);
    Preferences().Flush();
}

const std::string& ApiData::sessionToken() { return *currentSessionToken; }
void ApiData::sessionToken(const std::string& token) { *currentSessionToken = token; }
const std::string& ApiData::raceToken() { return *currentRaceToken; }
void ApiData::raceToken(const std::string& token) { *currentRaceToken = token; }

int ApiData::infomationLanguageIndex() {
    int index = 1;
    ParseNumber(CommonWord.ETC.languageIndex.text(), index);
    return index;
}

} // namespace game
