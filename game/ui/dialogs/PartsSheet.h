#pragma once
#include "game/foundation/Game.h"

namespace engine {
class Label;
}

namespace game {

class ParameterViewer;
class PartsIconViewer;
class PerformancePartsState;

/// All about one performance part, as dialogs show it.
struct PartsSheet {
    Ref<Label> m_CharacterName, m_CurrentAndMaxLevel;
    Ref<PartsIconViewer> m_PartsIcon;
    Ref<ParameterViewer> m_Parameters;

    void Show(const std::shared_ptr<PerformancePartsState>& partsState) const;
    /// The icon alone, whose marks may have changed.
    void ShowIcon(const std::shared_ptr<PerformancePartsState>& partsState) const;
    void fields(Fields& f);
};

} // namespace game
