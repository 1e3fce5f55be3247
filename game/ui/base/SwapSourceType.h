#pragma once

namespace game {

/// The colours of an icon's frame: by rarity for parts, by attribute for characters.
enum class SwapSourceType {
    PartsIcon_Rarity1,
    PartsIcon_Rarity2,
    PartsIcon_Rarity3,
    PartsIcon_Rarity4,
    PartsIcon_Rarity5,
    PartsIcon_Rarity6,
    CharacterIcon_Blue,
    CharacterIcon_Red,
    CharacterIcon_Yellow,
    CharacterIcon_Green,
    CharacterIcon_White,
    CharacterIcon_Empty,
    CharacterIcon_NonSelect,
};

} // namespace game
