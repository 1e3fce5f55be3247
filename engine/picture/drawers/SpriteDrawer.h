#pragma once
#include "engine/picture/drawers/Drawer.h"
#include "engine/picture/things/Sprite.h"

namespace engine {

/// Shows a sprite as an upright board in the scene, around its pivot.
class SpriteDrawer : public Drawer {
public:
    Ref<Sprite> sprite;
    Colour colour{1, 1, 1, 1};
    bool flipX = false;

    Bounds bounds() const override;
    void Gather(DrawList& list) override;
    void OnDestroyed() override;
    void fields(Fields& f) override;

private:
    /// What the mesh was built from.
    struct Board {
        Ref<Sprite> sprite;
        Rect rect;
        Vector2 pivot;
        float scale = 0;
        Colour colour;
        bool flipX = false;
        bool operator==(const Board&) const = default;
    };
    void BuildBoard();

    Board m_Built;
    Ref<Mesh> m_Board;
};

} // namespace engine
