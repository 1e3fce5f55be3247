#include "game/net/boot/MenuGUIDownloadAssets.h"
#include "engine/animation/Animator.h"
#include "engine/device/Display.h"
#include "engine/interface/controls/Slider.h"
#include "engine/interface/text/Label.h"
#include "engine/values/Numbers.h"
#include "game/assets/AssetListNetwork.h"
#include "game/assets/AssetListUtility.h"
#include "game/flow/ScreenTransition.h"
#include "game/foundation/ScreenSettings.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/net/Api_Start.h"
#include "game/net/ApiDialogs.h"
#include "game/ui/dialogs/MenuGUIDialogParameter.h"
#include "game/ui/widgets/viewers/TextAutoFormat.h"
#include "game/words/BootWords.h"

namespace game {

// --- what the player sees -------------------------------------------------------------------------------------------

void MenuGUIDownloadAssets::ProgressBarField::SetProgress(float percentage) const {
    m_Bar->normalized(percentage);
    m_ProgressText->text(Format(BootWord.MenuGUIDownloadAssets.downlodProgress.text(), Round(percentage * 100)));
}

void MenuGUIDownloadAssets::SetDownloadGauge(const std::string& header) {
    nowDownLoading_txt->SetValue(0, header);
    nowDownLoading_txt->SetValue(1, "");
    preCount = preMax = -1;
}

void MenuGUIDownloadAssets::SetDownloadGaugeCount(int count, int max) {
    if (count == preCount && max == preMax) return;
    nowDownLoading_txt->SetValue(1, Format(BootWord.DownloadAsset.count.text(), count, max));
    preCount = count;
    preMax = max;
}

FrameTask MenuGUIDownloadAssets::LoadingWordChange(std::vector<std::string> word) {
    for (size_t i = 0;; ++i) {
        nowDownLoading_txt->SetValue(0, word[i % word.size()]);
        co_await RealSeconds(1);
    }
}

bool MenuGUIDownloadAssets::isLoadCompleted() const {
    const bool isFetching = AssetListNetwork::GetDownloadCount().max > 0 && !AssetListNetwork::isDownloadCompletedAssets();
    const bool isLong = isFetching || (m_Began && Time().sinceStart() > *m_Began + patience);
    return MenuGUIBehaviour::isLoadCompleted() && (isLong || MenuGUIDialogParameter::isOpen());
}

void MenuGUIDownloadAssets::OnShowScreenCompleted() {
    MenuGUIBehaviour::OnShowScreenCompleted();
    animator()->SetBool("Show", true);
    m_IsSeen = true;
}

// --- what happens ---------------------------------------------------------------------------------------------------

void MenuGUIDownloadAssets::OnStart() {
    MenuGUIBehaviour::OnStart();
    m_Began = Time().sinceStart();
    TheDisplay().frameRate = frameRate;
    m_Progress.SetProgress(0);
    wifiConnection->text(BootWord.DownloadAsset.wifiConnection);
    Start(DownloadLogic());
}

void MenuGUIDownloadAssets::OnDestroyed() { TheDisplay().frameRate = ScreenSettings::basicFrameRate; }

FrameTask MenuGUIDownloadAssets::DownloadLogic() {
    SetDownloadGauge(BootWord.DownloadAsset.initializing);
    MasterDataManager::ClearAllLoadedMasters();
    std::string assetAdress;
    co_await StartSession(assetAdress);
    for (bool isMended = false;;) {
        co_await DownloadAssets(assetAdress);
        AssetListUtility::TakeDiscarded();                    // those are here again
        co_await LoadMasters();
        const bool isDamaged = AssetListUtility::TakeDiscarded() && !std::exchange(isMended, true);
        if (!isDamaged && MasterDataManager::isPlayable()) break;
        if (!isDamaged) co_await ApiDialogs::ShowErrorDialog();
        MasterDataManager::ClearAllLoadedMasters();
    }
    co_await EndDownloadLogic();
}

FrameTask MenuGUIDownloadAssets::StartSession(std::string& assetAdress) {
    for (;;) {
        Api_Start start(Api_Start::LoginType::FirstRun);
        co_await start.communicate();
        assetAdress = start.assetAdress();
        if (start.isSuccess()) co_return;
        co_await ApiDialogs::ShowErrorDialog();
    }
}

FrameTask MenuGUIDownloadAssets::DownloadAssets(std::string assetAdress) {
    SetDownloadGauge(BootWord.DownloadAsset.downloading);
    const TaskHandle words = Start(LoadingWordChange({"ダウンロード中です", "Now Downloading", "在下載"}));
    const auto progress = AssetListNetwork::DownloadAllAssets(assetAdress);
    co_await Until([] { return AssetListNetwork::isLoadedDownloadCount(); });
    for (bool isCompleted = false; !isCompleted;) {
        isCompleted = AssetListNetwork::isDownloadCompletedAssets();
        m_Progress.SetProgress(progress->progress());
        const auto [count, max] = AssetListNetwork::GetDownloadCount();
        SetDownloadGaugeCount(count, max);
        co_await NextFrame();
    }
    words.Stop();
}

FrameTask MenuGUIDownloadAssets::LoadMasters() {
    SetDownloadGauge(BootWord.DownloadAsset.dataDeploying);
    const TaskHandle words = Start(LoadingWordChange({"データ展開中です", "Now Deploying", "在部署過程中"}));
    const auto progress = MasterDataManager::LoadAndCacheMasters();
    for (bool isCompleted = false; !isCompleted;) {
        co_await NextFrame();
        isCompleted = MasterDataManager::isLoadCompletedMasters();
        m_Progress.SetProgress(progress->progress());
    }
    words.Stop();
}

FrameTask MenuGUIDownloadAssets::EndDownloadLogic() {
    animator()->SetBool("Show", false);
    if (m_IsSeen) co_await Seconds(animator()->GetFloat("EndDownloadWaitTime"));
    ScreenTransition::LoadScene("Title");
}

// --- interruptions --------------------------------------------------------------------------------------------------

void MenuGUIDownloadAssets::OnPause(bool paused) {
    if (paused) AssetListNetwork::SaveDownloadProcess();
}
void MenuGUIDownloadAssets::OnQuit() { AssetListNetwork::SaveDownloadProcess(); }

void MenuGUIDownloadAssets::ProgressBarField::fields(Fields& f) { f("m_Bar", m_Bar)("m_ProgressText", m_ProgressText); }

void MenuGUIDownloadAssets::fields(Fields& f) {
    MenuGUIBehaviour::fields(f);
    f("m_Progress", m_Progress)("nowDownLoading_txt", nowDownLoading_txt)("wifiConnection", wifiConnection);
}

} // namespace game
