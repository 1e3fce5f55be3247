#pragma once
#include "engine/picture/drawers/Drawer.h"
#include "game/presentation/Forward.h"

namespace game {

/// Many small lamps on one thing that moves, seen twice: as themselves (first material) and mirrored in the wet road (second one).
/// Both are the materials of the road that it stands on.
class LampChain : public Drawer {
public:
    /// Lamps at equal distances.
    struct Row {
        Vector3 from{0}, to{0};
        int count = 1;
        float size = 0.1f;                                    // radius of the halo, units of this object
        void fields(Fields& f);
    };

    Bounds bounds() const override;
    void Gather(DrawList& list) override;
    void OnCreated() override;
    void OnDestroyed() override;
    void fields(Fields& f) override;

private:
    void Rebuild();

    std::vector<Row> m_Rows;
    Colour m_Colour;
    float m_Strength = 1;
    float m_Lit = 1;                                          // share of each row that burns, from its beginning
    float m_GroundHeight = 0;                                 // of the road, in the world
    bool m_IsRunning = false;                                 // a dark gap runs along them
    Ref<Mesh> m_Mesh;
    std::vector<Vector3> m_Places;
    std::vector<Colour8> m_Colours;
    std::vector<Vector2> m_Uvs;
};

/// The light that a moving lamp throws on a wet road, from where its object is. It draws the road's mesh once more.
class RoadGlow : public Drawer {
public:
    Bounds bounds() const override { return {{}, Vector3(1e6f)}; }
    void Gather(DrawList& list) override;
    void fields(Fields& f) override;

private:
    Ref<Mesh> m_Road;                                         // in the world's coordinates
    Colour m_Colour;
    float m_Strength = 1;
    float m_Reach = 8;                                        // units until it is half as strong
};

} // namespace game
