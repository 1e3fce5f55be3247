#include "game/gamedata/status/PerformancePartsState.h"
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/status/ServerForm.h"

namespace game {

PerformancePartsState::PerformancePartsState(std::string id) : PowerUpStateBase(std::move(id)) { Reset(); }

void PerformancePartsState::Reset() {
    PowerUpStateBase::Reset();
    _isLock = false;
    m_IsNew = true;
}

JsonNode PerformancePartsState::GetJson(const PerformancePartsState* earlier, bool isNeedLock) const {
    JsonNode node;
    node.Set("parts_id", id());
    if (!earlier) node.Set("performance_type", int(ConfigDatas::PartsIdToPartsType(id())));
    node.Set("parts_level", level());
    node.Set("parts_exp", exp());
    node.Set("parts_plus_value", plusValue());
    if (isNeedLock) node.Set("is_lock", int(_isLock));
    return earlier ? ServerForm::Changes(node, earlier->GetJson()) : node;
}

void PerformancePartsState::SetJson(const JsonNode& node) {
    ServerForm::TakeText(node, "parts_id", [&](std::string text) { id(std::move(text)); });
    ServerForm::TakeInt(node, "parts_level", [&](int value) { level(value); });
    ServerForm::TakeInt(node, "parts_exp", [&](int value) { exp(value); });
    ServerForm::TakeInt(node, "parts_plus_value", [&](int value) { plusValue(value); });
    ServerForm::TakeInt(node, "is_lock", [&](int value) { _isLock = value == 1; });
}

void PerformancePartsState::fields(Fields& f) {
    PowerUpStateBase::fields(f);
    f("_isLock", _isLock)("m_IsNew", m_IsNew);
}

} // namespace game
