#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// Texts are UTF-8. Lengths and limits count code points.
size_t Length(std::string_view text);
std::string Left(std::string_view text, size_t count);
std::u32string ToCodePoints(std::string_view text);           // invalid bytes become U+FFFD
std::string FromCodePoints(std::u32string_view text);

std::vector<std::string_view> Split(std::string_view text, char separator);
std::vector<std::string_view> Words(std::string_view text);   // what stands between blanks, tabs and line ends
std::string_view Trim(std::string_view text);                 // blanks, tabs and line ends
std::string Replace(std::string text, std::string_view what, std::string_view with);
/// A to Z only; identifiers and asset paths have no other letters with cases.
std::string Lower(std::string_view text);
std::string Upper(std::string_view text);
bool SameIgnoringCase(std::string_view a, std::string_view b);

/// Two small digits for each byte.
std::string ToHex(std::string_view bytes);

/// Takes whole texts only. False for anything that does not fit; the value is then as it was.
bool ParseNumber(std::string_view text, int& value);
bool ParseNumber(std::string_view text, float& value);

} // namespace engine
