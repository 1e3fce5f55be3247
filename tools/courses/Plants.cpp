#include "tools/courses/Plants.h"

namespace courses {

static constexpr float turn = 6.2831853f;

void Plants::Trunk(Solid& solid, glm::vec3 foot, glm::vec3 top, float radius, glm::vec3 colour) const {
    for (int i = 0; i < 3; ++i) {
        auto corner = [&](int k) { return glm::vec3(std::cos(turn * float(k) / 3), 0, std::sin(turn * float(k) / 3)) * radius; };
        solid.Face(foot + corner(i), foot + corner(i + 1), top + corner(i + 1) * 0.6f, top + corner(i) * 0.6f,
            corner(i) + corner(i + 1), colour);
    }
}

void Plants::Cedar(Solid& solid, glm::vec3 foot, float height, int tiers, int points, Dice& dice) const {
    glm::vec3 lean(dice(-0.04f, 0.04f), 1, dice(-0.04f, 0.04f));
    float bare = dice(0.08f, 0.2f) * height, radius = height * dice(0.15f, 0.2f), twist = dice(0, turn);
    glm::vec3 green = glm::vec3(0.030f, 0.062f, 0.045f) * dice(0.7f, 1.3f);
    if (tiers > 3) Trunk(solid, foot, foot + lean * (bare + 0.5f), 0.16f, {0.05f, 0.035f, 0.025f});
    for (int t = 0; t < tiers; ++t) {
        float part = float(t) / float(tiers), wide = radius * (1 - part * 0.92f) * dice(0.85f, 1.15f);
        float low = bare + (height - bare) * part, high = low + (height - bare) / float(tiers) * (t + 1 == tiers ? 1.f : 1.75f);
        glm::vec3 shade = green * (0.7f + 0.6f * part);
        Vertex tip{foot + lean * high, {0, 1, 0}, shade * 0.45f, glm::vec3(0)};
        auto hem = [&](int k) {   // long and short branches in turn; the long ones hang and catch the light
            k %= points * 2;
            float a = twist + float(t) * 1.1f + turn * float(k) / float(points * 2), reach = wide * (k % 2 ? 0.55f : 1.f);
            glm::vec3 out(std::cos(a), 0, std::sin(a));
            return Vertex{foot + lean * (low + (k % 2 ? 0.35f : -0.05f) * wide) + out * reach,
                glm::normalize(out + glm::vec3(0, 0.4f, 0)), shade * (k % 2 ? 0.5f : 1.5f), glm::vec3(0)};
        };
        for (int k = 0; k < points * 2; ++k) solid.Soft(tip, hem(k + 1), hem(k));
    }
}

void Plants::Palm(Solid& solid, glm::vec3 foot, float height, int parts, Dice& dice) const {
    glm::vec3 bow(dice(-0.4f, 0.4f), 0, dice(-0.4f, 0.4f)), middle = foot + glm::vec3(0, height * 0.55f, 0) + bow * 0.5f,
                                                            top = foot + glm::vec3(0, height, 0) + bow * 1.6f;
    const glm::vec3 bark(0.08f, 0.065f, 0.05f);
    Trunk(solid, foot, middle, 0.12f, bark), Trunk(solid, middle, top, 0.08f, bark);
    constexpr int fronds = 13;
    float first = dice(0, turn);
    for (int i = 0; i < fronds; ++i) {
        float a = first + turn * float(i) / fronds, reach = height * dice(0.27f, 0.36f),
              rise = i % 3 ? dice(0.25f, 0.6f) : dice(0.8f, 1.2f);
        glm::vec3 out(std::cos(a), 0, std::sin(a)), across(-out.z, 0, out.x),
            green = glm::vec3(0.045f, 0.085f, 0.055f) * dice(0.6f, 1.2f);
        auto rib = [&](float t) {
            return top + out * reach * t * (1 - 0.12f * t) + glm::vec3(0, reach * (rise * t - 0.95f * t * t), 0);
        };
        auto corner = [&](glm::vec3 p, float light) { return Vertex{p, {0, 1, 0}, green * light, glm::vec3(0)}; };
        for (int k = 0; k < parts; ++k) {   // a feather: long leaflets that point to the tip and hang a little
            float s = float(k) / float(parts), e = float(k + 1) / float(parts), w = reach * 0.2f * std::sqrt(1.05f - s);
            for (float side : {-1.f, 1.f}) {
                glm::vec3 edge = rib(e + 0.06f) + across * w * side - glm::vec3(0, w * 0.45f, 0);
                Vertex p = corner(rib(s), 1), q = corner(rib(e), 1), r = corner(edge, 0.6f);
                solid.Soft(p, q, r), solid.Soft(q, p, r);
            }
        }
    }
}

void Plants::Cherry(Solid& solid, glm::vec3 foot, float height, int tufts, Dice& dice) const {
    const glm::vec3 bark(0.04f, 0.03f, 0.03f);
    glm::vec3 fork = foot + glm::vec3(dice(-0.2f, 0.2f), height * 0.35f, dice(-0.2f, 0.2f));
    Trunk(solid, foot, fork, 0.15f, bark);
    for (int i = 0; i < 5; ++i) {
        float a = turn * (float(i) + dice(0, 0.6f)) / 5, wide = height * dice(0.2f, 0.3f);
        glm::vec3 middle = fork + glm::vec3(std::cos(a) * height * 0.3f, height * dice(0.22f, 0.5f), std::sin(a) * height * 0.3f);
        if (i == 4) middle = fork + glm::vec3(0, height * 0.5f, 0);
        Trunk(solid, fork, middle, 0.08f, bark);
        for (int k = 0; k < tufts; ++k) {   // flakes of blossom around a ball, turned outwards
            float y = 1 - 2 * (float(k) + 0.5f) / float(tufts), r = std::sqrt(1 - y * y), b = float(k) * 2.39996f + a;
            glm::vec3 n(std::cos(b) * r, y, std::sin(b) * r), p = middle + n * wide * glm::vec3(1, 0.62f, 1) * dice(0.75f, 1.1f);
            glm::vec3 u = glm::normalize(glm::cross(n, glm::vec3(0.3f, 0.8f, 0.1f))), v = glm::cross(n, u);
            float size = wide * dice(1.9f, 3.f) / std::sqrt(float(tufts)), q = dice(0, turn);
            glm::vec3 pink =
                glm::mix(glm::vec3(0.62f, 0.26f, 0.36f), glm::vec3(0.8f, 0.55f, 0.62f), dice()) * (0.55f + 0.45f * n.y);
            auto corner = [&](float t) { return p + (u * std::cos(q + t) + v * std::sin(q + t)) * size; };
            solid.Triangle(corner(0), corner(2.1f), corner(4.2f), pink);
        }
    }
}

void Plants::Plant(Solid& solid, const std::string& kind, glm::vec3 foot, float away, bool fine, Dice dice) const {
    if (kind == "cedar") Cedar(solid, foot, dice(5, 9) + std::min(away, 12.f) * 0.2f, fine ? 7 : 3, fine ? 6 : 3, dice);
    else if (kind == "palm") Palm(solid, foot, dice(3.8f, 5.4f), fine ? 6 : 3, dice);
    else Cherry(solid, foot, dice(3, 4.6f), fine ? 60 : 8, dice);
}

void Plants::Build(Scenery& scene) const {
    Dice dice(7);
    uint32_t number = 0;
    for (int side : {-1, 1})
        for (float d = -Scenery::before; d < route.Length(); d += 1.3f) {
            const Stretch& stretch = route.StretchAt(d);
            const Side& kind = side < 0 ? stretch.left : stretch.right;
            bool row = kind.tree == "palm";   // planted, not grown
            float share = kind.density * (kind.tree == "cherry" ? 0.5f : 1.f);
            if (kind.tree.empty() || stretch.cover == Cover::Bridge || terrain.Hidden(d) || dice() > share) continue;
            if (row && std::fmod(d + Scenery::before, 9.1f) > 1.2f) continue;
            float away = row ? 0.7f : 0.9f + 26 * dice() * dice();
            glm::vec3 foot = terrain.Slope(d, side, away);
            if (route.Clearance(foot, d, 40) < 8) continue;
            Section& section = scene.At(d);
            Plant(section.near, kind.tree, foot, away, away < 10, Dice(++number));
            Plant(section.far, kind.tree, foot, away, false, Dice(number));
        }
}

}
