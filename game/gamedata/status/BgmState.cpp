#include "game/gamedata/status/BgmState.h"
#include "engine/values/Random.h"
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/status/OptionState.h"

namespace game {

BgmState::BgmState(std::string id) : StateBase(std::move(id)) { BgmState::Reset(); }

void BgmState::SetEnum(PlayListCategory playList, bool isActive) {
    playListCategory(isActive ? playListCategory() | int(playList) : playListCategory() & ~int(playList));
}

void BgmState::Reset() { playListCategory(int(ConfigDatas::IsMenuBGM(id()) ? PlayListCategory::Menu : PlayListCategory::Race)); }

void BgmState::fields(Fields& f) {
    StateBase::fields(f);
    f("m_PlayCategory", *playListCategory);
}

BGMPlayType BgmListState::GetBgmPlayType(PlayListCategory category) const {
    return category == PlayListCategory::Menu ? playTypeOnMenu() : playTypeOnRace();
}

void BgmListState::SetBgmPlayType(BGMPlayType playType, PlayListCategory category) {
    (category == PlayListCategory::Menu ? playTypeOnMenu : playTypeOnRace)(playType);
}

std::vector<std::string> BgmListState::GetPlayEnabledBgmId(PlayListCategory category) const {
    std::vector<std::string> ids;
    for (const Element& music : *this)
        if (music->IsIn(category)) ids.push_back(music->id());
    return ids;
}

std::string BgmListState::GetNextBgmId(PlayListCategory category) const {
    const std::vector<std::string> ids = GetPlayEnabledBgmId(category);
    if (ids.empty()) return {};
    const auto found = std::find(ids.begin(), ids.end(), OptionState::GetPrePlayedBgmId(category));
    const int count = int(ids.size()), previous = found == ids.end() ? -1 : int(found - ids.begin());

    int next = (previous + 1) % count;
    if (GetBgmPlayType(category) == BGMPlayType::Random) {
        do next = Dice().Range(0, count);
        while (next == previous && count > 1);
    }
    OptionState::SetPrePlayedBgmId(ids[size_t(next)], category);
    OptionState::SavePrefs();
    return ids[size_t(next)];
}

void BgmListState::Reset() {
    ListStateBase::Reset();
    playTypeOnMenu(BGMPlayType::OrderOfThing);
    playTypeOnRace(BGMPlayType::OrderOfThing);
}

void BgmListState::fields(Fields& f) {
    ListStateBase::fields(f);
    f("m_PlayTypeOnMenu", *playTypeOnMenu)("m_PlayTypeOnRace", *playTypeOnRace);
}

} // namespace game
