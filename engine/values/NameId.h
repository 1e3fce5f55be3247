#pragma once
#include <cstdint>
#include <functional>
#include <string>
#include <string_view>

namespace engine {

/// A name as a number that stays the same from run to run: of animator parameters, states, material properties.
struct NameId {
    uint32_t value = 0;

    constexpr NameId() = default;
    constexpr NameId(std::string_view name) : value(2166136261) {
        for (const char letter : name) value = (value ^ uint8_t(letter)) * 16777619;
    }
    constexpr NameId(const char* name) : NameId(std::string_view(name)) {}
    NameId(const std::string& name) : NameId(std::string_view(name)) {}
    constexpr auto operator<=>(const NameId&) const = default;
};

} // namespace engine

template <> struct std::hash<engine::NameId> {
    size_t operator()(engine::NameId id) const { return id.value; }
};
