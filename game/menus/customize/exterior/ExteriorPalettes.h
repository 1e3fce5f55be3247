#pragma once
#include "game/foundation/Game.h"

namespace game {

class MenuGUIPaletteItem;

/// Colours to take with one tap: those that the player fitted last, and the game's.
class ExteriorPalettes {
public:
    static constexpr size_t maxUserPalettes = 8, maxSystemPalettes = 24;

    void Initialize(std::function<void(Colour)> onChosen);
    /// As the device has them.
    void Load();
    /// Fitted just now, the newest first. Each is kept once, and none that the game offers anyway.
    void SaveUserPalette(const std::vector<Colour8>& colors);
    void fields(Fields& f);

private:
    void RefleshUserPalette();

    std::vector<Ref<MenuGUIPaletteItem>> m_UserPalettes, m_SystemPalettes;
    std::vector<Colour8> userPalette, systemPalette;          // the player's: the newest first
};

} // namespace game
