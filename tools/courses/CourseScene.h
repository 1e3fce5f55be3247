#pragma once
#include "tools/courses/Route.h"

namespace courses {

/// The text of the course's scene. `shown` is the element that shows its scenery.
std::string MakeScene(const CourseDescription&, const Route&, const Scenery&, const std::string& shown);

} // namespace courses
