#pragma once
#include "game/foundation/Property.h"
#include "game/gamedata/status/StateInterfaces.h"
#include "game/gamedata/status/StatePrimitive.h"
#include <array>

namespace engine {
class JsonNode;
}

namespace game {

class PerformancePartsState;

/// The performance parts fitted to a car, by their identifiers. A part that the player no longer owns brings nothing.
class PerformanceCustomState : public StatePrimitive, public IStatePlusValueDriveParameters {
public:
    PerformanceCustomState() { Reset(); }

    Property<std::string> engine, airfilter, turbo, transmission, suspention, customtire;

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

    /// The parts that every player has.
    void Reset() override;
    void fields(Fields& f);
};

} // namespace game
