#pragma once
#include "game/foundation/Property.h"
#include "game/gamedata/status/AgentStates.h"
#include "game/gamedata/status/ListStates.h"
#include "game/gamedata/status/StateInterfaces.h"
#include <array>

namespace engine {
class JsonNode;
}

namespace game {

class ServerWords;

/// A performance part that the player owns. Any number of cars may have it fitted.
class PerformancePartsState : public PowerUpStateBase<PerformancePartsMaster> {
public:
    explicit PerformancePartsState(std::string id = {});

    /// What the server is told: all, or what differs from an earlier state. None when nothing does.
    JsonNode GetJson(const PerformancePartsState* earlier = nullptr, bool isNeedLock = true) const;
    void SetJson(const JsonNode& node);
    void serverWords(ServerWords& w);

    void fields(Fields& f);
};
using PerformancePartsListState = ListStateBase<PerformancePartsState>;

/// Tells that the player has had the part.
class PerformanceHistoryState : public StateBase<PerformancePartsMaster> {
public:
    explicit PerformanceHistoryState(std::string id = {}) : StateBase(std::move(id)) {}
    void Reset() override {}
};
using PerformanceHistoryListState = ListStateBase<PerformanceHistoryState>;

/// An exterior part that the player owns. Any number of cars may wear it.
class ExteriorPartsState : public StateBase<ExteriorPartsMaster>, public IStateNew {
public:
    explicit ExteriorPartsState(std::string id = {}) : StateBase(std::move(id)) {}

    bool isNew() const override { return m_IsNew; }
    void isNew(bool isNew) override { m_IsNew = isNew; }

    JsonNode GetJson() const;
    void SetJson(const JsonNode& node);
    void serverWords(ServerWords& w);

    void Reset() override { m_IsNew = true; }
    void fields(Fields& f);

private:
    bool m_IsNew = true;
};
using ExteriorPartsListState = ListStateBase<ExteriorPartsState>;

/// The performance parts fitted to a car, by their identifiers. A part that the player no longer owns brings nothing.
class PerformanceCustomState : public StatePrimitive, public IStatePlusValueDriveParameters {
public:
    // At first the parts that every player has.
    Property<std::string> engine{"PRT_COMMON_EN_00000001"};
    Property<std::string> airfilter{"PRT_COMMON_AF_00000001"};
    Property<std::string> turbo{"PRT_COMMON_TR_00000001"};
    Property<std::string> transmission{"PRT_COMMON_TM_00000001"};
    Property<std::string> suspention{"PRT_COMMON_SP_00000001"};
    Property<std::string> customtire{"PRT_COMMON_CT_00000001"};

    // None when the player does not own the part.
    using Part = std::shared_ptr<PerformancePartsState>;
    Part GetEngineState() const;
    Part GetAirfilterState() const;
    Part GetTurboState() const;
    Part GetTransmissionState() const;
    Part GetSuspensionState() const;
    Part GetCustomTireState() const;
    std::array<Part, 6> AllStateToArray() const;

    DriveParameters GetDriveParameters(bool isAddedPlusValue) const override;
    bool Equals(const PerformanceCustomState& other) const;

    /// What the server is told: all, or what differs from an earlier state. None when nothing does.
    JsonNode GetJson(const PerformanceCustomState* earlier = nullptr) const;
    void SetJson(const JsonNode& node);
    void serverWords(ServerWords& w);

    void Reset() override;
    void fields(Fields& f);
};

} // namespace game
