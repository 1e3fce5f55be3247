#pragma once
#include "game/gamedata/Assortement.h"
#include "game/menus/home/Song.h"
#include "game/ui/lists/MenuGUI_ListScreen.h"
#include "game/ui/widgets/fields/ValueFields.h"

namespace game {

class BgmState;

/// Which of the player's songs are heard in the menus and which in races, and in what order. Ticks count once they are applied, the
/// order at once.
class MenuGUI_Menu_MenuList_PlayList : public MenuGUI_ListScreen {
public:
    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;
    void fields(Fields& f) override;

protected:
    void RegisterListItems() override;
    void ClearListItems() override { m_ListItems.clear(); }
    int CountListItems() const override { return int(m_ListItems.size()); }
    void UpdateItemInternal(InfiniteScrollItem& item) override;

private:
    struct Row {
        std::shared_ptr<BgmState> owned;
        Song song;
        bool isEnabledMenu, isEnabledRace;                    // as ticked

        bool isChanged() const;
    };

    void OnClickToggle(bool& isEnabled);
    void ApplyPlayEnabled();
    void ChangePlayMode(PlayListCategory category);
    void SetPlayModeIcon(PlayListCategory category) const;

    TitleInButtonField m_ApplyPlayEnabled;
    IconInButtonField m_ChangeMenuPlayModeButton, m_ChangeRacePlayModeButton;
    Ref<Sprite> m_PlayModeInOrderIcon, m_PlayModeRandomIcon;

    std::vector<Row> m_ListItems;
};

} // namespace game
