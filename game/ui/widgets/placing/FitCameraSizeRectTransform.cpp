#include "game/ui/widgets/placing/FitCameraSizeRectTransform.h"
#include "engine/interface/canvas/Canvas.h"

namespace game {

void FitCameraSizeRectTransform::camera(const Ref<Camera>& camera) {
    _camera = camera;
    OnAreaChanged();
}

/// Screens slide in and out to the side. The picture stays where it belongs, else one edge of it is empty meanwhile.
static float SlideOf(const Canvas& screen) { return &screen == &screen.root() ? 0 : AreaOf(screen.object()).anchoredPosition().x; }

void FitCameraSizeRectTransform::OnAreaChanged() {
    const Area& area = AreaOf(object());
    const auto canvas = area.canvas();
    if (!_camera || !canvas) return;
    const SceneObject& page = canvas->root().object();
    const Rect whole = AreaOf(canvas->root().object()).rect();
    const auto corners = area.WorldCorners();
    const Vector2 slide(SlideOf(*canvas), 0);
    const auto part = [&](Vector3 corner) {
        return glm::clamp((Vector2(page.ToLocal(corner)) - slide - whole.position()) / whole.size(), Vector2(0), Vector2(1));
    };
    const Vector2 low = part(corners[0]), high = part(corners[2]);
    _camera->viewport = {low.x, low.y, high.x - low.x, high.y - low.y};
}

void FitCameraSizeRectTransform::fields(Fields& f) {
    Component::fields(f);
    f("_camera", _camera);
}

} // namespace game
