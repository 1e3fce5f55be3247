/*
 * Puts up small things beside a road, such as lanterns, a road sign or a bus stop, out of boxes,
 * poles, tubes, plates and lights. A maker gets a Spot, through which it adds shapes in local
 * coordinates, and Dice, from which those makers that vary draw their sizes, places and colours.
 * They keep nothing between calls, but the dice come by reference, so a draw added to one can
 * shift what follows it. Landmarks::Wayside is the way in and pairs the makers with the names they
 * are asked for.
 */
#include "tools/courses/Landmarks.h"

namespace courses {

// Boxes take a centre and half sizes, a pole its foot and height, so the parts stack: the pole
// ends at 0.15 + 0.5 = 0.65, where the tray, 0.7 less 0.05, begins.
static void StoneLantern(const Spot& s, Dice& dice) {
    const vec3 grey = stone * dice(0.75f, 1.1f);
    s.Box({0.55f, 0.09f, 0}, {0.17f, 0.09f, 0.17f}, grey), s.Pole({0.55f, 0.15f, 0}, 0.5f, 0.075f, grey, 5);
    s.Box({0.55f, 0.7f, 0}, {0.17f, 0.05f, 0.17f}, grey), s.Box({0.55f, 0.86f, 0}, {0.1f, 0.12f, 0.1f}, grey, warm * 0.9f);
    s.section().Tube(s.At(0.55f, 0.98f), s.At(0.55f, 1.2f), 0.27f, 0.03f, 4, grey);
    s.ShineWet({0.52f, 0.86f, 0}, vec3(0.6f, 0.28f, 0.09f), 0.9f);
    s.Light({0.3f, 0.95f, 0}, vec3(1, 0.5f, 0.2f) * 0.9f, 1.6f);
}

static void PaperLantern(const Spot& s, Dice&) {
    s.Pole({0.5f, 0, 0}, 1.75f, 0.03f, wood), s.Beam({0.5f, 1.72f, 0}, {0.15f, 1.72f, 0}, 0.02f, wood);
    s.section().Tube(s.At(0.17f, 1.26f), s.At(0.17f, 1.64f), 0.14f, 0.14f, 6, vec3(0.2f), {1, 0.2f, 0.08f});
    s.ShineWet({0.17f, 1.45f, 0}, vec3(0.75f, 0.17f, 0.06f), 1.2f);
    s.Light({0.05f, 1.5f, 0}, vec3(1, 0.32f, 0.14f), 1.9f);
}

static void Stele(const Spot& s, Dice& dice) {
    const float height = dice(0.5f, 0.95f), lean = dice(-0.06f, 0.06f);
    const vec3 grey = stone * dice(0.5f, 0.9f);
    s.section().Tube(s.At(0.6f, 0), s.At(0.6f + lean, height), 0.17f, 0.12f, 5, grey);
    s.section().Tube(s.At(0.6f + lean, height), s.At(0.6f + lean, height + 0.1f), 0.12f, 0.01f, 5, grey * 1.2f);
}

/// Small guardians with red bibs, a candle among them.
static void Jizo(const Spot& s, Dice& dice) {
    for (int i = 0; i < 4; ++i) {
        const float z = 0.34f * float(i), height = dice(0.34f, 0.46f);
        const vec3 grey = stone * dice(0.8f, 1.2f);
        s.section().Tube(s.At(0.55f, 0, z), s.At(0.55f, height, z), 0.11f, 0.08f, 5, grey);
        // The bib has to be wider than the body, which narrows from 0.11 to 0.08; with the body's
        // own radius it would vanish into the stone.
        s.section().Tube(s.At(0.55f, height * 0.62f, z), s.At(0.55f, height * 0.95f, z), 0.125f, 0.09f, 5, vermilion);
        s.section().Tube(s.At(0.55f, height, z), s.At(0.55f, height + 0.17f, z), 0.085f, 0.05f, 5, grey * 1.15f);
    }
    s.ShineWet({0.4f, 0.16f, 0.5f}, vec3(0.6f, 0.26f, 0.08f), 0.6f);
    s.Light({0.2f, 0.4f, 0.4f}, vec3(1, 0.5f, 0.2f), 1.4f);
}

/// Blue flames that nobody lit.
static void FoxFire(const Spot& s, Dice& dice) {
    for (int i = 0; i < 3; ++i) {
        const vec3 place{dice(0.3f, 1.6f), dice(0.5f, 1.5f), dice(-1.3f, 1.3f)};
        s.Blink(place, vec3(0.1f, 0.75f, 0.95f), dice(0.55f, 1), dice(0.2f, 0.6f), dice(), 0.55f);
        // Takes the last spark of the section for the one Blink has just added, so nothing that
        // adds a spark may come between the two.
        s.section().sparks.back().height = place.y;
    }
    s.Light({0.5f, 1.1f, 0}, vec3(0.12f, 0.75f, 0.95f) * 1.4f, 2.6f);
}

static void Fireflies(const Spot& s, Dice& dice) {
    for (int i = 0; i < 9; ++i)
        s.Blink({dice(0.4f, 4.5f), dice(0.15f, 1.4f), dice(-3, 3)}, vec3(0.5f, 0.95f, 0.18f), dice(0.05f, 0.09f), dice(0.2f, 0.5f), dice());
}

/// Keeps the frost from young tea.
static void TeaFan(const Spot& s, Dice& dice) {
    const float x = dice(2, 6), turn = dice(0, 1.5f), y = dice(-0.5f, 0.5f);
    s.Pole({x, y, 0}, 3.3f, 0.045f, steel);
    for (int i = 0; i < 3; ++i) {
        // 2.0944 is a third of a turn in radians, which spreads the three blades evenly from the
        // drawn angle.
        const float a = turn + 2.0944f * float(i);
        const vec3 hub = s.At(x, y + 3.35f, -0.1f), tip = hub + (s.frame().right * std::cos(a) + up * std::sin(a)) * 0.5f,
                   wide = up * 0.07f;
        s.section().Face(hub - wide, tip - wide, tip + wide, hub + wide, s.back(), vec3(0.5f));
    }
}

static void Banners(const Spot& s, Dice& dice) {
    const vec3 colours[] = {{0.65f, 0.04f, 0.05f}, {0.02f, 0.12f, 0.5f}, {0.55f, 0.4f, 0.03f}, {0.03f, 0.32f, 0.16f}};
    for (int i = 0; i < 3; ++i) {
        // Cutting off the fraction gives 0 to 3, and 3.99 keeps the index inside the four colours;
        // a fifth colour needs a higher limit. Neighbours may draw the same one.
        const vec3 colour = colours[int(dice(0, 3.99f))];
        const float z = float(i) * 1.1f;
        s.Pole({0.45f, 0, z}, 1.9f, 0.02f, steel), s.Plate({0.66f, 1.25f, z}, 0.2f, 0.6f, colour, colour * 0.1f, 0.4f);
        s.Plate({0.66f, 1.5f, z - 0.01f}, 0.09f, 0.1f, white, white * 0.1f, 0.4f),
            s.Plate({0.66f, 1.15f, z - 0.01f}, 0.09f, 0.1f, white, white * 0.1f, 0.4f);
    }
}

static void Mirror(const Spot& s, Dice&) {
    const vec3 orange(0.8f, 0.2f, 0.02f);
    s.Pole({0.45f, 0, 0}, 1.6f, 0.035f, orange);
    s.section().Tube(s.At(0.45f, 1.65f, 0.02f), s.At(0.45f, 1.65f, -0.03f), 0.24f, 0.27f, 8, orange);
    s.section().Tube(s.At(0.45f, 1.65f, -0.03f), s.At(0.45f, 1.65f, -0.06f), 0.25f, 0.01f, 8, vec3(0.4f, 0.45f, 0.55f));
}

static void Sign(const Spot& s, Dice&) {
    const vec3 blue(0.01f, 0.05f, 0.26f), paint(0.5f, 0.52f, 0.55f);
    s.Pole({0.75f, 0, 0.03f}, 1.7f, 0.035f, darkSteel);
    s.Plate({0.75f, 1.7f, 0}, 0.62f, 0.36f, paint * 0.6f, paint * 0.25f);
    // Places a bar by its offset from the middle of the sign. `front` sets the layer: the plate
    // lies at 0, the blue at 0.01 and the paint at 0.02, so that no two share a plane.
    const auto bar = [&](float x, float y, float w, float h, vec3 colour, float front) {
        s.Plate({0.75f + x, 1.7f + y, -front}, w, h, colour * 0.4f, colour * 0.6f, 1);
    };
    bar(0, 0, 0.58f, 0.32f, blue, 0.01f);
    bar(-0.3f, 0, 0.035f, 0.22f, paint, 0.02f), bar(-0.2f, 0.06f, 0.1f, 0.03f, paint, 0.02f);
    for (int i = 0; i < 2; ++i) bar(0.22f, 0.12f - 0.24f * float(i), i ? 0.2f : 0.26f, 0.055f, paint, 0.02f);
}

/// Lights in the ground, as beside a runway.
static void Stud(const Spot& s, Dice&) {
    s.Box({0.2f, 0.05f, 0}, {0.05f, 0.05f, 0.05f}, steel, vec3(0.05f, 0.25f, 0.6f));
    s.ShineWet({0.2f, 0.11f, 0}, vec3(0.12f, 0.42f, 1), 0.34f);
}

static void Machines(const Spot& s, Dice&) {
    const vec3 fronts[] = {{0.9f, 0.95f, 1.f}, {1.f, 0.12f, 0.1f}, {0.15f, 0.4f, 1.f}};
    for (int i = 0; i < 3; ++i) {
        const float z = 0.52f * float(i);
        s.Box({0.55f, 0.42f, z}, {0.17f, 0.42f, 0.24f}, fronts[i] * 0.3f, fronts[i] * 0.05f);
        // The box ends at 0.55 - 0.17 = 0.38, so 0.375 puts both lit panels just outside its face.
        s.Front({0.375f, 0.6f, z}, 0.2f, 0.18f, vec3(0), {0.9f, 0.95f, 1}), s.Front({0.375f, 0.34f, z}, 0.2f, 0.04f, vec3(0), fronts[i]);
    }
    // Only the first machine gets panels on its end at negative z; the others have a neighbour
    // 0.04 away there.
    s.Plate({0.55f, 0.6f, -0.245f}, 0.14f, 0.18f, vec3(0), {0.9f, 0.95f, 1}),
        s.Plate({0.55f, 0.34f, -0.245f}, 0.14f, 0.04f, vec3(0), fronts[0]);
    s.Light({0, 0.8f, 0.5f}, vec3(0.6f, 0.75f, 1.f), 1.8f);
    s.ShineWet({0.3f, 0.6f, 0.5f}, vec3(0.35f, 0.45f, 0.6f), 1.5f);
}

static void BusStop(const Spot& s, Dice&) {
    // The roof spans z from -0.1 to 1.9, 0.02 past the outer faces of both side walls, and the
    // tops of the walls, at 1.24, end inside it. The side of low x stays open.
    s.Box({0.95f, 1.25f, 0.9f}, {0.5f, 0.04f, 1}, vec3(0.3f, 0.07f, 0.04f)), s.Box({1.4f, 0.62f, 0.9f}, {0.03f, 0.62f, 1}, wood);
    for (const float z : {-0.05f, 1.85f}) s.Box({0.95f, 0.62f, z}, {0.45f, 0.62f, 0.03f}, wood * 0.8f);
    s.Box({1.25f, 0.3f, 0.9f}, {0.12f, 0.03f, 0.8f}, wood * 1.6f);
    s.Box({0.95f, 1.17f, 0.9f}, {0.05f, 0.02f, 0.4f}, vec3(0.2f), vec3(0.9f, 0.95f, 0.85f));
    s.Pole({0.35f, 0, -0.5f}, 1.2f, 0.025f, steel), s.Plate({0.35f, 1.25f, -0.5f}, 0.17f, 0.17f, white, white * 0.2f, 1);
    s.Light({0.6f, 1, 0.8f}, vec3(0.8f, 0.95f, 0.8f) * 1.2f, 2.2f), s.ShineWet({0.9f, 1.1f, 0.9f}, vec3(0.35f, 0.42f, 0.33f), 1.7f);
}

const Makers& Landmarks::Wayside() {
    // Built on the first call and kept, so the reference stays good for later callers. The makers
    // are static: one without an entry here cannot be reached from other files.
    static const Makers makers{{"lantern", StoneLantern},
                               {"paper-lantern", PaperLantern},
                               {"stele", Stele},
                               {"jizo", Jizo},
                               {"fox-fire", FoxFire},
                               {"fireflies", Fireflies},
                               {"tea-fan", TeaFan},
                               {"banners", Banners},
                               {"mirror", Mirror},
                               {"sign", Sign},
                               {"stud", Stud},
                               {"machines", Machines},
                               {"bus-stop", BusStop}};
    return makers;
}

} // namespace courses
