#pragma once
#include "game/presentation/Forward.h"

namespace game {

/// Turns its object about the upright axis through the world's origin.
class SkyBoxRotation : public Component {
public:
    bool OnRotation = false;
    float Rotation = 0;                                       // degrees a frame

    /// Keeps the present lean from now on.
    void Reflesh();
    void OnUpdate() override;
    void fields(Fields& f) override;

private:
    float x = 0, z = 0;                                       // degrees
};

} // namespace game
