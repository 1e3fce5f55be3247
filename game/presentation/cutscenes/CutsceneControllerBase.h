#pragma once
#include "engine/values/Colour.h"
#include "game/presentation/Forward.h"
#include <map>

namespace game {

/// What the manager offers the player around a cutscene.
struct CutsceneControllerSetting {
    bool skipButtonEnabled = true;
    bool tapToNextButtonEnabled = true;                       // off: it goes on as soon as it is ready
    Colour fadeBackgroundColor{0, 0, 0, 1};
    bool useIntroFadeInOut = true;                            // dark before it is loaded, light when its main part begins

    static CutsceneControllerSetting GetDefaultSetting() { return {}; }
};

/// Sits at the root of a cutscene's template. `CutsceneManager` calls its operations in the order in which they stand here; all
/// tasks are stepped by the manager, once a frame.
class CutsceneControllerBase : public Component {
public:
    /// Asked of the template before anything is loaded, and again of the loaded cutscene.
    virtual CutsceneControllerSetting GetCutsceneSetting() const { return {}; }
    virtual FrameTask CutsceneInitialize();
    /// `co_yield true` tells that the player may go on. Without it, only a skip ends the cutscene.
    virtual FrameTask CutsceneMain();
    virtual void SkipCutscene() {}
    virtual void TapToNextCutscene() {}
    /// Runs while the screen grows dark, and not a step longer.
    virtual FrameTask CutsceneFadeOuting();
    /// The screen is dark.
    virtual void CutsceneEnd() {}

    /// The player has pressed skip or next.
    bool isFadeOuting() const { return m_IsFadeOuting; }

    // --- for the manager
    void SetCutsceneOverrayController(const Ref<CutsceneOverrayController>& controller) { overrayController = controller; }
    std::function<void()> GetInternalCutsceneEndCallbacks();
    void InternalCutsceneEndCallbacks() { m_IsFadeOuting = true; }

    // --- called by the template's clips. A flag that nobody has waited for yet is lost.
    void SetEnableAnimationFlag(const std::string& flagKey) { SetAnimationFlag(flagKey, true); }
    void SetDisableAnimationFlag(const std::string& flagKey) { SetAnimationFlag(flagKey, false); }
    void operations(Operations& o) override;

protected:
    /// `yieldReturn` hears in each frame how long it took, or with `isProgress` how much of the time is over, 0..1.
    FrameTask WaitForSeconds(float second, std::function<void(float)> yieldReturn = {}, bool isUnscaled = false, bool isProgress = false);
    /// The flag stays raised for later waits.
    FrameTask WaitForAnimationFlag(std::string flagKey, std::function<void()> yieldReturn = {});
    /// One after the other.
    FrameTask RunnedCoroutines(std::function<void()> endCallback, std::vector<FrameTask> coroutines);

    // The overlay is there from the initial data on.
    /// Dark, the call, light again.
    FrameTask FadeoutToFadeInScreen(std::function<void()> fadeoutCalledMethod);
    FrameTask FadeoutToFadeInScreen(FrameTask fadeoutCalledTask);
    void StartFadeout(std::function<void()> endCallback = {});
    void StartFadein(std::function<void()> endCallback = {});
    /// Only the hint; the button behind it is the manager's.
    void SetActiveTapToNextButton(bool isEnabled, bool isHideFirst = false);

    Ref<CutsceneOverrayController> overrayController;

private:
    void SetAnimationFlag(const std::string& flagKey, bool isOn);

    std::map<std::string, bool> m_AnimationFlags;
    bool m_IsFadeOuting = false;
};

/// Neither skipped nor tapped away: it ends when it is ready.
class AutoCloseCutsceneControllerBase : public CutsceneControllerBase {
public:
    CutsceneControllerSetting GetCutsceneSetting() const override { return {.skipButtonEnabled = false, .tapToNextButtonEnabled = false}; }
};

} // namespace game
