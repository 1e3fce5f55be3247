#include "game/gamedata/status/PartsStates.h"
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/status/ServerForm.h"
#include "game/gamedata/status/StatusDataBase.h"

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

static std::shared_ptr<PerformancePartsState> OwnedPart(const Property<std::string>& id) {
    const auto save = StatusDataBase::current();
    return save ? save->performanceState[id()] : nullptr;
}

auto PerformanceCustomState::GetEngineState() const -> Part { return OwnedPart(engine); }
auto PerformanceCustomState::GetAirfilterState() const -> Part { return OwnedPart(airfilter); }
auto PerformanceCustomState::GetTurboState() const -> Part { return OwnedPart(turbo); }
auto PerformanceCustomState::GetTransmissionState() const -> Part { return OwnedPart(transmission); }
auto PerformanceCustomState::GetSuspensionState() const -> Part { return OwnedPart(suspention); }
auto PerformanceCustomState::GetCustomTireState() const -> Part { return OwnedPart(customtire); }

auto PerformanceCustomState::AllStateToArray() const -> std::array<Part, 6> {
    return {GetEngineState(), GetAirfilterState(), GetTurboState(), GetTransmissionState(), GetSuspensionState(), GetCustomTireState()};
}

DriveParameters PerformanceCustomState::GetDriveParameters(bool isAddedPlusValue) const {
    DriveParameters sum;
    for (const Part& part : AllStateToArray())
        if (part) sum += part->GetDriveParameters(isAddedPlusValue);
    return sum;
}

bool PerformanceCustomState::Equals(const PerformanceCustomState& other) const { return GetJson(&other).isNone(); }

JsonNode PerformanceCustomState::GetJson(const PerformanceCustomState* earlier) const {
    JsonNode node;
    node.Set("current_engine_parts_id", engine());
    node.Set("current_airfilter_parts_id", airfilter());
    node.Set("current_turbo_parts_id", turbo());
    node.Set("current_transmission_parts_id", transmission());
    node.Set("current_suspension_parts_id", suspention());
    node.Set("current_tire_parts_id", customtire());
    return earlier ? ServerForm::Changes(node, earlier->GetJson()) : node;
}

void PerformanceCustomState::SetJson(const JsonNode& node) {
    ServerForm::TakeText(node, "current_engine_parts_id", engine);
    ServerForm::TakeText(node, "current_airfilter_parts_id", airfilter);
    ServerForm::TakeText(node, "current_turbo_parts_id", turbo);
    ServerForm::TakeText(node, "current_transmission_parts_id", transmission);
    ServerForm::TakeText(node, "current_suspension_parts_id", suspention);
    ServerForm::TakeText(node, "current_tire_parts_id", customtire);
}

void PerformanceCustomState::Reset() {
    engine("PRT_COMMON_EN_00000001");
    airfilter("PRT_COMMON_AF_00000001");
    turbo("PRT_COMMON_TR_00000001");
    transmission("PRT_COMMON_TM_00000001");
    suspention("PRT_COMMON_SP_00000001");
    customtire("PRT_COMMON_CT_00000001");
}

void PerformanceCustomState::fields(Fields& f) {
    f("m_Engine", *engine)("m_Airfilter", *airfilter)("m_Turbo", *turbo);
    f("m_Transmission", *transmission)("m_Suspension", *suspention)("m_Customtire", *customtire);
}

} // namespace game
