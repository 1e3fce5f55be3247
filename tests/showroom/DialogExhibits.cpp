#include "engine/assets/Resources.h"
#include "engine/picture/things/Sprite.h"
#include "game/foundation/BehaviourCoroutine.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/status/AgentStates.h"
#include "game/gamedata/status/ItemStates.h"
#include "game/gamedata/status/PartsStates.h"
#include "game/ui/dialogs/Classes.h"
#include "game/ui/dialogs/DetailDialogs.h"
#include "game/ui/dialogs/DialogPreset.h"
#include "game/ui/dialogs/ExchangeDialogs.h"
#include "game/ui/dialogs/MenuGUIAccountTypeDialog.h"
#include "game/ui/dialogs/MenuGUIAgentOrganizeDialog.h"
#include "game/ui/dialogs/MenuGUIEventPointDialog.h"
#include "game/ui/dialogs/MenuGUIInputTypeDialog.h"
#include "game/ui/dialogs/MenuGUILevelUpDialog.h"
#include "game/ui/dialogs/MenuGUIPresentDialog.h"
#include "game/ui/dialogs/MenuGUIRankingRewordDialog.h"
#include "game/ui/dialogs/MenuGUISwitchSelectDialog.h"
#include "game/ui/dialogs/MenuGUIVerticalBasicDialog.h"
#include "game/ui/dialogs/MenuGUIYesNoInputTypeDialog.h"
#include "game/ui/dialogs/SynthesisResultDialogs.h"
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

using Add = std::function<void(std::string name, std::function<void()> open)>;

static void AddMessages(const Add& add) {
    using Mode = MenuGUIDialogBasic::ButtonMode;
    add("ok-short", [] { Run(DialogPreset::ShowOKDialog("完了")); });
    add("yes-no",
        [] { Run(DialogPreset::ShowYesNoDialog("エージェントガチャを 1回 引きます。\n\nネオンを 300個 使います。\nよろしいですか？")); });
    add("ok-cancel-long", [] { Run(DialogPreset::ShowOKCancelDialog(longMessage)); });
    add("three-buttons", [] {
        Run(DialogPreset::ShowExternalAssignButtonsDialog(
            "ガソリンが足りません。\nダイヤ100個か、給油券1枚で\n満タンにできます。",
            {{"いいえ", Mode::Negative}, {"ダイヤで給油", Mode::Positive}, {"給油券を使う", Mode::Positive}}));
    });
    add("normal-button",
        [] { Run(DialogPreset::ShowExternalAssignButtonsDialog("ふつうのボタン", {{"くわしく"}, {"ダウンロード", Mode::Positive}})); });
    add("use-item", [] { Run(DialogPreset::ShowUseBillingCurrencyYesNoDialog("エージェントを 10回 引きますか？", 2700, false)); });
    add("use-item-long", [] { Run(DialogPreset::ShowUseBillingCurrencyYesNoDialog(longMessage, 9999999, true)); });
    add("vertical-one", [] { Run(DialogPreset::ShowVerticalLayoutButtonDialog("給油", {{"満タン"}})); });
    add("vertical-eight", [] {
        std::vector<MenuGUIVerticalBasicDialog::ButtonSetting> entries;
        for (const char* entry : {"アカウントを作る", "メールアドレスを変える", "パスワードを変える", "パスワードを忘れた", "利用規約",
                                  "プライバシーポリシー", "お問い合わせ", "データを消す"})
            entries.push_back({entry});
        Run(DialogPreset::ShowVerticalLayoutButtonDialog("サポートと引き継ぎの手続きをえらんでください", entries));
    });
    add("long", [] {
        std::string terms;
        for (int i = 1; i <= 30; ++i)
            terms +=
                "第" + std::to_string(i) + "条　このゲームの「ネオン」は、ガチャや給油などに使えます。お金に戻すことはできません。\n\n";
        Run(DialogPreset::ShowLongMessageDialog(terms, "利用規約とプライバシーポリシー", "同意する"));
    });
    add("long-short", [] { Run(DialogPreset::ShowLongMessageDialog("ありません。", "お知らせ")); });
    add("communication", [] { Run(DialogPreset::ShowCommunicationDialog(Forever())); });
    add("navi", [] {
        const std::string greeting = "峠へようこそ！わたしは<color=#EE2E47>ナビゲーター</color>のミオ。";
        Run(DialogPreset::ShowNaviDialog(greeting + "まずは一本、走ってみましょう。ハンドルは、画面をなぞるだけ。"));
    });
    add("navi-short", [] { Run(DialogPreset::ShowNaviDialog("はい。")); });
    add("stacked", [] {
        Run(DialogPreset::ShowOKCancelDialog(longMessage));
        Run(DialogPreset::ShowOKDialog("通信エラーです。"));
    });
}

static void AddForms(const Add& add) {
    add("name", [] { MenuGUIInputTypeDialog::LoadDialog(""); });
    add("name-long", [] { MenuGUIInputTypeDialog::LoadDialog("宵峠のレーサー夜の部"); });
    add("mail", [] { MenuGUIYesNoInputTypeDialog::LoadDialog(); });
    add("account", [] { MenuGUIAccountTypeDialog::LoadDialog(); });
    add("switches", [] {
        MenuGUISwitchSelectDialog::LoadDialog([](MenuGUISwitchSelectDialog& dialog) {
            dialog.switchTitle = "表示するもの";
            dialog.SetSwitchToggleSettings(
                {{"engine", "エンジン", true}, {"filter", "エアフィルター", true}, {"turbo", "ターボ"}, {"gear", "トランスミッション"}});
            dialog.selectorTitle = "並べかえ";
            dialog.SetSelectorToggleSettings(
                {{0, "手に入れた順"}, {1, "レア度", true}, {2, "レベル"}, {3, "最高速"}, {4, "加速"}, {5, "グリップ"}, {6, "冷却"}});
        });
    });
    add("switches-one", [] {
        MenuGUISwitchSelectDialog::LoadDialog([](MenuGUISwitchSelectDialog& dialog) {
            dialog.selectorTitle = "並べかえ";
            dialog.SetSelectorToggleSettings({{0, "名前"}, {1, "レア度"}});
        });
    });
}

// --- agents, parts --------------------------------------------------------------------------------------------------

static std::shared_ptr<AgentState> OwnedAgent(int position, int level) {
    const auto agent = std::make_shared<AgentState>(MasterDataManager::agents()[position]->id());
    agent->level(level);
    agent->plusValue(position % 5);
    return agent;
}

static std::shared_ptr<PerformancePartsState> OwnedParts(int position, int level) {
    const auto parts = std::make_shared<PerformancePartsState>(MasterDataManager::performances()[position]->id());
    parts->level(level);
    return parts;
}

static void AddAgentsAndParts(const Add& add) {
    add("agent-detail", [] { Run(MenuGUIAgentDetailDialog::ShowDetailDialog(OwnedAgent(0, 40))); });
    add("agent-select", [] { Run(MenuGUIAgentSelectDialog::ShowSyntheticDialog(OwnedAgent(3, 7))); });
    add("agent-organize", [] { Run(MenuGUIAgentOrganizeDialog::ShowOrganizeDialog(OwnedAgent(1, 9), OwnedAgent(22, 12))); });
    add("agent-result", [] { Run(MenuGUIAgentSyntheticResultDialog::ShowSyntheticDialog(OwnedAgent(0, 3), OwnedAgent(0, 12))); });
    add("parts", [] { Run(MenuGUIPerformancePartsDialog::ShowPartsDialog(OwnedParts(4, 12))); });
    add("parts-detail", [] { Run(MenuGUIPerformanceDetailDialog::ShowDetailDialog(OwnedParts(9, 20), true)); });
    add("parts-detail-only", [] { Run(MenuGUIPerformanceDetailDialog::ShowDetailDialog(OwnedParts(0, 1), false)); });
    add("parts-select", [] { Run(MenuGUIPerformanceSyntheticDialog::ShowSyntheticDialog(OwnedParts(7, 3))); });
    add("parts-result", [] { Run(MenuGUIPerformanceSyntheticResultDialog::ShowSyntheticDialog(OwnedParts(7, 3), OwnedParts(7, 9))); });
    add("exterior", [] {
        Run(MenuGUIExteriorDetailDialog::ShowDetailDialog(std::make_shared<ExteriorPartsState>(MasterDataManager::exteriors()[9]->id()),
                                                          false));
    });
}

// --- rewards --------------------------------------------------------------------------------------------------------

static Ref<Sprite> Picture(const char* path) { return PackagedResources().Get<Sprite>(path); }

static std::shared_ptr<PresentState> Present(RewardType type, std::string id, int number) {
    return std::make_shared<PresentState>(FixedRewardData(type, std::move(id), number), RewardDescriptionType{},
                                          std::vector<std::string>());
}

static void AddRewards(const Add& add) {
    add("reward", [] {
        Run(DialogPreset::ShowGetRewardDialog("クリア報酬", "キャッシュ 12,000", Picture("items/cash"),
                                              SwapSourceType::CharacterIcon_Empty));
    });
    add("reward-long", [] {
        Run(DialogPreset::ShowGetRewardDialog("はじめて峠の王をやぶったごほうび", "素材「平織カーボン・つや消しブラック」", "エクステリア",
                                              Picture("items/garage"), SwapSourceType::PartsIcon_Rarity5));
    });
    add("exchange", [] {
        MenuGUIExchangeSpecifyDialog::LoadDialog([](MenuGUIExchangeSpecifyDialog& dialog) {
            dialog.icon = Picture("items/ticket-5");
            dialog.frameType = SwapSourceType::PartsIcon_Rarity5;
            dialog.itemName = "星5確定チケット";
            dialog.hasExchangePoint = 1200;
            dialog.requiredExchangePoint = 300;
            dialog.maxRewardCount = 99;
        });
    });
    add("exchange-poor", [] {
        MenuGUIExchangeSpecifyDialog::LoadDialog([](MenuGUIExchangeSpecifyDialog& dialog) {
            dialog.icon = Picture("items/ticket");
            dialog.hasExchangePoint = 12;
            dialog.requiredExchangePoint = 9999999;
        });
    });
    add("exchange-confirm", [] {
        MenuGUIExchangeConfirmDialog::LoadDialog([](MenuGUIExchangeConfirmDialog& dialog) {
            dialog.icon = Picture("items/ticket-5");
            dialog.exchangeCount = 3;
            dialog.expenseExchangePoint = 900;
        });
    });
    add("exchange-complete", [] {
        MenuGUIExchangeCompleteDialog::LoadDialog([](MenuGUIExchangeCompleteDialog& dialog) {
            dialog.icon = Picture("items/ticket-5");
            dialog.exchangedItemCount = 3;
        });
    });
    add("presents", [] {
        Run(MenuGUIPresentDialog::ShowReceiptAllPresentDialog({Present(RewardType::Cache, "", 500), Present(RewardType::Cache, "", 300)}));
    });
    add("presents-many", [] {
        MenuGUIPresentDialog::Presents presents{Present(RewardType::Cache, "", 999999999), Present(RewardType::BillingCurrency, "", 50)};
        for (int i = 0; i < 20; ++i) presents.push_back(Present(RewardType::Exterior, MasterDataManager::exteriors()[i]->id(), 1 + i % 3));
        Run(MenuGUIPresentDialog::ShowReceiptAllPresentDialog(presents));
    });
    add("event-point", [] {
        Run(MenuGUIEventPointDialog::ShowEventPointDialog("イベントポイント獲得！", "イベントポイント", 1240, 998760, 1000000,
                                                          *ParseColour("#3FC8FF")));
    });
    add("level-up", [] { Run(MenuGUILevelUpDialog::ShowLevelUpDialog(9, 10, 48, 50)); });
    add("level-up-top", [] { Run(MenuGUILevelUpDialog::ShowLevelUpDialog(298, 299, 144, 144)); });
    add("ranking", [] {
        MenuGUIRankingRewordDialog::LoadDialog([](MenuGUIRankingRewordDialog& dialog) {
            dialog.rank = 3;
            dialog.battleName = "第12回 宵峠レギュラーバトル";
            dialog.rewards = {{RewardType::Cache, 100000}, {RewardType::BillingCurrency, 300}, {RewardType::AgentGachaTicketRarity5, 1}};
        });
    });
}

void AddDialogExhibits(std::vector<Showroom::Exhibit>& exhibits) {
    AddDialogClasses();
    AddWidgetClasses();
    const Add add = [&](std::string name, std::function<void()> open) { exhibits.push_back({"dialog-" + name, std::move(open)}); };
    AddMessages(add);
    AddForms(add);
    AddAgentsAndParts(add);
    AddRewards(add);
}
