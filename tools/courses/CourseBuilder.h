#pragma once
#include "tools/courses/Route.h"

namespace courses {

/// Everything along the course, without its light.
Scenery BuildScenery(const CourseDescription&, const Route&);

} // namespace courses
