#pragma once
#include "game/foundation/Property.h"
#include "game/gamedata/Assortement.h"
#include "game/gamedata/status/ListStates.h"

namespace game {

/// Music that the player owns, and the playlists that it belongs to.
class BgmState : public StateBase<BgmMaster> {
public:
    explicit BgmState(std::string id = {});

    /// A bit for each `PlayListCategory`.
    Property<int> playListCategory;
    bool IsIn(PlayListCategory playList) const { return (playListCategory() & int(playList)) != 0; }
    void SetEnum(PlayListCategory playList, bool isActive);
    bool isPlayMenu() const { return IsIn(PlayListCategory::Menu); }
    void isPlayMenu(bool isActive) { SetEnum(PlayListCategory::Menu, isActive); }
    bool isPlayRace() const { return IsIn(PlayListCategory::Race); }
    void isPlayRace(bool isActive) { SetEnum(PlayListCategory::Race, isActive); }

    /// In the list of the menu or of the race, by its identifier.
    void Reset() override;
    void fields(Fields& f);
};

/// The jukebox: all music in the order of both playlists.
class BgmListState : public ListStateBase<BgmState> {
public:
    Property<BGMPlayType> playTypeOnMenu, playTypeOnRace;
    BGMPlayType GetBgmPlayType(PlayListCategory category) const;
    void SetBgmPlayType(BGMPlayType playType, PlayListCategory category);

    std::vector<std::string> GetPlayEnabledBgmId(PlayListCategory category) const;
    /// The music that follows the last one of this playlist, which is remembered beyond this run. Empty without music.
    std::string GetNextBgmId(PlayListCategory category) const;

    void Reset() override;
    void fields(Fields& f);
};

} // namespace game
