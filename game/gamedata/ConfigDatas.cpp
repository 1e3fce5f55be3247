#include "game/gamedata/ConfigDatas.h"
#include <algorithm>

namespace game::ConfigDatas {

namespace {

using LevelTable = std::array<int, maxPlayerLevel>;           // of the levels 1, 2, …

constexpr LevelTable playerMaxStamina = [] {
    LevelTable table{};
    for (int level = 1; level <= maxPlayerLevel; ++level) {
        int& stamina = table[size_t(level - 1)];
        if (level <= 25) stamina = 14 + level;
        else if (level <= 107) stamina = 40 + (level - 26) / 2;
        else stamina = 81 + (level - 108) / 3;
    }
    return table;
}();

/// From one level to the next the experience grows a little more each time up to level 200, then evenly.
constexpr int ExperienceStep(int level) {
    constexpr int smaller[] = {27, 43, 60, 77, 87, 93, 110, 127, 143, 160, 177, 193};
    if (level <= 200) {
        for (const int odd : smaller)
            if (level == odd) return level + 4;
        return level == 86 ? level + 6 : level + 5;
    }
    struct Stretch {
        int lastLevel, step;
    };
    constexpr Stretch stretches[] = {{201, 528}, {210, 200}, {220, 160}, {230, 100}, {240, 80}, {260, 60}, {270, 50}, {280, 40}, {300, 30}};
    for (const Stretch& stretch : stretches)
        if (level <= stretch.lastLevel) return stretch.step;
    return 0;
}

constexpr LevelTable playerRequireExp = [] {
    LevelTable table{0, 65, 130, 150, 195, 280, 371, 430, 619, 633};
    for (int level = 11; level <= maxPlayerLevel; ++level) table[size_t(level - 1)] = table[size_t(level - 2)] + ExperienceStep(level);
    return table;
}();

constexpr int lastLevelWithMoreFriends = 41;

constexpr std::array<PlusValues, Assortement::MaxRarity> PlusValueOfEachRarity{{
    {15, 10, 5, 4, 3, 2, 1, 1, 1, 1, 0.125f},
    {20, 15, 10, 5, 4, 3, 2, 1, 1, 1, 0.25f},
    {25, 20, 15, 10, 5, 4, 3, 2, 1, 1, 0.5f},
    {30, 25, 15, 10, 7, 5, 4, 3, 2, 1, 0.75f},
    {35, 30, 15, 10, 7, 5, 4, 3, 2, 1, 0.95f},
}};

constexpr std::array<int, Assortement::MaxRarity> rarityCorrectBasedExp{50, 100, 500, 1000, 5000};

/// The entry of a level or rarity, which count from 1. Those outside have the first or the last one.
template <class Table> const auto& EntryOf(const Table& table, int number) {
    return table[size_t(std::clamp(number, 1, int(table.size())) - 1)];
}

} // namespace

int GetPlayerMaxStaminaFromLevel(int level) { return EntryOf(playerMaxStamina, level); }
int GetPlayerRequireExpFromLevel(int level) { return EntryOf(playerRequireExp, level); }
int GetPlayerFriendsCountFromLevel(int level) { return 9 + std::clamp(level, 1, lastLevelWithMoreFriends); }

const PlusValues& GetPlusValueOfEachRarity(int rarity) { return EntryOf(PlusValueOfEachRarity, rarity); }
int GetRarityCorrectBasedExp(int rarity) { return EntryOf(rarityCorrectBasedExp, rarity); }
int GetRarityCorrectBasedCache(int rarity) { return EntryOf(rarityCorrectBasedExp, rarity); }

int GetPowerUpItemExp(PowerUpItemType type) {
    switch (type) {
    case PowerUpItemType::Small: return 1000;
    case PowerUpItemType::Middle: return 5000;
    default: return 25000;
    }
}

float GetEventPointDifficultyFactor(Difficulty difficulty) {
    switch (difficulty) {
    case Difficulty::Normal: return 1.1f;
    case Difficulty::Hard: return 1.2f;
    case Difficulty::Extra: return 1.3f;
    default: return 1;
    }
}

} // namespace game::ConfigDatas
