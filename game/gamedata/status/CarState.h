#pragma once
#include "game/gamedata/status/ListStates.h"
#include "game/gamedata/status/StateInterfaces.h"

namespace game {

class ExteriorCustomState;
class PerformanceCustomState;

/// A car that the player owns, with several looks and several sets of performance parts to choose from.
class CarState : public StateBase<CarMaster>, public IStatePlusValueDriveParameters {
public:
    explicit CarState(std::string id = {});
    CarState(const CarState& other);
    CarState& operator=(const CarState&) = delete;

    using Exterior = std::shared_ptr<ExteriorCustomState>;
    using Performance = std::shared_ptr<PerformanceCustomState>;

    std::vector<Exterior> customizeState;
    std::vector<Performance> performanceCustomStates;

    int currentCustomizeState() const { return m_CurrentExteriorCustomStateIndex; }
    void currentCustomizeState(int index) { m_CurrentExteriorCustomStateIndex = index; }
    int currentPerformanceCustomStateIndex() const { return m_CurrentPerformanceCustomStateIndex; }
    void currentPerformanceCustomStateIndex(int index) { m_CurrentPerformanceCustomStateIndex = index; }

    // The first when the selected one does not exist; none when there are none.
    Exterior currentSelectExteriorCustomState() const;
    Performance currentSelectPerformanceCustomState() const;

    void AddExteriorCustomState(int additionalCount);
    void AddPerformanceCustomState(int additionalCount);
    // The last ones go. Throws `std::out_of_range`, with nothing changed, when there are fewer.
    void RemoveExteriorCustomState(int removeCount);
    void RemovePerformanceCustomState(int removeCount);

    /// With the selected performance parts.
    DriveParameters GetDriveParameters(bool isAddedPlusValue) const override;
    DriveParameters GetPerformanceParameter(const PerformanceCustomState& parts, bool isAddedPlusValue = false) const;

    void Reset() override;
    void Reset(int exteriorLength, int performanceLength);
    void DeSerializedReflesh() override;
    void fields(Fields& f);

private:
    int m_CurrentExteriorCustomStateIndex = 0;
    int m_CurrentPerformanceCustomStateIndex = 0;
};

class CarListState : public ListStateBase<CarState> {
public:
    const std::string& currentRideCarId() const { return m_CurrentRideCarId; }
    void currentRideCarId(std::string id) { m_CurrentRideCarId = std::move(id); }
    /// The first car when none is chosen, none without cars.
    Element currentSelectRideCar() const;

    // All cars have equally many looks to choose from: who bought more has them for every car.
    int GetExteriorPatternCount() const;
    /// One that the player does not own yet.
    Element MakeCar(std::string id) const;
    void AddExteriorCustomState(int additionalCount);
    void RemoveExteriorCustomState(int removeCount);

    void Reset() override;
    void fields(Fields& f);

private:
    std::string m_CurrentRideCarId;
};

} // namespace game
