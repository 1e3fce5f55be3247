#include "game/gamedata/status/PartsStates.h"
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/status/ServerWords.h"
#include "game/gamedata/status/StatusDataBase.h"

namespace game {

PerformancePartsState::PerformancePartsState(std::string id) : PowerUpStateBase(std::move(id)) { Reset(); }

void PerformancePartsState::serverWords(ServerWords& w) {
    w("parts_id", id(), [this](const std::string& text) { id(text); });
    w.Told("performance_type", int(ConfigDatas::PartsIdToPartsType(id())));
    w("parts_level", _level)("parts_exp", _exp)("parts_plus_value", _plusValue)("is_lock", _isLock);
}

JsonNode PerformancePartsState::GetJson(const PerformancePartsState* earlier, bool isNeedLock) const {
    return ServerWords::Write(*this, earlier, isNeedLock ? "" : "is_lock");
}
void PerformancePartsState::SetJson(const JsonNode& node) { ServerWords::Read(*this, node); }

void PerformancePartsState::fields(Fields& f) {
    PowerUpStateBase::fields(f);
    f("_isLock", _isLock)("m_IsNew", m_IsNew);
}

void ExteriorPartsState::serverWords(ServerWords& w) {
    w.Told("exterior_type", int(ConfigDatas::PartsIdToPartsType(id())));
    w("parts_id", id(), [this](const std::string& text) { id(text); });
}

JsonNode ExteriorPartsState::GetJson() const { return ServerWords::Write(*this); }
void ExteriorPartsState::SetJson(const JsonNode& node) { ServerWords::Read(*this, node); }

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

void PerformanceCustomState::serverWords(ServerWords& w) {
    w("current_engine_parts_id", engine)("current_airfilter_parts_id", airfilter)("current_turbo_parts_id", turbo);
    w("current_transmission_parts_id", transmission)("current_suspension_parts_id", suspention)("current_tire_parts_id", customtire);
}

JsonNode PerformanceCustomState::GetJson(const PerformanceCustomState* earlier) const { return ServerWords::Write(*this, earlier); }
void PerformanceCustomState::SetJson(const JsonNode& node) { ServerWords::Read(*this, node); }

void PerformanceCustomState::Reset() { *this = PerformanceCustomState(); }

void PerformanceCustomState::fields(Fields& f) {
    f("m_Engine", *engine)("m_Airfilter", *airfilter)("m_Turbo", *turbo);
    f("m_Transmission", *transmission)("m_Suspension", *suspention)("m_Customtire", *customtire);
}

} // namespace game
