/*
 * Refuses a course by throwing at the first broken rule, with the line of the description to
 * blame. CheckRules looks at the goals, then at the bends, and only then builds a Route to measure
 * the road against itself. The stretches must not be empty, since the first and last are read
 * unasked.
 */
#include "tools/courses/CourseRules.h"
#include "tools/courses/Route.h"

namespace courses {

static constexpr float behindGoal = 50;                       // units of road that cars need to roll out
static constexpr float beforeGoal = 24;                       // units of straight in which the goal is seen
static constexpr float shortest = 24;                         // straight between two bends of the curve game
static constexpr float sharpest = 32;                         // degrees from one mark to the next
static constexpr float apart = 9;                             // units between two parts of the road

static std::string Number(float value) { return std::to_string(int(std::lround(value))); }

static void CheckGoals(const CourseDescription& course) {
    if (course.goals.empty()) throw CourseMistake(1, "there is no race");
    for (const float goal : course.goals) {
        float begins = 0;
        for (const Stretch& stretch : course.stretches) {
            const float ends = begins + stretch.length;
            if (goal >= begins && goal < ends && stretch.turn != 0)
                throw CourseMistake(stretch.line, "the goal at " + Number(goal) + " lies in a bend");
            // With the goal at 200, a bend that ends at 180 is refused and one that ends at 176
            // passes.
            if (stretch.turn != 0 && ends > goal - beforeGoal && begins < goal)
                throw CourseMistake(stretch.line, "the goal at " + Number(goal) + " stands right behind a bend");
            begins = ends;
        }
        // After the loop, begins is the length of the whole road.
        if (begins < goal + behindGoal)
            throw CourseMistake(course.stretches.back().line, "the road ends at " + Number(begins) + ", right behind the goal");
    }
}

static void CheckBends(const CourseDescription& course) {
    const auto& all = course.stretches;
    // DriftsOf reads the stretches before and behind each bend, and LessonOf runs on until a bend
    // and then a straight comes; both rely on the checks here to stay inside the list.
    if (all.front().turn != 0 || all.back().turn != 0) throw CourseMistake(all.front().line, "a course begins and ends straight");
    const bool hasBend = std::any_of(all.begin(), all.end(), [](const Stretch& stretch) { return stretch.turn != 0; });
    if (course.hasLesson && !hasBend) throw CourseMistake(all.front().line, "there is no bend to explain");
    float straight = 0;                                       // since the last bend
    for (const Stretch& stretch : all) {
        if (stretch.turn == 0) {
            straight += stretch.length;
            continue;
        }
        // No straight at all is fine: bends may follow each other directly, but 10 units between
        // them are refused.
        if (straight > 0 && straight < shortest)
            throw CourseMistake(stretch.line, "before this bend only " + Number(straight) + " units are straight");
        // 90 degrees over 30 units give 32.4 and are refused; over 31 units they give 31.4 and
        // pass.
        if (std::abs(stretch.turn) * 8 / stretch.length * 1.35f > sharpest) throw CourseMistake(stretch.line, "this bend is too sharp");
        straight = 0;
    }
}

static void CheckCrossings(const CourseDescription& course) {
    const Route route(course);
    float begins = 0;
    for (const Stretch& stretch : course.stretches) {
        // Each stretch starts anew at its own beginning, so that these places are tested whatever
        // the step.
        for (float d = begins; d < begins + stretch.length; d += Route::step)
            if (route.Nearest(route.At(d).position, d, 40).away < apart)
                throw CourseMistake(stretch.line, "the road meets itself here, " + Number(d) + " units from the start");
        begins += stretch.length;
    }
}

void CheckRules(const CourseDescription& course) {
    CheckGoals(course);
    CheckBends(course);
    CheckCrossings(course);
}

} // namespace courses
