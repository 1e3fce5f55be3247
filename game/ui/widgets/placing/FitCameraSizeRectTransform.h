#pragma once
#include "game/foundation/Game.h"

namespace engine {
class Camera;
}

namespace game {

/// Lets a camera draw only where its own rectangle lies on the page.
class FitCameraSizeRectTransform : public Component {
public:
    /// One that comes with another template.
    void camera(const Ref<Camera>& camera);

    void OnEnabled() override { OnAreaChanged(); }
    void OnAreaChanged() override;
    void OnLateUpdate() override { OnAreaChanged(); }         // a page can grow around a rectangle that stays as it is
    void fields(Fields& f) override;

private:
    Ref<Camera> _camera;
};

} // namespace game
