#include "game/flow/ScreenTransition.h"
#include "engine/core/Scenes.h"
#include "engine/picture/Pictures.h"
#include "game/foundation/BehaviourCoroutine.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/sound/SoundManager.h"
#include "game/ui/base/InputBlock.h"
#include "game/ui/dialogs/MenuGUIDialogParameter.h"
#include "game/ui/screens/MenuGUI_LoadingScreen.h"

namespace game {

static PerRun<std::string> nextScene;                         // asked for and not begun
static PerRun<std::deque<FrameTask>> beforeOperationTasks;

// --- requests -------------------------------------------------------------------------------------------------------

void ScreenTransition::LoadScene(const std::string& sceneName) {
    *nextScene = sceneName;
    const auto transition = instance();
    if (transition && transition->loadingPanel && !transition->m_IsChanging) transition->Start(transition->ChangeScenes(false));
}

void ScreenTransition::AddTask(FrameTask task) { beforeOperationTasks->push_back(std::move(task)); }
void ScreenTransition::ForceReFindGameBehaviours() { instance()->forceReFindGameBehaviours = true; }

bool ScreenTransition::isChanging() { return instance() && instance()->m_IsChanging; }
bool ScreenTransition::isLeaving() { return instance() && instance()->m_IsLeaving; }
bool ScreenTransition::GiveUpWaiting() { return std::exchange(instance()->m_IsWaiting, false); }

void ScreenTransition::OnStart() {
    const auto panel = Instantiate(PackagedResources().Get<SceneObject>(LoadingPanelObjectName));
    KeepAcrossScenes(panel);
    loadingPanel = panel->Get<MenuGUI_LoadingScreen>();
    loadingPanel->EndFunction = [this] { LoadingPanelFinished(); };
    Start(ChangeScenes(true));
}

// --- the change -----------------------------------------------------------------------------------------------------

/// Without a scene to load, it shows the one that is there.
FrameTask ScreenTransition::ChangeScenes(bool isSkipPlayLoadingPanel) {
    m_IsChanging = true;
    do {
        co_await Attempt(nextScene->empty() ? InitializeScene() : ChangeScene(std::exchange(*nextScene, {}), isSkipPlayLoadingPanel),
                         "a scene change");
        m_IsLeaving = false;
    } while (!nextScene->empty());
    m_IsChanging = false;                                     // first: what is told of the end may ask for the next scene
    loadingPanel->End();
}

/// Whatever led there: before the menu, only the player's own save counts. The old scene is dark and still by now.
static void ReturnOwnSave(const std::string& sceneName) {
    const auto status = MainManagements::GetStatusDataBase();
    if (status && (sceneName == "Title" || sceneName == "DownloadAssets")) status->endSandbox();
}

/// What goes need not be drawn below the loading screen. What comes is: then all is at hand when it is uncovered.
class UnseenScene {
public:
    explicit UnseenScene(bool isCovered) { ThePictures().isCovered = isCovered; }
    UnseenScene(const UnseenScene&) = delete;
    ~UnseenScene() { ThePictures().isCovered = false; }
};

FrameTask ScreenTransition::ChangeScene(std::string sceneName, bool isSkipPlayLoadingPanel) {
    if (const auto status = MainManagements::GetStatusDataBase()) Guard([&] { status->ForceSave(); }, "saving before a scene change");
    InputBlock block;
    menuGUIBases.clear();
    co_await CoverScreen(isSkipPlayLoadingPanel);

    while (!beforeOperationTasks->empty()) {
        const FrameTask task = beforeOperationTasks->front();
        beforeOperationTasks->pop_front();
        co_await task;
    }
    const TaskHandle closing = Start(MenuGUIDialogParameter::OnCloseAllDialog());
    co_await Until([closing, end = RealNow() + longestFarewell] { return !closing.running() || RealNow() >= end; });
    closing.Stop();
    SoundManager::LetBGMFade();
    SoundManager::StopLoopingSE();                            // the other effects are heard to their end, in the next scene
    SoundManager::CleanSEHistory(false);
    const bool isFromTitle = Scenes().active().name == "Title";
    co_await ReplaceScene(sceneName);
    const uint64_t lastPicture = ThePictures().number();
    co_await InitializeScene();
    Pictures::LetTexturesRest(lastPicture);                   // what only the old scene showed
    if (isFromTitle) ThePictures().LetShadersRest(lastPicture);       // nobody comes back to it
}

FrameTask ScreenTransition::ReplaceScene(std::string sceneName) {
    const UnseenScene unseen(loadingPanel->isCovering());
    m_IsLeaving = true;
    co_await GarbadgeCollection(true);
    ReturnOwnSave(sceneName);
    const auto load = Scenes().Load(sceneName);
    co_await Finished(load);
    m_IsLeaving = false;
}

FrameTask ScreenTransition::CoverScreen(bool isSkipPlayLoadingPanel) {
    using TipsType = MenuGUI_LoadingScreen::TipsType;
    if (loadingPanel->isCovering()) co_return;                // from one scene to the next it stays as it is
    const bool hasTips = !isSkipPlayLoadingPanel && MasterDataManager::isLoadCompletedMasters();
    loadingPanel->SetTips(hasTips ? TipsType::Tips : TipsType::Default);
    if (isSkipPlayLoadingPanel) co_return;
    loadingPanel->Play();
    co_await Until([this] { return !loadingPanel->isPlaying(); });
}

FrameTask ScreenTransition::InitializeScene() {
    forceReFindGameBehaviours = true;
    m_IsWaiting = true;
    while (m_IsWaiting && nextScene->empty()) {
        if (std::exchange(forceReFindGameBehaviours, false)) menuGUIBases = FindAll<IGameBehaviour>();
        const auto isLoaded = [](const auto& behaviour) { return !behaviour || behaviour->isLoadCompleted(); };
        const bool isAllLoaded = std::all_of(menuGUIBases.begin(), menuGUIBases.end(), isLoaded);
        co_await NextFrame();
        if (isAllLoaded && !forceReFindGameBehaviours) break;
    }
    m_IsWaiting = false;
    co_await GarbadgeCollection(false);
}

FrameTask ScreenTransition::GarbadgeCollection(bool isTotaly) {
    if (isTotaly) {
        AssetListManager::ClearWithoutLoadingScreenCache();
        loadingPanel->ReleaseOtherAgents();
        co_await NextFrame();
    }
    co_await Finished(PackagedResources().ReleaseUnused());
}

void ScreenTransition::LoadingPanelFinished() {
    for (const auto& behaviour : std::vector(menuGUIBases))
        if (behaviour) Guard([&] { behaviour->OnShowScreenCompleted(); }, "the first moment of a scene");
}

} // namespace game
