#pragma once
#include "tools/courses/Route.h"

namespace courses {

/// The text of the course's scene. `layers` are the elements that list what its scenery shows.
std::string MakeScene(const CourseDescription&, const Route&, const Scenery&, const std::string& layers);

}
