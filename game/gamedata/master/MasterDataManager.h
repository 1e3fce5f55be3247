#pragma once
#include "engine/core/Object.h"
#include "engine/values/Random.h"
#include "game/assets/AsyncProgress.h"
#include "game/foundation/Singleton.h"
#include "game/gamedata/Assortement.h"
#include "game/gamedata/master/Forward.h"
#include <array>
#include <map>
#include <stdexcept>
#include <string>

namespace game {

class AsyncProgressSender;

/// The rows of one table, in the order of their identifiers.
template <class T> class MasterDataStore {
public:
    using Row = Ref<T>;

    MasterDataStore() = default;
    /// Throws `std::invalid_argument` when two rows have the same identifier.
    explicit MasterDataStore(std::vector<Row> rows);

    /// None for an unknown identifier.
    Row operator[](std::string_view id) const;
    /// Throws `std::out_of_range`.
    const Row& operator[](int position) const { return m_Rows.at(size_t(position)); }
    const std::vector<Row>& GetArray() const { return m_Rows; }
    int Length() const { return int(m_Rows.size()); }
    /// -1 for an unknown identifier.
    int IndexOf(std::string_view id) const;
    bool Exist(std::string_view id) const { return IndexOf(id) >= 0; }
    bool Exist(int position) const { return position >= 0 && position < Length(); }

    /// Any row that is not rejected; when all are, any row at all. None if there are no rows.
    Row GetRandom(const std::function<bool(const Row&)>& reject = {}) const;

    auto begin() const { return m_Rows.begin(); }
    auto end() const { return m_Rows.end(); }

private:
    std::vector<Row> m_Rows;
    std::map<std::string, int, std::less<>> m_Positions;      // by identifier
};

/// Knows which rarities there are.
template <class T> class MasterDataStoreOnRarity : public MasterDataStore<T> {
public:
    MasterDataStoreOnRarity() = default;
    explicit MasterDataStoreOnRarity(std::vector<Ref<T>> rows);

    bool IsExistRarity(int rarity) const { return rarityCount.at(size_t(rarity - 1)) > 0; }
    /// Of that rarity or a higher one.
    bool IsExistRarityOver(int rarity) const;

    std::array<int, Assortement::MaxRarity> rarityCount{};    // rows of rarity 1, 2, …
};

template <class T> MasterDataStore<T>::MasterDataStore(std::vector<Row> rows) : m_Rows(std::move(rows)) {
    std::sort(m_Rows.begin(), m_Rows.end(), [](const Row& a, const Row& b) { return a->id() < b->id(); });
    for (const Row& row : m_Rows)
        if (!m_Positions.emplace(row->id(), int(m_Positions.size())).second)
            throw std::invalid_argument("There are two rows named " + row->id() + ".");
}

template <class T> Ref<T> MasterDataStore<T>::operator[](std::string_view id) const {
    const int position = IndexOf(id);
    return position < 0 ? nullptr : m_Rows[size_t(position)];
}

template <class T> int MasterDataStore<T>::IndexOf(std::string_view id) const {
    const auto found = m_Positions.find(id);
    return found == m_Positions.end() ? -1 : found->second;
}

template <class T> Ref<T> MasterDataStore<T>::GetRandom(const std::function<bool(const Row&)>& reject) const {
    std::vector<Row> accepted;
    if (reject) std::copy_if(begin(), end(), std::back_inserter(accepted), [&](const Row& row) { return !reject(row); });
    const std::vector<Row>& choice = accepted.empty() ? m_Rows : accepted;
    if (choice.empty()) return nullptr;
    return choice[size_t(Dice().Range(0, int(choice.size())))];
}

template <class T> MasterDataStoreOnRarity<T>::MasterDataStoreOnRarity(std::vector<Ref<T>> rows) : MasterDataStore<T>(std::move(rows)) {
    for (const Ref<T>& row : *this)
        if (row->rarity() >= Assortement::MinRarity && row->rarity() <= Assortement::MaxRarity) ++rarityCount[size_t(row->rarity() - 1)];
}

template <class T> bool MasterDataStoreOnRarity<T>::IsExistRarityOver(int rarity) const {
    for (int higher = std::max(rarity, Assortement::MinRarity); higher <= Assortement::MaxRarity; ++higher)
        if (IsExistRarity(higher)) return true;
    return false;
}

/// All master data, for everyone. The rows come with the downloaded content: nothing may be read before
/// `isLoadCompletedMasters`. Whoever keeps a row finds it none after the content was loaded anew.
class MasterDataManager : public InternalSingletonBehaviour<MasterDataManager> {
public:
    static const MasterDataStore<CarMaster>& cars();
    static const MasterDataStoreOnRarity<AgentMaster>& agents();
    static const MasterDataStoreOnRarity<PerformancePartsMaster>& performances();
    static const MasterDataStoreOnRarity<ExteriorPartsMaster>& exteriors();
    static const MasterDataStore<SkillMaster>& skills();
    static const MasterDataStore<StageParentMaster>& stageParents();
    static const MasterDataStore<StageMaster>& stages();
    static const MasterDataStore<BgmMaster>& bgms();
    static const MasterDataStore<TipsMaster>& tips();
    static const MasterDataStore<RivalCarMaster>& rivalCars();
    static const MasterDataStore<PointRewardMaster>& pointReward();
    static const MasterDataStore<ExchangeRewardMaster>& exchangeReward();
    static const MasterDataStore<BannerMaster>& banner();
    static const MasterDataStore<RankingRewardMaster>& rankingReward();

    // The tables of one row.
    static Ref<FlickGameMaster> flickGame();
    static Ref<EventMaster> eventMain();
    static Ref<PvAIMaster> pvaiMain();
    static Ref<TutorialUserMaster> tutorialUser();
    static Ref<AdRewardMaster> adReward();
    static Ref<ConfigMaster> config();

    static bool isLoadCompletedMasters();
    /// The rows are there without which no game can begin.
    static bool isPlayable();

    /// Loads everything in the background, on the manager's own object.
    static std::shared_ptr<AsyncProgress> LoadAndCacheMasters();
    /// Releases all rows; nothing happens when none are loaded.
    static void ClearAllLoadedMasters();
    /// Sorts rows into their stores by their identifiers. Those that are none or fit nowhere are left out.
    /// Throws `std::invalid_argument` when two have the same identifier.
    static void SetRows(const std::vector<Ref<BaseMaster>>& rows);

private:
    FrameTask Load(std::shared_ptr<AsyncProgressSender> sender);
};

} // namespace game

namespace game::MasterDataUseful {

using engine::Ref;

/// One for each identifier; none where there is no such skill.
std::vector<Ref<SkillMaster>> GetSkillMasterBasedSkillId(const std::vector<std::string>& skillIds);

/// The stage that follows in its group, else the first one of the next group of the same kind. None at the end.
Ref<StageMaster> TryGetNextStage(const std::string& stageId);

/// The rows of entries of the save data, seen as a row interface; none where a row does not offer it.
template <class Interface, class State> std::vector<Ref<Interface>> ConvertInterface(const std::vector<std::shared_ptr<State>>& states) {
    std::vector<Ref<Interface>> rows;
    for (const auto& state : states) rows.push_back(dynamic_cast<Interface*>(state->GetMasterBase().object()));
    return rows;
}

} // namespace game::MasterDataUseful

namespace game::MasterDataUtility {

/// Tables hold line breaks as the two characters `\n`.
std::string ConvertNewLine(std::string text);

} // namespace game::MasterDataUtility
