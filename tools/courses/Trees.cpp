/*
 * Grows trees out of tubes and of triangles that carry sprays of leaves, in a fine and a coarse
 * form. FindTree turns a name into a kind, which holds the function that grows it. Each of these
 * functions takes its shape and colours from the dice and adds to the solid it is given; isFine
 * chooses how many parts it gets. Cedars are stacked cones, while cherry, maple, broadleaf and
 * pine share AddCloud for their leaves.
 */
#include "tools/courses/Trees.h"
#include <map>

namespace courses {

static constexpr float turn = 6.2831853f;

// The top is 0.6 times as thick as the foot, so trees of several pieces start each piece with a
// radius of their own.
static void AddTrunk(Solid& solid, vec3 foot, vec3 top, float radius, vec3 colour) {
    solid.Tube(foot, top, radius, radius * 0.6f, 3, colour);
}

/// Where a corner lies in a spray of leaves: `turned` by 0, 2.1 or 4.2. Few different sizes keep the files small.
static vec2 SprayAt(float turned, float leaves) { return vec2(std::cos(turned), std::sin(turned)) * std::round(leaves); }

// The three corners lie about a third of a turn apart on a circle as wide as the number of leaves.
// A triangle of another shape stretches its leaves accordingly.
static void AddSpray(Solid& solid, Vertex a, Vertex b, Vertex c, float leaves) {
    a.spray = SprayAt(0, leaves), b.spray = SprayAt(2.1f, leaves), c.spray = SprayAt(4.2f, leaves);
    solid.Soft(a, b, c);
}

// Overlapping cones on a short trunk, each a ring of triangles around one tip. Fine trees have 7 *
// 10 = 70 of them, coarse ones 3 * 6 = 18.
static void GrowCedar(Solid& solid, vec3 foot, float height, bool isFine, Dice& dice) {
    const int tiers = isFine ? 7 : 3, points = isFine ? 5 : 3;
    // What shapes the whole tree is drawn before the loop, whose number of throws depends on
    // isFine. Equal dice thus give both forms the same lean, colour, width and twist.
    const vec3 lean(dice(-0.04f, 0.04f), 1, dice(-0.04f, 0.04f)), green = vec3(0.034f, 0.070f, 0.046f) * dice(0.7f, 1.4f);
    const float bare = dice(0.1f, 0.24f) * height, radius = height * dice(0.15f, 0.2f), twist = dice(0, turn);
    AddTrunk(solid, foot, foot + lean * (bare + 0.5f), 0.17f, {0.10f, 0.062f, 0.042f});
    for (int t = 0; t < tiers; ++t) {
        const float part = float(t) / float(tiers), wide = radius * (1 - part * 0.92f) * dice(0.85f, 1.15f);
        // A cone is 1.75 tiers high and reaches into the next one, so no trunk shows between them.
        // The last is one tier high and ends exactly at the height: for 8 units with 1.6 bare, 1.6
        // + 6.4 * 6/7 + 6.4 / 7 = 8.
        const float low = bare + (height - bare) * part, high = low + (height - bare) / float(tiers) * (t + 1 == tiers ? 1.f : 1.75f);
        const vec3 shade = green * (0.7f + 0.6f * part);
        const Vertex tip{foot + lean * high, up, shade * 0.45f};
        const auto hem = [&](int k) {                         // long and short branches in turn; the long ones hang and catch the light
            // The wrap makes the last triangle end on the very corner where the first began, which
            // closes the ring.
            k %= points * 2;
            // Every tier is turned 1.1 further than the one below, so the long branches do not
            // stand in columns.
            const float a = twist + float(t) * 1.1f + turn * float(k) / float(points * 2), reach = wide * (k % 2 ? 0.55f : 1.f);
            const vec3 out(std::cos(a), 0, std::sin(a));
            return Vertex{foot + lean * (low + (k % 2 ? 0.35f : -0.05f) * wide) + out * reach, glm::normalize(out + vec3(0, 0.4f, 0)),
                          shade * (k % 2 ? 0.5f : 1.6f)};
        };
        for (int k = 0; k < points * 2; ++k) AddSpray(solid, tip, hem(k + 1), hem(k), 7);
    }
}

/// As old as the road: a bare trunk like a column, the branches far above.
static void GrowOldCedar(Solid& solid, vec3 foot, float height, bool isFine, Dice& dice) {
    const vec3 lean(dice(-0.02f, 0.02f), 1, dice(-0.02f, 0.02f));
    const float bare = dice(0.3f, 0.38f) * height, girth = dice(0.3f, 0.42f);
    const vec3 bark(0.15f, 0.095f, 0.065f);
    // The trunk goes on for 0.3 of its bare length inside the branches, so that its end is hidden.
    solid.Tube(foot, foot + lean * bare * 1.3f, girth, girth * 0.72f, isFine ? 7 : 4, bark);
    for (int i = 0; i < (isFine ? 22 : 0); ++i) {             // furrows
        const float a = turn * float(i) / 11, low = dice(0, 0.7f) * bare, tall = dice(0.25f, 0.5f) * bare;
        const vec3 out(std::cos(a), 0, std::sin(a)), across = vec3(-out.z, 0, out.x) * dice(0.025f, 0.05f);
        // The furrows follow the taper of the trunk a little outside it: at the height `bare` they
        // lie at 0.8 of the girth and the bark at about 0.785. If the taper of 0.72 changes, 0.215
        // has to change with it, or they sink in or float.
        const auto at = [&](float y) { return foot + lean * y + out * girth * (1.015f - 0.215f * y / bare); };
        const Vertex p{at(low) - across, out, bark * 0.55f}, q{at(low + tall * 0.3f) + across, out, bark * 0.55f},
            r{at(low + tall), out, bark * 0.6f};
        // Both orders of the corners are added, so the strip has a face on either side.
        solid.Soft(p, q, r), solid.Soft(q, p, r);
    }
    const int tiers = isFine ? 9 : 4, points = isFine ? 7 : 3;
    const vec3 green = vec3(0.07f, 0.135f, 0.08f) * dice(0.75f, 1.3f);
    for (int t = 0; t < tiers; ++t) {
        const float part = float(t) / float(tiers), wide = height * 0.115f * (1.1f - part) * dice(0.85f, 1.15f),
                    low = bare + (height - bare) * part, deep = (height - bare) / float(tiers);
        // Each tip is 1.7 tiers above its hem, the last one too, so the tree ends above its
        // height: 14 units with 4.9 bare and 9 tiers give about 14.7.
        const Vertex tip{foot + lean * (low + deep * 1.7f), up, green * 0.5f};
        const auto hem = [&](int k) {
            k %= points * 2;
            const float a = float(t) * 1.3f + turn * float(k) / float(points * 2), reach = wide * (k % 2 ? 0.5f : 1.f);
            const vec3 out(std::cos(a), 0, std::sin(a));
            return Vertex{foot + lean * (low + (k % 2 ? 0.25f : -0.15f) * deep) + out * reach, glm::normalize(out + up * 0.3f),
                          green * (k % 2 ? 0.45f : 1.7f)};
        };
        for (int k = 0; k < points * 2; ++k) AddSpray(solid, tip, hem(k + 1), hem(k), 7);
    }
}

static void GrowPalm(Solid& solid, vec3 foot, float height, bool isFine, Dice& dice) {
    // The middle has half the bow at 55% of the height and the top 1.6 times the bow, so the trunk
    // curves more towards its crown.
    const vec3 bow(dice(-0.4f, 0.4f), 0, dice(-0.4f, 0.4f)), middle = foot + up * height * 0.55f + bow * 0.5f,
                                                             top = foot + up * height + bow * 1.6f;
    const vec3 bark(0.13f, 0.10f, 0.075f);
    AddTrunk(solid, foot, middle, 0.13f, bark), AddTrunk(solid, middle, top, 0.09f, bark);
    // The number of fronds and of throws does not depend on isFine, so equal dice give the same
    // fronds in both forms; only the parts along each differ.
    constexpr int fronds = 13;
    const int parts = isFine ? 5 : 2;
    const float first = dice(0, turn);
    for (int i = 0; i < fronds; ++i) {
        const float a = first + turn * float(i) / fronds, reach = height * dice(0.27f, 0.36f),
                    rise = i % 3 ? dice(0.25f, 0.6f) : dice(0.8f, 1.2f);
        const vec3 out(std::cos(a), 0, std::sin(a)), across(-out.z, 0, out.x), green = vec3(0.055f, 0.105f, 0.06f) * dice(0.6f, 1.3f);
        // The rib climbs at first and then falls with the square of t: with a rise of 0.5 it is
        // highest near 0.26 of its length and its tip hangs 0.45 of the reach below the top of the
        // trunk.
        const auto rib = [&](float t) { return top + out * reach * t * (1 - 0.12f * t) + up * reach * (rise * t - 0.95f * t * t); };
        for (int k = 0; k < parts; ++k) {                     // a feather: long leaflets that point to the tip and hang a little
            // Leaflets shorten towards the tip: in five parts, the first is about 0.2 of the reach
            // wide and the last 0.1. The constant 1.05 keeps the root above zero.
            const float s = float(k) / float(parts), e = float(k + 1) / float(parts), w = reach * 0.2f * std::sqrt(1.05f - s);
            for (const float side : {-1.f, 1.f}) {
                const Vertex p{rib(s), up, green}, q{rib(e), up, green},
                    r{rib(e + 0.06f) + across * w * side - up * w * 0.45f, up, green * 0.6f};
                solid.Soft(p, q, r), solid.Soft(q, p, r);
            }
        }
    }
}

// The look of one tree's leaves, shared by all its clouds. Each spray picks its own mix of dark
// and light.
struct Crown {
    vec3 dark, light;
    float flat = 0.65f;                                       // height of a cloud by its width
    float glow = 0;                                           // of blossom, which gathers the least light
};

/// A rough ball of leaves: sprays turned outwards.
static void AddCloud(Solid& solid, vec3 middle, float wide, int sprays, bool isFine, Dice& dice, const Crown& crown) {
    constexpr float leaf = 0.085f;                            // units
    const float first = dice(0, turn);
    for (int k = 0; k < sprays; ++k) {
        // Heights are spread evenly from top to bottom, and a fixed turn from one spray to the
        // next keeps them from lining up. The half step avoids the poles: 8 sprays run from 0.875
        // down to -0.875.
        const float y = 1 - 2 * (float(k) + 0.5f) / float(sprays), r = std::sqrt(1 - y * y), b = float(k) * 2.39996f + first;
        const vec3 n(std::cos(b) * r, y, std::sin(b) * r),
            p = middle + n * wide * vec3(1, crown.flat, 1) * dice(isFine ? 0.62f : 0.75f, 1.12f);
        // u and v span the plane across the outward direction, so the spray lies flat on the ball,
        // turned within that plane by q.
        const vec3 u = glm::normalize(glm::cross(n, vec3(0.3f, 0.8f, 0.1f))), v = glm::cross(n, u);
        // Size falls with the root of the number of sprays, so few large ones cover about as much
        // as many small ones. For a width of 1 and a throw of 2, 56 fine sprays are 0.36 in size
        // and 8 coarse ones 0.71.
        const float size = wide * dice(1.7f, 2.8f) / std::sqrt(float(sprays)) * (isFine ? 1.35f : 1.f), q = dice(0, turn);
        // The upper side gets up to 1.05 of the colour and the underside down to 0.15, as if the
        // cloud shaded itself.
        const vec3 colour = glm::mix(crown.dark, crown.light, dice()) * (0.6f + 0.45f * n.y);
        const auto corner = [&](float t) {
            // All corners share the outward normal of the ball, so the light falls on the cloud as
            // on one round body instead of on single triangles.
            return Vertex{p + (u * std::cos(q + t) + v * std::sin(q + t)) * size, n, colour, colour * crown.glow};
        };
        // One unit of the spray is one leaf of 0.085, so leaves keep about the same size on clouds
        // of any width. A size of 0.36 gives 4.2, rounded to 4.
        AddSpray(solid, corner(0), corner(2.1f), corner(4.2f), size / leaf);
    }
}

/// Round, of several clouds.
static void GrowCrown(Solid& solid, vec3 foot, float height, bool isFine, Dice& dice, const Crown& crown) {
    const vec3 bark(0.055f, 0.04f, 0.036f), fork = foot + vec3(dice(-0.2f, 0.2f), height * 0.35f, dice(-0.2f, 0.2f));
    AddTrunk(solid, foot, fork, 0.15f, bark);
    for (int i = 0; i < 5; ++i) {
        // The random part stays below one step of the ring, so the clouds keep their order and a
        // gap between them.
        const float a = turn * (float(i) + dice(0, 0.6f)) / 5, wide = height * dice(0.2f, 0.3f);
        vec3 middle = fork + vec3(std::cos(a) * height * 0.3f, height * dice(0.22f, 0.5f), std::sin(a) * height * 0.3f);
        // The last cloud leaves the ring and sits on top, centred at 0.35 + 0.5 = 0.85 of the
        // height.
        if (i == 4) middle = fork + up * height * 0.5f;
        if (isFine) AddTrunk(solid, fork, middle, 0.08f, bark);
        AddCloud(solid, middle, wide, isFine ? 56 : 8, isFine, dice, crown);
    }
}

static void GrowCherry(Solid& solid, vec3 foot, float height, bool isFine, Dice& dice) {
    GrowCrown(solid, foot, height, isFine, dice, {{0.62f, 0.26f, 0.36f}, {0.8f, 0.55f, 0.62f}, 0.65f, 0.05f});
}
static void GrowMaple(Solid& solid, vec3 foot, float height, bool isFine, Dice& dice) {
    // One throw moves both colours together from red to orange, so a tree's dark and light leaves
    // always match.
    const float red = dice();
    GrowCrown(solid, foot, height, isFine, dice,
              {glm::mix(vec3(0.42f, 0.05f, 0.02f), vec3(0.45f, 0.17f, 0.02f), red),
               glm::mix(vec3(0.65f, 0.09f, 0.03f), vec3(0.7f, 0.38f, 0.05f), red), 0.65f, 0.035f});
}
static void GrowBroadleaf(Solid& solid, vec3 foot, float height, bool isFine, Dice& dice) {
    GrowCrown(solid, foot, height, isFine, dice, {{0.045f, 0.085f, 0.04f}, {0.10f, 0.17f, 0.07f}, 0.8f});
}
/// Bent by the sea wind, its leaves in flat clouds.
static void GrowPine(Solid& solid, vec3 foot, float height, bool isFine, Dice& dice) {
    // The wind pushes towards positive x only, so all pines bend the same way, by different
    // amounts.
    const float wind = dice(0.3f, 1);
    const vec3 bark(0.10f, 0.06f, 0.045f);
    vec3 at = foot;
    for (int i = 0; i < 4; ++i) {
        // Every joint is measured from the foot, not from the joint before, so the random offsets
        // do not add up. The last one stands at the full height.
        const vec3 next = foot + vec3(wind * float(i + 1) * 0.32f + dice(-0.25f, 0.25f), height * float(i + 1) / 4, dice(-0.3f, 0.3f));
        AddTrunk(solid, at, next, 0.15f - 0.025f * float(i), bark);
        at = next;
        if (i == 0) continue;
        // Clouds sit on the upper three joints and narrow upwards: 0.34, 0.26 and 0.18 of the
        // height, before the factor 0.8 below.
        const float wide = height * (0.42f - 0.08f * float(i));
        const vec3 middle = next + vec3(dice(-0.4f, 0.6f), 0, dice(-0.5f, 0.5f)) * wide,
                   green = vec3(0.05f, 0.09f, 0.055f) * dice(0.8f, 1.4f);
        AddCloud(solid, middle, wide * 0.8f, isFine ? 44 : 12, isFine, dice, {green * 0.6f, green * 1.6f, 0.32f});
    }
}

static void GrowBamboo(Solid& solid, vec3 foot, float height, bool isFine, Dice& dice) {
    const int stems = isFine ? 4 : 2;
    for (int i = 0; i < stems; ++i) {
        const vec3 base = foot + vec3(dice(-0.5f, 0.5f), 0, dice(-0.5f, 0.5f)), bow(dice(-1.1f, 1.1f), 0, dice(-1.1f, 1.1f)),
                   green = vec3(0.11f, 0.15f, 0.05f) * dice(0.7f, 1.2f);
        // The joint lies at 0.6 of the height with a quarter of the bow, so the stem is nearly
        // straight below and hangs over above.
        const vec3 middle = base + up * height * 0.6f + bow * 0.25f, top = base + up * height + bow;
        AddTrunk(solid, base, middle, 0.05f, green * 1.2f), AddTrunk(solid, middle, top, 0.035f, green);
        const int leaves = isFine ? 26 : 8;
        for (int k = 0; k < leaves; ++k) {                    // each a spray that hangs at its tip
            // Sprays shrink from 0.1 of the height low on the stem to 0.035 at its top. Coarse
            // stems have 8 instead of 26, so theirs are 1.7 times larger.
            const float t = dice(0.35f, 1), a = dice(0, turn), reach = height * 0.1f * (1.35f - t) * (isFine ? 1.f : 1.7f);
            // The split at 0.6 matches the joint of the stem, so each spray starts on one of its
            // two pieces: 0.8 lies halfway between middle and top.
            const vec3 p = t < 0.6f ? glm::mix(base, middle, t / 0.6f) : glm::mix(middle, top, (t - 0.6f) / 0.4f),
                       out(std::cos(a), 0, std::sin(a)), side(-out.z, 0, out.x);
            const Vertex root{p, up, green}, tip{p + out * reach * 2.f - up * reach * 0.7f, up, green * 0.8f},
                edge{p + out * reach + side * reach * 0.4f + up * reach * 0.25f, up, green * 1.6f};
            AddSpray(solid, root, tip, edge, 3);
        }
    }
}

/// Bare white stems with a few thin branches.
static void GrowBirch(Solid& solid, vec3 foot, float height, bool isFine, Dice& dice) {
    // The lean holds the whole height as its y, so a part t of it is directly a place on the stem.
    const vec3 white(0.42f, 0.44f, 0.46f), lean(dice(-0.5f, 0.5f), height, dice(-0.5f, 0.5f));
    AddTrunk(solid, foot, foot + lean, 0.1f, white);
    for (int i = 0; i < (isFine ? 9 : 3); ++i) {
        // Branches start higher one by one and get shorter with what is left of the stem. At t =
        // 0.4 the tip is at about 0.7 of the height, at 0.88 about 0.94, so none rises above the
        // top.
        const float t = 0.4f + 0.06f * float(i), a = dice(0, turn);
        const vec3 from = foot + lean * t, tip = from + vec3(std::cos(a), 1.1f, std::sin(a)) * height * (1 - t) * 0.45f,
                   thick = vec3(-std::sin(a), 0, std::cos(a)) * 0.035f;
        const Vertex p{from - thick, up, white * 0.6f}, q{from + thick, up, white * 0.6f}, r{tip, up, white * 0.5f};
        solid.Soft(p, q, r), solid.Soft(q, p, r);
    }
}

const TreeKind* FindTree(const std::string& name) {
    // The table is built on the first call and not changed afterwards, so the pointers handed out
    // stay valid and callers need not copy the kind.
    static const std::map<std::string, TreeKind> kinds{{"cedar", {GrowCedar, 5, 9, 1, 0.22f}},
                                                       {"cedar-row", {GrowOldCedar, 12, 16, 1, 0.13f, 5.5f}},
                                                       {"palm", {GrowPalm, 3.8f, 5.4f, 1, 0.3f, 9.1f}},
                                                       {"cherry", {GrowCherry, 3, 4.6f, 0.5f, 0.55f}},
                                                       {"cherry-row", {GrowCherry, 5.4f, 6.4f, 1, 0.5f, 8}},
                                                       {"maple", {GrowMaple, 2.8f, 4.8f, 0.5f, 0.55f}},
                                                       {"broadleaf", {GrowBroadleaf, 3, 5.5f, 0.5f, 0.55f}},
                                                       {"pine", {GrowPine, 3.2f, 5.4f, 0.35f, 0.5f}},
                                                       {"bamboo", {GrowBamboo, 5, 8, 1.2f, 0.28f}},
                                                       {"birch", {GrowBirch, 4, 7, 0.7f, 0.2f}}};
    const auto found = kinds.find(name);
    // An unknown name gives nullptr, which the caller has to check before growing anything.
    return found == kinds.end() ? nullptr : &found->second;
}

} // namespace courses
