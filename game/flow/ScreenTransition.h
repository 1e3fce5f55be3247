#pragma once
#include "game/foundation/IGameBehaviour.h"
#include "game/foundation/Singleton.h"

namespace game {

class MenuGUI_LoadingScreen;

/// Changes scenes: saves the game, covers the screen, lets what is old come to its end, and uncovers the screen when every
/// behaviour of the new scene has loaded. Nothing can be touched meanwhile.
///
/// One change runs at a time. Of the scenes that are asked for meanwhile, the last one follows, and the change no longer waits
/// for behaviours that would go at once. What fails ends the change, not the game: touches come back and the screen is uncovered.
class ScreenTransition : public InternalSingletonBehaviour<ScreenTransition> {
public:
    static constexpr const char* LoadingPanelObjectName = "LoadingScreen";
    static constexpr double longestFarewell = 5;              // real seconds given to the dialogs to close

    /// Before the service has started, the last scene asked for is the first one of the game.
    static void LoadScene(const std::string& sceneName);
    /// Runs before the next scene is loaded, while the screen is covered.
    static void AddTask(FrameTask task);
    /// For those who add a scene to the one being shown: its behaviours are waited for too.
    static void ForceReFindGameBehaviours();

    /// Until touches come back.
    static bool isChanging();
    /// The old scene is still there, but what it needs is being released: what fails in it now is of no consequence. Its last
    /// moments, `OnDestroyed`, count again.
    static bool isLeaving();
    /// What the new scene waits for may never come: it is shown as it is. False when no scene is being waited for.
    static bool GiveUpWaiting();

    void OnStart() override;

private:
    FrameTask ChangeScenes(bool isSkipPlayLoadingPanel);
    FrameTask ChangeScene(std::string sceneName, bool isSkipPlayLoadingPanel);
    FrameTask CoverScreen(bool isSkipPlayLoadingPanel);
    FrameTask ReplaceScene(std::string sceneName);
    FrameTask InitializeScene();
    FrameTask GarbadgeCollection(bool isTotaly);
    void LoadingPanelFinished();

    Ref<MenuGUI_LoadingScreen> loadingPanel;                  // none before the start
    std::vector<Ref<IGameBehaviour>> menuGUIBases;            // of the scene being shown
    bool forceReFindGameBehaviours = false;
    bool m_IsChanging = false;
    bool m_IsLeaving = false;
    bool m_IsWaiting = false;                                 // for the behaviours of the new scene
};

} // namespace game
