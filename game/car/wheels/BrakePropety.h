#pragma once
#include "engine/picture/drawers/MeshDrawer.h"
#include "game/foundation/Game.h"

namespace game {

/// The brake of a wheel: a disc that turns and pads in a colour. Both grow with the brake's size.
class BrakePropety : public Component {
public:
    void SetBrakeSize(float size) { m_Size = size; }          // 0..1, shown by the next `SetObjectDirection`
    /// 1, or -1 for a mirrored disc.
    void SetObjectDirection(float direction);
    void SetDiskRotation(const Quaternion& rotation);
    void SetPadColor(Colour colour);

    void OnStart() override;
    void fields(Fields& f) override;

private:
    Ref<SceneObject> DiskRoot;
    Ref<MeshDrawer> PadMesh, DiskMesh;                        // the pads' parent is what grows
    float m_MaxSize = 1.5f;                                   // scale at size 1
    float m_Size = 0;
};

} // namespace game
