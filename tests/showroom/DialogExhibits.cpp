#include "game/foundation/BehaviourCoroutine.h"
#include "game/ui/dialogs/Classes.h"
#include "game/ui/dialogs/DialogPreset.h"
#include "game/ui/dialogs/MenuGUIAccountTypeDialog.h"
#include "game/ui/dialogs/MenuGUIInputTypeDialog.h"
#include "game/ui/dialogs/MenuGUIYesNoInputTypeDialog.h"
#include "game/ui/widgets/Classes.h"
#include "tests/showroom/Showroom.h"

using namespace game;

static FrameTask Forever() {
    for (;;) co_await NextFrame();
}

static void Run(FrameTask task) { BehaviourCoroutine::Invoke(std::move(task)); }

static const std::string longMessage =
    "通信に失敗しました。電波の良いところで、もう一度お試しください。\n\n"
    "何度も失敗するときは、タイトル画面の「サポート」から運営までご連絡ください。端末の空き容量が少ないときや、"
    "時刻がずれているときにも、この表示が出ることがあります。\n\nタイトル画面に戻りますか？";

void AddDialogExhibits(std::vector<Showroom::Exhibit>& exhibits) {
    AddDialogClasses();
    AddWidgetClasses();
    using Mode = MenuGUIDialogBasic::ButtonMode;
    const auto add = [&](std::string name, std::function<void()> open) { exhibits.push_back({"dialog-" + name, std::move(open)}); };

    add("ok-short", [] { Run(DialogPreset::ShowOKDialog("完了")); });
    add("yes-no", [] { Run(DialogPreset::ShowYesNoDialog("エージェントガチャを 1回 引きます。\n\nネオンを 300個 使います。\nよろしいですか？")); });
    add("ok-cancel-long", [] { Run(DialogPreset::ShowOKCancelDialog(longMessage)); });
    add("three-buttons", [] {
        Run(DialogPreset::ShowExternalAssignButtonsDialog("ガソリンが足りません。\nダイヤ100個か、給油券1枚で\n満タンにできます。",
                                                          {{"いいえ", Mode::Negative}, {"ダイヤで給油", Mode::Positive}, {"給油券を使う", Mode::Positive}}));
    });
    add("normal-button", [] { Run(DialogPreset::ShowExternalAssignButtonsDialog("ふつうのボタン", {{"くわしく"}, {"ダウンロード", Mode::Positive}})); });
    add("use-item", [] { Run(DialogPreset::ShowUseBillingCurrencyYesNoDialog("エージェントを 10回 引きますか？", 2700, false)); });
    add("use-item-long", [] { Run(DialogPreset::ShowUseBillingCurrencyYesNoDialog(longMessage, 9999999, true)); });
    add("vertical-one", [] { Run(DialogPreset::ShowVerticalLayoutButtonDialog("給油", {{"満タン"}})); });
    add("vertical-eight", [] {
        Run(DialogPreset::ShowVerticalLayoutButtonDialog("サポートと引き継ぎの手続きをえらんでください",
                                                         {{"アカウントを作る"}, {"メールアドレスを変える"}, {"パスワードを変える"}, {"パスワードを忘れた"},
                                                          {"利用規約"}, {"プライバシーポリシー"}, {"お問い合わせ"}, {"データを消す"}}));
    });
    add("long", [] {
        std::string terms;
        for (int i = 1; i <= 30; ++i) terms += "第" + std::to_string(i) + "条　このゲームの「ネオン」は、ガチャや給油などに使えます。お金に戻すことはできません。\n\n";
        Run(DialogPreset::ShowLongMessageDialog(terms, "利用規約とプライバシーポリシー", "同意する"));
    });
    add("long-short", [] { Run(DialogPreset::ShowLongMessageDialog("ありません。", "お知らせ")); });
    add("communication", [] { Run(DialogPreset::ShowCommunicationDialog(Forever())); });
    add("navi", [] { Run(DialogPreset::ShowNaviDialog("峠へようこそ！わたしは<color=#EE2E47>ナビゲーター</color>のミオ。まずは一本、走ってみましょう。ハンドルは、画面をなぞるだけ。")); });
    add("navi-short", [] { Run(DialogPreset::ShowNaviDialog("はい。")); });
    add("name", [] { MenuGUIInputTypeDialog::LoadDialog(""); });
    add("name-long", [] { MenuGUIInputTypeDialog::LoadDialog("宵峠のレーサー夜の部"); });
    add("mail", [] { MenuGUIYesNoInputTypeDialog::LoadDialog(); });
    add("account", [] { MenuGUIAccountTypeDialog::LoadDialog(); });
    add("stacked", [] {
        Run(DialogPreset::ShowOKCancelDialog(longMessage));
        Run(DialogPreset::ShowOKDialog("通信エラーです。"));
    });
}
