#include "game/gamedata/AssetListManager.h"
#include "game/ui/dialogs/DialogPreset.h"
#include "game/ui/dialogs/MenuGUICommunicationDialog.h"
#include "game/ui/dialogs/MenuGUIGetRewardDialog.h"
#include "game/ui/dialogs/MenuGUILongMessageDialog.h"
#include "game/ui/dialogs/MenuGUINaviMessageDialog.h"
#include "game/ui/widgets/viewers/GUIDataRelayUtility.h"
#include "game/words/CommonWords.h"

namespace game {

// These dialogs close by themselves or by their own button.

using VoidFunction = std::function<void()>;

static FrameTask ShowLongMessage(std::string message, std::string title, std::optional<std::string> buttonTitle,
                                 VoidFunction resultFunction) {
    const auto progress = MenuGUILongMessageDialog::LoadDialog([&](MenuGUILongMessageDialog& dialog) {
        dialog.fieldText = message;
        dialog.titleText = title;
        dialog.buttonTitle = buttonTitle;
    });
    co_await CallAfterClose(progress, std::move(resultFunction));
}

FrameTask DialogPreset::ShowLongMessageDialog(std::string message, std::string title, VoidFunction resultFunction) {
    return ShowLongMessage(std::move(message), std::move(title), std::nullopt, std::move(resultFunction));
}

FrameTask DialogPreset::ShowLongMessageDialog(std::string message, std::string title, std::string buttonTitle,
                                              VoidFunction resultFunction) {
    return ShowLongMessage(std::move(message), std::move(title), std::move(buttonTitle), std::move(resultFunction));
}

FrameTask DialogPreset::ShowNaviDialog(std::string message, std::string talkVoiceId, VoidFunction resultFunction) {
    return ShowNaviDialog(std::vector{std::move(message)}, std::vector{std::move(talkVoiceId)}, std::move(resultFunction));
}

FrameTask DialogPreset::ShowNaviDialog(std::vector<std::string> messages, std::vector<std::string> talkVoiceIds,
                                       VoidFunction resultFunction) {
    const auto progress = MenuGUINaviMessageDialog::LoadDialog([&](MenuGUINaviMessageDialog& dialog) {
        dialog.fieldTexts = messages;
        dialog.characterName(CommonWord.NaviAbout.naviName);
        for (const std::string& id : talkVoiceIds)
            dialog.talkVoices.push_back(id.empty() ? nullptr : AssetListManager::voiceClipData->GetDataAsync(id));
    });
    co_await CallAfterClose(progress, std::move(resultFunction));
}

FrameTask DialogPreset::ShowCommunicationDialog(FrameTask communicationFunction, VoidFunction resultFunction) {
    const auto progress =
        MenuGUICommunicationDialog::LoadDialog([&](MenuGUICommunicationDialog& dialog) { dialog.function = communicationFunction; });
    co_await CallAfterClose(progress, std::move(resultFunction));
}

FrameTask DialogPreset::ShowGetRewardDialog(std::string title, std::string name, std::string category,
                                            std::shared_ptr<AssetRequiest<Sprite>> icon, SwapSourceType frameType,
                                            VoidFunction resultFunction) {
    const auto progress = MenuGUIGetRewardDialog::LoadDialog([&](MenuGUIGetRewardDialog& dialog) {
        dialog.dialogTitle = title;
        dialog.rewardName = name;
        dialog.rewardCategory = category;
        dialog.rewardIcon = icon;
        dialog.rewardIconFrameType = frameType;
    });
    co_await CallAfterClose(progress, std::move(resultFunction));
}

FrameTask DialogPreset::ShowGetRewardDialog(std::string title, std::string name, std::string category, Ref<Sprite> icon,
                                            SwapSourceType frameType, VoidFunction resultFunction) {
    return ShowGetRewardDialog(std::move(title), std::move(name), std::move(category), GUIDataRelayUtility::ToAssetRequiest(icon),
                               frameType, std::move(resultFunction));
}

FrameTask DialogPreset::ShowGetRewardDialog(std::string title, std::string name, Ref<Sprite> icon, SwapSourceType frameType,
                                            VoidFunction resultFunction) {
    return ShowGetRewardDialog(std::move(title), std::move(name), {}, GUIDataRelayUtility::ToAssetRequiest(icon), frameType,
                               std::move(resultFunction));
}

FrameTask DialogPreset::ShowGetRewardDialog(std::string title, std::string name, std::shared_ptr<AssetRequiest<Sprite>> icon,
                                            SwapSourceType frameType, VoidFunction resultFunction) {
    return ShowGetRewardDialog(std::move(title), std::move(name), {}, std::move(icon), frameType, std::move(resultFunction));
}

} // namespace game
