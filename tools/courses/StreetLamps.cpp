#include "tools/courses/StreetLamps.h"
#include "tools/courses/Landmarks.h"

namespace courses {

/// Bends over the lane.
static void BuildArm(const Spot& s, vec3 colour, float x, float arm) {
    constexpr float height = 3.5f;
    const vec3 head{x - arm, height + 0.16f, 0};
    s.Beam({x, height, 0}, head, 0.03f, darkSteel);
    s.Box(head, {0.2f, 0.035f, 0.07f}, darkSteel, colour * 0.6f);
    s.Light(head - up * 0.1f, colour * 1.5f, 4.2f);
    s.ShineWet(head - up * 0.06f, colour, 2.6f);
}

void BuildStreetLamp(const Spot& s, LampKind kind, vec3 colour) {
    constexpr float x = 0.35f;
    colour = WithoutDazzling(colour);
    switch (kind) {
    case LampKind::Arm: s.Pole({x, 0, 0}, 3.5f, 0.045f, darkSteel), BuildArm(s, colour, x, 1.15f); break;
    case LampKind::Twin: s.Pole({x, 0, 0}, 3.5f, 0.05f, steel), BuildArm(s, colour, x, 1.15f), BuildArm(s, colour, x, -1); break;
    case LampKind::Bulb: {                                    // a tin shade on a wooden pole
        s.Pole({x, 0, 0}, 4.1f, 0.07f, wood), s.Beam({x, 2.7f, 0}, {x - 0.6f, 2.85f, 0}, 0.02f, black);
        s.section().Tube(s.At(x - 0.6f, 2.66f), s.At(x - 0.6f, 2.86f), 0.24f, 0.04f, 6, vec3(0.12f));
        for (const float y : {3.6f, 3.95f}) s.Box({x, y, 0}, {0.34f, 0.025f, 0.03f}, wood);
        s.Light({x - 0.65f, 2.5f, 0}, colour * 1.5f, 3.6f), s.ShineWet({x - 0.6f, 2.62f, 0}, colour, 2);
        break;
    }
    case LampKind::Mast: {                                    // four floodlights high above a yard
        s.Pole({x + 0.4f, 0, 0}, 6.4f, 0.08f, darkSteel, 6);
        for (const float z : {-0.45f, 0.45f})
            s.Box({x + 0.25f, 6.4f, z}, {0.22f, 0.14f, 0.2f}, darkSteel),
                s.Plate({x + 0.25f, 6.4f, z - 0.21f}, 0.18f, 0.11f, vec3(0), colour);
        s.Light({x - 0.9f, 5, 0}, colour * 2.1f, 6.4f), s.ShineWet({x, 6.3f, -0.5f}, colour, 3.6f);
        break;
    }
    }
}

} // namespace courses
