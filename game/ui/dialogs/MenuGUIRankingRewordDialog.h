#pragma once
#include "game/gamedata/FixedRewardData.h"
#include "game/ui/dialogs/MenuGUIDialogBase.h"

namespace game {

class InfiniteScrollItem;
class ItemControllerLimited;

/// Tells what a place in a battle's ranking has brought.
class MenuGUIRankingRewordDialog : public MenuGUIDialogBase<DialogProgressBasic> {
public:
    static std::shared_ptr<DialogProgressBasic> LoadDialog(const std::function<void(MenuGUIRankingRewordDialog&)>& initialFunction,
                                                           const std::function<void(DialogProgressBasic&)>& resultFunction = {});

    // For the initializer.
    int rank = 0;
    std::string battleName;
    std::vector<FixedRewardData> rewards;

    void fields(Fields& f) override;

protected:
    void OnShowStarted() override;

private:
    void ShowRow(const InfiniteScrollItem& item) const;

    Ref<Label> dialogTitle, achieveText;
    TitleInButtonField m_closeButton;
    Ref<ItemControllerLimited> m_ItemController;
};

} // namespace game
