#pragma once
#include "engine/picture/drawers/Drawer.h"
#include "engine/picture/things/BillboardMesh.h"

namespace engine {

/// The glow around a lamp, of the same size on the screen however far it is. It comes and goes at its fade speed.
class Flare : public Drawer {
public:
    static constexpr int order = 11000;
    float size = 0.06f;                                       // share of the picture's height
    Colour colour{1, 0.9f, 0.7f, 1};
    float fadeSpeed = 3;                                      // a second; 999 shows it in the next picture
    float brightness = 1;
    bool oneWay = false;                                      // seen from where its object looks; the body it sits in doesn't cut it

    Bounds bounds() const override;
    void Gather(DrawList& list) override;
    void OnLateUpdate() override;
    void fields(Fields& f) override;

private:
    float m_Shown = 0;                                        // 0..1 of the brightness
    BillboardMesh m_Board;
    Mesh* m_Mesh = nullptr;                                   // the board's; made anew only when its colour changes
    Colour8 m_MeshColour;
};

} // namespace engine
