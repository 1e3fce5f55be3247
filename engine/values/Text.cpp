#include "engine/values/Text.h"
#include <algorithm>
#include <charconv>
#include <cmath>
#include <unicode/utf8.h>

namespace engine {

static constexpr std::string_view Blanks = " \t\r\n";

/// Reads the code point at `at` and moves on behind it.
static char32_t NextCodePoint(std::string_view text, size_t& at) {
    char32_t letter = 0;
    U8_NEXT_OR_FFFD(text.data(), at, text.size(), letter);
    return letter;
}

size_t Length(std::string_view text) {
    size_t count = 0;
    for (size_t at = 0; at < text.size(); ++count) NextCodePoint(text, at);
    return count;
}

std::string Left(std::string_view text, size_t count) {
    size_t at = 0;
    for (; count > 0 && at < text.size(); --count) NextCodePoint(text, at);
    return std::string(text.substr(0, at));
}

std::u32string ToCodePoints(std::string_view text) {
    std::u32string letters;
    for (size_t at = 0; at < text.size();) letters += NextCodePoint(text, at);
    return letters;
}

std::string FromCodePoints(std::u32string_view text) {
    std::string bytes;
    for (char32_t letter : text) {
        if (!U_IS_UNICODE_CHAR(letter) && !U_IS_UNICODE_NONCHAR(letter)) letter = 0xfffd;
        char buffer[U8_MAX_LENGTH];
        int length = 0;
        U8_APPEND_UNSAFE(buffer, length, letter);
        bytes.append(buffer, size_t(length));
    }
    return bytes;
}

std::vector<std::string_view> Split(std::string_view text, char separator) {
    std::vector<std::string_view> parts;
    while (true) {
        size_t end = text.find(separator);
        parts.push_back(text.substr(0, end));
        if (end == text.npos) return parts;
        text.remove_prefix(end + 1);
    }
}

std::vector<std::string_view> Words(std::string_view text) {
    std::vector<std::string_view> words;
    size_t begin = text.find_first_not_of(Blanks);
    while (begin != text.npos) {
        size_t end = std::min(text.find_first_of(Blanks, begin), text.size());
        words.push_back(text.substr(begin, end - begin));
        begin = text.find_first_not_of(Blanks, end);
    }
    return words;
}

std::string_view Trim(std::string_view text) {
    size_t begin = text.find_first_not_of(Blanks);
    if (begin == text.npos) return {};
    return text.substr(begin, text.find_last_not_of(Blanks) + 1 - begin);
}

std::string Replace(std::string text, std::string_view what, std::string_view with) {
    if (what.empty()) return text;
    for (size_t at = text.find(what); at != text.npos; at = text.find(what, at + with.size())) text.replace(at, what.size(), with);
    return text;
}

static char LowerLetter(char letter) { return letter >= 'A' && letter <= 'Z' ? char(letter - 'A' + 'a') : letter; }

static char UpperLetter(char letter) { return letter >= 'a' && letter <= 'z' ? char(letter - 'a' + 'A') : letter; }

std::string Lower(std::string_view text) {
    std::string result(text);
    std::ranges::transform(result, result.begin(), LowerLetter);
    return result;
}

std::string Upper(std::string_view text) {
    std::string result(text);
    std::ranges::transform(result, result.begin(), UpperLetter);
    return result;
}

bool SameIgnoringCase(std::string_view a, std::string_view b) { return std::ranges::equal(a, b, {}, LowerLetter, LowerLetter); }

std::string ToHex(std::string_view bytes) {
    std::string text;
    for (const char byte : bytes) {
        text += "0123456789abcdef"[uint8_t(byte) >> 4];
        text += "0123456789abcdef"[uint8_t(byte) & 15];
    }
    return text;
}

template <class Number> static bool ParseAll(std::string_view text, Number& value) {
    Number read = 0;
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), read);
    if (error != std::errc() || end != text.data() + text.size()) return false;
    if constexpr (std::is_floating_point_v<Number>)
        if (!std::isfinite(read)) return false;
    value = read;
    return true;
}

bool ParseNumber(std::string_view text, int& value) { return ParseAll(text, value); }

bool ParseNumber(std::string_view text, float& value) { return ParseAll(text, value); }

} // namespace engine
