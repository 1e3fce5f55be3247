#pragma once
#include "engine/interface/text/Label.h"
#include "engine/picture/cameras/Camera.h"
#include "engine/picture/drawers/MeshDrawer.h"
#include "game/foundation/Game.h"

namespace game {

/// The car's name on the wall behind it, as wide as the wall. The letters are drawn once, by a camera of their own.
class CarNameBoard : public Component {
public:
    /// Writes its name on all boards there are; an unknown car has none.
    static void ShowCar(const std::string& carId);
    void Show(const std::string& name);

    void OnCreated() override;
    void OnDestroyed() override;
    void fields(Fields& f) override;

private:
    FrameTask DrawLetters();

    Ref<Camera> m_Eye;
    Ref<Label> m_Label;
    Ref<MeshDrawer> m_Wall;
    Ref<RenderTexture> m_Picture;
    TaskHandle m_Drawing;
};

} // namespace game
