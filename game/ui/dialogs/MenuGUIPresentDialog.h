#pragma once
#include "game/gamedata/FixedRewardData.h"
#include "game/ui/dialogs/MenuGUIDialogBase.h"

namespace game {

class ComponentsPackage;
class PresentState;

/// Asks whether the player wants all these presents, with one row for each thing.
class MenuGUIPresentDialog : public MenuGUIDialogBase<DialogProgressBasic> {
public:
    using Presents = std::vector<std::shared_ptr<PresentState>>;
    static constexpr int yes = 0, no = 1;                     // results

    static std::shared_ptr<DialogProgressBasic> LoadDialog(const Presents& presentItems,
                                                           const std::function<void(DialogProgressBasic&)>& resultFunction = {});
    static FrameTask ShowReceiptAllPresentDialog(Presents presentItems, std::function<void(bool)> resultFunction = {});

    std::vector<FixedRewardData> listItems;

    void fields(Fields& f) override;

protected:
    void OnShowStarted() override;

private:
    void AddRow(const FixedRewardData& reward, int rows) const;

    TitleInButtonField m_YesButton, m_NoButton;
    Ref<ComponentsPackage> m_Items;                           // the first row; the others are copies
};

/// The same things together, by type and identifier. Things without identifiers count by their type.
std::vector<FixedRewardData> SumOfRewards(std::vector<FixedRewardData> rewards);

} // namespace game
