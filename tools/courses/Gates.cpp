/*
 * Builds what stands over the road or right beside it, such as gates, bridges and canopies, out of
 * simple shapes. Every maker takes a Spot and works in its frame: x runs across the road from its
 * middle, y up and z along it, with negative z on the side of s.back(). Sizes of boxes and plates
 * are halves, measured from their middle. Solid shapes, their shine and the light they cast are
 * given apart, so whoever moves a lamp has to move all three. Gates() ties the makers to their
 * names.
 */
#include "tools/courses/Landmarks.h"

namespace courses {

/// `half`: from the middle of the road to a pillar.
static void BuildTorii(const Spot& s, float z, float height, float half, bool isLit) {
    // The beams scale with the height: 3.9 gives 0.14 and 7.2 gives 0.26.
    const float thick = height * 0.036f;
    for (const float side : {-1.f, 1.f}) {
        // Pillars lean inwards: with a half of 1.95 they go from 2.03 at the foot to 1.89 at the
        // top.
        s.section().Tube(s.At(half * side * 1.04f, 0, z), s.At(half * side * 0.97f, height, z), thick * 1.1f, thick, 6, vermilion);
        s.Box({half * side * 1.04f, 0.2f, z}, {thick * 1.5f, 0.2f, thick * 1.5f}, black);
        for (int i = 0; i < 3; ++i) {                         // the upper beam rises towards its ends
            // Three pieces a side, with their middles at 0.21, 0.63 and 1.05 of half. Each reaches
            // 0.22 of it either way, so that neighbours overlap a little while the lift grows with
            // the square of i.
            const float x = half * side * (0.21f + 0.42f * float(i)), lift = thick * 0.43f * float(i * i);
            // The sign of side tilts the piece so that its outer end is the higher one on both
            // sides.
            const vec3 along = s.frame().right * (half * 0.22f) + up * (side * thick * 0.36f * float(i));
            s.section().Box(s.At(x, height + thick + lift, z), along, up * thick, s.ahead() * thick * 1.4f, vermilion);
            // The black cap starts 1.95 times thick above height, just inside the red beam, which
            // ends at 2 times thick.
            s.section().Box(s.At(x, height + thick * 2.4f + lift, z), along * 1.02f, up * thick * 0.45f, s.ahead() * thick * 1.9f, black);
        }
    }
    s.Box({0, height * 0.84f, z}, {half + height * 0.08f, thick * 0.7f, thick * 0.7f}, vermilion);
    // Fills the space between the lower and the upper beam, from 0.86 to 1 of the height.
    s.Box({0, height * 0.93f, z}, {thick * 1.5f, height * 0.07f, thick * 0.6f}, black, {0.25f, 0.17f, 0.05f});
    if (!isLit) return;
    for (const float side : {-1.f, 1.f}) {                    // lanterns light the pillars from within
        const vec3 lantern{(half - 0.45f) * side, height * 0.73f, z};
        s.Box(lantern, {0.11f, 0.19f, 0.11f}, vec3(0.2f), warm);
        s.ShineWet(lantern, {0.8f, 0.35f, 0.12f}, 1.6f);
        s.Light({(half - 0.7f) * side, 1.8f, z - 1.3f}, vec3(1, 0.55f, 0.25f) * 1.4f, 3);
    }
}

static void Torii(const Spot& s, Dice&) { BuildTorii(s, 0, 3.9f, 1.95f, true); }
static void GreatTorii(const Spot& s, Dice&) {
    BuildTorii(s, 0, 7.2f, 2.9f, true);
    // These stand outside the pillars, whose feet are at 3.02, and low, so they light them from
    // below.
    for (const float side : {-1.f, 1.f}) s.Light({3.3f * side, 0.6f, -1.6f}, vec3(1, 0.5f, 0.22f) * 2.f, 5);
}
/// A row so close that it becomes a tunnel.
static void ThousandGates(const Spot& s, Dice&) {
    // Gates 0, 4 and 8 have lanterns, so the nine, which cover 15.2 units, make do with six lamps.
    for (int i = 0; i < 9; ++i) BuildTorii(s, float(i) * 1.9f, 3.1f, 1.8f, i % 4 == 0);
}

static void Gantry(const Spot& s, Dice& dice) {
    const vec3 ground = dice() < 0.5f ? vec3(0, 0.13f, 0.07f) : vec3(0.01f, 0.06f, 0.28f), paint(0.55f, 0.6f, 0.58f);
    constexpr float half = Terrain::roadEdge + 0.5f;
    for (const float side : {-1.f, 1.f}) s.Pole({half * side, 0, 0}, 3.85f, 0.07f, steel);
    for (const float y : {3.3f, 3.8f}) s.Beam({-half, y, 0}, {half, y, 0}, 0.045f, steel);
    // The last value is the distance before the frame. Rim, ground and signs lie 0.08, 0.09 and
    // 0.1 before it, so each covers the one behind it without flicker.
    const auto plate = [&](float x, float y, float w, float h, vec3 colour, float front) {
        s.Plate({x, y, -front}, w, h, colour * 0.4f, colour * 0.7f, 1);
    };
    for (const float x : {-0.72f, 0.72f}) {
        s.Box({x, 3.5f, -0.03f}, {0.64f, 0.48f, 0.03f}, steel * 0.8f);
        for (const float rib : {-0.4f, 0.f, 0.4f}) s.Box({x + rib, 3.5f, 0.02f}, {0.025f, 0.48f, 0.03f}, steel * 1.2f);
        // The ground is 0.03 smaller on each side, which leaves the paint as a rim.
        plate(x, 3.5f, 0.66f, 0.5f, paint, 0.08f), plate(x, 3.5f, 0.63f, 0.47f, ground, 0.09f);
        plate(x - 0.15f, 3.68f, 0.3f, 0.08f, paint, 0.1f), plate(x - 0.2f, 3.4f, 0.22f, 0.05f, paint, 0.1f);
        plate(x + 0.4f, 3.4f, 0.035f, 0.2f, paint, 0.1f);     // an arrow
        const vec3 tip = s.At(x + 0.4f, 3.76f, -0.1f), side = s.frame().right * 0.11f;
        s.section().Face(tip, tip - side - up * 0.15f, tip - up * 0.13f, tip + side - up * 0.15f, s.back(), paint * 0.4f, paint * 0.7f, 1);
    }
    s.Light({0, 3, -1}, vec3(0.7f, 0.85f, 0.9f), 2);
}

/// Paper lanterns on ropes from side to side.
static void Festival(const Spot& s, Dice& dice) {
    for (int row = 0; row < 3; ++row) {
        const float z = float(row) * 3.4f;
        for (const float side : {-1.f, 1.f}) s.Pole({1.8f * side, 0, z}, 3.5f, 0.05f, wood);
        for (int i = 0; i < 7; ++i) {
            // The lanterns follow a parabola: they hang at 2.85 in the middle and at 3.19 at the
            // ends, and the sag would vanish near 1.8, where the poles stand.
            const float x = -1.5f + 0.5f * float(i), y = 3.35f - 0.5f * (1 - x * x / 3.3f);
            const vec3 glow = i % 2 ? vec3(1, 0.16f, 0.07f) : vec3(1, 0.72f, 0.42f);
            s.section().Tube(s.At(x, y - 0.16f, z), s.At(x, y + 0.16f, z), 0.13f, 0.13f, 6, vec3(0.2f), glow * 0.9f);
            s.ShineWet({x, y, z}, glow * 0.3f, 0.75f);
            // Each piece of rope joins the previous lantern to this one, so the first has none.
            // The height at the previous one is worked out anew here, so both formulas have to
            // change together.
            if (i) s.Beam({x - 0.5f, 3.5f - 0.5f * (1 - (x - 0.5f) * (x - 0.5f) / 3.3f), z}, {x, y + 0.2f, z}, 0.012f, black);
        }
        s.Light({dice(-0.5f, 0.5f), 2.7f, z - 0.6f}, vec3(1, 0.42f, 0.18f) * 1.5f, 3.2f);
    }
}

/// The old toll station of a mountain road: heavy timber under a tiled roof.
static void Checkpoint(const Spot& s, Dice&) {
    for (const float side : {-1.f, 1.f}) {
        s.Box({1.9f * side, 1.7f, 0}, {0.15f, 1.7f, 0.15f}, wood), s.Box({2.9f * side, 1.1f, 0}, {0.85f, 1.1f, 0.06f}, wood * 0.7f);
        s.Box({1.55f * side, 2.6f, -0.2f}, {0.12f, 0.2f, 0.12f}, vec3(0.2f), warm);
        s.ShineWet({1.55f * side, 2.6f, -0.2f}, vec3(0.85f, 0.4f, 0.14f), 1.7f);
        s.Light({1.4f * side, 2, -1.2f}, vec3(1, 0.55f, 0.25f) * 1.4f, 3);
    }
    for (const float y : {3.f, 3.4f}) s.Box({0, y, 0}, {2.5f, 0.12f, 0.13f}, wood);
    for (const float side : {-1.f, 1.f}) {                    // both halves of the roof
        const vec3 ridge = s.At(0, 4.5f, 0), eaves = s.At(0, 3.62f, 1.1f * side), x = s.frame().right * 2.9f;
        s.section().Face(ridge - x * 0.92f, ridge + x * 0.92f, eaves + x, eaves - x, up + s.ahead() * side, vec3(0.07f, 0.075f, 0.085f));
        // The same corners once more with the normal turned down: wood for those who look up from
        // the road.
        s.section().Face(ridge - x * 0.92f, ridge + x * 0.92f, eaves + x, eaves - x, -up - s.ahead() * side, wood * 0.5f);
    }
    s.Box({0, 4.5f, 0}, {2.8f, 0.09f, 0.12f}, vec3(0.1f));
    s.Plate({0, 3.2f, -0.16f}, 0.75f, 0.22f, wood, {0.24f, 0.16f, 0.06f});
}

/// Pipes of a factory, on steel, with a walkway and its lamps.
static void Pipes(const Spot& s, Dice& dice) {
    for (const float side : {-1.f, 1.f})
        for (const float z : {0.f, 1.3f}) s.Box({1.95f * side, 2.4f, z}, {0.09f, 2.4f, 0.09f}, darkSteel);
    const vec3 colours[] = {steel, {0.36f, 0.3f, 0.1f}, steel * 0.7f, {0.3f, 0.1f, 0.06f}};
    // Heights alternate between 4 and 4.12 and radii run 0.13, 0.17, 0.21 and 0.13 again, each
    // pipe 0.34 behind the last.
    for (int i = 0; i < 4; ++i)
        s.section().Tube(s.At(-9, 4.f + 0.12f * float(i % 2), 0.2f + 0.34f * float(i)),
                         s.At(9, 4.f + 0.12f * float(i % 2), 0.2f + 0.34f * float(i)), 0.13f + 0.04f * float(i % 3),
                         0.13f + 0.04f * float(i % 3), 6, colours[i]);
    for (const float y : {3.6f, 4.75f}) s.Box({0, y, 0}, {9, 0.05f, 0.05f}, darkSteel);
    for (int i = -3; i <= 3; ++i) {
        const vec3 light = dice() < 0.7f ? vec3(1, 0.72f, 0.4f) : cold;
        s.Shine({float(i) * 2.5f, 4.9f, -0.1f}, light * 0.5f, 1);
    }
    // Only the middle, over the road, casts light and shines on the wet; the seven lamps of the
    // walkway just shine.
    s.ShineWet({0, 3.5f, 0}, sodium * 0.8f, 2);
    s.Light({0, 3.3f, -0.4f}, sodium * 1.6f, 4);
}

static void Footbridge(const Spot& s, Dice&) {
    s.Box({0, 3.7f, 0}, {3.2f, 0.14f, 0.55f}, concrete);
    for (const float z : {-0.55f, 0.55f}) s.Box({0, 4.15f, z}, {3.2f, 0.32f, 0.025f}, vec3(0.12f, 0.28f, 0.26f));
    for (const float side : {-1.f, 1.f}) {
        s.Box({2.1f * side, 1.8f, 0}, {0.14f, 1.8f, 0.2f}, concrete);
        s.ShineWet({0.9f * side, 3.5f, -0.1f}, cold * 0.6f, 1.4f);
        s.Box({0.9f * side, 3.53f, 0}, {0.3f, 0.03f, 0.05f}, vec3(0.2f), cold);
    }
    // Hangs just before the railing, whose front is at -0.575.
    s.Plate({0, 4.15f, -0.6f}, 1.3f, 0.24f, vec3(0.01f, 0.05f, 0.26f), vec3(0.01f, 0.06f, 0.3f), 1);
    s.Light({0, 3.2f, -0.3f}, cold * 1.4f, 3.4f);
}

/// A canopy over the road, bright from below.
static void Toll(const Spot& s, Dice&) {
    const vec3 green(0.02f, 0.3f, 0.17f), yellow(0.5f, 0.36f, 0.04f), room(0.62f, 0.5f, 0.3f);
    s.Box({0, 3.5f, 1.5f}, {4.2f, 0.22f, 1.9f}, vec3(0.3f), {0.02f, 0.05f, 0.04f});
    for (const float z : {-0.42f, 3.42f}) s.Box({0, 3.5f, z}, {4.2f, 0.2f, 0.04f}, green * 0.4f, green);
    for (const float side : {-1.f, 1.f}) {
        s.Box({1.95f * side, 1.7f, 1.5f}, {0.12f, 1.7f, 0.3f}, concrete);
        // Six stripes of 0.2 wrap the pillar up to 1.2. They stand out from it by 0.01, or both
        // would lie in one plane.
        for (int i = 0; i < 6; ++i) s.Box({1.95f * side, 0.1f + 0.2f * float(i), 1.5f}, {0.13f, 0.1f, 0.31f}, i % 2 ? black : yellow);
        s.Box({2.6f * side, 0.3f, 1.5f}, {0.4f, 0.3f, 0.8f}, vec3(0.4f)), s.Box({2.6f * side, 0.55f, 1.5f}, {0.41f, 0.05f, 0.81f}, green);
        s.Box({2.6f * side, 0.9f, 1.5f}, {0.37f, 0.3f, 0.77f}, vec3(0), room);   // glass all around, lit
        s.Box({2.6f * side, 1.26f, 1.5f}, {0.5f, 0.06f, 0.92f}, vec3(0.3f));
        for (const float z : {0.73f, 1.5f, 2.27f})
            for (const float x : {-0.37f, 0.37f}) s.Box({2.6f * side + x, 0.9f, z}, {0.03f, 0.3f, 0.03f}, vec3(0.25f));
        s.Plate({0.75f * side, 3.5f, -0.5f}, 0.16f, 0.14f, vec3(0), side > 0 ? vec3(0.1f, 1, 0.5f) : redLight);
        for (const float z : {0.3f, 2.5f}) {
            const vec3 lamp{0.8f * side, 3.25f, z};
            s.Box(lamp, {0.35f, 0.02f, 0.07f}, vec3(0.2f), vec3(1)), s.ShineWet(lamp, cold * 0.55f, 1.3f);
        }
    }
    s.Light({0, 3, 0.4f}, cold * 0.9f, 3.4f), s.Light({0, 3, 2.6f}, cold * 0.9f, 3.4f);
}

/// An arch of bulbs that run around it.
static void ParkGate(const Spot& s, Dice&) {
    constexpr int bulbs = 26;
    vec3 last{0};
    for (int i = 0; i < bulbs; ++i) {
        // Divided by one less than the count, so the last bulb lands at the full half turn: the
        // arch goes from (-2.1, 1) up to about 4.4 and down to (2.1, 1), where it rests on the two
        // boxes.
        const float a = 3.1415927f * float(i) / (bulbs - 1);
        const vec3 place{-2.1f * std::cos(a), 1 + 3.4f * std::sin(a), 0}, colour = i % 3 == 0   ? vec3(1, 0.12f, 0.4f)
                                                                                   : i % 3 == 1 ? vec3(1, 0.75f, 0.3f)
                                                                                                : vec3(0.1f, 0.75f, 1);
        // Nothing leads to the first bulb, as there is no place before it yet.
        if (i) s.Beam(last, place, 0.09f, vec3(0.3f, 0.05f, 0.15f), vec3(0.12f, 0.01f, 0.05f));
        last = place;
        s.Blink({place.x, place.y, -0.12f}, colour * 0.8f, 0.42f, 1.2f, float(i) / 6, 0.8f);
    }
    for (const float side : {-1.f, 1.f}) s.Box({2.1f * side, 0.5f, 0}, {0.16f, 0.5f, 0.16f}, vec3(0.4f, 0.06f, 0.2f));
    s.ShineWet({0, 3.6f, 0}, vec3(0.8f, 0.2f, 0.4f), 2.6f);
    s.Light({-1, 2.8f, -0.8f}, vec3(1, 0.2f, 0.5f) * 1.5f, 3.4f), s.Light({1, 2.8f, -0.8f}, vec3(0.3f, 0.6f, 1) * 1.5f, 3.4f);
}

/// Behind a goal: seen from far down the straight.
static void Floodlights(const Spot& s, Dice&) {
    for (const float side : {-1.f, 1.f}) {
        s.Pole({2.1f * side, 0, 0}, 4.4f, 0.07f, darkSteel);
        for (int i = 0; i < 3; ++i) {
            const vec3 lamp{(1.8f + 0.3f * float(i)) * side, 4.4f, 0};
            s.Box(lamp, {0.12f, 0.12f, 0.05f}, darkSteel), s.Plate({lamp.x, lamp.y, -0.06f}, 0.1f, 0.1f, vec3(0), vec3(1, 0.96f, 0.88f));
        }
        s.ShineWet({2.1f * side, 4.4f, -0.1f}, vec3(1, 0.93f, 0.8f), 3.4f);
        s.Light({1.9f * side, 3.9f, -1.2f}, vec3(1, 0.9f, 0.75f) * 2.2f, 6);
    }
}

// Made on the first call and kept until the program ends, so the reference stays valid. The makers
// are static: one without an entry here cannot be reached from elsewhere.
const Makers& Landmarks::Gates() {
    static const Makers makers{{"torii", Torii},        {"great-torii", GreatTorii}, {"thousand-gates", ThousandGates},
                               {"gantry", Gantry},      {"festival", Festival},      {"checkpoint", Checkpoint},
                               {"pipes", Pipes},        {"footbridge", Footbridge},  {"toll", Toll},
                               {"park-gate", ParkGate}, {"floodlights", Floodlights}};
    return makers;
}

} // namespace courses
