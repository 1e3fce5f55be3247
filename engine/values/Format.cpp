/*
 * Turns numbers, times and strings into text and puts them into patterns with numbered braces.
 * FormatList finds the fields, ArgumentText splits each into index and form, and
 * FormatArgument::Text picks the writer for the type held. Number forms are read once by ReadForm
 * for whole and fractional numbers alike. Nothing here fails on a bad pattern or number form: an
 * unusable field stays as typed, and an unknown form gives the plain number.
 */
#include "engine/values/Format.h"
#include "engine/values/Text.h"
#include <algorithm>
#include <charconv>
#include <cmath>

namespace engine {

/// Plain digits, so that no player meets an exponent.
static std::string SignificantDigits(double value, int count) {
    if (std::isnan(value)) return "NaN";
    if (std::isinf(value)) return value > 0 ? "Infinity" : "-Infinity";
    if (value == 0) return "0";
    char buffer[40];
    // Scientific form has one digit before the point, so count - 1 behind it makes count in all:
    // 1234.5 with 7 becomes 1.234500e+03.
    char* end = std::to_chars(buffer, buffer + sizeof buffer, std::abs(value), std::chars_format::scientific, count - 1).ptr;
    std::string_view written(buffer, size_t(end - buffer));
    size_t mark = written.find('e');
    int power = 0;
    ParseNumber(written.substr(written[mark + 1] == '+' ? mark + 2 : mark + 1), power);
    // Joins the digits without the point and drops closing zeros, leaving 12345 in that example;
    // the power then puts the point after the fourth digit.
    std::string digits = written[0] + std::string(written.substr(2, mark - 2));
    digits.resize(digits.find_last_not_of('0') + 1);
    // Zeros in front shift small values: 0.05 has the digit 5 and power -2, becomes 005 and then
    // 0.05.
    if (power < 0) digits.insert(0, size_t(-power), '0');
    size_t whole = size_t(std::max(power, 0)) + 1;
    // Large values are filled up to the units, as 1e20 has a single digit left but needs 21.
    if (digits.size() < whole) digits.resize(whole, '0');
    if (digits.size() > whole) digits.insert(whole, 1, '.');
    return value < 0 ? "-" + digits : digits;
}

// Widened to double, 0.1f is about 0.1000000015; seven digits hide that tail.
std::string ToText(float value) { return SignificantDigits(value, 7); }

std::string ToText(double value) { return SignificantDigits(value, 15); }

/// At least `whole` digits before the point and exactly `decimals` behind it.
static std::string Fixed(double value, int whole, int decimals) {
    // Room for the 309 whole digits of the largest double, the point and the 99 decimals that
    // ReadForm allows at most.
    char buffer[512];
    char* end = std::to_chars(buffer, buffer + sizeof buffer, std::abs(value), std::chars_format::fixed, decimals).ptr;
    std::string text(buffer, end);
    int missing = whole - int(std::min(text.find('.'), text.size()));
    if (missing > 0) text.insert(0, size_t(missing), '0');
    // A value rounded to nothing loses its sign: -0.001 with two decimals is 0.00.
    bool negative = value < 0 && text.find_first_not_of("0.") != text.npos;
    return negative ? "-" + text : text;
}

static std::string PadWhole(int64_t value, int width) {
    std::string digits = std::to_string(value);
    bool negative = value < 0;
    // The minus does not count towards the width, and zeros go behind it: -5 with width 3 is -005.
    int missing = width + negative - int(digits.size());
    if (missing > 0) digits.insert(negative, size_t(missing), '0');
    return digits;
}

static std::string Hexadecimal(int64_t value, int width) {
    // Sixteen digits hold any 64-bit value; negative ones are written as two's complement, so -1
    // is sixteen F.
    char buffer[16];
    char* end = std::to_chars(buffer, buffer + sizeof buffer, uint64_t(value), 16).ptr;
    std::string digits = Upper({buffer, end});
    if (int(digits.size()) < width) digits.insert(0, size_t(width) - digits.size(), '0');
    return digits;
}

static std::string Grouped(std::string digits) {
    size_t begin = digits.starts_with('-');
    size_t point = std::min(digits.find('.'), digits.size());
    // Works leftwards from the point and stops while at most three digits remain, so -123456
    // becomes -123,456 with no comma after the minus.
    while (point > begin + 3) {
        point -= 3;
        digits.insert(point, 1, ',');
    }
    return digits;
}

/// A letter and the number of digits, or the digits written as zeros.
struct NumberForm {
    char letter = 0;
    int digits = 0;
};

static NumberForm ReadForm(std::string_view form) {
    // A form of zeros only is the same as D with that many digits: 000 means D3.
    if (!form.empty() && form.find_first_not_of('0') == form.npos) return {'D', std::min(int(form.size()), 99)};
    NumberForm read;
    if (form.empty()) return read;
    read.letter = Upper(form.substr(0, 1))[0];
    bool decimals = read.letter == 'F' || read.letter == 'N';
    // A lone F or N means two decimals.
    if (form.size() == 1) read.digits = decimals ? 2 : 0;
    else if (!ParseNumber(form.substr(1), read.digits) || read.digits < 0 || read.digits > 99) return {};
    return read;
}

static std::string NumberText(int64_t value, std::string_view form) {
    NumberForm read = ReadForm(form);
    // Whole numbers get their decimals as text, without passing through a double, which cannot
    // hold every large int64_t.
    std::string decimals = read.digits > 0 ? "." + std::string(size_t(read.digits), '0') : "";
    switch (read.letter) {
    case 'D': return PadWhole(value, read.digits);
    case 'X': return Hexadecimal(value, read.digits);
    case 'F': return std::to_string(value) + decimals;
    case 'N': return Grouped(std::to_string(value)) + decimals;
    default: return std::to_string(value);
    }
}

static std::string NumberText(double value, bool isFloat, std::string_view form) {
    NumberForm read = ReadForm(form);
    // Infinity and NaN have no digits to pad or group, so they skip the forms.
    if (std::isfinite(value)) {
        switch (read.letter) {
        case 'D': return Fixed(value, read.digits, 0);
        case 'F': return Fixed(value, 1, read.digits);
        case 'N': return Grouped(Fixed(value, 1, read.digits));
        default: break;
        }
    }
    return isFloat ? ToText(float(value)) : ToText(value);
}

std::string FormatArgument::Text(std::string_view form) const {
    if (const int64_t* whole = std::get_if<int64_t>(&m_Value)) return NumberText(*whole, form);
    if (const double* number = std::get_if<double>(&m_Value)) return NumberText(*number, m_Float, form);
    if (const DateTime* time = std::get_if<DateTime>(&m_Value)) return form.empty() ? time->Text() : time->Text(form);
    // The default form shows no days: 25 hours reads 01:00:00.
    if (const Duration* span = std::get_if<Duration>(&m_Value)) return span->Text(form.empty() ? "hh:mm:ss" : form);
    return std::get<std::string>(m_Value);
}

/// The argument named by the text between two braces, `0` or `0:form`; none when there is no such argument.
static std::optional<std::string> ArgumentText(std::string_view field, const std::vector<FormatArgument>& arguments) {
    // Only the first colon separates, so a form such as HH:mm keeps its own.
    size_t colon = std::min(field.find(':'), field.size());
    int index = 0;
    if (!ParseNumber(field.substr(0, colon), index) || index < 0 || index >= int(arguments.size())) return {};
    // Without a colon this starts at the very end and gives an empty form; starting beyond the end
    // would throw.
    return arguments[size_t(index)].Text(field.substr(std::min(colon + 1, field.size())));
}

std::string FormatList(std::string_view pattern, const std::vector<FormatArgument>& arguments) {
    std::string text;
    for (size_t at = 0; at < pattern.size(); ++at) {
        char letter = pattern[at];
        bool brace = letter == '{' || letter == '}';
        // Doubled braces stand for one, so {{0}} is written as {0} and no argument is looked up.
        if (brace && at + 1 < pattern.size() && pattern[at + 1] == letter) {
            text += letter;
            ++at;
            continue;
        }
        size_t end = letter == '{' ? pattern.find('}', at) : pattern.npos;
        std::optional<std::string> argument;
        if (end != pattern.npos) argument = ArgumentText(pattern.substr(at + 1, end - at - 1), arguments);
        // Inserted text is not searched for braces again. Without an argument only the brace is
        // written and the scan goes on behind it, so {5} with one argument stays {5}.
        if (argument) {
            text += *argument;
            at = end;
        } else {
            text += letter;
        }
    }
    return text;
}

} // namespace engine
