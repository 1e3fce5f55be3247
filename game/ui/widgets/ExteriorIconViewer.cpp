#include "game/ui/widgets/ExteriorIconViewer.h"
#include "game/foundation/assets/AssetListManager.h"
#include "game/gamedata/master/ExteriorPartsMaster.h"
#include "game/gamedata/status/ExteriorPartsState.h"
#include "game/ui/words/MenuGUIUtility.h"

namespace game {

void ExteriorIconViewer::SetView(const std::shared_ptr<ExteriorPartsState>& state, ViewState viewState) {
    SetView(state ? state->GetMaster() : nullptr, viewState);
}

void ExteriorIconViewer::SetView(const Ref<ExteriorPartsMaster>& master, ViewState viewState) {
    if (!master) return SetEmpty();
    Show({AssetListManager::exteriorThumbnail->GetDataAsync(master->thumbnailId()), MenuGUIUtility::RarityToSwapSourceType(master->rarity()),
          master->rarity(), master->name()}, viewState);
}

} // namespace game
