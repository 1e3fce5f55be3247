/*
 * Gathers the Add calls for course, driver, skills and interface into a single call for the race.
 */
#include "game/race/Classes.h"
#include "game/race/course/Classes.h"
#include "game/race/driver/Classes.h"
#include "game/race/skills/Classes.h"
#include "game/race/ui/Classes.h"

namespace game {

void AddRaceClasses() {
    AddCourseClasses();
    AddRaceDriverClasses();
    AddSkillClasses();
    AddRaceUIClasses();
}

} // namespace game
