#pragma once
#include "engine/picture/things/MeshFile.h"
#include "tools/courses/CourseDescription.h"
#include "tools/courses/Scenery.h"

namespace courses {

/// A course as the game draws it: one mesh for each kind of thing, one section for each piece of road.
struct CourseMeshes {
    engine::MeshFile road, land;
    engine::MeshFile border, farBorder;                       // the same ground for short and for long distances
    engine::MeshFile near, far;                               // the same things for short and for long distances
    engine::MeshFile filler;                                  // belongs to `far`, but is left out first
    engine::MeshFile leaves;                                  // triangles from which leaves are cut; they belong to `near`
    engine::MeshFile lamps, smears, cones;                    // lights, what the wet road makes of them, lit air below them
    engine::MeshFile glints, drops;                           // small lights, and drops that become streaks; for short distances
    engine::MeshFile rays;                                    // light in the air
    engine::MeshFile backdrop, stars;                         // in parts around the eye
};

/// Works out the light that falls on everything.
CourseMeshes MakeMeshes(const Mood&, const Scenery&);

} // namespace courses
