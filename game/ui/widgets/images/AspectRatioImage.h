#pragma once
#include "engine/interface/layout/LayoutElement.h"
#include "game/foundation/Game.h"

namespace engine {
class Image;
class Sprite;
}

namespace game {

/// Gives its object the proportions of the picture that the image on it shows. In a layout it is as large as it is.
class AspectRatioImage : public Component, public LayoutElement {
public:
    /// After the picture may have changed; nothing happens when it has not.
    void UpdateDirty();
    void ForceUpdate();
    Ref<Image> image() const;

    void OnEnabled() override { UpdateDirty(); }
    void OnLateUpdate() override { UpdateDirty(); }
    LayoutWish LayoutWishes(int axis) override;
    int layoutPriority() const override { return 1; }

private:
    Ref<Sprite> m_Fitted;
};

} // namespace game
