/*
 * Builds the houses, shops and signs beside the road. The makers work in the frame of a Spot,
 * where x leads away from the road, so the wall at the low end of x is the one that faces it. They
 * share the Dice they are handed: a throw added, removed or moved changes what the later ones get.
 * Houses() ties the makers to their names, and Windows serves two of them.
 */
#include "tools/courses/Landmarks.h"

namespace courses {

/// Windows in rows on a wall; some are lit. `across` and `wall` are half edges of the wall, its lower middle is `foot`.
static void Windows(const Spot& s, Dice& dice, vec3 foot, vec3 across, float height, vec3 towards, int columns, int rows, float lit) {
    for (int row = 0; row < rows; ++row)
        for (int i = 0; i < columns; ++i) {
            // The last parameter is the chance that a window shines. Dark ones are not built at
            // all, so the wall shows there; lit ones throw again for colour and brightness.
            if (dice() > lit) continue;
            const vec3 light = (dice() < 0.65f ? vec3(1, 0.66f, 0.34f) : vec3(0.7f, 0.88f, 1)) * dice(0.25f, 0.9f);
            // Four columns sit at -0.75, -0.25, 0.25 and 0.75 of across, two rows at 0.27 and 0.73
            // of the height. The last term lifts the window off the wall, so that the two do not
            // lie in one plane.
            const vec3 middle = foot + across * (2 * (float(i) + 0.5f) / float(columns) - 1) +
                                up * height * ((float(row) + 0.6f) / (float(rows) + 0.2f)) + towards * 0.02f;
            const vec3 w = across * (0.62f / float(columns)), h = up * (height * 0.3f / float(rows));
            s.section().Face(middle - w - h, middle + w - h, middle + w + h, middle - w + h, towards, vec3(0), light);
        }
}

/// An old house: plaster, dark timber, tiled roof, paper windows.
static void House(const Spot& s, Dice& dice) {
    // The house stands on the ground below its wall towards the road, but no lower than 0.
    const float x = 2.3f + dice(0, 0.5f), long_ = dice(1.6f, 2.5f), deep = 1.1f, high = dice(1.15f, 1.9f),
                y = std::max(s.Ground(x - deep), 0.f);
    const vec3 plaster = vec3(0.26f, 0.24f, 0.2f) * dice(0.6f, 1.1f), tiles(0.075f, 0.08f, 0.095f);
    // The walls reach 1.2 below y, so ground that falls away by less than that shows no gap.
    s.Box({x, y + high / 2 - 0.6f, 0}, {deep, high / 2 + 0.6f, long_}, plaster);
    s.Box({x - deep, y + high * 0.3f, 0}, {0.02f, high * 0.3f, long_}, wood * 0.7f);
    const vec3 ridge = s.At(x, y + high + 0.75f), z = s.ahead() * (long_ + 0.25f);
    // One round makes a half of the roof and also one of the two gables.
    for (const float way : {-1.f, 1.f}) {
        const vec3 eaves = s.At(x + (deep + 0.35f) * way, y + high - 0.05f);
        s.section().Face(ridge - z, ridge + z, eaves + z, eaves - z, up + s.out() * way, tiles);
        s.section().Triangle(ridge + s.ahead() * (long_ * way), s.At(x - deep, y + high, long_ * way),
                             s.At(x + deep, y + high, long_ * way), plaster);
        // The gable again with its corners in the opposite order, so that one of the two faces
        // outwards at either end.
        s.section().Triangle(ridge + s.ahead() * (long_ * way), s.At(x + deep, y + high, long_ * way),
                             s.At(x - deep, y + high, long_ * way), plaster);
    }
    const bool hasUpper = high > 1.5f;
    Windows(s, dice, s.At(x - deep - 0.025f, y + 0.12f), s.ahead() * long_ * 0.92f, high - 0.15f, -s.out(), 4, hasUpper ? 2 : 1, 0.55f);
    Windows(s, dice, s.At(x, y + 0.12f, -long_ - 0.01f), s.frame().right * deep * 0.8f, high - 0.15f, s.back(), 2, hasUpper ? 2 : 1, 0.6f);
    if (dice() < 0.6f) {
        s.ShineWet({x - deep - 0.2f, y + 0.95f, dice(-1, 1)}, vec3(0.6f, 0.32f, 0.12f), 1.3f);
        s.Light({x - deep - 0.5f, y + 0.9f, 0}, vec3(1, 0.62f, 0.3f) * 0.9f, 2.2f);
    }
}

static void Shop(const Spot& s, Dice& dice) {
    const vec3 neon = dice() < 0.5f ? vec3(1, 0.1f, 0.25f) : vec3(0.08f, 0.55f, 1);
    s.Box({2.6f, 0.8f, 0}, {1.6f, 0.8f, 3}, vec3(0.12f)), s.Box({2.6f, 1.75f, 0}, {1.75f, 0.14f, 3.15f}, vec3(0.1f), neon * 0.55f);
    // Six panes from -2.5 to 2.5, 0.88 wide and 1 apart, just before the wall at 1.
    for (int i = -3; i < 3; ++i) s.Front({0.98f, 0.68f, float(i) + 0.5f}, 0.44f, 0.58f, vec3(0), {0.9f, 0.75f, 0.5f});
    s.Plate({2.6f, 0.85f, -3.02f}, 1, 0.35f, vec3(0), {0.9f, 0.75f, 0.5f});
    s.Pole({0.7f, 0, -3.6f}, 3, 0.06f, steel), s.Plate({0.7f, 3, -3.7f}, 0.5f, 0.4f, neon * 0.5f, neon),
        s.Plate({0.7f, 3, -3.71f}, 0.3f, 0.12f, white, vec3(0.9f));
    s.Light({0.4f, 1.2f, 0}, vec3(1, 0.8f, 0.55f) * 1.2f, 3.5f);
    s.ShineWet({0.9f, 1.3f, 0}, vec3(0.6f, 0.25f, 0.25f) * 0.5f + neon * 0.15f, 4), s.ShineWet({0.7f, 3, -3.8f}, neon * 0.4f, 1.8f);
}

/// A petrol station: a floating roof of light.
static void Station(const Spot& s, Dice&) {
    s.Box({2.7f, 2.2f, 0}, {2.2f, 0.16f, 2.8f}, vec3(0.4f), vec3(0.35f, 0.03f, 0.02f));
    const vec3 below = s.At(2.7f, 2.03f), x = s.frame().right * 2.1f, z = s.ahead() * 2.7f;
    // The bright ceiling lies 0.01 below the roof's box, which ends at 2.04, and is 0.1 smaller
    // all round.
    s.section().Face(below - x - z, below + x - z, below + x + z, below - x + z, -up, vec3(0.3f), vec3(0.75f, 0.8f, 0.8f));
    for (const float side : {-1.f, 1.f}) {
        s.Pole({2.7f, 0, 1.6f * side}, 2.1f, 0.08f, white);
        s.Box({2.7f, 0.35f, 0.7f * side}, {0.16f, 0.35f, 0.24f}, vec3(0.5f), vec3(0.1f, 0.01f, 0.01f));
        s.Light({1.6f, 1.8f, 1.3f * side}, cold * 1.8f, 3.6f), s.ShineWet({1.6f, 1.95f, 1.3f * side}, cold * 0.5f, 2.4f);
    }
    s.Box({5, 0.7f, 0}, {0.7f, 0.7f, 2.2f}, vec3(0.3f)), s.Front({4.28f, 0.7f, 0}, 2, 0.5f, vec3(0), vec3(0.9f, 0.82f, 0.62f));
    s.Pole({0.5f, 0, -3.4f}, 2.6f, 0.06f, steel),
        s.Plate({0.5f, 2.6f, -3.5f}, 0.42f, 0.6f, vec3(0.5f, 0.03f, 0.02f), vec3(0.9f, 0.07f, 0.04f));
}

/// A block of the city with its windows.
static void Tower(const Spot& s, Dice& dice) {
    // Here x is the wall towards the road, not the middle of the tower. The foot is sunk by 1 into
    // the ground.
    const float x = dice(4, 9), wide = dice(1.3f, 2.6f), high = dice(5, 16), deep = dice(1.6f, 3), y = s.Ground(x) - 1;
    const vec3 wall = vec3(0.09f, 0.09f, 0.11f) * dice(0.6f, 1.3f);
    s.Box({x + wide, y + high / 2, 0}, {wide, high / 2, deep}, wall);
    // A row for each full 0.8: a height of 10 gives 12 rows on the end wall and 6, about twice as
    // far apart, on the side towards the road.
    const int rows = int(high / 0.8f);
    Windows(s, dice, s.At(x + wide, y + 0.6f, -deep), s.frame().right * wide * 0.9f, high - 0.8f, s.back(), int(wide * 1.7f), rows, 0.38f);
    Windows(s, dice, s.At(x, y + 0.6f), s.ahead() * deep * 0.9f, high - 0.8f, -s.out(), int(deep * 1.5f), rows / 2, 0.3f);
    // A phase from the dice keeps the towers from blinking in step.
    if (high > 11) s.Blink({x + wide, y + high + 0.2f, 0}, redLight * 0.7f, 1.1f, 0.4f, dice(), 0.8f);
}

/// Shining letters on a roof or on legs.
static void Billboard(const Spot& s, Dice& dice) {
    const vec3 colours[] = {{1, 0.08f, 0.32f}, {0.06f, 0.6f, 1}, {1, 0.55f, 0.06f}, {0.2f, 1, 0.45f}};
    // The limit of 3.99 keeps the index at 3 or below, inside the four colours. Both throws may
    // give the same one.
    const vec3 neon = colours[int(dice(0, 3.99f))], second = colours[int(dice(0, 3.99f))];
    const float x = 2.3f, y = dice(2.6f, 3.6f);
    for (const float side : {-1.f, 1.f}) s.Pole({x + 0.8f * side, 0, 0}, y, 0.06f, darkSteel);
    s.Plate({x, y, 0}, 1.35f, 0.8f, vec3(0.03f), neon * 0.03f);
    for (const float side : {-1.f, 1.f})
        s.Plate({x, y + 0.74f * side, -0.03f}, 1.3f, 0.03f, vec3(0), neon),
            s.Plate({x + 1.29f * side, y, -0.03f}, 0.03f, 0.74f, vec3(0), neon);
    for (int i = 0; i < 4; ++i) {                             // strokes that could be writing
        const float left = x - 0.84f + 0.56f * float(i);
        for (int k = 0; k < 3; ++k) {
            // The twelve strokes lie 0.04 before the board and 0.01 before its frame.
            const bool isUpright = dice() < 0.45f;
            s.Plate({left + dice(-0.08f, 0.08f), y + 0.34f - 0.3f * float(k), -0.04f}, isUpright ? 0.035f : 0.19f,
                    isUpright ? 0.2f : 0.035f, vec3(0), i % 2 ? neon : second);
        }
    }
    s.ShineWet({x, y, -0.3f}, neon * 0.3f + second * 0.12f, 3);
    s.Light({x - 1, y - 1.2f, -1}, neon * 1.1f, 3.4f);
}

/// A booth with a striped awning and a string of bulbs.
static void Stall(const Spot& s, Dice& dice) {
    const vec3 stripe = dice() < 0.5f ? vec3(0.6f, 0.05f, 0.04f) : vec3(0.03f, 0.2f, 0.45f);
    s.Box({1.5f, 0.28f, 0}, {0.35f, 0.28f, 0.9f}, wood * 1.3f);
    for (int i = 0; i < 6; ++i) {
        const float z = -0.9f + 0.3f * float(i);
        // A strip slopes from 1.15 at the road up to 1.55 behind. Strip and flap choose their
        // colour by the same i, so the stripes run on over the edge.
        s.section().Face(s.At(0.8f, 1.15f, z), s.At(0.8f, 1.15f, z + 0.3f), s.At(1.9f, 1.55f, z + 0.3f), s.At(1.9f, 1.55f, z), up,
                         i % 2 ? white : stripe, i % 2 ? vec3(0.12f) : stripe * 0.2f);
        // The flap hangs from 1.15 down to 0.97, so its top meets the edge of the awning.
        s.Front({0.8f, 1.06f, z + 0.15f}, 0.15f, 0.09f, i % 2 ? white : stripe, i % 2 ? vec3(0.25f) : stripe * 0.5f);
    }
    for (const float z : {-0.88f, 0.88f}) s.Pole({0.85f, 0, z}, 1.15f, 0.025f, wood);
    s.Front({1.85f, 0.85f, 0}, 0.85f, 0.35f, vec3(0.2f), vec3(0.85f, 0.5f, 0.22f));
    s.ShineWet({0.9f, 1, 0}, vec3(0.8f, 0.4f, 0.14f), 1.6f), s.Light({0.6f, 1.1f, 0}, vec3(1, 0.6f, 0.28f) * 1.3f, 2.4f);
}

const Makers& Landmarks::Houses() {
    static const Makers makers{{"house", House}, {"shop", Shop},           {"station", Station},
                               {"tower", Tower}, {"billboard", Billboard}, {"stall", Stall}};
    return makers;
}

} // namespace courses
