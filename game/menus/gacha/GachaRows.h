#pragma once
#include "engine/values/Numbers.h"
#include "engine/values/Random.h"
#include "game/gamedata/master/MasterDataManager.h"

namespace game {

/// The rows that can come out of a draw. Each comes as often as its drop rate says beside the rates of the others.
template <class Master> class GachaRows {
public:
    using Row = Ref<Master>;

    GachaRows(const MasterDataStore<Master>& store, int minRarity, const std::function<bool(const Master&)>& isRejected = {});

    bool empty() const { return m_Rows.empty(); }
    /// Throws `std::out_of_range` when there are none.
    const Row& Draw() const;
    /// How many of all draws give that rarity, 0..1.
    float ShareOf(int rarity) const;

private:
    std::vector<Row> m_Rows;
    std::vector<double> m_Sums;                               // of the rates of a row and all before it
};

template <class Master>
GachaRows<Master>::GachaRows(const MasterDataStore<Master>& store, int minRarity, const std::function<bool(const Master&)>& isRejected) {
    double sum = 0;
    for (const Row& row : store) {
        const float rate = std::min(row->gachaDropRate(), 1.f);
        if (row->rarity() < minRarity || rate <= 0 || Near(rate, 0) || (isRejected && isRejected(*row))) continue;
        m_Rows.push_back(row);
        m_Sums.push_back(sum += double(rate));
    }
}

template <class Master> auto GachaRows<Master>::Draw() const -> const Row& {
    constexpr double numbers = 0x1p53;                        // that a double tells apart between 0 and 1
    const double drawn = empty() ? 0 : double(Dice().Bits() >> 11) / numbers * m_Sums.back();
    return m_Rows.at(size_t(std::upper_bound(m_Sums.begin(), m_Sums.end(), drawn) - m_Sums.begin()));
}

template <class Master> float GachaRows<Master>::ShareOf(int rarity) const {
    double share = 0;
    for (size_t i = 0; i < m_Rows.size(); ++i)
        if (m_Rows[i]->rarity() == rarity) share += m_Sums[i] - (i > 0 ? m_Sums[i - 1] : 0);
    return empty() ? 0 : float(share / m_Sums.back());
}

} // namespace game
