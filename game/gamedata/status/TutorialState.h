#pragma once

namespace game {

/// How far the player is in the tutorial. Stored as numbers: each keeps its own for ever.
enum class TutorialState : int {
    FirstPhase,
    GaragePhase,
    PlayRacePhase,
    AgentGachaPhase,
    AgentOrganizationStart,
    AgentOrganizationEnd,
    PerformanceGachaPhase,
    EquipPartsStart,
    EquipPartsEnd,
    PresentExteriorPhase,
    EquipExterior,
    SelectExteriorEnd,
    ExteriorGachaSupplementDescriptionPhase,
    CanStartPhase,
    AllClearPhase,
    OnFinishedTutorial = 99,
};

} // namespace game
