#pragma once
#include "game/gamedata/master/Forward.h"
#include "game/ui/lists/MenuGUI_ListBase.h"

namespace game {

/// Something that points buy.
struct ExchangeEntry {
    Ref<ExchangeRewardMaster> master;
    int remaining = 0;                                        // how often the player may still take it; -1: without limit
    int owned = 0;
    bool isPossibleExchange() const { return remaining != 0; }
};

/// Exchange points for things. What can still be had comes first. The things arrive in the present box.
class MenuGUI_Menu_Shop_Exchange : public MenuGUI_ListBase<ExchangeEntry> {
public:
    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;
    void fields(Fields& f) override;

protected:
    void RegisterListItems() override;
    void UpdateItem(MenuGUIListItem& item) override;
    void OnClickButton(int index) override;

private:
    void UpdateExchangePoint();
    FrameTask ExchangeLogic(ExchangeEntry entry);
    /// Pays for so many and puts them into the present box. False: nothing has happened, for there are too few points.
    bool Exchange(const ExchangeRewardMaster& master, int count);

    Ref<Label> m_HasExchangePointValue;
    TaskHandle m_Exchanging;
};

} // namespace game
