/*
 * Fills the lottery presentation for car parts: asks for the large pictures early, then sets name,
 * truck paint and icon for each thing in turn. The base class calls InitializeOneItem after its
 * own rarity setup, and CutsceneEnd lets the pictures go.
 */
#include "game/presentation/cutscenes/PartsGachaCutscenes.h"
#include "engine/interface/text/Label.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/ui/widgets/viewers/IconViewers.h"

namespace game {

// Chooses the icon viewer at compile time; a master without a specialisation gets PartsIconViewer.
template <class Master> struct IconOf {
    using Viewer = PartsIconViewer;
};
template <> struct IconOf<ExteriorPartsMaster> {
    using Viewer = ExteriorIconViewer;
};

template <class Master> FrameTask DeliveryCutscene<Master>::CutsceneInitializeInternal() {
    // The requests are not waited for. InitializeOneItem asks again by the same id and takes the
    // large picture only if it has arrived.
    for (const PartsParameter& item : this->itemStateList)
        if (item.partsMaster) AssetListManager::partsImage->GetDataAsync(item.partsMaster->thumbnailId());
    co_return;
}

template <class Master> void DeliveryCutscene<Master>::CutsceneEnd() {
    GachaPresentation::CutsceneEnd();
    AssetListManager::partsImage->UnloadCache();
}

template <class Master> void DeliveryCutscene<Master>::InitializeOneItem(int index) {
    const Ref<Master> part = this->itemStateList[size_t(index)].partsMaster;
    if (_partsNameSlot) _partsNameSlot->text(part ? part->name() : "");
    const int rarity = this->rarityOf(index);
    // Repaints only when the rarity changes: 3, 3, 5 paints twice. m_PaintedFor starts at 0, which
    // is no rarity, so the first thing is painted too.
    if (std::exchange(m_PaintedFor, rarity) != rarity && _truck) _truck->SetTruckDesign(_rarityTruckDesign[size_t(rarity - 1)]);
    const auto icon = m_PerformancePartsIcon ? m_PerformancePartsIcon->template Get<typename IconOf<Master>::Viewer>() : nullptr;
    if (!icon) return;
    icon->SetView(part, IconViewerBase::ViewState::Rarity);
    const auto large = part ? AssetListManager::partsImage->GetDataAsync(part->thumbnailId()) : nullptr;
    if (large && large->asset()) icon->SetThumbnailAsync(large);              // else the list's, which is coarse here
}

template <class Master> void DeliveryCutscene<Master>::fields(Fields& f) {
    GachaPresentation::fields(f);
    f("m_PerformancePartsIcon", m_PerformancePartsIcon)("_partsNameSlot", _partsNameSlot);
    f("_truck", _truck)("_rarityTruckDesign", _rarityTruckDesign);
}

// The bodies are in this .cpp, so each further Master needs a line here to link.
template class DeliveryCutscene<PerformancePartsMaster>;
template class DeliveryCutscene<ExteriorPartsMaster>;

} // namespace game
