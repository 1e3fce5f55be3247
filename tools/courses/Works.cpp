/*
 * Builds industrial scenery, from stacked containers and railway things to a refinery and a crane.
 * Lamps are placed by the same drawn measures as the solids they belong to, so they follow when a
 * size changes. ContainerColour serves both the containers and the wagon, and Flame both the
 * chimney and the refinery. The tank, the chimney and the refinery ask the Spot how high the
 * ground is where they stand, while the others count from the Spot's own level. Landmarks::Works
 * hands the makers out by name.
 */
#include "tools/courses/Landmarks.h"

namespace courses {

static const vec3 containerColours[] = {{0.32f, 0.05f, 0.03f}, {0.03f, 0.12f, 0.3f}, {0.3f, 0.15f, 0.02f},
                                        {0.04f, 0.2f, 0.14f},  {0.3f, 0.3f, 0.28f},  {0.2f, 0.03f, 0.1f}};
// Cutting off the fraction gives 0 to 5, one for each of the six colours; a table of another
// length needs another limit than 5.99.
static vec3 ContainerColour(Dice& dice) { return containerColours[int(dice(0, 5.99f))] * dice(0.7f, 1.2f); }

static void Containers(const Spot& s, Dice& dice) {
    for (int row = 0; row < 2; ++row) {
        const int high = int(dice(1, 4.5f));
        for (int i = 0; i < high; ++i) {
            // Layers lie 1.16 apart, twice the half height of 0.57 and a gap of 0.02: the third is
            // centred at 0.58 + 2.32 = 2.9.
            const float x = 1.6f + 1.3f * float(row), y = 0.58f + 1.16f * float(i);
            const vec3 colour = ContainerColour(dice);
            s.Box({x, y, 0}, {0.55f, 0.57f, 2.7f}, colour);
            for (int k = 0; k < 3; ++k) s.Front({x - 0.56f, y, -1.8f + 1.8f * float(k)}, 0.05f, 0.5f, colour * 0.5f);
            for (const float side : {-0.25f, 0.25f}) s.Plate({x + side, y, -2.71f}, 0.02f, 0.5f, colour * 1.7f);
        }
    }
}

static void Wagon(const Spot& s, Dice& dice) {
    const vec3 colour = ContainerColour(dice);
    s.Box({1.75f, 0.3f, 0}, {0.6f, 0.08f, 3.2f}, darkSteel);
    if (dice() < 0.4f) {
        // Each piece starts at radius 0.55 and finishes at `radius`. The ends therefore have to
        // run outwards from the body, from 3 to 3.18, to narrow almost to a point there.
        const auto add = [&](float from, float to, float radius) {
            s.section().Tube(s.At(1.75f, 0.95f, from), s.At(1.75f, 0.95f, to), 0.55f, radius, 8, vec3(0.16f, 0.17f, 0.19f));
        };
        add(-3, 3, 0.55f), add(-3, -3.18f, 0.02f), add(3, 3.18f, 0.02f);                  // a tank and its ends
    } else s.Box({1.75f, 0.95f, 0}, {0.56f, 0.57f, 3}, colour), s.Front({1.18f, 0.95f, 0}, 0.7f, 0.5f, colour * 0.6f);
    for (const float z : {-2.2f, 2.2f}) s.Box({1.75f, 0.16f, z}, {0.45f, 0.14f, 0.5f}, black);
}

/// Carries the wires of the railway.
static void Mast(const Spot& s, Dice& dice) {
    for (const float x : {0.7f, 5.5f}) s.Pole({x, 0, 0}, 4.2f, 0.07f, darkSteel);
    for (const float y : {3.8f, 4.2f}) s.Beam({0.7f, y, 0}, {5.5f, y, 0}, 0.04f, darkSteel);
    const vec3 light = dice() < 0.5f ? redLight : vec3(0.05f, 1, 0.5f);
    s.Box({0.7f, 2.4f, -0.08f}, {0.13f, 0.3f, 0.06f}, black), s.ShineWet({0.7f, 2.4f, -0.2f}, light * 0.7f, 0.9f);
}

static void Tank(const Spot& s, Dice& dice) {
    // The near wall stays 2.2 away whatever the radius. The foot follows ground that falls away
    // but does not climb with it: a height of -0.8 at the centre gives -0.8, and 0.5 gives 0.
    const float radius = dice(1.8f, 3.4f), high = radius * dice(0.8f, 1.3f), x = radius + 2.2f, y = std::min(s.Ground(x), 0.f);
    s.section().Tube(s.At(x, y), s.At(x, y + high), radius, radius, 14, vec3(0.26f, 0.26f, 0.25f));
    s.section().Tube(s.At(x, y + high), s.At(x, y + high + radius * 0.25f), radius, 0.1f, 14, vec3(0.3f));
    for (int i = 0; i < 7; ++i) {                             // lamps of the stairs around it
        // Runs from 2.2 to 4.12, evenly about half a turn, so the lamps climb the side of low x,
        // from 0.2 to 0.98 of the height. The factor 1.04 keeps them outside the wall.
        const float a = 2.2f + 0.32f * float(i);
        s.Shine({x + std::cos(a) * radius * 1.04f, y + high * (0.2f + 0.13f * float(i)), std::sin(a) * -radius * 1.04f},
                vec3(0.8f, 0.5f, 0.2f), 0.6f);
    }
    s.Light({x - radius - 0.6f, y + high * 0.7f, -1}, sodium * 1.4f, 3.6f);
}

// `size` scales the spread as well as the sparks. Each spark further up is smaller and has less
// green, from 0.42 down to 0.18, so the flame reddens towards its tip.
static void Flame(const Spot& s, Dice& dice, vec3 at, float size) {
    for (int i = 0; i < 4; ++i)
        s.Blink(at + vec3(dice(-0.2f, 0.2f), 0.35f * float(i), 0) * size, vec3(1, 0.42f - 0.08f * float(i), 0.08f),
                size * (2.2f - 0.35f * float(i)), dice(1.5f, 3.5f), dice(), 0.4f);
}

static void Chimney(const Spot& s, Dice& dice) {
    const float x = dice(9, 16), high = dice(20, 32), y = s.Ground(x) - 1, radius = dice(0.7f, 1.1f);
    constexpr int bands = 7;
    for (int i = 0; i < bands; ++i) {
        const float a = float(i) / bands, b = float(i + 1) / bands;
        // Each band starts with the radius the one below ended with, and the top is left with 0.55
        // of the foot's. Only bands 3 and 5 are red, so the topmost stays grey.
        s.section().Tube(s.At(x, y + high * a), s.At(x, y + high * b), radius * (1 - 0.45f * a), radius * (1 - 0.45f * b), 8,
                         i % 2 && i > 2 ? vec3(0.42f, 0.05f, 0.03f) : vec3(0.3f));
    }
    for (const float part : {0.55f, 0.97f})
        s.Blink({x - radius * 0.8f, y + high * part, -radius * 0.8f}, redLight, 1.6f, 0.45f, part * 0.3f, 0.85f);
    if (dice() < 0.45f) Flame(s, dice, {x, y + high + 0.5f, 0}, 1.4f);
}

/// Columns, platforms and a hundred lamps.
static void Refinery(const Spot& s, Dice& dice) {
    const float x0 = 4.5f, y = s.Ground(x0 + 3) - 0.5f;
    for (int i = 0; i < 5; ++i) {
        const float x = x0 + dice(0, 6), z = -5 + 2.4f * float(i), high = dice(3.5f, 11), radius = dice(0.25f, 0.7f);
        s.section().Tube(s.At(x, y, z), s.At(x, y + high, z), radius, radius, 8, steel * dice(0.5f, 0.95f));
        // Platforms stop short of the top: a column 6 high gets them at 1.4, 3.1 and 4.8.
        for (float level = 1.4f; level < high; level += 1.7f) {
            s.Box({x, y + level, z}, {radius + 0.35f, 0.04f, radius + 0.35f}, darkSteel);
            for (const float side : {-1.f, 1.f}) {
                if (dice() < 0.3f) continue;
                const vec3 light = dice() < 0.75f ? vec3(1, 0.64f, 0.3f) : vec3(0.55f, 0.95f, 0.85f);
                s.Shine({x + (radius + 0.3f) * side, y + level + 0.3f, z - radius - 0.3f}, light * 0.75f, 0.75f);
            }
        }
    }
    for (int i = 0; i < 3; ++i)
        s.section().Tube(s.At(x0 - 0.4f, 1.2f + 0.45f * float(i), -6), s.At(x0 - 0.4f, 1.2f + 0.45f * float(i), 6), 0.13f, 0.13f, 6,
                         steel * 0.8f);
    if (dice() < 0.35f) {
        s.section().Tube(s.At(x0 + 4, y, 2), s.At(x0 + 4, y + 12, 2), 0.22f, 0.16f, 6, steel * 0.6f);
        Flame(s, dice, {x0 + 4, y + 12.4f, 2}, 0.8f);
    }
    s.Light({x0 - 1.4f, 2.6f, -2}, vec3(1, 0.62f, 0.3f) * 1.6f, 4.5f);
}

/// Loads ships.
static void Crane(const Spot& s, Dice& dice) {
    const float x = dice(5, 8);
    const vec3 paint = dice() < 0.5f ? vec3(0.5f, 0.07f, 0.03f) : vec3(0.1f, 0.24f, 0.42f);
    for (const float dx : {0.f, 5.f})
        for (const float z : {-2.2f, 2.2f}) s.Beam({x + dx, 0, z}, {x + dx, 12, z * 0.8f}, 0.2f, paint);
    for (const float z : {-1.8f, 1.8f}) {
        // The stays of both girders draw together to 0.4 of the width at a peak 17 high, above x +
        // 2.
        s.Beam({x - 6.5f, 12, z}, {x + 15, 12, z}, 0.24f, paint), s.Beam({x + 2, 17, z * 0.4f}, {x - 6.3f, 12.2f, z}, 0.07f, paint);
        s.Beam({x + 2, 17, z * 0.4f}, {x + 14, 12.2f, z}, 0.07f, paint), s.Beam({x, 12, z}, {x + 2, 17, z * 0.4f}, 0.16f, paint);
        s.Beam({x, 5, z}, {x + 5, 5, z}, 0.14f, paint);
    }
    for (int i = 0; i < 9; ++i) s.Shine({x - 6 + 2.4f * float(i), 11.6f, -2}, vec3(1, 0.85f, 0.6f), 1.1f);
    s.Blink({x + 2, 17.3f, 0}, redLight, 1.6f, 0.5f, dice(), 0.9f);
    // The top of the cabin, at 11.7, stays just under the lower face of the girders at 11.76.
    s.Box({x - 2, 11.2f, 0}, {0.6f, 0.5f, 0.6f}, vec3(0.3f), vec3(0.3f, 0.25f, 0.15f));
    s.Light({x - 3, 6, 0}, vec3(1, 0.85f, 0.6f) * 1.6f, 7);
}

const Makers& Landmarks::Works() {
    static const Makers makers{{"containers", Containers}, {"wagon", Wagon},       {"mast", Mast},  {"tank", Tank},
                               {"chimney", Chimney},       {"refinery", Refinery}, {"crane", Crane}};
    return makers;
}

} // namespace courses
