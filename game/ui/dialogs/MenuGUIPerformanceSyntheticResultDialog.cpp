#include "game/ui/dialogs/MenuGUIPerformanceSyntheticResultDialog.h"
#include "game/gamedata/master/PerformancePartsMaster.h"
#include "game/gamedata/status/PerformancePartsState.h"
#include "game/ui/widgets/ParameterViewer.h"
#include "game/ui/widgets/PartsIconViewer.h"

namespace game {

std::shared_ptr<DialogProgress> MenuGUIPerformanceSyntheticResultDialog::LoadDialog(
    const std::function<void(MenuGUIPerformanceSyntheticResultDialog&)>& initialFunction, const std::function<void(DialogProgress&)>& resultFunction) {
    return MenuGUIDialogBase::LoadDialog<MenuGUIPerformanceSyntheticResultDialog>("Dialog_PerformanceSyntheticResult", initialFunction, resultFunction);
}

FrameTask MenuGUIPerformanceSyntheticResultDialog::ShowSyntheticDialog(Parts before, Parts after, std::function<void()> resultFunction) {
    const auto fill = [&](MenuGUIPerformanceSyntheticResultDialog& dialog) {
        dialog.beforePartsState = std::make_shared<PerformancePartsState>(*before);
        dialog.afterPartsState = std::make_shared<PerformancePartsState>(*after);
    };
    co_await CallAfterClose(LoadDialog(fill), std::move(resultFunction));
}

std::string MenuGUIPerformanceSyntheticResultDialog::GetName() const { return afterPartsState->GetMaster()->name(); }

MenuGUISyntheticResultDialogBase::Levels MenuGUIPerformanceSyntheticResultDialog::GetLevels() const {
    return {beforePartsState->level(), afterPartsState->level(), afterPartsState->GetMaster()->maxLevel()};
}

void MenuGUIPerformanceSyntheticResultDialog::SetParameters(ParameterViewer& viewer) const { viewer.SetView(*beforePartsState, *afterPartsState); }

void MenuGUIPerformanceSyntheticResultDialog::ApplyOtherGUI() const { m_IconViewer->SetView(afterPartsState, IconViewerBase::ViewState::Rarity); }

void MenuGUIPerformanceSyntheticResultDialog::fields(Fields& f) {
    MenuGUISyntheticResultDialogBase::fields(f);
    f("m_IconViewer", m_IconViewer);
}

} // namespace game
