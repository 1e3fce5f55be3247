/*
 * Adds the course's component classes to the registry that NamedClasses returns; a new component
 * class for the course needs its own line here.
 */
#include "game/race/course/Classes.h"
#include "game/race/course/Builder_SmallBorder.h"
#include "game/race/course/CourseScenery.h"
#include "game/race/course/PlayerRoute.h"
#include "game/race/course/RoadScript.h"
#include "game/race/course/StreetLights.h"

namespace game {

void AddCourseClasses() {
    Classes& classes = NamedClasses();
    classes.Add<Builder_SmallBorder>();
    classes.Add<CourseScenery>();
    classes.Add<PlayerRoute>();
    classes.Add<RoadScript>();
    classes.Add<StreetLights>();
}

} // namespace game
