#include "game/ui/dialogs/PartsSheet.h"
#include "engine/interface/Label.h"
#include "engine/values/Format.h"
#include "game/gamedata/master/PerformancePartsMaster.h"
#include "game/gamedata/status/PerformancePartsState.h"
#include "game/ui/widgets/ParameterViewer.h"
#include "game/ui/widgets/PartsIconViewer.h"
#include "game/ui/words/GUIWord.h"

namespace game {

void PartsSheet::Show(const std::shared_ptr<PerformancePartsState>& partsState) const {
    const Ref<PerformancePartsMaster> master = partsState->GetMaster();
    m_CharacterName->text(master->name());
    m_CurrentAndMaxLevel->text(Format(GUIWord.MenuGUIAgentSyntheticDialog.syntheticBasedSelectDialogLv.text(), partsState->level(), master->maxLevel()));
    m_Parameters->SetView(*partsState);
    ShowIcon(partsState);
}

void PartsSheet::ShowIcon(const std::shared_ptr<PerformancePartsState>& partsState) const {
    m_PartsIcon->SetView(partsState, IconViewerBase::ViewState::Rarity);
}

void PartsSheet::fields(Fields& f) {
    f("m_CharacterName", m_CharacterName)("m_CurrentAndMaxLevel", m_CurrentAndMaxLevel)("m_PartsIcon", m_PartsIcon)("m_Parameters", m_Parameters);
}

} // namespace game
