#pragma once
#include "tools/courses/CourseDescription.h"
#include <string>

namespace courses {

/// The bundle with the scene of a course, by the name under which the stages' rows know it.
std::string MakeBundle(const std::string& name, const CourseDescription&);

}
