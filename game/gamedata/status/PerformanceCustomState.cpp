#include "game/gamedata/status/PerformanceCustomState.h"
#include "game/gamedata/status/ServerForm.h"
#include "game/gamedata/status/StatusDataBase.h"

namespace game {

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
