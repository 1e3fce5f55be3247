#include "game/gamedata/status/ExteriorPartsState.h"
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/status/ServerForm.h"

namespace game {

JsonNode ExteriorPartsState::GetJson() const {
    JsonNode node;
    node.Set("exterior_type", int(ConfigDatas::PartsIdToPartsType(id())));
    node.Set("parts_id", id());
    return node;
}

void ExteriorPartsState::SetJson(const JsonNode& node) {
    ServerForm::TakeText(node, "parts_id", [&](std::string text) { id(std::move(text)); });
}

void ExteriorPartsState::fields(Fields& f) {
    StateBase::fields(f);
    f("m_IsNew", m_IsNew);
}

} // namespace game
