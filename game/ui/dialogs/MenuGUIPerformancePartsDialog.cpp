#include "game/ui/dialogs/MenuGUIPerformancePartsDialog.h"
#include "engine/interface/Label.h"
#include "game/gamedata/master/PerformancePartsMaster.h"
#include "game/gamedata/status/PerformancePartsState.h"
#include "game/ui/widgets/ParameterViewer.h"
#include "game/ui/widgets/PartsIconViewer.h"

namespace game {

std::shared_ptr<DialogProgress> MenuGUIPerformancePartsDialog::LoadDialog(const std::function<void(MenuGUIPerformancePartsDialog&)>& initialFunction,
                                                                          const std::function<void(DialogProgress&)>& resultFunction) {
    return MenuGUIDialogBase::LoadDialog<MenuGUIPerformancePartsDialog>("Dialog_CustomizePerformance", initialFunction, resultFunction);
}

FrameTask MenuGUIPerformancePartsDialog::ShowPartsDialog(Parts partsState, std::function<void()> resultFunction) {
    const auto fill = [&](MenuGUIPerformancePartsDialog& dialog) { dialog.partsState = partsState; };
    co_await CallAfterClose(LoadDialog(fill), std::move(resultFunction));
}

void MenuGUIPerformancePartsDialog::OnShowStarted() {
    CloseWith(m_CloseButton);
    m_Parameter->SetView(*partsState);
    m_Icon->SetView(partsState, IconViewerBase::ViewState::Level);
    m_PartsName->text(partsState->GetMaster()->name());
}

void MenuGUIPerformancePartsDialog::fields(Fields& f) {
    MenuGUIDialogBase::fields(f);
    f("m_Parameter", m_Parameter)("m_Icon", m_Icon)("m_PartsName", m_PartsName)("m_CloseButton", m_CloseButton);
}

} // namespace game
