#pragma once
#include "game/foundation/Game.h"

namespace engine {
class Canvas;
}

namespace game {

class Tweener;

/// Plays all tweens of its object from their beginnings whenever the object is switched on.
class TweenerActivePlay : public Component {
public:
    void PlayTween();

    void OnEnabled() override { EnabledTweens(); }
    void OnDisabled() override { DisabledTweens(); }
    void OnLateUpdate() override;
    void fields(Fields& f) override;

protected:
    void EnabledTweens() { isActive = true; }
    /// Shows what they start from.
    void DisabledTweens();

private:
    const std::vector<Ref<Tweener>>& GetTweens();

    bool autoDisable = false;                                 // switches the object off once the longest has ended
    std::vector<Ref<Tweener>> tween;                          // the one that ends last stands last
    bool allDisabled = false;
    bool isActive = false;                                    // to be played at the end of this frame
};

/// The same with the canvas on its object.
class TweenerCanvasPlay : public TweenerActivePlay {
public:
    void OnEnabled() override;
    void OnDisabled() override {}
    void OnLateUpdate() override;

private:
    Ref<Canvas> canvas;
    bool canvasEnabled = false;
};

} // namespace game
