/*
 * Turns the stretches of a course into a centre line that is asked by distance or by place. The
 * constructor lays marks one step apart, then samples the curve through them into m_Line, which
 * needs the finished marks. Point interpolates marks, and At derives directions and bend from it;
 * Nearest and Beside search m_Line for parts of the road near a place.
 */
#include "tools/courses/Route.h"

namespace courses {

static constexpr float lineStep = 2;

Route::Route(const CourseDescription& course) : m_Stretches(course.stretches) {
    vec3 at(0, course.height, 0);
    float heading = 0, end = 0;
    marks.push_back({at, true});
    for (const Stretch& s : m_Stretches) {
        // Lengths have to be multiples of step, or the marks and m_Ends drift apart.
        const int count = int(s.length / step);
        // Bends tighten towards their middle.
        const auto share = [](float t) { return t - 0.35f * std::sin(6.2831853f * t) / 6.2831853f; };
        float before = 0, base = at.y;
        for (int i = 0; i < count; ++i) {
            // Heading is taken at the middle of each piece. With two pieces and a turn of 90 they
            // point 17.5 and 72.5 degrees round, and the rest after the loop completes the 90.
            const float t = float(i + 1) / float(count), turned = share(t - 0.5f / float(count));
            heading += glm::radians(s.turn * (turned - before)), before = turned;
            const float height = base + s.rise * t * t * (3 - 2 * t), climb = height - at.y;
            // Shortens the flat part so that marks stay one step apart on slopes; a climb beyond
            // step would leave no real root.
            at += vec3(std::sin(heading), 0, std::cos(heading)) * std::sqrt(step * step - climb * climb);
            at.y = height;
            marks.push_back({at, s.turn == 0});
        }
        heading += glm::radians(s.turn * (1 - before));
        m_Ends.push_back(end += s.length);
    }
    for (float d = 0; d <= Length(); d += lineStep) m_Line.push_back(Point(d));
}

vec3 Route::Point(float distance) const {
    const int last = int(marks.size()) - 1;
    const auto mark = [&](int i) {
        // Beyond both ends the road goes on straight, which makes negative distances valid.
        if (i < 0) return marks[0].position + (marks[0].position - marks[1].position) * float(-i);
        if (i > last)
            return marks[size_t(last)].position + (marks[size_t(last)].position - marks[size_t(last) - 1].position) * float(i - last);
        return marks[size_t(i)].position;
    };
    const float at = distance / step;
    const int i = int(std::floor(at));
    const float t = at - float(i);
    const vec3 a = mark(i - 1), b = mark(i), c = mark(i + 1), d = mark(i + 2), m = (c - a) * 0.5f, n = (d - b) * 0.5f;
    return b + t * (m + t * (3.f * (c - b) - 2.f * m - n + t * (2.f * (b - c) + m + n)));
}

Frame Route::At(float distance) const {
    constexpr float near = 0.5f;
    Frame f;
    f.position = Point(distance);
    const vec3 behind = f.position - Point(distance - near), ahead = Point(distance + near) - f.position;
    f.forward = glm::normalize(behind + ahead);
    f.right = glm::normalize(vec3(f.forward.z, 0, -f.forward.x));
    constexpr float around = 7;                               // the curve between two marks is not evenly bent
    const vec3 before = f.position - Point(distance - around), after = Point(distance + around) - f.position;
    // Degrees per unit, positive to the right: the two chords of 7 units have their middles about
    // 7 apart.
    f.bend = glm::degrees(glm::dot(glm::normalize(after) - glm::normalize(before), f.right)) / around;
    return f;
}

const Stretch& Route::StretchAt(float distance) const {
    // An end belongs to the next stretch; distances before the start get the first, those past the
    // end the last.
    const auto found = std::upper_bound(m_Ends.begin(), m_Ends.end(), distance);
    return m_Stretches[std::min(size_t(found - m_Ends.begin()), m_Stretches.size() - 1)];
}

Route::Neighbour Route::Nearest(vec3 point, float distance, float except) const {
    constexpr size_t block = 8;                               // points that are left out together where none can be nearer
    const auto away = [&](size_t i) { return glm::distance(vec2(m_Line[i].x, m_Line[i].z), vec2(point.x, point.z)); };
    Neighbour nearest;
    const auto look = [&](size_t i) {
        if (std::abs(float(i) * lineStep - distance) <= except) return;
        if (const float far = away(i); far < nearest.away) nearest = {far, m_Line[i].y};
    };
    for (size_t i = block / 2; i < m_Line.size(); i += block) look(i);
    for (size_t first = 0; first < m_Line.size(); first += block) {
        const size_t end = std::min(first + block, m_Line.size()), middle = std::min(first + block / 2, end - 1);
        // The margin is 8 * 2 * 0.6 = 9.6 units, more than the 8 that a point lies from its
        // block's middle at most.
        if (away(middle) - nearest.away > float(block) * lineStep * 0.6f) continue;
        for (size_t i = first; i < end; ++i) look(i);
    }
    return nearest;
}

Route::Neighbour Route::Beside(const Frame& frame, float distance, int side) const {
    Neighbour nearest;
    for (size_t i = 0; i < m_Line.size(); ++i) {
        if (std::abs(float(i) * lineStep - distance) < 30) continue;
        const vec3 way = m_Line[i] - frame.position;
        const float out = glm::dot(way, frame.right) * float(side), along = std::abs(glm::dot(way, frame.forward));
        // The search widens outwards: 20 units away it accepts points up to 10 along the road.
        if (out > 2 && along < 6 + out * 0.2f && out < nearest.away) nearest = {out, m_Line[i].y};
    }
    return nearest;
}

} // namespace courses
