#pragma once
#include "game/presentation/cutscenes/CutsceneControllerBase.h"

namespace game {

/// Plays one cutscene at a time, under an overlay that darkens the screen and holds the buttons.
///
/// Played by name, a cutscene is made from its template, destroyed at its end, and the screen grows light again. One that the
/// caller holds stays in the scene, with the screen as its last fade left it.
class CutsceneManager : public Component {
public:
    static constexpr const char* CutsceneOverrayCanvasPath = "CutsceneOverrayCanvas";
    static constexpr const char* CutsceneResourcesPath = "Cutscenes/{0}";
    static constexpr Vector3 instancePosition{0, 500, 0};     // far from all that scenes show

    /// Made at first use; stays for the whole run.
    static Ref<CutsceneManager> instance();

    using Callback = std::function<void()>;
    /// `start` is called when the screen is dark, before anything of the cutscene exists; then `initialDataSet` with the loaded
    /// controller (none if it is no T); `ended` when it has ended in whatever way, once. The result ends it at once.
    template <class T = CutsceneControllerBase, class Cutscene>
    static Callback PlayCutscene(const Cutscene& nameOrInstance, Callback start = {}, Callback ended = {},
                                 std::function<void(const Ref<T>&)> initialDataSet = {}) {
        InitialData initialData;
        if (initialDataSet)
            initialData = [initialDataSet](CutsceneControllerBase& loaded) { initialDataSet(Ref<T>(dynamic_cast<T*>(&loaded))); };
        return instance()->Play(nameOrInstance, std::move(start), std::move(ended), std::move(initialData));
    }
    /// The controller of a copy, or of the template itself.
    static Ref<CutsceneControllerBase> LoadCutscene(const std::string& cutsceneName, bool isInstance, bool isActive);
    /// As if the player had pressed skip; nothing runs = nothing happens.
    static void SkipCutscene();
    static bool isRunning();
    /// Loads the overlay before it is needed.
    static Ref<SceneObject> LoadWarmupObjects();

    /// Ends it wherever it is; its end is told.
    void DisposeCurrentCutscene();
    void OnClickSkipButton();
    void OnClickTapToNextButton();

private:
    using InitialData = std::function<void(CutsceneControllerBase&)>;
    Callback Play(const std::string& cutsceneName, Callback start, Callback ended, InitialData initialData);
    Callback Play(const Ref<CutsceneControllerBase>& cutscene, Callback start, Callback ended, InitialData initialData);

    /// What is called on the way, and how the screen changes.
    struct Run {
        std::string name;                                     // empty: the instance
        Ref<CutsceneControllerBase> instance;
        CutsceneControllerSetting first;                      // told before it is loaded
        Callback start;
        InitialData initialData;
    };
    void Begin(Run run, Callback ended);
    void ShowOverlay(const CutsceneControllerSetting& setting);
    FrameTask PlayCutsceneCoroutine(Run run);
    void Load(const Run& run);
    FrameTask RunMain(FrameTask blackIn);
    FrameTask RunFadeOut(Colour background);
    void End(bool isMade);
    FrameTask CutsceneFinalize();

    Ref<CutsceneControllerBase> m_CutsceneController;
    Ref<CutsceneOverrayController> m_OverrayCanvas;
    Callback m_CutsceneEndInternalCallback, m_CachedCutsceneEndedCallback;
    TaskHandle m_CurrentRunCutscene, m_CutsceneFinalize;
    FrameTask m_Main;
    bool m_IsBeginning = false;                               // its first step runs, before it has a handle
    bool m_IsShowNextButton = false, m_IsSkipButtonClicked = false, m_IsTappedNextButton = false;
};

} // namespace game
