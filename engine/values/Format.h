#pragma once
#include "engine/values/DateTime.h"
#include <concepts>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

namespace engine {

/// Seven significant digits, 15 for a double; no trailing zeros, no exponent, "." whatever the device's region.
std::string ToText(float value);
std::string ToText(double value);
template <std::integral T> std::string ToText(T value) { return std::to_string(value); }
inline std::string ToText(bool value) { return value ? "True" : "False"; }

/// One argument of `Format`.
class FormatArgument {
public:
    template <std::same_as<bool> T> FormatArgument(T value) : m_Value(std::string(value ? "True" : "False")) {}
    template <std::integral T>
        requires(!std::same_as<T, bool>)
    FormatArgument(T value) : m_Value(int64_t(value)) {}
    template <std::floating_point T> FormatArgument(T value) : m_Value(double(value)), m_Float(sizeof(T) == 4) {}
    FormatArgument(const char* text) : m_Value(std::string(text)) {}
    FormatArgument(std::string_view text) : m_Value(std::string(text)) {}
    FormatArgument(const std::string& text) : m_Value(text) {}
    FormatArgument(const DateTime& time) : m_Value(time) {}
    FormatArgument(const Duration& time) : m_Value(time) {}

    /// In the form written behind the colon of `{0:…}`; empty = plain.
    std::string Text(std::string_view form) const;

private:
    std::variant<int64_t, double, std::string, DateTime, Duration> m_Value;
    bool m_Float = false;
};

/// `Format("{0} / {1:N0}", …)`. Forms: `D2`, `00000`, `F2`, `N0`, `X2`, date patterns. `{{` and `}}` are braces;
/// an argument that is not there leaves its braces as they stand.
std::string FormatList(std::string_view pattern, const std::vector<FormatArgument>& arguments);
template <class... Args> std::string Format(std::string_view pattern, const Args&... args) {
    return FormatList(pattern, {FormatArgument(args)...});
}

} // namespace engine
