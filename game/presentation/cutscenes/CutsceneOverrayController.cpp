/*
 * Drives the overlay's animator, buttons and background on behalf of the manager and the
 * cutscenes. A fade sets an animator flag and then waits a fixed real time, so its task ends by
 * the clock and not by the animation. Clicks go to callbacks that the manager sets anew for each
 * cutscene it loads. Most parts are optional: where a reference is empty, its step is left out.
 */
#include "game/presentation/cutscenes/CutsceneOverrayController.h"
#include "engine/animation/Animator.h"
#include "engine/core/Clock.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/text/Label.h"
#include "game/ui/base/MenuGUIUtility.h"
#include "game/words/CommonWords.h"

namespace game {

static void Show(const Ref<SceneObject>& object, bool isShown) {
    if (object) object->SetActive(isShown);
}
static Ref<SceneObject> ObjectOf(const Ref<Button>& button) { return button ? &button->object() : nullptr; }

void CutsceneOverrayController::OnCreated() {
    if (const auto canvas = Get<Canvas>()) MenuGUIUtility::SetInitializeIndividual(canvas);
    if (_camera) _camera->depth = cameraDepth;
    if (_tapToNextText) _tapToNextText->text(CommonWord.ETC.tapToNext.text());
}

FrameTask CutsceneOverrayController::Fade(bool isBlack) {
    if (_animator) _animator->SetBool("BlackFill", isBlack);
    // With an interval of 1 and frames of 0.25 seconds it waits four frames. An interval shorter
    // than the animation lets the caller go on before the screen has fully changed. Without an
    // animator the time still passes.
    for (float timer = 0; timer < _fadeInOutInterval; timer += Time().realFrame()) co_await NextFrame();
}

void CutsceneOverrayController::SetBackgroundColor(Colour color) {
    if (_background) _background->colour(color);
}

void CutsceneOverrayController::SetSkipButtonEnabled(bool isEnabled) { Show(ObjectOf(_skipButton), isEnabled); }

void CutsceneOverrayController::SetActiveTapToNextButton(bool isEnabledInteractable) {
    if (_tapToNextButtonGraphic) _tapToNextButtonGraphic->enabled(isEnabledInteractable);
    Show(_tapToNextButtonObject, isEnabledInteractable);
}

void CutsceneOverrayController::ShowTapToNextButtonUI() {
    if (_animator) _animator->SetTrigger("ShowTapToNext");
    // The manager reads this when the cutscene ends, to know whether the hint has to be hidden.
    isShowTapToNextButton = true;
}
void CutsceneOverrayController::HideTapToNextButtonUI(bool isFirst) {
    if (_animator) _animator->SetTrigger(isFirst ? "HideTapToNextFirst" : "HideTapToNext");
    isShowTapToNextButton = false;
}

void CutsceneOverrayController::SetSkipButtonCallback(std::function<void()> callback) {
    if (!_skipButton) return;
    _skipButton->onClick.RemoveAll();
    if (callback) _skipButton->onClick.Add(this, std::move(callback));
}

void CutsceneOverrayController::SetShowTapToNextButtonCallback(std::function<void()> callback) {
    if (!_tapToNextButton) return;
    // Emptied first, since `Add` would otherwise leave the former cutscene's callback beside the
    // new one.
    _tapToNextButton->onClick.RemoveAll();
    _tapToNextButton->onClick.Add(this, [this, callback] {
        // After a tap the cutscene is on its way out, so the skip button goes before the callback
        // runs.
        SetSkipButtonEnabled(false);
        if (_animator) _animator->SetTrigger("HideTapToNext");
        if (callback) callback();
    });
}

void CutsceneOverrayController::AllDeactiveObjects() {
    // The overlay outlives the cutscene while the screen grows light, and its buttons must not be
    // pressed in that time.
    SetSkipButtonEnabled(false);
    Show(ObjectOf(_tapToNextButton), false);
}

void CutsceneOverrayController::fields(Fields& f) {
    Component::fields(f);
    f("_fadeInOutInterval", _fadeInOutInterval)("_animator", _animator)("_skipButton", _skipButton)("_tapToNextButton", _tapToNextButton);
    f("_tapToNextButtonGraphic", _tapToNextButtonGraphic)("_tapToNextButtonObject", _tapToNextButtonObject);
    f("_camera", _camera)("_background", _background)("_tapToNextText", _tapToNextText);
}

} // namespace game
