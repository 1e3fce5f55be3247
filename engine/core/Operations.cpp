/*
 * Calls an operation of a component by name and converts the loosely typed argument to what the
 * operation takes. CallOperation hands the component an Operations object that knows the wanted
 * name; the component lists its operations to it, and the first match runs during that listing. An
 * argument that holds nothing converts to 0, false or an empty text.
 */
#include "engine/core/Operations.h"
#include "engine/core/Component.h"
#include "engine/values/Format.h"
#include "engine/values/Numbers.h"
#include "engine/values/Text.h"

namespace engine {

/// A whole number from one that isn't is the nearest: a slider's 0.53 times 100 is a bit less than 53.
template <class T> static T NumberOf(const Argument& argument) {
    if (auto* truth = std::get_if<bool>(&argument)) return T(*truth);
    if (auto* whole = std::get_if<int>(&argument)) return T(*whole);
    if (auto* number = std::get_if<float>(&argument)) {
        if constexpr (std::is_integral_v<T>) return Round(*number);
        else return *number;
    }
    T value{};
    // A text that is no number counts as 0, whatever the failed parse left in the value.
    if (auto* text = std::get_if<std::string>(&argument); text && !ParseNumber(*text, value)) value = T();
    return value;
}

bool AsBool(const Argument& argument) {
    auto* text = std::get_if<std::string>(&argument);
    // The texts "TRUE" and "2" are true; "yes" is no number, so it becomes 0 and false.
    return text ? SameIgnoringCase(*text, "true") || NumberOf<int>(argument) != 0 : NumberOf<float>(argument) != 0;
}
int AsInt(const Argument& argument) { return NumberOf<int>(argument); }
float AsFloat(const Argument& argument) { return NumberOf<float>(argument); }
std::string AsText(const Argument& argument) {
    if (auto* text = std::get_if<std::string>(&argument)) return *text;
    if (auto* truth = std::get_if<bool>(&argument)) return *truth ? "true" : "false";
    if (auto* number = std::get_if<float>(&argument)) return ToText(*number);
    if (auto* whole = std::get_if<int>(&argument)) return ToText(*whole);
    return {};
}

bool CallOperation(Component& component, std::string_view name, const Argument& argument) {
    Operations operations(name, argument);
    component.operations(operations);
    return operations.found;
}

} // namespace engine
