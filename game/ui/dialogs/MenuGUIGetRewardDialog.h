#pragma once
#include "game/ui/dialogs/MenuGUIDialogBase.h"
#include "game/ui/widgets/viewers/IconViewers.h"

namespace game {

class TextAutoFormat;

/// Shows one thing that the player was given.
class MenuGUIGetRewardDialog : public MenuGUIDialogBase<DialogProgress> {
public:
    static std::shared_ptr<DialogProgress> LoadDialog(const std::function<void(MenuGUIGetRewardDialog&)>& initialFunction,
                                                      const std::function<void(DialogProgress&)>& resultFunction = {});

    // For the initializer.
    std::string dialogTitle, rewardName;
    std::string rewardCategory;                               // empty: the line is hidden
    GenericIconViewer::SpriteRequiest rewardIcon;
    SwapSourceType rewardIconFrameType = SwapSourceType::CharacterIcon_Empty;

    void fields(Fields& f) override;

protected:
    void OnShowStarted() override;

private:
    Ref<Label> m_Title, m_RewardName;
    Ref<TextAutoFormat> m_RewardCategory;
    Ref<GenericIconViewer> m_Icon;
    TitleInButtonField m_CloseButton;
};

} // namespace game
