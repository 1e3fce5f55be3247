#include "tools/courses/Backdrop.h"
#include "tools/courses/CourseBuilder.h"
#include "tools/courses/CourseScene.h"
#include "tools/courses/Lighting.h"
#include "tools/courses/Plants.h"
#include <filesystem>
#include <fstream>
#include <gtest/gtest.h>
#include <map>

using namespace courses;

namespace {

std::string TextOf(const std::filesystem::path& file) {
    std::ifstream in(file);
    return {std::istreambuf_iterator<char>(in), {}};
}

/// Every road of the game, by its name.
const std::map<std::string, CourseDescription>& AllCourses() {
    static const auto courses = [] {
        std::map<std::string, CourseDescription> read;
        for (const auto& entry : std::filesystem::directory_iterator("content/courses")) {
            if (entry.path().extension() != ".txt") continue;
            try {
                read.emplace(entry.path().stem(), ReadCourse(TextOf(entry.path())));
            } catch (const CourseMistake& mistake) {
                ADD_FAILURE() << entry.path() << ":" << mistake.line << ": " << mistake.what();
            }
        }
        return read;
    }();
    return courses;
}

Scenery EmptyScenery(const Route& route) {
    Scenery scenery;
    scenery.sections.resize(size_t((route.Length() + Scenery::before) / Scenery::sectionLength) + 1);
    return scenery;
}

} // namespace

/// A car is one unit wide, and the camera flies behind it.
TEST(Courses, HaveNoTreeInTheRoad) {
    for (const auto& [name, course] : AllCourses()) {
        const Route route(course);
        const Terrain terrain(route);
        Scenery scenery = EmptyScenery(route);
        Plants(route, terrain).Build(scenery);
        for (const Section& section : scenery.sections)
            for (const Vertex& corner : section.near.corners) {
                const Route::Neighbour road = route.Nearest(corner.position);
                const float above = corner.position.y - road.height;
                if (road.away < 1.2f && above > 0.1f && above < 1.5f) {
                    ADD_FAILURE() << name << ": " << road.away << " beside the middle, " << above << " above the road";
                    break;
                }
            }
    }
}

/// Where only one triangle has an edge of the ground, one sees past it: right only at its outer ends.
TEST(Courses, HaveNoHoleInTheLand) {
    using Place = std::array<int, 3>;                         // in hundredths of a unit
    const auto placeOf = [](vec3 p) {
        return Place{int(std::lround(p.x * 100)), int(std::lround(p.y * 100)), int(std::lround(p.z * 100))};
    };
    for (const auto& [name, course] : AllCourses()) {
        const Route route(course);
        Scenery scenery = EmptyScenery(route);
        Terrain(route).Build(scenery);
        std::map<std::pair<Place, Place>, int> edges;
        for (const Section& section : scenery.sections)
            for (size_t i = 0; i < section.corners.size(); ++i) {
                const Place a = placeOf(section.corners[i].position), b = placeOf(section.corners[i % 3 < 2 ? i + 1 : i - 2].position);
                if (a != b) ++edges[std::minmax(a, b)];
            }
        const auto isAmidLand = [&](vec3 p) {
            float nearest = 1e9f, at = 0;
            for (float d = 0; d <= route.Length(); d += 2)
                if (const float away = glm::distance(route.At(d).position, p); away < nearest) nearest = away, at = d;
            const auto isBuilt = [&](float d) {
                return route.StretchAt(d).cover == Cover::Tunnel || route.StretchAt(d).cover == Cover::Bridge;
            };
            const float aside = std::abs(glm::dot(p - route.At(at).position, route.At(at).right));
            return aside > 1.75f && aside < 8 && at > 8 && at < route.Length() - 8 && !isBuilt(at - 16) && !isBuilt(at) &&
                   !isBuilt(at + 16);
        };
        for (const auto& [edge, count] : edges) {
            const vec3 a(edge.first[0], edge.first[1], edge.first[2]), b(edge.second[0], edge.second[1], edge.second[2]),
                middle = (a + b) * 0.005f;
            if (count != 1 || route.Nearest(middle).away > 9 || !isAmidLand(middle)) continue;
            ADD_FAILURE() << name << " has a hole at " << middle.x << " " << middle.y << " " << middle.z;
            break;
        }
    }
}

/// Whoever drives towards a bend sees where it leads.
TEST(Courses, HideNoArrow) {
    const vec3 light = vec3(1, 0.36f, 0.03f) * 0.75f;         // that arrows send out
    const auto isBetween = [](const Solid& solid, vec3 eye, vec3 place) {
        for (size_t i = 0; i < solid.corners.size(); i += 3) {
            const vec3 a = solid.corners[i].position, b = solid.corners[i + 1].position, c = solid.corners[i + 2].position,
                       hit = glm::inverse(glm::mat3(b - a, c - a, eye - place)) * (eye - a);
            if (hit.x > 0 && hit.y > 0 && hit.x + hit.y < 1 && hit.z > 0 && hit.z < 1) return true;
        }
        return false;
    };
    for (const auto& [name, course] : AllCourses()) {
        const Route route(course);
        Scenery scenery = BuildScenery(course, route);
        int pieces = 0, hidden = 0;
        for (float d = 0; d < route.Length(); d += 2) {
            const Frame road = route.At(d);
            const vec3 eye = route.At(d - 12).At(0.58f, 0.86f);
            const auto& corners = scenery.At(d).corners;
            for (size_t i = 0; i < corners.size(); i += 3) {
                const vec3 place = (corners[i].position + corners[i + 1].position + corners[i + 2].position) / 3.f;
                if (corners[i].glow != light || std::abs(glm::dot(place - road.position, road.forward)) > 0.1f) continue;
                ++pieces;
                hidden += isBetween(scenery.At(d).border, eye, place) || isBetween(scenery.At(d - 12).border, eye, place);
            }
        }
        EXPECT_LT(hidden, pieces / 20) << name;               // rough rock may cover a corner
    }
}

/// At 200 km/h.
TEST(Courses, NeverLeaveTheRoadDarkForASecond) {
    constexpr float second = 25, step = 2;                    // units
    for (const auto& [name, course] : AllCourses()) {
        const Route route(course);
        const Scenery scenery = BuildScenery(course, route);
        const Lighting light(course.mood, scenery.lamps);
        float dark = 0;
        for (float d = 0; d < route.Length() && dark < second; d += step) {
            const vec3 place = route.At(d).At(0.58f, 0), lit = light.At(place, up, 1, light.Near(place, place));
            dark = lit.r + lit.g + lit.b < 0.35f ? dark + step : 0;
            EXPECT_LT(dark, second) << name << " at " << d;
        }
    }
}

TEST(CourseText, MistakesAreToldWithTheirLine) {
    const std::string road = "race 160\nstraight 240\n";
    EXPECT_NO_THROW(ReadCourse(road));
    const struct {
        std::string text;
        int line;
        const char* complaint;
    } cases[] = {
        {"\nraze 100\n" + road, 2, "nothing is called raze"},
        {"sky #00 #000000 #000000\n" + road, 1, "#00 is no colour"},
        {"fog thick\n" + road, 1, "thick is no number"},
        {"left kerb cedr 1\n" + road, 1, "nothing beside the road is called cedr"},
        {"place tori\n" + road, 1, "no landmark is called tori"},
        {"place torii above\n" + road, 1, "above is none of left right"},
        {"start lantern\n" + road, 1, "no gate"},
        {"race 160\nstraight 241\n", 2, "lengths are multiples of 8"},
        {"race 160\nstraight 240 200\n", 2, "too steep"},
        {"race 160\nstraight 200\n", 2, "right behind the goal"},
        {"race 160\nstraight 96\nbend 80 40\nstraight 120\n", 3, "the goal at 160 lies in a bend"},
        {"race 160\nstraight 64\nbend 80 40\nstraight 120\n", 3, "stands right behind a bend"},
        {"race 400\nstraight 96\nbend 40 170\nstraight 400\n", 3, "too sharp"},
        {"race 400\nstraight 40\nbend 64 90\nstraight 16\nbend 64 -90\nstraight 400\n", 5, "only 16 units are straight"},
        {"race 400\nstraight 80\nbend 80 170\nstraight 40\nbend 80 170\nstraight 400\n", 2, "the road meets itself"},
    };
    for (const auto& [text, line, complaint] : cases) {
        try {
            ReadCourse(text);
            ADD_FAILURE() << text;
        } catch (const CourseMistake& mistake) {
            EXPECT_EQ(mistake.line, line) << text;
            EXPECT_NE(std::string(mistake.what()).find(complaint), std::string::npos) << mistake.what();
        }
    }
}

/// In bends cars become too slow to begin another drift.
TEST(CourseText, ADriftEndsOnlyWhereTheRoadTurnsBackOrGoesStraight) {
    const auto endsWith = [](const std::string& next) {
        const CourseDescription course = ReadCourse("race 240\nstraight 96\nbend 40 30\n" + next + "\nstraight 240\n");
        const Route route(course);
        const std::string scene = MakeScene(course, route, EmptyScenery(route), ""), end = "<DriftCinematicsEndTrigger/>";
        int count = 0;
        for (size_t at = scene.find(end); at != scene.npos; at = scene.find(end, at + 1)) ++count;
        return count;
    };
    EXPECT_EQ(endsWith("bend 40 30"), 1);
    EXPECT_EQ(endsWith("bend 40 -30"), 2);
}

TEST(CourseText, ASetNeedsARoadToo) {
    EXPECT_NO_THROW(ReadSet("straight 16\n"));
    EXPECT_THROW(ReadSet("ground snow\n"), CourseMistake);
}

TEST(Backdrop, NoSkyShowsBetweenTheMoonAndItsHalo) {
    Mood mood;
    mood.moonSize = 3;
    const Backdrop backdrop(mood);
    const float radius = std::tan(glm::radians(mood.moonSize));
    int rim = 0;
    for (const auto& [place, colour, haze, size] : backdrop.solid) {
        if (std::abs(place.z - 1) > 1e-6f || std::abs(std::hypot(place.x, place.y) - radius) > 1e-5f) continue;
        ++rim;
        EXPECT_TRUE(std::ranges::any_of(backdrop.shine, [&](const auto& halo) { return glm::distance(halo.direction, place) < 1e-5f; }))
            << place.x << ' ' << place.y;
    }
    EXPECT_GT(rim, 0);
}
