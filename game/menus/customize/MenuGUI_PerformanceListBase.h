#pragma once
#include "game/gamedata/status/PartsStates.h"
#include "game/ui/lists/MenuGUI_OwnedListBase.h"
#include "game/ui/lists/MenuGUI_SelectBase.h"

namespace game {

/// The player's performance parts as icons, sorted as in every other list of them; where the screen wants it, kinds of parts that the
/// player doesn't care for are left out. A long tap shows more of one.
class MenuGUI_PerformanceListBase : public MenuGUI_OwnedListBase<PerformancePartsState> {
public:
    void RegisterPreloadScreenContents(std::vector<std::string>& preloadScreenContents) override;

protected:
    int startSortMode() const override;
    void startSortMode(int mode) override;
    bool startIsInverseOrder() const override;
    void startIsInverseOrder(bool isInverse) override;

    /// The player can switch kinds of parts off.
    virtual bool isExtractEnabled() const { return true; }
    /// Those of the kinds that are switched off. Screens that ignore more name theirs as well.
    void RegisterIgnoreItems() override;

    void ShowDetail(int num, bool isLockChangeEnabled) override;
    void OnClickSortButton() override;
    /// One at a time.
    void OpenDialog(FrameTask dialog);

private:
    FrameTask SortingSelectLogic();
    TaskHandle m_Dialog;
};

/// The player chooses several parts.
using MenuGUI_PerformanceSelectBase = MenuGUI_SelectBase<MenuGUI_PerformanceListBase>;

} // namespace game
