/*
 * Feeds a performance part to the icon, from an owned state or from bare master data. Both SetView
 * overloads make the same Face from the master row and differ in the Growth: the state's own, or
 * the parameters at the row's initial level.
 */
#include "game/ui/widgets/PartsIconViewer.h"
#include "game/foundation/assets/AssetListManager.h"
#include "game/gamedata/master/PerformancePartsMaster.h"
#include "game/gamedata/status/PerformancePartsState.h"
#include "game/ui/words/MenuGUIUtility.h"

namespace game {

IconViewerBase::Face PartsIconViewer::FaceOf(const PerformancePartsMaster& master) {
    return {AssetListManager::performanceThumbnail->GetDataAsync(master.thumbnailId()),
            MenuGUIUtility::RarityToSwapSourceType(master.rarity()), master.rarity(), master.name()};
}

void PartsIconViewer::SetView(const std::shared_ptr<PerformancePartsState>& state, ViewState viewState) {
    // A state without a master counts as no state and shows the empty icon.
    const Ref<PerformancePartsMaster> master = state ? state->GetMaster() : nullptr;
    if (master) Show(FaceOf(*master), Of(*state), viewState);
    else SetEmpty();
}

void PartsIconViewer::SetView(const Ref<PerformancePartsMaster>& master, ViewState viewState) {
    if (master) Show(FaceOf(*master), OfRow(*master), viewState);
    else SetEmpty();
}

} // namespace game
