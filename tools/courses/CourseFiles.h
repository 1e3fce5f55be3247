#pragma once
#include "tools/courses/CourseDescription.h"
#include <map>
#include <string>

namespace courses {

/// The bundle with the scene of a course, by the name under which the stages' rows know it.
std::string MakeBundle(const std::string& name, const CourseDescription&);

/// The packaged files of a road for cutscenes, by their paths: the template `sets/NAME` and what it shows.
std::map<std::string, std::string> MakeSet(const std::string& name, const CourseDescription&);

} // namespace courses
