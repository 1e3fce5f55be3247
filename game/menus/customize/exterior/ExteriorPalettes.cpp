/*
 * Fills two rows of tappable colours from two lists, the game's once in Initialize and the
 * player's after every Load and save. A tap on either kind ends in the same callback. Initialize
 * has to run before SaveUserPalette, which filters the player's colours by the system list read
 * there.
 */
#include "game/menus/customize/exterior/ExteriorPalettes.h"
#include "game/gamedata/status/OptionState.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/widgets/fields/MenuGUIPaletteItem.h"
#include "game/ui/widgets/images/MenuGUIConstDatas.h"

namespace game {

void ExteriorPalettes::Initialize(std::function<void(Colour)> onChosen) {
    systemPalette = MenuGUIConstDatas::systemPalettes();
    for (size_t i = 0; i < std::min(systemPalette.size(), m_SystemPalettes.size()); ++i) m_SystemPalettes[i]->color(systemPalette[i]);
    for (const auto* const palette : {&m_UserPalettes, &m_SystemPalettes})
        for (const auto& cell : *palette)
            cell->onClick.Add(cell, [cell, onChosen] {
                PresetAudio::PlaySelectButtonSE();
                onChosen(cell->color());
            });
}

void ExteriorPalettes::Load() {
    userPalette.clear();
    for (size_t i = 0; i < maxUserPalettes; ++i)
        if (const auto color = OptionState::GetUserPaletteColor(int(i))) userPalette.push_back(*color);
    RefleshUserPalette();
}

void ExteriorPalettes::SaveUserPalette(const std::vector<Colour8>& colors) {
    // Going from the oldest to the newest, with each put in front, keeps the given order: {A, B}
    // saved over {C, A} gives {B, C, A}, then {A, B, C}.
    for (auto color = colors.rbegin(); color != colors.rend(); ++color) {
        std::erase(userPalette, *color);
        if (std::find(systemPalette.begin(), systemPalette.end(), *color) == systemPalette.end())
            userPalette.insert(userPalette.begin(), *color);
    }
    if (userPalette.size() > maxUserPalettes) userPalette.resize(maxUserPalettes);
    // Every slot is gone over, so one that the list no longer reaches is cleared and Load can't
    // bring an old colour back.
    for (size_t i = 0; i < maxUserPalettes; ++i) {
        if (i < userPalette.size()) OptionState::SetUserPaletteColor(int(i), userPalette[i]);
        else OptionState::RemovetUserPaletteColor(int(i));
    }
    RefleshUserPalette();
}

void ExteriorPalettes::RefleshUserPalette() {
    for (size_t i = 0; i < m_UserPalettes.size(); ++i) {
        m_UserPalettes[i]->interactable(i < userPalette.size());
        if (i < userPalette.size()) m_UserPalettes[i]->color(userPalette[i]);
    }
}

void ExteriorPalettes::fields(Fields& f) { f("m_UserPalettes", m_UserPalettes)("m_SystemPalettes", m_SystemPalettes); }

} // namespace game
