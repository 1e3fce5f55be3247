#include "game/ui/dialogs/MenuGUIExteriorDetailDialog.h"
#include "engine/interface/Label.h"
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/master/ExteriorPartsMaster.h"
#include "game/gamedata/status/ExteriorPartsState.h"
#include "game/ui/widgets/ExteriorIconViewer.h"

namespace game {

std::shared_ptr<DialogProgress> MenuGUIExteriorDetailDialog::LoadDialog(const Parts& exteriorState,
                                                                        const std::function<void(DialogProgress&)>& resultFunction) {
    const auto fill = [&](MenuGUIExteriorDetailDialog& dialog) { dialog.exteriorState = exteriorState; };
    return MenuGUIDialogBase::LoadDialog<MenuGUIExteriorDetailDialog>("Dialog_ExteriorDetail", fill, resultFunction);
}

std::shared_ptr<DialogProgress> MenuGUIExteriorDetailDialog::LoadDialog(const Parts& exteriorState, bool, const std::function<void()>& resultFunction) {
    return LoadDialog(exteriorState, [resultFunction](DialogProgress&) {
        if (resultFunction) resultFunction();
    });
}

FrameTask MenuGUIExteriorDetailDialog::ShowDetailDialog(Parts exteriorState, bool, std::function<void()> resultFunction) {
    co_await CallAfterClose(LoadDialog(exteriorState), std::move(resultFunction));
}

void MenuGUIExteriorDetailDialog::OnShowStarted() {
    CloseWith(m_CloseButton);
    m_PartsIcon->SetView(exteriorState, IconViewerBase::ViewState::Rarity);
    m_PartsCategory->text(Assortement::ToGUIWord(ConfigDatas::PartsIdToPartsType(exteriorState->id())));
    m_PartsName->text(exteriorState->GetMaster()->name());
}

void MenuGUIExteriorDetailDialog::fields(Fields& f) {
    MenuGUIDialogBase::fields(f);
    f("m_CloseButton", m_CloseButton)("m_PartsCategory", m_PartsCategory)("m_PartsName", m_PartsName)("m_PartsIcon", m_PartsIcon);
}

} // namespace game
