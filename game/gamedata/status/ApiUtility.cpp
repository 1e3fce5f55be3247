#include "game/gamedata/status/ApiUtility.h"
#include <cmath>

namespace game::ApiUtility {

/// 32.01f is a little less than it stands for, and would be told as 3200.
int FloatTimeToInt(float time) { return int(std::floor(std::nearbyint(double(time) * 10'000) / 100)); }
float IntTimeToFloat(int Time) { return float(Time) * 0.01f; }

std::string DateTimeToString(engine::DateTime value, bool includeTime) {
    return value.Text(includeTime ? "yyyy-MM-dd HH:mm:ss" : "yyyy-MM-dd");
}
engine::DateTime StringToDateTime(const std::string& value) { return engine::DateTime::Parse(value); }

int Color32ToHexInt(engine::Colour8 colour) { return colour.a < 255 ? -1 : colour.r << 16 | colour.g << 8 | colour.b; }

engine::Colour8 HexIntToColor32(int value) {
    if (value == -1) return {0, 0, 0, 0};
    uint32_t digits = uint32_t(value);
    while (digits > 0xffffff) digits >>= 4;                   // of longer numbers the leading six digits count
    return {uint8_t(digits >> 16), uint8_t(digits >> 8), uint8_t(digits)};
}

} // namespace game::ApiUtility
