#pragma once
#include "engine/values/Colour.h"
#include "engine/values/DateTime.h"

/// What all requests to the game server agree on, and the forms in which the server speaks of dates, times and colours.
namespace game::ApiUtility {

inline constexpr const char* apiVersion = "01.00";
inline constexpr double timeOutSeconds = 30;
inline constexpr int timeOutRetrieCount = 5;                  // silent resends before the player hears of it

constexpr bool IntToBool(int value) { return value == 1; }
constexpr int BoolToInt(bool value) { return value ? 1 : 0; }
constexpr bool GetResultStatus(int resultStatus) { return IntToBool(resultStatus); }

int FloatTimeToInt(float time);                               // seconds to whole hundredths
float IntTimeToFloat(int Time);

std::string DateTimeToString(engine::DateTime value, bool includeTime);
/// Throws `std::invalid_argument` for what is no date.
engine::DateTime StringToDateTime(const std::string& value);

/// 0xrrggbb; -1 for a colour that is not opaque, which stands for none.
int Color32ToHexInt(engine::Colour8 colour);
engine::Colour8 HexIntToColor32(int value);

} // namespace game::ApiUtility
