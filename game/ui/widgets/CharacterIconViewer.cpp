#include "game/ui/widgets/CharacterIconViewer.h"
#include "game/foundation/assets/AssetListManager.h"
#include "game/gamedata/master/AgentMaster.h"
#include "game/gamedata/status/AgentState.h"
#include "game/ui/words/MenuGUIUtility.h"

namespace game {

IconViewerBase::Face CharacterIconViewer::FaceOf(const AgentMaster& master) {
    return {AssetListManager::agentThumbnail->GetDataAsync(master.thumbnailId()),
            MenuGUIUtility::AttributeToSwapSourceType(master.attribute()), master.rarity(), master.name()};
}

void CharacterIconViewer::SetView(const std::shared_ptr<AgentState>& state, ViewState viewState) {
    const Ref<AgentMaster> master = state ? state->GetMaster() : nullptr;
    if (master) Show(FaceOf(*master), Of(*state), viewState);
    else SetEmpty();
}

void CharacterIconViewer::SetView(const Ref<AgentMaster>& master, ViewState viewState) {
    if (master) Show(FaceOf(*master), OfRow(*master), viewState);
    else SetEmpty();
}

} // namespace game
