#pragma once
#include "engine/interface/layout/LayoutElement.h"
#include "game/foundation/Game.h"

namespace engine {
class Area;
}

namespace game {

/// A window as high as what is seen through it, up to a limit. Only beyond that there is something to scroll, and a bar.
class ScrollWindow : public Component, public LayoutElement {
public:
    LayoutWish LayoutWishes(int axis) override;
    int layoutPriority() const override { return 1; }         // the content decides, not the window's picture

    void OnLateUpdate() override;
    void fields(Fields& f) override;

private:
    Ref<Area> content;
    Ref<SceneObject> bar;
    float most = 1000;
    float m_ContentHeight = 0;
};

} // namespace game
