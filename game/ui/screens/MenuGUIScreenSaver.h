#pragma once
#include "game/ui/base/MenuGUIAnimatorState.h"

namespace engine {
class Area;
class Image;
class Sprite;
}

namespace game {

/// Lets pictures pass slowly behind a window that is smaller than they are, one after the other.
class MenuGUIScreenSaver : public Component {
public:
    void OnStart() override;
    void OnLateUpdate() override;
    void fields(Fields& f) override;

private:
    enum class ScreenSaverState { StartFade, Scroll };
    void BeginScroll();
    void ScrollOn();
    void ShowNext();

    Ref<Animator> _animator;                                  // triggers "Show" and "ChangeImage"; "Speed" in units a second
    Ref<Image> _frontImage, _backImage;                       // both hang in the window's upper left; the next picture lies behind
    std::vector<Ref<Sprite>> _screenImageSprites;

    ScreenSaverState state = ScreenSaverState::StartFade;
    size_t currentSprite = 0;
    bool isShowTrigger = false;
};

} // namespace game
