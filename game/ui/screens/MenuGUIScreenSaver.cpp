#include "game/ui/screens/MenuGUIScreenSaver.h"
#include "engine/animation/Animator.h"
#include "engine/core/Clock.h"
#include "engine/interface/canvas/Image.h"

namespace game {

static void SetStartPosition(const Image& image) { AreaOf(image.object()).anchoredPosition({0, 0}); }

/// Without a picture, an image is white.
void MenuGUIScreenSaver::OnStart() {
    SetStartPosition(*_frontImage);
    _frontImage->enabled(!_screenImageSprites.empty());
    _backImage->enabled(false);
    if (!_screenImageSprites.empty()) _frontImage->sprite(_screenImageSprites[currentSprite]);
}

void MenuGUIScreenSaver::OnLateUpdate() {
    if (_screenImageSprites.empty()) return;
    if (state == ScreenSaverState::Scroll) ScrollOn();
    else if (!MenuGUIAnimatorState(_animator).IsPlaying()) BeginScroll();
}

void MenuGUIScreenSaver::BeginScroll() {
    state = ScreenSaverState::Scroll;
    _frontImage->sprite(_screenImageSprites[currentSprite]);
    SetStartPosition(*_frontImage);
    if (std::exchange(isShowTrigger, false)) _animator->SetTrigger("Show");
}

/// To the left and upwards, until the picture's lower right corner has come into the window's.
void MenuGUIScreenSaver::ScrollOn() {
    _backImage->enabled(false);                               // figures are cut out: it would be seen behind them
    Area& picture = AreaOf(_frontImage->object());
    const Vector2 beyond = picture.size() - picture.parentArea()->size();
    const Vector2 passed{-picture.anchoredPosition().x, picture.anchoredPosition().y};
    if (passed.x >= beyond.x && passed.y >= beyond.y) return ShowNext();
    const float step = _animator->GetFloat("Speed") * Time().realFrame();
    picture.anchoredPosition(
        {-std::min(passed.x + step, std::max(beyond.x, passed.x)), std::min(passed.y + step, std::max(beyond.y, passed.y))});
}

void MenuGUIScreenSaver::ShowNext() {
    state = ScreenSaverState::StartFade;
    currentSprite = (currentSprite + 1) % _screenImageSprites.size();
    _backImage->sprite(_screenImageSprites[currentSprite]);
    _backImage->enabled(true);
    SetStartPosition(*_backImage);
    _animator->SetTrigger("ChangeImage");
    isShowTrigger = true;
}

void MenuGUIScreenSaver::fields(Fields& f) {
    Component::fields(f);
    f("_animator", _animator)("_frontImage", _frontImage)("_backImage", _backImage)("_screenImageSprites", _screenImageSprites);
}

} // namespace game
