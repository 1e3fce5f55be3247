/*
 * Keeps one program-wide table of 32 layer names, indexed by layer number, through which names
 * become numbers and lists of names become bit masks.
 */
#include "engine/core/Layers.h"
#include "engine/core/Fields.h"
#include "engine/values/Text.h"

namespace engine {

static std::array<std::string, 32>& LayerNames() {
    static std::array<std::string, 32> names = [] {
        std::array<std::string, 32> first;
        first[0] = "Default";
        first[5] = "UI";
        return first;
    }();
    return names;
}

void NameLayer(int layer, std::string_view name) { LayerNames().at(size_t(layer)) = name; }

int LayerNumber(std::string_view name) {
    const auto& names = LayerNames();
    const auto found = std::find(names.begin(), names.end(), name);
    // Unnamed layers hold empty strings, so an empty name would match the first of them; it gets
    // -1 instead.
    return name.empty() || found == names.end() ? -1 : int(found - names.begin());
}

bool ParseField(std::string_view text, LayerMask& value) {
    // Built aside, so an unknown name leaves the value untouched. Layers 0 and 5 together give 1 +
    // 32 = 33.
    LayerMask mask = LayerMask::None();
    for (const auto name : Words(text)) {
        const int layer = LayerNumber(name);
        if (layer < 0) return false;
        mask.bits |= 1u << layer;
    }
    value = mask;
    return true;
}

void VisitFields(Fields& f, LayerMask& value) { f("bits", value.bits); }

} // namespace engine
