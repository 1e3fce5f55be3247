#include "game/menus/home/Song.h"
#include "engine/interface/text/Label.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/master/OtherMasters.h"
#include "game/ui/widgets/viewers/ComponentsPackage.h"
#include "game/ui/widgets/viewers/IconViewers.h"

namespace game {

Song::Song(const Ref<BgmMaster>& music) : music(music), artwork(AssetListManager::bgmArtworkData->GetDataAsync(music->artworkImageId())) {}

void Song::ShowOn(const ComponentsPackage& row) const {
    row.GetText("SongTitle")->text(music->name());
    row.GetText("ArtistName")->text(music->artistName());
    row.GetViewerRelay<GenericIconViewer>("Artwork")->SetThumbnailAsync(artwork);
}

} // namespace game
