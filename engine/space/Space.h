#pragma once
#include "engine/core/Engine.h"
#include "engine/core/Layers.h"
#include "engine/space/BoxShape.h"

namespace engine {

struct RayHit {
    Ref<BoxShape> box;
    float distance = 0;
    Vector3 point{0}, normal{0};
    bool isTrigger = false;
};

/// Knows all boxes. After every fixed step the way of each moving one since its last step is tested against all triggers,
/// so that each passage is reported once, whatever the frame rate.
class Space : public Service {
public:
    /// Sorted by distance. A box in which the ray begins is not hit; length 0 hits nothing.
    std::vector<RayHit> All(Vector3 origin, Vector3 direction, float length, LayerMask layers = {}) const;

    void Join(BoxShape& box);
    void Leave(BoxShape& box);
    void OnFixedStep() override;
    void OnRestart() override;

private:
    struct Mover {
        Ref<BoxShape> box;
        Ref<MovingBody> body;
        Vector3 last;
        bool begun = false;
    };
    struct Passage {
        float when;                                           // 0..1 of the step's way
        bool entered;
        Ref<BoxShape> mover, trigger;
    };
    void Test(Mover& mover, std::vector<Passage>& passages);
    void Tell(const Passage& passage);
    bool IsInside(const BoxShape& mover, const BoxShape& trigger) const;

    std::vector<Ref<BoxShape>> m_Boxes;
    std::vector<Mover> m_Movers;
    std::vector<std::pair<Ref<BoxShape>, Ref<BoxShape>>> m_Inside;    // mover, trigger
};
Space& Rays();

void AddSpaceServices(Engine& engine);

} // namespace engine
