/*
 * Lists assets while they live; each stores its place, so removal moves the last one into the gap
 * without a search.
 */
#include "engine/assets/Asset.h"

namespace engine {

static std::vector<Asset*>& Living() {
    static auto& assets = *new std::vector<Asset*>;           // outlives assets held by statics
    return assets;
}
const std::vector<Asset*>& LivingAssets() { return Living(); }

Asset::Asset() : m_Place(Living().size()) { Living().push_back(this); }

Asset::~Asset() {
    Living()[m_Place] = Living().back();
    Living()[m_Place]->m_Place = m_Place;
    Living().pop_back();
}

} // namespace engine
