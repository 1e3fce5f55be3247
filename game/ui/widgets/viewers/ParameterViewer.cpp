/*
 * Turns agents, parts, cars and sets of parts into four numbers and writes one into each row. The
 * public overloads only gather DriveParameters; a private SetView in each viewer then walks the
 * rows through EachRow, which hands over a row with the pointer to its member, so a single lambda
 * serves all four. What stands out depends on the overload: a highest level, or a value that
 * differs between two states.
 */
#include "game/ui/widgets/viewers/ParameterViewer.h"
#include "engine/interface/text/Label.h"
#include "engine/values/Numbers.h"
#include "game/gamedata/master/AgentMasters.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/ParameterTotals.h"
#include "game/gamedata/status/AgentStates.h"
#include "game/gamedata/status/CarState.h"
#include "game/gamedata/status/PartsStates.h"
#include "game/ui/base/MenuGUIUtility.h"
#include "game/ui/widgets/fields/ValueFields.h"

namespace game {

// The braces fill DriveParameters by position, so the order here has to stay top speed,
// acceleration, grip, recovery.
DriveParameters ParameterViewerBase::AtLevel(const IMasterDriveParameters& master, int level) {
    return {master.GetCurrentTopSpeed(level), master.GetCurrentAcceleration(level), master.GetCurrentGrip(level),
            master.GetCurrentRecovery(level)};
}

// The skin is set in both cases, not only for a highlight, so a row that stood out for an earlier
// state goes back to skin 0 when it is filled again.
void ParameterViewerBase::ViewChild::SetView(const std::string& value, bool isHighlight) const {
    if (m_Value) WriteChange(*m_Value, value);
    if (m_MaxHighlightSkinner) m_MaxHighlightSkinner->SetSkins(isHighlight ? 1 : 0);
}

void ParameterViewerBase::ViewChild::fields(Fields& f) { f("m_Value", m_Value)("m_MaxHighlightSkinner", m_MaxHighlightSkinner); }

void ParameterViewerBase::fields(Fields& f) {
    Component::fields(f);
    f("m_TopSpeed", m_TopSpeed)("m_Acceleration", m_Acceleration)("m_Grip", m_Grip)("m_Recovery", m_Recovery);
}

// --- now --------------------------------------------------------------------------------------------------------------

void ParameterViewer::SetView(const DriveParameters& shown, bool isHighlight) {
    EachRow([&](const ViewChild& row, float DriveParameters::* value) { row.SetView(ToText(shown.*value), isHighlight); });
}

// The level belongs to the agent as a whole, so all four rows stand out together or not at all.
void ParameterViewer::SetView(const AgentState& state) { SetView(state.GetDriveParameters(true), state.isMaxLevel()); }

void ParameterViewer::SetView(const PerformancePartsState& state) { SetView(state.GetDriveParameters(true), state.isMaxLevel()); }

void ParameterViewer::SetView(const CarState& car) { SetView(car.GetDriveParameters(true), false); }

void ParameterViewer::SetView(const CarState& car, const AgentDeckState& deck) {
    SetView(GameMath::GetTotalParameters(deck.GetAgents(), car), false);
}

// Only the later values are written; the earlier ones serve the comparison. If grip goes from 50
// to 55 and the rest stays, the rows show the later numbers and grip alone stands out. Near
// compares the floats, so a tiny rounding difference does not count as a change.
void ParameterViewer::SetView(const IStatePlusValueDriveParameters& before, const IStatePlusValueDriveParameters& after) {
    const DriveParameters from = before.GetDriveParameters(true), to = after.GetDriveParameters(true);
    EachRow([&](const ViewChild& row, float DriveParameters::* value) { row.SetView(ToText(to.*value), !Near(from.*value, to.*value)); });
}

// --- what will change -------------------------------------------------------------------------------------------------

void FluctuationParameterViewer::SetView(const DriveParameters& before, const DriveParameters& after) {
    // The highlight is decided from the raw numbers and not from the text, so it doesn't depend on
    // how GetFluctuationText writes them.
    EachRow([&](const ViewChild& row, float DriveParameters::* value) {
        row.SetView(MenuGUIUtility::GetFluctuationText(before.*value, after.*value), !Near(before.*value, after.*value));
    });
}

void FluctuationParameterViewer::SetView(const IStatePlusValueDriveParameters& before, const IStatePlusValueDriveParameters& after) {
    SetView(before.GetDriveParameters(true), after.GetDriveParameters(true));
}

// The same car is evaluated with both sets, so a difference in a row comes from the sets alone.
void FluctuationParameterViewer::SetView(const CarState& car, const PerformanceCustomState& before, const PerformanceCustomState& after) {
    SetView(car.GetPerformanceParameter(before, true), car.GetPerformanceParameter(after, true));
}

void FluctuationParameterViewer::SetView(const PerformanceCustomState& before, const PerformanceCustomState& after) {
    SetView(before.GetDriveParameters(true), after.GetDriveParameters(true));
}

} // namespace game
