#pragma once
#include "game/assets/AssetRequests.h"
#include "game/ui/base/SwapSourceType.h"
#include "game/ui/dialogs/MenuGUIDialogBasic.h"
#include "game/ui/dialogs/MenuGUIVerticalBasicDialog.h"

namespace game {

/// Asks or tells the player something. Each task opens a dialog, waits until it has closed and then calls back; callbacks may
/// be left out:
///
///     bool isYes = false;
///     co_await DialogPreset::ShowYesNoDialog(MenuListWord.MenuGUI_Menu_Home.goBackTitleMessage, Into(isYes));
///
/// A dialog that a scene change closes before any press calls nobody back, unless it has no buttons to choose from.
class DialogPreset {
public:
    /// Decides instead of the buttons when the dialog closes: when its task has ended. Presses only set `dialogResult`.
    template <class TProgress> using DialogExternalControl = std::function<FrameTask(std::shared_ptr<TProgress>)>;
    using Control = DialogExternalControl<DialogProgressBasic>;

    static FrameTask ShowOKDialog(std::string message, std::function<void()> resultFunction = {}, Control externalControl = {});
    /// True for the button that says yes.
    static FrameTask ShowYesNoDialog(std::string message, std::function<void(bool)> resultFunction = {}, Control externalControl = {});
    static FrameTask ShowOKCancelDialog(std::string message, std::function<void(bool)> resultFunction = {}, Control externalControl = {});
    /// With the index of the pressed button.
    static FrameTask ShowExternalAssignButtonsDialog(std::string message, std::vector<MenuGUIDialogBasic::ButtonSetting> buttonSettings,
                                                     std::function<void(int)> resultFunction = {}, Control externalControl = {});
    /// A column of buttons; -2 for the one that closes.
    static FrameTask ShowVerticalLayoutButtonDialog(std::string title,
                                                    std::vector<MenuGUIVerticalBasicDialog::ButtonSetting> buttonSettings,
                                                    std::function<void(int)> resultFunction = {}, Control externalControl = {});
    static FrameTask ShowUseBillingCurrencyYesNoDialog(std::string message, int billingCurrencyCount, bool isPurchased,
                                                       std::function<void(bool)> resultFunction = {}, Control externalControl = {});

    /// A text that scrolls. Without a title of its own the button says that it closes.
    static FrameTask ShowLongMessageDialog(std::string message, std::string title, std::function<void()> resultFunction = {});
    static FrameTask ShowLongMessageDialog(std::string message, std::string title, std::string buttonTitle,
                                           std::function<void()> resultFunction = {});
    /// The navigator speaks, a page for each message. Voices belong to the page of the same number; an empty one is silent.
    static FrameTask ShowNaviDialog(std::string message, std::string talkVoiceId = {}, std::function<void()> resultFunction = {});
    static FrameTask ShowNaviDialog(std::vector<std::string> messages, std::vector<std::string> talkVoiceIds = {},
                                    std::function<void()> resultFunction = {});
    /// Stays until the task has ended.
    static FrameTask ShowCommunicationDialog(FrameTask communicationFunction, std::function<void()> resultFunction = {});
    /// Without a category its line is hidden.
    static FrameTask ShowGetRewardDialog(std::string title, std::string name, std::string category, Ref<Sprite> icon,
                                         SwapSourceType frameType, std::function<void()> resultFunction = {});
    static FrameTask ShowGetRewardDialog(std::string title, std::string name, std::string category,
                                         std::shared_ptr<AssetRequiest<Sprite>> icon, SwapSourceType frameType,
                                         std::function<void()> resultFunction = {});
    static FrameTask ShowGetRewardDialog(std::string title, std::string name, Ref<Sprite> icon, SwapSourceType frameType,
                                         std::function<void()> resultFunction = {});
    static FrameTask ShowGetRewardDialog(std::string title, std::string name, std::shared_ptr<AssetRequiest<Sprite>> icon,
                                         SwapSourceType frameType, std::function<void()> resultFunction = {});
};

} // namespace game
