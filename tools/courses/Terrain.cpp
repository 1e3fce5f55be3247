#include "tools/courses/Terrain.h"
#include <glm/gtc/noise.hpp>

namespace courses {

static float Noise(glm::vec3 p, float size) {
    return glm::simplex(p / size);
}

Terrain::Profile Terrain::At(float distance, int side) const {
    Frame frame = route.At(distance);
    float wall = 0, rock = 0, slope = 0;
    constexpr int taps = 7;
    for (int i = 0; i < taps; ++i) {   // one kind of roadside grows out of the other
        const Stretch& s = route.StretchAt(distance + float(i - taps / 2) * 4);
        const Side& beside = side < 0 ? s.left : s.right;
        wall += beside.wall / taps, rock += beside.rock / taps, slope += beside.slope / taps;
    }
    auto tunnel = [&](float d) { return route.StretchAt(d).cover == Cover::Tunnel; };
    float inner = frame.bend * float(side);   // the strip must not fold over the middle of a bend
    float limit = inner > 0.05f ? 0.75f * 57.3f / inner : 1000.f;

    float x[columns], y[columns];
    x[0] = roadEdge, y[0] = 0;
    x[1] = roadEdge + 0.4f, y[1] = 0.02f;
    x[2] = x[1] + wall * 0.06f, y[2] = wall;
    for (int i = 3; i <= foot; ++i) {
        float part = float(i - 2) / (foot - 2);
        x[i] = x[2] + 0.05f + rock * 0.22f * part, y[i] = wall + rock * part;
    }
    const float away[] = {2, 6, 13, 26, 48};
    for (int i = foot + 1; i < columns; ++i) {
        float a = away[i - foot - 1], t = std::min(a / 25, 1.4f);
        x[i] = x[foot] + a, y[i] = y[foot] + slope * t * (1.6f - 0.6f * t);
    }
    if (tunnel(distance)) {   // the hill begins above the portal and rises behind it
        float behind = 0, ahead = 0, portal = 3.6f;
        for (float d = 1.5f; d < 12; d += 3)
            behind += tunnel(distance - d) ? 0.25f : 0, ahead += tunnel(distance + d) ? 0.25f : 0;
        for (float& height : y) height = glm::mix(std::max(height, portal), 8 + std::max(height, 0.f), std::min(behind, ahead));
        x[0] = 0;
    }
    Profile profile;
    for (int i = 0; i < columns; ++i) {
        float out = std::min(x[i], limit);
        glm::vec3 p = frame.At(out * float(side), y[i]);
        if (i > 2 && i <= foot && rock > 0.1f) {
            float rough = std::min(rock, 3.f) * 0.2f;
            p += frame.right * float(side) * rough * Noise(p, 2.3f) + glm::vec3(0, rough * 0.6f * Noise(p, 1.7f), 0);
        }
        if (i > foot) p.y += 0.05f * (x[i] - x[foot]) * Noise(p, 17) * std::min(3.f, 1 + std::abs(slope) * 0.1f);
        profile[i] = p;
    }
    return profile;
}

Terrain::Profile Terrain::Below(Profile profile) const {
    for (glm::vec3& p : profile) p.y -= 30;
    return profile;
}

glm::vec3 Terrain::Slope(float distance, int side, float away) const {
    Profile p = At(distance, side);
    glm::vec3 out = route.At(distance).right * float(side);
    float from = glm::dot(p[foot], out);
    for (int i = foot; i + 1 < columns; ++i) {
        float a = glm::dot(p[i], out) - from, b = glm::dot(p[i + 1], out) - from;
        if (away <= b && b > a) return glm::mix(p[i], p[i + 1], (away - a) / (b - a));
    }
    return p.back();
}

void Terrain::Strip(Section& section, const Profile& a, const Profile& b, const Side& kind, int side, glm::vec3 out) const {
    const glm::vec3 gravel(0.05f, 0.05f, 0.045f), concrete(0.30f, 0.29f, 0.27f), stone(0.13f, 0.12f, 0.125f),
        grass(0.035f, 0.05f, 0.025f), soil(0.03f, 0.034f, 0.022f);
    float panel = 0.85f + 0.3f * Noise(a[0], 2.5f);
    for (int i = 0; i + 1 < columns; ++i) {
        glm::vec3 colour = i == 0                      ? gravel
                           : i == 1                    ? concrete * panel
                           : i < foot && kind.rock > 0 ? stone
                           : i == foot                 ? grass
                                                       : soil;
        if (i > 1 && i <= foot) colour *= 1 + 0.35f * Noise(a[i], 1.3f);
        if (glm::distance(a[i], a[i + 1]) + glm::distance(b[i], b[i + 1]) < 0.02f) continue;
        glm::vec3 towards = glm::vec3(0, 1, 0) - out * float(side) * 0.8f;
        if (i == 1 && kind.wall > 0.3f) {   // concrete darkens towards its wet foot and has a lighter edge on top
            glm::vec3 c = glm::mix(a[1], a[2], 0.88f), d = glm::mix(b[1], b[2], 0.88f);
            section.Face(a[1], b[1], d, c, towards, colour);
            section.Face(c, d, b[2], a[2], towards, colour * 1.5f);
        } else section.Face(a[i], b[i], b[i + 1], a[i + 1], towards, colour);
    }
}

void Terrain::Cliff(Section& section, const Profile& low, const Profile& high, glm::vec3 towards, float foot) const {
    constexpr int rows = 5;
    auto at = [&](int i, int row) {
        float part = float(row) / rows;
        glm::vec3 p = glm::mix(high[i], low[i], part);
        float rough = std::min(glm::distance(high[i], low[i]) * 0.2f, 4.f) * (row % rows ? 1.f : 0.f);
        return p + towards * rough * (0.3f * Noise(p, 6) + part) * foot;
    };
    for (int i = 0; i + 1 < columns; ++i)
        for (int row = 0; row < rows; ++row)
            section.Face(at(i, row), at(i + 1, row), at(i + 1, row + 1), at(i, row + 1), towards + glm::vec3(0, 0.5f, 0),
                glm::vec3(0.06f, 0.065f, 0.05f) * (1 + 0.4f * Noise(at(i, row), 3)));
}

bool Terrain::Hidden(float distance) const {
    return route.StretchAt(distance - 20).cover == Cover::Tunnel && route.StretchAt(distance + 20).cover == Cover::Tunnel;
}

void Terrain::Build(Scenery& scene) const {
    for (int side : {-1, 1}) {
        Profile last = At(-Scenery::before, side);
        Cover cover = Cover::Open;
        for (float d = -Scenery::before + step; d <= route.Length(); d += step) {
            const Stretch& stretch = route.StretchAt(d - step / 2);
            Profile next = At(d - 0.01f, side);   // what begins at `d` is not part of it yet
            Section& section = scene.At(d - step / 2);
            Frame frame = route.At(d - step);
            if (stretch.cover != cover) {
                // the ends of hills and bridges; a tunnel begins where the open ground ends
                Profile open = At(d - step - 0.01f, side), covered = At(d - step + 0.01f, side);
                if (stretch.cover == Cover::Tunnel) {
                    for (int i = 0; i < columns; ++i)   // behind the portal
                        if (glm::distance(open[i], frame.position) < 3.5f) open[i] = covered[i];
                    Cliff(section, open, covered, -frame.forward, 0);
                }
                if (cover == Cover::Bridge) Cliff(section, Below(covered), covered, -frame.forward, 3);
                last = covered, cover = stretch.cover;
            }
            if (cover != Cover::Bridge && !Hidden(d))
                Strip(section, last, next, side < 0 ? stretch.left : stretch.right, side, frame.right);
            last = next;
        }
    }
}

}
