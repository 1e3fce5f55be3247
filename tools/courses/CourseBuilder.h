#pragma once
#include "tools/courses/Route.h"
#include "tools/courses/Scenery.h"

namespace courses {

/// Everything along the course, without its light.
Scenery BuildScene(const CourseDescription&, const Route&);

}
