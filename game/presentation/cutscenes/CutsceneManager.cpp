/*
 * Takes a cutscene from its template or from the caller through darkening, loading, main part,
 * darkening again and end. `Play` reads the settings and `Begin` clears away the former run, then
 * starts one coroutine on the overlay that goes through all stages. The buttons set flags that
 * `RunMain` reads once a frame. An end comes either through `End` or through
 * `DisposeCurrentCutscene`, and both take the ended callback out of its member, so it can't be
 * told twice. `CutsceneFinalize` then lights the screen and removes the overlay, unless another
 * cutscene has taken it over.
 */
#include "game/presentation/cutscenes/CutsceneManager.h"
#include "engine/assets/Resources.h"
#include "engine/values/Format.h"
#include "game/flow/ScreenTransition.h"
#include "game/presentation/cutscenes/CutsceneOverrayController.h"
#include "game/ui/screens/MenuGUIContentBase.h"
#include "game/ui/screens/MenuGUIRoot.h"

namespace game {

static Ref<SceneObject> CutsceneTemplate(const std::string& cutsceneName) {
    return PackagedResources().Get<SceneObject>(Format(CutsceneManager::CutsceneResourcesPath, cutsceneName));
}

Ref<CutsceneManager> CutsceneManager::instance() {
    static PerRun<Ref<CutsceneManager>> manager;
    if (!*manager) {
        *manager = NewObject("CutsceneManager")->Add<CutsceneManager>();
        KeepAcrossScenes(&(*manager)->object());
    }
    return *manager;
}

Ref<SceneObject> CutsceneManager::LoadWarmupObjects() { return PackagedResources().Get<SceneObject>(CutsceneOverrayCanvasPath); }

Ref<CutsceneControllerBase> CutsceneManager::LoadCutscene(const std::string& cutsceneName, bool isInstance, bool isActive) {
    const Ref<SceneObject> source = CutsceneTemplate(cutsceneName);
    if (!source) return nullptr;
    // This is the template's own controller, good for asking its settings. Changes to it would not
    // be confined to one showing.
    if (!isInstance) return source->Get<CutsceneControllerBase>();
    const Ref<SceneObject> copy = Instantiate(source, instancePosition, NoRotation);
    copy->SetActive(isActive);
    return copy->Get<CutsceneControllerBase>();
}

bool CutsceneManager::isRunning() { return instance()->m_IsBeginning || instance()->m_CurrentRunCutscene.running(); }

void CutsceneManager::SkipCutscene() {
    if (isRunning()) instance()->OnClickSkipButton();
}

void CutsceneManager::OnClickSkipButton() {
    // The flag makes `RunMain` leave at its next step, whatever the main part is doing. The
    // controller hears of it first and is then marked as fading out.
    m_IsSkipButtonClicked = true;
    if (m_CutsceneController) m_CutsceneController->SkipCutscene();
    if (m_CutsceneEndInternalCallback) m_CutsceneEndInternalCallback();
}

void CutsceneManager::OnClickTapToNextButton() {
    // Unlike a skip, a tap ends nothing by itself: `RunMain` still waits for the main part and the
    // fade to finish. A main part that loops after reporting readiness must therefore leave its
    // loop on `TapToNextCutscene` or `isFadeOuting`.
    m_IsTappedNextButton = true;
    if (m_CutsceneController) m_CutsceneController->TapToNextCutscene();
    if (m_CutsceneEndInternalCallback) m_CutsceneEndInternalCallback();
}

// --- from the beginning to the end ------------------------------------------------------------------------------------

CutsceneManager::Callback CutsceneManager::Play(const std::string& cutsceneName, Callback start, Callback ended, InitialData initialData) {
    const auto controller = LoadCutscene(cutsceneName, false, false);
    // A cutscene that is already running is left alone here, since `Begin` is not reached.
    if (!controller) {                                        // what follows it comes at once
        Log(LogKind::Error, "There is no cutscene " + cutsceneName);
        if (start) start();
        if (ended) ended();
        return [] {};
    }
    const auto setting = controller->GetCutsceneSetting();
    Begin({cutsceneName, nullptr, setting, std::move(start), std::move(initialData)}, std::move(ended));
    return [this] { DisposeCurrentCutscene(); };
}

CutsceneManager::Callback CutsceneManager::Play(const Ref<CutsceneControllerBase>& cutscene, Callback start, Callback ended,
                                                InitialData initialData) {
    // `Begin` disposes of whatever this member holds and would destroy the very instance that is
    // to be played.
    if (cutscene == m_CutsceneController) m_CutsceneController = nullptr;     // shown once more, so it stays
    Begin({"", cutscene, cutscene->GetCutsceneSetting(), std::move(start), std::move(initialData)}, std::move(ended));
    return [this] { DisposeCurrentCutscene(); };
}

void CutsceneManager::Begin(Run run, Callback ended) {
    // This comes first because it tells the former cutscene's end and may start
    // `CutsceneFinalize`. The next line stops that task, which would otherwise light the screen
    // and destroy the overlay during the new run. The new ended callback is stored only
    // afterwards, or the disposal would call it.
    DisposeCurrentCutscene();
    m_CutsceneFinalize.Stop();
    m_CutsceneController = nullptr;
    m_CutsceneEndInternalCallback = {};
    m_CachedCutsceneEndedCallback = std::move(ended);
    m_IsShowNextButton = m_IsSkipButtonClicked = m_IsTappedNextButton = false;
    ShowOverlay(run.first);
    m_IsBeginning = true;
    // On the overlay, so that a change of the scene ends it.
    m_CurrentRunCutscene = m_OverrayCanvas->Start(PlayCutsceneCoroutine(std::move(run)));
    m_IsBeginning = false;
}

void CutsceneManager::ShowOverlay(const CutsceneControllerSetting& setting) {
    // An overlay left by the cutscene before is used again as it is, so a screen that is still
    // dark stays dark between the two.
    if (m_OverrayCanvas) return;
    m_OverrayCanvas = Instantiate(LoadWarmupObjects(), instancePosition * 2.f, NoRotation)->Get<CutsceneOverrayController>();
    // Without the intro fade the background starts transparent. `RunFadeOut` sets the real colour
    // before the screen darkens at the end.
    m_OverrayCanvas->SetBackgroundColor(setting.useIntroFadeInOut ? setting.fadeBackgroundColor : Colour{0, 0, 0, 0});
    m_OverrayCanvas->SetSkipButtonEnabled(false);
    m_OverrayCanvas->SetActiveTapToNextButton(false);
}

FrameTask CutsceneManager::PlayCutsceneCoroutine(Run run) {
    // Read once, before the first wait. Under a loading screen the player sees nothing anyway, so
    // the fade to dark is left out, but the fade to light still runs.
    const bool isCovered = ScreenTransition::isChanging();    // by the loading screen
    if (run.first.useIntroFadeInOut && !isCovered) co_await m_OverrayCanvas->OnBlackOut();
    if (run.start) run.start();
    Load(run);
    co_await m_CutsceneController->CutsceneInitialize();
    if (m_CutsceneController->GetCutsceneSetting().skipButtonEnabled) m_OverrayCanvas->ShowSkipButton();
    // The fade follows the settings read before loading, while the skip button above follows those
    // of the loaded controller, which may differ by now.
    co_await RunMain(run.first.useIntroFadeInOut ? m_OverrayCanvas->OnBlackIn() : FrameTask());
    co_await RunFadeOut(run.first.fadeBackgroundColor);
    End(!run.name.empty());
}

void CutsceneManager::Load(const Run& run) {
    m_CutsceneController = run.instance ? run.instance : LoadCutscene(run.name, true, true);
    m_CutsceneController->object().SetActive(true);
    m_CutsceneController->SetCutsceneOverrayController(m_OverrayCanvas);
    // A cutscene at the top level gets the overlay as its next sibling: with the cutscene at index
    // 3, the overlay is given 4.
    if (!m_CutsceneController->object().parent()) m_OverrayCanvas->object().siblingIndex(m_CutsceneController->object().siblingIndex() + 1);
    // The caller's data arrives after the overlay is set and before `CutsceneInitialize`, which
    // may rely on both.
    if (run.initialData) run.initialData(*m_CutsceneController);
    m_CutsceneEndInternalCallback = m_CutsceneController->GetInternalCutsceneEndCallbacks();
    m_OverrayCanvas->SetSkipButtonCallback([this] { OnClickSkipButton(); });
    m_OverrayCanvas->SetShowTapToNextButtonCallback([this] { OnClickTapToNextButton(); });
}

FrameTask CutsceneManager::RunMain(FrameTask blackIn) {
    const bool hasTapToNext = m_CutsceneController->GetCutsceneSetting().tapToNextButtonEnabled;
    for (m_Main = m_CutsceneController->CutsceneMain();; co_await NextFrame()) {
        // Both are stepped in every round, so the main part already plays while the screen grows
        // light. Joining the two calls with || would hold one back as long as the other runs.
        const bool isFading = blackIn.Step(), isPlaying = m_Main.Step();
        if (m_IsSkipButtonClicked || (!isFading && !isPlaying && m_IsTappedNextButton)) co_return;
        if (!m_CutsceneController || m_Main.failed()) co_return;              // nobody would ever end it
        const bool* isReady = m_Main.value<bool>();
        if (!isReady || !*isReady) continue;
        // Without a next button, readiness counts as the tap. If main yields true in one frame and
        // finishes in the next, the loop ends in that next frame, provided the fade is over. With
        // the button, the exchange shows it once, though the value may stay true for many frames.
        if (!hasTapToNext) m_IsTappedNextButton = true;
        else if (!std::exchange(m_IsShowNextButton, true)) {
            m_OverrayCanvas->ShowTapToNextButtonUI();
            m_OverrayCanvas->SetActiveTapToNextButton(true);
        }
    }
}

FrameTask CutsceneManager::RunFadeOut(Colour background) {
    if (m_OverrayCanvas->isShowTapToNextButton) m_OverrayCanvas->HideTapToNextButtonUI(false);
    m_OverrayCanvas->SetBackgroundColor(background);
    FrameTask leaving = m_CutsceneController ? m_CutsceneController->CutsceneFadeOuting() : FrameTask();
    for (FrameTask blackOut = m_OverrayCanvas->OnBlackOut(); blackOut.Step(); co_await NextFrame()) {
        // The main part keeps moving while the screen darkens, so the picture doesn't freeze.
        // Neither task is waited for: once it is dark, both are left where they stand.
        m_Main.Step();
        leaving.Step();
    }
}

void CutsceneManager::End(bool isMade) {
    // The main task works on the controller, so it is dropped before the controller ends and is
    // destroyed.
    m_Main = {};
    if (m_CutsceneController) m_CutsceneController->CutsceneEnd();
    if (m_CutsceneController && isMade) Destroy(&m_CutsceneController->object());
    PackagedResources().ReleaseUnused();
    m_CurrentRunCutscene = {};                                // whoever is told now may play the next one
    if (const Callback ended = std::exchange(m_CachedCutsceneEndedCallback, {})) Guard(ended);
    // If the callback has begun another cutscene, that one needs the overlay. A cutscene held by
    // the caller gets no light here either.
    if (isMade && !isRunning()) m_CutsceneFinalize = Start(CutsceneFinalize());
}

/// Where the end leads to another menu screen, the former one leaves in the dark.
FrameTask CutsceneManager::CutsceneFinalize() {
    m_OverrayCanvas->AllDeactiveObjects();
    const auto former = MenuGUIContentBase::current();
    co_await NextFrame();                                     // whoever waited for the end goes on first
    // Goes on at once if no menu switch is under way, otherwise when the switch is over or another
    // screen has become current.
    co_await Until([former] { return !MenuGUIRoot::isSwitching() || MenuGUIContentBase::current() != former; });
    if (!m_OverrayCanvas) co_return;                          // gone with its scene
    co_await m_OverrayCanvas->OnBlackIn();
    if (m_OverrayCanvas) Destroy(&m_OverrayCanvas->object());
    PackagedResources().ReleaseUnused();
}

void CutsceneManager::DisposeCurrentCutscene() {
    // Must be read before the handle is cleared, after which `isRunning` would no longer tell.
    const bool wasRunning = isRunning();
    m_CurrentRunCutscene.Stop();
    m_CurrentRunCutscene = {};
    if (m_CutsceneController && wasRunning) Guard([&] { m_CutsceneController->CutsceneEnd(); });      // it gives back what it took
    // An instance held by the caller is destroyed here too, even one that has already ended,
    // because `End` leaves the reference in place.
    if (m_CutsceneController) Destroy(&m_CutsceneController->object());
    PackagedResources().ReleaseUnused();
    const Callback ended = std::exchange(m_CachedCutsceneEndedCallback, {});  // unheard if a new scene has ended the cutscene
    if (!wasRunning) return;
    if (ended) Guard(ended);
    if (m_OverrayCanvas && !isRunning()) m_CutsceneFinalize = Start(CutsceneFinalize());
}

} // namespace game
