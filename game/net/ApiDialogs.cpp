#include "game/net/ApiDialogs.h"
#include "engine/device/Device.h"
#include "game/flow/ScreenTransition.h"
#include "game/net/ServerSettings.h"
#include "game/ui/dialogs/DialogPreset.h"
#include "game/words/BootWords.h"
#include "game/words/CommonWords.h"

namespace game {

/// `isPressed` stays as it is when a scene change closes the dialog.
static FrameTask ShowMessage(std::string message, std::string buttonTitle, bool& isPressed) {
    std::vector<MenuGUIDialogBasic::ButtonSetting> buttons{{std::move(buttonTitle), MenuGUIDialogBasic::ButtonMode::Positive}};
    co_await DialogPreset::ShowExternalAssignButtonsDialog(std::move(message), std::move(buttons), [&isPressed](int) { isPressed = true; });
}

FrameTask ApiDialogs::ShowErrorDialog() {
    bool isPressed = false;
    co_await ShowMessage("通信エラーが発生しました。\n\n通信環境のよい場所で再実行してください。", CommonWord.Buttons.buttonRetrie,
                         isPressed);
}

FrameTask ApiDialogs::ShowDiskDialog() {
    bool isPressed = false;
    co_await ShowMessage(BootWord.DownloadAsset.diskError, CommonWord.Buttons.buttonRetrie, isPressed);
}

FrameTask ApiDialogs::ShowMentenanceDialog() {
    for (;;) {
        bool isPressed = false;
        co_await ShowMessage("メンテナンス中です。\n\n終了までしばらくお待ちください。", "情報を見る", isPressed);
        if (isPressed) ThisDevice().OpenPage(Servers().maintenancePage());
        co_await NextFrame();
        co_await Until([] { return !ScreenTransition::isChanging(); });         // it waits until all dialogs have closed
    }
}

FrameTask ApiDialogs::ShowDownloadDialog() {
    bool isPressed = false;
    co_await ShowMessage("新しいダウンロードが見つかりました。\n\nタイトルに戻り、ダウンロードを開始してください。",
                         CommonWord.Buttons.buttonDownload, isPressed);
    if (isPressed) ScreenTransition::LoadScene("DownloadAssets");
}

} // namespace game
