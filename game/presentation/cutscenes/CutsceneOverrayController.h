#pragma once
#include "engine/values/Colour.h"
#include "game/presentation/Forward.h"

namespace engine {
class Button;
class Graphic;
class Label;
}

namespace game {

/// Lies over every cutscene: darkens the screen and holds the buttons. It runs on real time.
class CutsceneOverrayController : public Component {
public:
    static constexpr int cameraDepth = 45;                    // above all cameras of cutscenes

    /// Each lasts `_fadeInOutInterval`; how it looks is the template's animation.
    FrameTask OnBlackOut() { return Fade(true); }
    FrameTask OnBlackIn() { return Fade(false); }
    void SetBackgroundColor(Colour color);

    void ShowSkipButton() { SetSkipButtonEnabled(true); }
    void SetSkipButtonEnabled(bool isEnabled);
    void SetActiveTapToNextButton(bool isEnabledInteractable);
    void ShowTapToNextButtonUI();
    void HideTapToNextButtonUI(bool isFirst);
    /// They replace the ones before.
    void SetSkipButtonCallback(std::function<void()> callback);
    void SetShowTapToNextButtonCallback(std::function<void()> callback);
    void AllDeactiveObjects();

    bool isShowTapToNextButton = false;

    void OnCreated() override;
    void fields(Fields& f) override;

private:
    FrameTask Fade(bool isBlack);

    float _fadeInOutInterval = 1;                             // seconds
    Ref<Animator> _animator;
    Ref<Button> _skipButton, _tapToNextButton;
    Ref<Graphic> _tapToNextButtonGraphic;
    Ref<SceneObject> _tapToNextButtonObject;
    Ref<Camera> _camera;
    Ref<Graphic> _background;
    Ref<Label> _tapToNextText;
};

} // namespace game
