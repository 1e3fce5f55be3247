#include "game/gamedata/status/CarState.h"
#include "game/gamedata/ConfigDatas.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/ParameterTotals.h"
#include "game/gamedata/status/ExteriorCustomState.h"
#include "game/gamedata/status/PartsStates.h"

namespace game {

template <class Pattern> static std::shared_ptr<Pattern> SelectedOrFirst(const std::vector<std::shared_ptr<Pattern>>& patterns, int index) {
    if (patterns.empty()) return nullptr;
    return patterns[size_t(index) < patterns.size() ? size_t(index) : 0];
}

template <class Pattern> static void AddPatterns(std::vector<std::shared_ptr<Pattern>>& patterns, int count) {
    for (int i = 0; i < count; ++i) patterns.push_back(std::make_shared<Pattern>());
}

template <class Pattern> static void RemovePatterns(std::vector<std::shared_ptr<Pattern>>& patterns, int count, int& selected) {
    if (count < 0 || size_t(count) > patterns.size()) throw std::out_of_range("The car has fewer patterns.");
    patterns.resize(patterns.size() - size_t(count));
    selected = std::min(selected, int(patterns.size()) - 1);
}

CarState::CarState(std::string id) : StateBase(std::move(id)) { Reset(); }

CarState::CarState(const CarState& other)
    : StateBase(other),
      customizeState(CloneAll(other.customizeState)),
      performanceCustomStates(CloneAll(other.performanceCustomStates)),
      m_CurrentExteriorCustomStateIndex(other.m_CurrentExteriorCustomStateIndex),
      m_CurrentPerformanceCustomStateIndex(other.m_CurrentPerformanceCustomStateIndex) {}

void CarState::Reset() { Reset(ConfigDatas::defaultExteriorPatternLength, ConfigDatas::defaultPerformancePatternLength); }

void CarState::Reset(int exteriorLength, int performanceLength) {
    m_CurrentExteriorCustomStateIndex = 0;
    m_CurrentPerformanceCustomStateIndex = 0;
    customizeState.clear();
    AddExteriorCustomState(exteriorLength);
    performanceCustomStates.clear();
    AddPerformanceCustomState(performanceLength);
}

CarState::Exterior CarState::currentSelectExteriorCustomState() const {
    return SelectedOrFirst(customizeState, m_CurrentExteriorCustomStateIndex);
}
CarState::Performance CarState::currentSelectPerformanceCustomState() const {
    return SelectedOrFirst(performanceCustomStates, m_CurrentPerformanceCustomStateIndex);
}

void CarState::AddExteriorCustomState(int additionalCount) { AddPatterns(customizeState, additionalCount); }
void CarState::AddPerformanceCustomState(int additionalCount) { AddPatterns(performanceCustomStates, additionalCount); }
void CarState::RemoveExteriorCustomState(int removeCount) {
    RemovePatterns(customizeState, removeCount, m_CurrentExteriorCustomStateIndex);
}
void CarState::RemovePerformanceCustomState(int removeCount) {
    RemovePatterns(performanceCustomStates, removeCount, m_CurrentPerformanceCustomStateIndex);
}

DriveParameters CarState::GetDriveParameters(bool isAddedPlusValue) const {
    const Performance parts = currentSelectPerformanceCustomState();
    return parts ? GetPerformanceParameter(*parts, isAddedPlusValue) : DriveParameters();
}

DriveParameters CarState::GetPerformanceParameter(const PerformanceCustomState& parts, bool isAddedPlusValue) const {
    return GameMath::GetConsidedCar(parts.GetDriveParameters(isAddedPlusValue), GetMaster());
}

void CarState::DeSerializedReflesh() {
    StateBase::DeSerializedReflesh();
    // A car that lost its patterns could neither be shown nor raced.
    std::erase(customizeState, nullptr);
    std::erase(performanceCustomStates, nullptr);
    if (customizeState.empty()) AddExteriorCustomState(ConfigDatas::defaultExteriorPatternLength);
    if (performanceCustomStates.empty()) AddPerformanceCustomState(ConfigDatas::defaultPerformancePatternLength);
}

void CarState::fields(Fields& f) {
    StateBase::fields(f);
    f("m_CurrentExteriorCustomStateIndex", m_CurrentExteriorCustomStateIndex, {"currentCustomizeState"});
    f("m_CurrentPerformanceCustomStateIndex", m_CurrentPerformanceCustomStateIndex);
    f("m_ExteriorCustomStates", customizeState, {"customizeState"});
    f("m_PerformanceCustomStates", performanceCustomStates);
}

CarListState::Element CarListState::currentSelectRideCar() const {
    const Element chosen = (*this)[m_CurrentRideCarId];
    return chosen ? chosen : (*this)[0];
}

int CarListState::GetExteriorPatternCount() const { return Length() ? int((*this)[0]->customizeState.size()) : 0; }

auto CarListState::MakeCar(std::string id) const -> Element {
    const auto car = std::make_shared<CarState>(std::move(id));
    car->AddExteriorCustomState(std::max(0, GetExteriorPatternCount() - int(car->customizeState.size())));
    return car;
}

void CarListState::AddExteriorCustomState(int additionalCount) {
    for (const Element& car : *this) car->AddExteriorCustomState(additionalCount);
}

void CarListState::RemoveExteriorCustomState(int removeCount) {
    for (const Element& car : *this) car->RemoveExteriorCustomState(removeCount);
}

void CarListState::Reset() {
    ListStateBase::Reset();
    m_CurrentRideCarId.clear();
}

void CarListState::fields(Fields& f) {
    ListStateBase::fields(f);
    f("m_CurrentRideCarId", m_CurrentRideCarId);
}

} // namespace game
