#pragma once
#include "tools/courses/CourseDescription.h"

namespace courses {

/// Throws a `CourseMistake` for a road on which the race's rules cannot work: it begins straight, every goal stands on a straight
/// that goes on behind it, bends can be read in time, and the road never meets itself.
void CheckRules(const CourseDescription&);

} // namespace courses
