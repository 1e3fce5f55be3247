#pragma once
#include "engine/core/Object.h"
#include "engine/values/Random.h"
#include "game/foundation/Assortement.h"
#include <array>
#include <map>
#include <stdexcept>

namespace game {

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

} // namespace game
