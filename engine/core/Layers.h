#pragma once
#include <cstdint>
#include <string_view>

namespace engine {

class Fields;

/// A set of layers; cameras, lights and rays choose objects by it. Stored as a number, written as names in templates.
struct LayerMask {
    uint32_t bits = 0xffffffff;

    static LayerMask None() { return {0}; }
    bool Has(int layer) const { return bits >> layer & 1; }
    bool operator==(const LayerMask&) const = default;
};
bool ParseField(std::string_view text, LayerMask& value);
void VisitFields(Fields& f, LayerMask& value);

/// Layers are numbered 0..31. `Default` is 0 and `UI` is 5; the game names the others.
void NameLayer(int layer, std::string_view name);
/// -1 for an unknown name.
int LayerNumber(std::string_view name);

} // namespace engine
